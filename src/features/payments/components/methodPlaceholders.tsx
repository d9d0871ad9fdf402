import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { MethodRow } from './MethodRow';

// What comes late moves nothing that stands below it: its place is as high as it will be.

/** A saved card or UPI id that is probably on its way. */
export const MethodPlaceholder = () => {
  const brandColor = useAppSelector(selectBrandColor);
  return <MethodRow picture={<ActivityIndicator color={brandColor} />} title="" />;
};

/** A method of which nobody knows yet whether it is on offer. */
export const PendingMethod = ({ children }: { children: ReactNode }) => (
  <View aria-hidden style={styles.shadow}>
    {children}
  </View>
);

const styles = StyleSheet.create({ shadow: { opacity: 0.4, pointerEvents: 'none' } });
