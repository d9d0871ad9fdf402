import { StyleSheet, View } from 'react-native';
import type { OrderRecord } from '@/constants/records/order';
import { AmountText, BillRow } from '@/features/checkout/components/bill/BillRow';
import { InfoIcon } from '@/features/checkout/components/checkoutIcons';
import { taxesAndCharges } from '@/features/checkout/rules/bill';
import { ClubLogo } from '@/features/menu/components/food-card/ClubLogo';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleCartChargesModal } from '@/store/setters/modals';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { getOrderOffers } from '../../rules/getOrderOffers';
import { readNumber } from '../../rules/readNumber';

interface BillSectionProps {
  order: OrderRecord;
}

const ItemTotalSection = ({ order }: BillSectionProps) => {
  const label = useLabel();
  const total = readNumber(order.cart?.gross_total);
  const { isIncludesMenuDiscountOrFreeItemOffer: hasDiscount, menuDiscountOrFreeItemDiscountAmount: discount } =
    getOrderOffers(order);
  return (
    <BillRow name={capitalize(label('item_total'))}>
      <AmountText amount={hasDiscount ? total - discount : total} color={appColors.c000} />
      {hasDiscount && <AmountText isStruck amount={total} color={appColors.c000} />}
    </BillRow>
  );
};

const MembershipDiscountSection = ({ order }: BillSectionProps) => {
  const label = useLabel();
  const isMember = useAppSelector(selectIsClubMember);
  const discount = order.cart?.membership_discount;
  if (!isMember || readNumber(discount) === 0) return null;
  return (
    <BillRow name={label('membership_discount')}>
      <ClubLogo size={15} />
      <AppText type="engsemibold" isNumericValue color={appColors.crgba087}>
        {` - ${discount}`}
      </AppText>
    </BillRow>
  );
};

const DiscountSection = ({ order }: BillSectionProps) => {
  const label = useLabel();
  const hasDiscount = useAppSelector((state) => Boolean(state.orderState.orderChargesAndAmount.discountAmount));
  if (!hasDiscount) return null;
  return (
    <BillRow name={capitalize(label('total_dis'))}>
      <AmountText isOff amount={readNumber(order.discount_amount)} />
    </BillRow>
  );
};

const CashbackRedeemedSection = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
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

/** The sheet breaks down the charges of this order, whatever the cart holds. */
const showCharges =
  (order: OrderRecord): AppThunk =>
  (dispatch, getState) => {
    const { orderChargesAndAmount, orderOffers: offers } = getState().orderState;
    dispatch(
      toggleCartChargesModal({
        isVisible: true,
        chargesAndAmount: orderChargesAndAmount,
        offers,
        selected_ordering_mode: order.ordering_mode?.tab ?? '',
      }),
    );
  };

const TaxesAndChargesSection = ({ order }: BillSectionProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isMember = useAppSelector(selectIsClubMember);
  const charges = taxesAndCharges(
    useAppSelector((state) => state.orderState.orderChargesAndAmount),
    isMember,
  );
  if (!charges) return null;
  const name = capitalize(label('taxes_and_charges'));
  const info = (
    <AppTouchable isDimming aria-label={name} hitSlop={30} onPress={() => dispatch(showCharges(order))}>
      <InfoIcon fill={appColors.c7c7f8b} />
    </AppTouchable>
  );
  return (
    <BillRow name={name} info={info}>
      {isMember && <ClubLogo size={15} />}
      {charges.amount > 0 ? (
        <AmountText amount={charges.amount} color={appColors.c474b5c} />
      ) : (
        <AppText type="engsemibold" color={appColors.c00a03e}>{` ${label('free', 'FREE')}`}</AppText>
      )}
    </BillRow>
  );
};

const FinalAmountSection = ({ order }: BillSectionProps) => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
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

/** What the order costs, line by line. */
export const OrderBill = ({ order }: BillSectionProps) => (
  <View style={styles.bill}>
    <View style={styles.rows}>
      <ItemTotalSection order={order} />
      <MembershipDiscountSection order={order} />
      <DiscountSection order={order} />
      <CashbackRedeemedSection />
      <TaxesAndChargesSection order={order} />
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
