import type { FC } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MembershipBenefit } from '@/constants/records/customer';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import {
  ExclusiveItem,
  Percentage,
  ZeroConvenienceCharge,
  ZeroDeliveryCharge,
  ZeroPackagingCharge,
} from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const icons: Record<string, FC<{ width?: number; heigh?: number }> | undefined> = {
  membership_item_discount: Percentage,
  delivery_charge_discount: ZeroDeliveryCharge,
  packaging_charge_discount: ZeroPackagingCharge,
  convenience_charge_discount: ZeroConvenienceCharge,
};

/** Shows one benefit of the club. */
export const MembershipStatement = ({ item }: { item: MembershipBenefit }) => {
  const borderColor = useAppSelector(selectBrandColor);
  const Icon = icons[item.key] ?? ExclusiveItem;
  return (
    <View style={styles.row}>
      <View style={[styles.frame, { borderColor }]}>
        <Icon />
      </View>
      <View style={styles.words}>
        <AppText type="engsemibold" size={16}>
          {item.title}
        </AppText>
        <AppText type="regular" size={12} lineHeight={18} style={styles.description}>
          {item.description}
        </AppText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  frame: {
    width: 63,
    height: 63,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.1)',
  },
  words: { flex: 1, gap: 2 },
  description: { lineHeight: 18 },
});
