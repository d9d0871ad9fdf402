import { readNumber } from '@/constants/readNumber';
import type { OrderRecord } from '@/constants/records/order';
import { taxesAndCharges } from '@/features/checkout/rules/cartAmounts';
import { ClubLogo } from '@/features/menu/components/food-card/ClubLogo';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleCartChargesModal } from '@/store/setters/modals';
import { selectIsClubMember } from '@/store/slices/userState';
import { InfoIcon } from '@/ui/icons/billIcons';
import { AmountText, BillRow } from '@/ui/items/BillRow';
import { useCurrency } from '@/ui/items/currency';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { calculateOrderChargesAndAmount } from '../../rules/calculateOrderChargesAndAmount';
import { getOrderOffers } from '../../rules/getOrderOffers';

interface SectionProps {
  order: OrderRecord;
  /** The colour of the amounts. */
  color?: string;
}

/** The price of all dishes, before taxes and charges. */
export const ItemTotalSection = ({ order, ...look }: SectionProps) => {
  const label = useLabel();
  const total = readNumber(order.cart?.gross_total);
  const { isIncludesMenuDiscountOrFreeItemOffer: hasDiscount, menuDiscountOrFreeItemDiscountAmount: discount } =
    getOrderOffers(order);
  return (
    <BillRow name={capitalize(label('item_total'))}>
      <AmountText amount={hasDiscount ? total - discount : total} {...look} />
      {hasDiscount && <AmountText isStruck amount={total} {...look} />}
    </BillRow>
  );
};

export const MembershipDiscountSection = ({ order }: { order: OrderRecord }) => {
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

/** The info button opens a sheet that lists the charges. */
export const TaxesAndChargesSection = ({ order, ...look }: SectionProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isMember = useAppSelector(selectIsClubMember);
  const chargesCurrency = useCurrency();
  const { charges, offers = [] } = calculateOrderChargesAndAmount(order);
  const taxes = taxesAndCharges(charges, isMember);
  if (!taxes) return null;

  const name = capitalize(label('taxes_and_charges'));
  const showCharges = () =>
    dispatch(
      toggleCartChargesModal({
        isVisible: true,
        chargesAndAmount: charges,
        offers,
        selected_ordering_mode: order.ordering_mode?.tab ?? '',
        chargesCurrency,
      }),
    );
  const info = (
    <AppTouchable isDimming aria-label={name} hitSlop={30} onPress={showCharges}>
      <InfoIcon fill={appColors.c7c7f8b} />
    </AppTouchable>
  );
  return (
    <BillRow name={name} info={info}>
      {isMember && <ClubLogo size={15} />}
      {taxes.amount > 0 ? (
        <AmountText amount={taxes.amount} {...look} />
      ) : (
        <AppText type="engsemibold" color={appColors.c00a03e}>{` ${label('free', 'FREE')}`}</AppText>
      )}
    </BillRow>
  );
};
