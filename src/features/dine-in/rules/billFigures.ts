import { isNotNil } from 'es-toolkit/predicate/isNotNil';
import type { BillPaymentOffer } from '@/constants/records/table';
import type { Amount } from '@/constants/records/values';

/** Rounds the exact binary value, so 30.075 becomes "30.07". */
const toTwoDecimals = (value: number) => value.toFixed(2);
const toNumber = (value: Amount | null | undefined) => Number(value ?? 0) || 0;

/**
 * An offer needs an id, because the payment refers to it, and a type, which says whether its discounts are percentages
 * or amounts. Missing numbers count as 0.
 */
export const isUsableOffer = ({ id, type }: BillPaymentOffer) => isNotNil(id) && isNotNil(type);

/** True if the guest has used the offer as often as allowed. Before the login this isn't known, so it returns false. */
export const isUsageExhausted = (offer: BillPaymentOffer, isLoggedIn: boolean) =>
  isLoggedIn &&
  toNumber(offer.max_usage_count_per_user) > 0 &&
  toNumber(offer.customer_usage_count) >= toNumber(offer.max_usage_count_per_user);

/** Offers with a threshold have no minimum. */
const isTooSmallFor = (offer: BillPaymentOffer, bill: number) =>
  !toNumber(offer.threshold_amount) && bill < toNumber(offer.minimum_payment_amount);

/** Returns a percentage or an amount, depending on the offer's type. */
const percentageOrAmount = (offer: BillPaymentOffer, bill: number) => {
  const threshold = toNumber(offer.threshold_amount);
  if (!threshold) return offer.amount;
  return bill > threshold ? offer.above_threshold_discount : offer.below_threshold_discount;
};

interface DiscountInput {
  billAmount: number;
  /** A percentage if `discountType` is "percentage". */
  discountAmount: Amount | null | undefined;
  discountType: string | undefined;
  uptoDiscount: Amount | null | undefined;
}

/** Returns how much the guest saves, even if the discount is a percentage. */
export const getDiscountAmount = ({ billAmount, discountAmount, discountType, uptoDiscount }: DiscountInput) => {
  const value = toNumber(discountAmount);
  const discount = discountType === 'percentage' ? (billAmount * value) / 100 : value;
  const largestDiscount = toNumber(uptoDiscount) || Infinity;
  return Math.min(discount, largestDiscount, billAmount);
};

interface FeesInput {
  amountToConsiderForFeesCalculation: number;
  convenienceFeesAmount: Amount | null | undefined;
  type: string | undefined;
}

export const getConvenienceFees = ({
  amountToConsiderForFeesCalculation: amount,
  convenienceFeesAmount,
  type,
}: FeesInput) => {
  const fee = toNumber(convenienceFeesAmount);
  return toTwoDecimals(type === 'percentage_charge' ? (amount * fee) / 100 : fee);
};

/** Accepts positive amounts that consist of digits and at most one decimal point. Spaces around them don't matter. */
export const isBillAmount = (text: string) => /^\s*(?:\d+\.?\d*|\.\d+)\s*$/.test(text) && Number(text) > 0;

interface Bill {
  /** As the guest has typed it. */
  amount: Amount;
  offer: BillPaymentOffer;
  isLoggedIn: boolean;
  fee: Amount | undefined;
  feeType: string | undefined;
}

const emptyFigures = {
  isPayButtonDisable: true,
  discountAmount: 0,
  convenienceFees: 0,
  grandTotal: 0,
  isOfferApplied: false,
};

/** Calculates the amounts of a bill payment for the form and for the payment itself. */
export const billFigures = ({ amount, offer, isLoggedIn, fee, feeType }: Bill) => {
  if (!isBillAmount(String(amount))) return emptyFigures;
  const bill = Number(amount);
  const isOfferApplied = !isUsageExhausted(offer, isLoggedIn) && !isTooSmallFor(offer, bill);
  const discount = getDiscountAmount({
    billAmount: bill,
    discountAmount: percentageOrAmount(offer, bill),
    discountType: offer.type,
    uptoDiscount: offer.discount_upto_amount,
  });
  const discountAmount = isOfferApplied ? toTwoDecimals(discount) : 0;
  const discountedBill = bill - Number(discountAmount);
  const convenienceFees = getConvenienceFees({
    amountToConsiderForFeesCalculation: discountedBill,
    convenienceFeesAmount: fee,
    type: feeType,
  });
  return {
    isPayButtonDisable: false,
    discountAmount,
    convenienceFees,
    grandTotal: toTwoDecimals(discountedBill + Number(convenienceFees)),
    /** False if the guest can't use the outlet's offer for this bill. Has no meaning if the outlet has no offer. */
    isOfferApplied,
  };
};
