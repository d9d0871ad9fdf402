import { StyleSheet, View } from 'react-native';
import type { OrderRecord } from '@/constants/records/order';
import { AmountText, BillRow } from '@/features/checkout/components/bill/BillRow';
import { InfoIcon } from '@/features/checkout/components/checkoutIcons';
import { taxesAndCharges } from '@/features/checkout/rules/bill';
import { ClubLogo } from '@/features/menu/components/food-card/ClubLogo';
import { calculateOrderChargesAndAmount } from '@/features/orders/rules/calculateOrderChargesAndAmount';
import { getOrderOffers } from '@/features/orders/rules/getOrderOffers';
import { readNumber } from '@/features/orders/rules/readNumber';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleCartChargesModal } from '@/store/setters/modals';
import { selectIsClubMember } from '@/store/slices/userState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';

/** What an order of the table is made of. */
export const DineInOrderCharges = ({ order }: { order: OrderRecord }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isMember = useAppSelector(selectIsClubMember);
  const { charges, offers } = calculateOrderChargesAndAmount(order);
  const total = readNumber(order.cart?.gross_total);
  const { isIncludesMenuDiscountOrFreeItemOffer: hasMenuDiscount, menuDiscountOrFreeItemDiscountAmount: menuDiscount } =
    getOrderOffers(order);
  const discount = readNumber(order.discount_amount);
  const points = readNumber((order as { customer_reward_points_amount?: string }).customer_reward_points_amount);
  const membership = readNumber(order.cart?.membership_discount);
  const taxes = taxesAndCharges(charges, isMember);
  const taxesName = capitalize(label('taxes_and_charges'));

  const showCharges = () =>
    dispatch(
      toggleCartChargesModal({
        isVisible: true,
        chargesAndAmount: charges,
        offers: offers ?? [],
        selected_ordering_mode: order.ordering_mode?.tab ?? '',
      }),
    );

  return (
    <View style={styles.rows}>
      <BillRow name={capitalize(label('item_total'))}>
        <AmountText amount={hasMenuDiscount ? total - menuDiscount : total} />
        {hasMenuDiscount && <AmountText isStruck amount={total} />}
      </BillRow>
      {discount > 0 && (
        <BillRow name={capitalize(label('discount', 'Discount'))}>
          <AmountText isOff amount={discount} />
        </BillRow>
      )}
      {points > 0 && (
        <BillRow name={capitalize(label('rewards_points_value', 'Rewards Points Value'))}>
          <AmountText isOff amount={points} />
        </BillRow>
      )}
      {isMember && membership !== 0 && (
        <BillRow name={label('membership_discount')}>
          <ClubLogo size={15} />
          <AppText type="engsemibold" isNumericValue color={appColors.crgba087}>
            {` - ${order.cart?.membership_discount}`}
          </AppText>
        </BillRow>
      )}
      {taxes && (
        <BillRow
          name={taxesName}
          info={
            <AppTouchable isDimming aria-label={taxesName} hitSlop={30} onPress={showCharges}>
              <InfoIcon fill={appColors.c7c7f8b} />
            </AppTouchable>
          }
        >
          {isMember && <ClubLogo size={15} />}
          {taxes.amount > 0 ? (
            <AmountText amount={taxes.amount} />
          ) : (
            <AppText type="engsemibold" color={appColors.c00a03e}>{` ${label('free', 'FREE')}`}</AppText>
          )}
        </BillRow>
      )}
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
