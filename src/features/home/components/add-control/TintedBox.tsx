import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';

/** A box in a light tint of the brand colour. Has a white background, because it may overlap a picture. */
export const TintedBox = ({ style, children }: { style: ViewStyle; children: ReactNode }) => {
  const borderColor = useAppSelector(selectBrandColor);
  const backgroundColor = getBrandColorWithOpacity(0.08, borderColor);
  return (
    <View style={[styles.background, { borderRadius: style.borderRadius }]}>
      <View style={[styles.box, style, { borderColor, backgroundColor }]}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  background: { backgroundColor: appColors.cfff },
  box: { borderWidth: 0.5, alignItems: 'center', justifyContent: 'center' },
});
