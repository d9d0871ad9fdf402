import { isNotNil } from 'es-toolkit/predicate/isNotNil';
import type { BillPaymentOffer } from '@/constants/records/table';
import type { Amount } from '@/constants/records/values';

/** To the nearest hundredth of the number as the phone holds it. */
const cents = (value: number) => value.toFixed(2);
const read = (value: Amount | null | undefined) => Number(value ?? 0) || 0;

/**
 * Without its id no payment can name an offer, and without its type nobody knows what its numbers mean. A number that
 * is missing counts as 0.
 */
export const isWholeOffer = ({ id, type }: BillPaymentOffer) => isNotNil(id) && isNotNil(type);

/** The offer is not for this guest any more. Who is not logged in may still have it. */
export const isUsageExhausted = (offer: BillPaymentOffer, isLoggedIn: boolean) =>
  isLoggedIn &&
  read(offer.max_usage_count_per_user) > 0 &&
  read(offer.customer_usage_count) >= read(offer.max_usage_count_per_user);

/** What the offer takes off a bill, in per cent or money; nothing when the bill is too small for it. */
const discountValue = (bill: number, offer: BillPaymentOffer) => {
  const threshold = read(offer.threshold_amount);
  if (threshold) return (bill > threshold ? offer.above_threshold_discount : offer.below_threshold_discount) ?? 0;
  return bill < read(offer.minimum_payment_amount) ? undefined : (offer.amount ?? 0);
};

interface DiscountQuestion {
  billAmount: number;
  discountAmount: Amount | null | undefined;
  discountType: string | undefined;
  uptoDiscount: Amount | null | undefined;
}

export const getDiscountAmount = ({ billAmount, discountAmount, discountType, uptoDiscount }: DiscountQuestion) => {
  const value = read(discountAmount);
  const raw = discountType === 'percentage' ? (billAmount * value) / 100 : value;
  return Math.min(raw, read(uptoDiscount) || Infinity, billAmount);
};

interface FeesQuestion {
  amountToConsiderForFeesCalculation: number;
  convenienceFeesAmount: Amount | null | undefined;
  type: string | undefined;
}

export const getConvenienceFees = ({
  amountToConsiderForFeesCalculation: amount,
  convenienceFeesAmount,
  type,
}: FeesQuestion) => {
  const fee = read(convenienceFeesAmount);
  return cents(type === 'percentage_charge' ? (amount * fee) / 100 : fee);
};

/** A plain amount above nothing: digits with at most one point. */
export const isBillAmount = (text: string) => /^\s*(?:\d+\.?\d*|\.\d+)\s*$/.test(text) && Number(text) > 0;

interface Bill {
  /** As typed. */
  amount: Amount;
  offer: BillPaymentOffer;
  isLoggedIn: boolean;
  fee: Amount | undefined;
  feeType: string | undefined;
}

const none = { isPayButtonDisable: true, discountAmount: 0, convenienceFees: 0, grandTotal: 0, hasDiscount: false };

/** All figures of a bill payment, as the form shows them and the payment takes them. */
export const billFigures = ({ amount, offer, isLoggedIn, fee, feeType }: Bill) => {
  if (!isBillAmount(String(amount))) return none;
  const bill = Number(amount);
  const value = isUsageExhausted(offer, isLoggedIn) ? undefined : discountValue(bill, offer);
  const discountAmount =
    value === undefined
      ? 0
      : cents(
          getDiscountAmount({
            billAmount: bill,
            discountAmount: value,
            discountType: offer.type,
            uptoDiscount: offer.discount_upto_amount,
          }),
        );
  const rest = bill - Number(discountAmount);
  const convenienceFees = getConvenienceFees({
    amountToConsiderForFeesCalculation: rest,
    convenienceFeesAmount: fee,
    type: feeType,
  });
  return {
    isPayButtonDisable: false,
    discountAmount,
    convenienceFees,
    grandTotal: cents(rest + Number(convenienceFees)),
    /** The offer counts for this bill, even if it takes nothing off. */
    hasDiscount: value !== undefined,
  };
};
