import { StyleSheet, View } from 'react-native';
import { readNumber } from '@/constants/readNumber';
import type { OrderRecord } from '@/constants/records/order';
import {
  ItemTotalSection,
  MembershipDiscountSection,
  TaxesAndChargesSection,
} from '@/features/orders/components/bill/OrderBillSections';
import { useLabel } from '@/shell/label';
import { AmountText, BillRow } from '@/ui/items/BillRow';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';

export const DineInOrderCharges = ({ order }: { order: OrderRecord }) => {
  const label = useLabel();
  const discount = readNumber(order.discount_amount);
  const points = readNumber(order.customer_reward_points_amount);
  return (
    <View style={styles.rows}>
      <ItemTotalSection order={order} />
      {discount > 0 && (
        <BillRow name={capitalize(label('discount', 'Discount'))}>
          <AmountText isDeduction amount={discount} />
        </BillRow>
      )}
      {points > 0 && (
        <BillRow name={capitalize(label('rewards_points_value', 'Rewards Points Value'))}>
          <AmountText isDeduction amount={points} />
        </BillRow>
      )}
      <MembershipDiscountSection order={order} />
      <TaxesAndChargesSection order={order} />
    </View>
  );
};

const styles = StyleSheet.create({
  rows: {
    gap: 8,
    marginHorizontal: 14,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: appColors.cdedede,
    borderBottomWidth: 1,
    borderBottomColor: appColors.cdedede,
  },
});
