import { StyleSheet, View } from 'react-native';
import { readNumber } from '@/constants/readNumber';
import type { OrderRecord } from '@/constants/records/order';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { AmountText, BillRow } from '@/ui/items/BillRow';
import { useCurrency } from '@/ui/items/currency';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { ItemTotalSection, MembershipDiscountSection, TaxesAndChargesSection } from '../bill/OrderBillSections';

interface BillSectionProps {
  order: OrderRecord;
}

const DiscountSection = ({ order }: BillSectionProps) => {
  const label = useLabel();
  const hasDiscount = useAppSelector((state) => Boolean(state.orderState.orderChargesAndAmount.discountAmount));
  const discount = readNumber(order.discount_amount);
  if (!hasDiscount || discount === 0) return null;
  return (
    <BillRow name={capitalize(label('total_dis'))}>
      <AmountText isDeduction amount={discount} />
    </BillRow>
  );
};

const CashbackRedeemedSection = () => {
  const label = useLabel();
  const symbol = useCurrency();
  const used = useAppSelector((state) => state.orderState.orderChargesAndAmount.cashback?.used_cashback);
  if (readNumber(used) === 0) return null;
  return (
    <BillRow name={label('cashback_redeemed', 'cashback Redeemed')}>
      <AppText type="engsemibold" isNumericValue color={appColors.crgba087}>
        {`- ${symbol}${used}`}
      </AppText>
    </BillRow>
  );
};

const FinalAmountSection = ({ order }: BillSectionProps) => {
  const label = useLabel();
  const symbol = useCurrency();
  return (
    <View style={styles.total}>
      <AppText size={16} type="bold" color={appColors.crgba087}>
        {capitalize(label('total'))}
      </AppText>
      <AppText size={16} type="bold" isNumericValue color={appColors.crgba087}>
        {`${symbol}${order.net_total ?? ''}`}
      </AppText>
    </View>
  );
};

export const OrderBill = ({ order }: BillSectionProps) => (
  <View style={styles.bill}>
    <View style={styles.rows}>
      <ItemTotalSection order={order} color={appColors.c000} />
      <MembershipDiscountSection order={order} />
      <DiscountSection order={order} />
      <CashbackRedeemedSection />
      <TaxesAndChargesSection order={order} color={appColors.c474b5c} />
    </View>
    <FinalAmountSection order={order} />
  </View>
);

const styles = StyleSheet.create({
  bill: { marginHorizontal: 15, borderTopWidth: 1, borderTopColor: appColors.cdedede },
  rows: { gap: 14, paddingVertical: 15 },
  total: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 15,
    borderTopWidth: 1,
    borderTopColor: appColors.cdedede,
  },
});
