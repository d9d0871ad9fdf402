import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface PlaceBarProps {
  color: string;
  height: number;
  icon: ReactNode;
  title: string;
  note?: string;
  /** The button for changing the place. */
  children?: ReactNode;
}

/** Shows where the order goes: to an address, an outlet or a table. */
export const PlaceBar = ({ color, height, icon, title, note, children }: PlaceBarProps) => (
  <View style={[styles.bar, { minHeight: height, backgroundColor: color }]}>
    {icon}
    <View style={styles.words}>
      <AppText numberOfLines={1} type="engsemibold" color={appColors.cfff}>
        {title}
      </AppText>
      {!!note && (
        <AppText size={10} lineHeight={14} numberOfLines={2} color={appColors.cfff} style={styles.note}>
          {note}
        </AppText>
      )}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 15,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    borderCurve: 'continuous',
  },
  words: { flex: 1, gap: 2 },
  note: { lineHeight: 14 },
});
