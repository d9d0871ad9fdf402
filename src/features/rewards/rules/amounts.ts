import { readNumber } from '@/constants/readNumber';
import type { CartCashback } from '@/constants/records/cart';
import type { Amount } from '@/constants/records/values';

/** Returns false if the amount is missing or 0, because neither is shown to guests. */
export const isNonZero = (amount: Amount | null | undefined) => Boolean(readNumber(amount));

/** Splits an amount at the decimal point, because some screens show the decimals in a smaller font. */
export const splitAmount = (amount: Amount | null | undefined) => {
  const [whole = '0', decimals] = String(amount || 0).split('.');
  return { whole, decimals: decimals === undefined ? '' : `.${decimals}` };
};

/** Calculates a percentage for the examples that explain cashback. The result isn't rounded. */
export const shareOf = (sum: number, percentage: Amount) => (sum * Number(percentage)) / 100;

/** Returns how much cashback the guest will have left after the order. */
export const balanceAfterOrder = ({ current_cashback, usable_customer_cashback }: CartCashback) =>
  (readNumber(current_cashback) - readNumber(usable_customer_cashback)).toFixed(2);
