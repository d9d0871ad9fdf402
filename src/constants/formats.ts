import type { Amount } from './records/values';
import { readDate } from './serverValues';

/** Rounds an amount to two decimals, and leaves them out if both are 0. Doesn't add the currency symbol. */
export const numberFixed = (amount: Amount | null | undefined) =>
  Number.parseFloat(String(amount)).toFixed(2).replace('.00', '');

/** Returns the date as "DD/MM/YYYY", or `undefined` if there is none. Unreadable dates are returned unchanged. */
export const formateDate = (value: Amount | null | undefined) => {
  if (!value) return undefined;
  const date = readDate(value);
  return date.isValid() ? date.format('DD/MM/YYYY') : value;
};
