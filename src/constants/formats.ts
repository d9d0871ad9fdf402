import { sortBy } from 'es-toolkit/array/sortBy';
import { omit } from 'es-toolkit/object/omit';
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

type Choice = Record<string, unknown>;

const DISPLAY_FIELDS = ['addonGroupChoiceTranslation', 'translation', 'orderingModeData', 'ordering_modes'];
const withoutDisplayFields = (choice: Choice): Choice => omit(choice, DISPLAY_FIELDS);

/**
 * Prepares a customisation for comparing it with another one. Sorts the choices of each group, and removes what is only
 * needed to display them.
 */
export const sortObject = (customisation: object, fieldName: string): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(customisation).map(([name, value]: [string, unknown]) => [
      name,
      Array.isArray(value) ? sortBy(value.map(withoutDisplayFields), [fieldName]) : value,
    ]),
  );
