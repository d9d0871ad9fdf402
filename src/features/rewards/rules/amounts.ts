import { readNumber } from '@/constants/readNumber';
import type { CartCashback } from '@/constants/records/cart';
import type { Amount } from '@/constants/records/values';

/** Nothing and 0 are the same to guests: neither is shown. */
export const isSome = (amount: Amount | null | undefined) => Boolean(readNumber(amount));

/** An amount as it came, for screens that draw what follows the decimal point smaller. */
export const splitAmount = (amount: Amount | null | undefined) => {
  const [whole = '0', decimals] = String(amount || 0).split('.');
  return { whole, decimals: decimals === undefined ? '' : `.${decimals}` };
};

/** What a percentage of a round sum is, for worked examples: 7.5 and not 7.50. */
export const shareOf = (sum: number, percentage: Amount) => (sum * Number(percentage)) / 100;

/** The guest's cashback once the cart is ordered, always with two decimals. */
export const balanceAfterOrder = ({ current_cashback, usable_customer_cashback }: CartCashback) =>
  (readNumber(current_cashback) - readNumber(usable_customer_cashback)).toFixed(2);
