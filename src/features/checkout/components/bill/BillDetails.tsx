import { StyleSheet, View } from 'react-native';
import { selectIsCartPriced } from '@/features/cart/selectors/cartSync';
import { ClubLogo } from '@/features/menu/components/food-card/ClubLogo';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleCartChargesModal } from '@/store/setters/modals';
import { selectCurrencySymbol, selectModeKeyToOrderIn } from '@/store/slices/applicationState';
import { selectCartOffers, selectChargesAndAmount } from '@/store/slices/cartState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { InfoIcon } from '@/ui/icons/billIcons';
import { AmountText, BillRow } from '@/ui/items/BillRow';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { dishesTotal, taxesAndCharges, usedCashback } from '../../rules/cartAmounts';

const green = appColors.c00a03e;

const ItemTotalRow = () => {
  const label = useLabel();
  const isMember = useAppSelector(selectIsClubMember);
  const { amount, struck } = dishesTotal(
    useAppSelector((state) => state.cartState),
    isMember,
  );
  return (
    <BillRow name={label('item_total', 'Item total')}>
      <AmountText amount={amount} />
      {struck !== undefined && <AmountText isStruck amount={struck} />}
    </BillRow>
  );
};

const MembershipDiscountRow = () => {
  const label = useLabel();
  const isMember = useAppSelector(selectIsClubMember);
  const { membership_discount: discount } = useAppSelector(selectChargesAndAmount);
  if (!isMember || !discount) return null;
  return (
    <BillRow name={capitalize(label('membership_discount', 'Membership discount'))}>
      <ClubLogo size={15} />
      <AppText type="engsemibold" isNumericValue color={appColors.crgba087}>
        {` - ${discount}`}
      </AppText>
    </BillRow>
  );
};

const TotalDiscountRow = () => {
  const label = useLabel();
  const { isIncludesFlatDiscountOffer, flatDiscountAmount } = useAppSelector((state) => state.cartState);
  if (!isIncludesFlatDiscountOffer || !flatDiscountAmount) return null;
  return (
    <BillRow name={label('total_dis', 'Total discount')} color={green}>
      <AmountText isDeduction amount={flatDiscountAmount} color={green} />
    </BillRow>
  );
};

const CashbackRedeemedRow = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const cashback = useAppSelector((state) => usedCashback(state.cartState));
  if (!cashback) return null;
  return (
    <BillRow name={label('cashback_redeemed', 'cashback Redeemed')} color={green}>
      <AppText type="engsemibold" isNumericValue color={green}>
        {`- ${symbol}${cashback}`}
      </AppText>
    </BillRow>
  );
};

const onPressInfo = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  dispatch(
    toggleCartChargesModal({
      isVisible: true,
      chargesAndAmount: selectChargesAndAmount(state),
      offers: selectCartOffers(state),
      selected_ordering_mode: selectModeKeyToOrderIn(state),
    }),
  );
};

const TaxesAndChargesRow = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isMember = useAppSelector(selectIsClubMember);
  const charges = taxesAndCharges(useAppSelector(selectChargesAndAmount), isMember);
  const name = label('taxes_and_charges', 'Taxes and charges');
  if (!charges) return null;
  const info = (
    <AppTouchable isDimming aria-label={name} hitSlop={30} onPress={() => dispatch(onPressInfo())}>
      <InfoIcon fill={appColors.c7c7f8b} />
    </AppTouchable>
  );
  return (
    <BillRow name={name} info={info}>
      {charges.isClubPrice && <ClubLogo size={15} />}
      {charges.amount > 0 ? (
        <AmountText amount={charges.amount} />
      ) : (
        <AppText type="engsemibold" color={green}>
          {label('free', 'FREE')}
        </AppText>
      )}
    </BillRow>
  );
};

const ToPayRow = () => {
  const label = useLabel();
  const { netTotal } = useAppSelector(selectChargesAndAmount);
  return (
    <View style={styles.toPay}>
      <AppText size={16} type="bold" color={appColors.crgba087}>
        {capitalize(label('to_pay', 'To pay'))}
      </AppText>
      {netTotal !== undefined && <AmountText size={16} type="bold" amount={netTotal} />}
    </View>
  );
};

/** Replaces the charges while the server hasn't priced the current cart, because an old total would be misleading. */
const MissingCharges = () => {
  const label = useLabel();
  return (
    <AppText lineHeight={20} color={appColors.crgba062} style={styles.missing}>
      {label('update_cart_error', 'unable to update the cart, try again later.')}
    </AppText>
  );
};

export const BillDetails = () => {
  const label = useLabel();
  if (!useAppSelector(selectIsCartPriced)) return <MissingCharges />;
  return (
    <View style={styles.bill}>
      <AppText role="heading" aria-level={2} size={16} type="bold" color={appColors.crgba087}>
        {label('bill_detail', 'Bill details')}
      </AppText>
      <View style={styles.rows}>
        <ItemTotalRow />
        <MembershipDiscountRow />
        <TotalDiscountRow />
        <CashbackRedeemedRow />
        <TaxesAndChargesRow />
      </View>
      <ToPayRow />
    </View>
  );
};

const styles = StyleSheet.create({
  missing: { padding: 15, lineHeight: 20 },
  bill: { paddingTop: 20, paddingHorizontal: 15 },
  rows: { gap: 14, paddingVertical: 15, borderBottomWidth: 1, borderBottomColor: appColors.cdedede },
  toPay: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: 15, paddingBottom: 25 },
});
