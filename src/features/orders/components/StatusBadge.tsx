import { colord } from 'colord';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { getBrandColorWithOpacity } from '@/ui/tokens/colors';

/** Darkens light colours, because text in them would be unreadable. */
const textColorOf = (color: string) => (colord(color).isLight() ? colord(color).darken(0.5).toHex() : color);
const backgroundColorOf = (color: string) => getBrandColorWithOpacity(0.2, color);

export const StatusBadge = ({ label, backColor }: { label: string; backColor: string }) => (
  <View style={[styles.badge, { borderColor: backColor, backgroundColor: backgroundColorOf(backColor) }]}>
    <AppText size={12} type="engsemibold" color={textColorOf(backColor)}>
      {label}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  badge: { flexShrink: 1, paddingVertical: 4, paddingHorizontal: 8, borderWidth: 1, borderRadius: 6 },
});
