import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';

/** A light tint of the restaurant's colour, on white: it lies over pictures. */
export const TintedBox = ({ style, children }: { style: ViewStyle; children: ReactNode }) => {
  const borderColor = useAppSelector(selectBrandColor);
  const backgroundColor = getBrandColorWithOpacity(0.08, borderColor);
  return (
    <View style={[styles.ground, { borderRadius: style.borderRadius }]}>
      <View style={[styles.box, style, { borderColor, backgroundColor }]}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  ground: { backgroundColor: appColors.cfff },
  box: { borderWidth: 0.5, alignItems: 'center', justifyContent: 'center' },
});
