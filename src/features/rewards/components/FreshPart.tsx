import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { NotLoaded } from '@/shell/NotLoaded';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import type { FreshPage } from './useFreshPage';

interface FreshPartProps {
  page: FreshPage;
  /** Its height, which is kept for it: what lies below must not move under a finger. */
  room: number;
  children: ReactNode;
}

/** The part of a page that cannot be shown without the answer for which the page has asked. */
export const FreshPart = ({ page: { isPending, isMissing, tryAgain }, room, children }: FreshPartProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  if (!isPending && !isMissing) return children;
  return (
    <View style={[styles.room, { minHeight: room }]}>
      {isMissing ? <NotLoaded onTryAgain={tryAgain} /> : <ActivityIndicator color={brandColor} />}
    </View>
  );
};

const styles = StyleSheet.create({ room: { justifyContent: 'center' } });
