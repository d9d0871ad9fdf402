import { sortBy } from 'es-toolkit/array/sortBy';
import { omit } from 'es-toolkit/object/omit';
import type { Amount } from './records/values';
import { readDate } from './serverValues';

/** An amount with two decimals, or with none when it is whole. The currency is put before it by the screens. */
export const numberFixed = (amount: Amount | null | undefined) =>
  Number.parseFloat(String(amount)).toFixed(2).replace('.00', '');

/** "DD/MM/YYYY"; what is no date comes back as it is. */
export const formateDate = (value: Amount | null | undefined) => {
  if (!value) return undefined;
  const date = readDate(value);
  return date.isValid() ? date.format('DD/MM/YYYY') : value;
};

type Choice = Record<string, unknown>;

const DISPLAY_FIELDS = ['addonGroupChoiceTranslation', 'translation', 'orderingModeData', 'ordering_modes'];
const withoutDisplayFields = (choice: Choice): Choice => omit(choice, DISPLAY_FIELDS);

/**
 * A customisation with the choices of each group in one order and without what only the screens need, so that two
 * of them can be compared.
 */
export const sortObject = (customisation: object, fieldName: string): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(customisation).map(([name, value]: [string, unknown]) => [
      name,
      Array.isArray(value) ? sortBy(value.map(withoutDisplayFields), [fieldName]) : value,
    ]),
  );
