import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { MethodRow } from './MethodRow';

// Placeholders are as high as what replaces them, so that the rows below don't move.

/** Shown while saved cards or UPI ids load. */
export const MethodPlaceholder = () => {
  const brandColor = useAppSelector(selectBrandColor);
  return <MethodRow picture={<ActivityIndicator color={brandColor} />} title="" />;
};

/** Greys out a payment method until the gateway has said whether it is available. */
export const PendingMethod = ({ children }: { children: ReactNode }) => (
  <View aria-hidden style={styles.faded}>
    {children}
  </View>
);

const styles = StyleSheet.create({ faded: { opacity: 0.4, pointerEvents: 'none' } });
