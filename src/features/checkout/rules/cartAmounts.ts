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

const hasHigherCompare = ({ grossTotal = 0, grossTotalComparePrice: compare = 0 }: ChargesAndAmount) =>
  compare > grossTotal;

/** What the dishes cost. `struck` is what they would cost without membership prices and offers, if that is more. */
export const dishesTotal = (cart: Cart, isMember: boolean): { amount: number; struck?: number } => {
  const { chargesAndAmount: bill, isIncludesMenuDiscountOrFreeItemOffer: hasFreeItem } = cart;
  const { grossTotal = 0, grossTotalComparePrice } = bill;
  const isMemberPrice = isMember && hasHigherCompare(bill);
  if (!hasFreeItem && !isMemberPrice) return { amount: grossTotal };
  return {
    amount: hasFreeItem ? grossTotal - cart.menuDiscountOrFreeItemDiscountAmount : grossTotal,
    struck: isMemberPrice ? grossTotalComparePrice : grossTotal,
  };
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
  if (amount === 0 && (!isMember || discounts.every((discount) => discount === 0))) return undefined;
  return { amount, isMemberPrice: isMember && discounts.every((discount) => discount !== 0) };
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
  const hasClubPart = isMember && membership_discount > 0;
  return {
    saved: usedCashback(cart) + discountAmount + lowerPrices,
    clubDiscountOnDishes: hasClubPart ? membership_discount : 0,
    /** The membership discount, including the one on charges. */
    totalClubDiscount: hasClubPart
      ? chargeDiscounts(bill).reduce((sum, discount) => sum + discount, membership_discount)
      : 0,
  };
};
