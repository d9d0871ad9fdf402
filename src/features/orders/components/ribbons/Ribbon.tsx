import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

/** A coloured bar above home's tab bar, with the status of an order or a paid cart. */
export const Ribbon = ({ picture, text, children }: { picture: ReactNode; text: string; children: ReactNode }) => (
  <View style={[styles.ribbon, { backgroundColor: useAppSelector(selectBrandColor) }]}>
    <View style={styles.picture}>{picture}</View>
    <AppText type="black" numberOfLines={2} color={appColors.cfff} style={styles.text}>
      {text}
    </AppText>
    {children}
  </View>
);

export const ribbonWidth = dimensions.fullWidth - 32;

const styles = StyleSheet.create({
  ribbon: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    width: ribbonWidth,
    height: 49,
    paddingRight: 16,
    borderRadius: 8,
    borderCurve: 'continuous',
  },
  picture: { width: dimensions.fullWidth * 0.116, marginHorizontal: 4, alignItems: 'center' },
  text: { flex: 1 },
});
