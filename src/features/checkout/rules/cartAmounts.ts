import { sum } from 'es-toolkit/math/sum';
import { readNumber } from '@/constants/readNumber';
import type { Charges, ChargesAndAmount } from '@/constants/records/cart';
import type { CartState } from '@/store/slices/cartState';

type Cart = Pick<
  CartState,
  | 'chargesAndAmount'
  | 'isCashBackApplied'
  | 'isIncludesMenuDiscountOrFreeItemOffer'
  | 'menuDiscountOrFreeItemDiscountAmount'
>;

const hasHigherCompare = ({ grossTotal = 0, grossTotalComparePrice = 0 }: ChargesAndAmount) =>
  grossTotalComparePrice > grossTotal;

/** What the dishes cost. `struck` is what they would cost without membership prices and offers, if that is more. */
export const dishesTotal = (cart: Cart, isMember: boolean): { amount: number; struck?: number } => {
  const { chargesAndAmount: bill, isIncludesMenuDiscountOrFreeItemOffer, menuDiscountOrFreeItemDiscountAmount } = cart;
  const { grossTotal = 0, grossTotalComparePrice } = bill;
  // In carts, this flag is only set for free dishes. In orders, it is also set for menu discounts.
  const hasFreeDish = isIncludesMenuDiscountOrFreeItemOffer;
  const amount = hasFreeDish ? grossTotal - menuDiscountOrFreeItemDiscountAmount : grossTotal;
  if (isMember && hasHigherCompare(bill)) return { amount, struck: grossTotalComparePrice };
  return hasFreeDish ? { amount, struck: grossTotal } : { amount };
};

const chargeDiscounts = ({
  membership_convenience_charge_discount: convenience = 0,
  membership_packaging_charge_discount: packaging = 0,
  membership_delivery_charge_discount: delivery = 0,
}: Charges) => [convenience, packaging, delivery];

/** `undefined` means that there is nothing to show. Charges that a membership discount has reduced to 0 are shown. */
export const taxesAndCharges = (bill: Charges, isMember: boolean) => {
  const { totalChargesToShow: amount = 0 } = bill;
  const discounts = chargeDiscounts(bill);
  const hasDiscount = isMember && discounts.some((discount) => discount !== 0);
  if (amount === 0 && !hasDiscount) return undefined;
  return { amount, isClubPrice: isMember && discounts.every((discount) => discount !== 0) };
};

export const usedCashback = ({
  chargesAndAmount,
  isCashBackApplied,
}: Pick<Cart, 'chargesAndAmount' | 'isCashBackApplied'>) =>
  isCashBackApplied ? readNumber(chargesAndAmount.cashback?.usable_customer_cashback) : 0;

/** What the guest saves through offers, cashback and lower prices. The membership discount is listed separately. */
export const savings = (cart: Pick<Cart, 'chargesAndAmount' | 'isCashBackApplied'>, isMember: boolean) => {
  const { chargesAndAmount: bill } = cart;
  const { discountAmount = 0, grossTotal = 0, grossTotalComparePrice = 0, membership_discount = 0 } = bill;
  const lowerPrices = hasHigherCompare(bill) ? grossTotalComparePrice - grossTotal : 0;
  const saved = usedCashback(cart) + discountAmount + lowerPrices;
  if (!isMember || membership_discount <= 0) return { saved, clubDiscountOnDishes: 0, totalClubDiscount: 0 };
  return {
    saved,
    clubDiscountOnDishes: membership_discount,
    totalClubDiscount: sum([membership_discount, ...chargeDiscounts(bill)]),
  };
};
