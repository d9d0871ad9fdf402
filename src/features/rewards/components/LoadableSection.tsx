import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { NotLoaded } from '@/shell/NotLoaded';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import type { PageLoad } from './useLoadOnVisit';

interface LoadableSectionProps {
  page: PageLoad;
  /** Reserves space while the section is loading, so that the content below doesn't move. */
  minHeight: number;
  children: ReactNode;
}

/**
 * The part of a page that depends on the server. Until it has loaded, shows a spinner, or a retry button if loading has
 * failed.
 */
export const LoadableSection = ({ page: { content, tryAgain }, minHeight, children }: LoadableSectionProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  if (content === 'ready') return children;
  return (
    <View style={[styles.waiting, { minHeight }]}>
      {content === 'lost' ? <NotLoaded onTryAgain={tryAgain} /> : <ActivityIndicator color={brandColor} />}
    </View>
  );
};

const styles = StyleSheet.create({ waiting: { justifyContent: 'center' } });
