import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { MenuItemView } from '@/constants/records/menuViews';
import { useLabel } from '@/shell/label';
import { useNow } from '@/shell/useNow';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { nextAvailability } from '../../rules/nextAvailability';

interface AvailabilityBoxProps {
  foodItem: MenuItemView;
  color?: string;
  style: ViewStyle;
}

/** Replaces "Add" if a dish isn't available now. Shows when it will be, or that it is sold out. */
export const AvailabilityBox = ({ foodItem, color = appColors.crgba062, style }: AvailabilityBoxProps) => {
  const label = useLabel();
  const now = useNow();
  const next = nextAvailability(foodItem, now);
  if (!next) {
    return (
      <View style={[styles.box, style]}>
        <AppText
          size={9}
          type="engsemibold"
          uppercase
          color={color}
          numberOfLines={2}
          lineHeight={12}
          style={styles.soldOut}
        >
          {label('out_of_stock')}
        </AppText>
      </View>
    );
  }
  return (
    <View style={[styles.box, style]}>
      <AppText size={6} type="medium" uppercase color={color} numberOfLines={1} lineHeight={8} style={styles.caption}>
        {label('next_available_at')}
      </AppText>
      <AppText size={7} type="engsemibold" uppercase color={color} numberOfLines={2} lineHeight={9} style={styles.time}>
        {next.day ? `${next.time}, ${label(next.day)}` : next.time}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  caption: { textAlign: 'center', lineHeight: 8 },
  time: { textAlign: 'center', lineHeight: 9 },
  soldOut: { textAlign: 'center', lineHeight: 12 },
});
