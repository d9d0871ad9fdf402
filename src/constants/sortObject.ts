import { sortBy } from 'es-toolkit/array/sortBy';
import { omit } from 'es-toolkit/object/omit';

type Choice = Record<string, unknown>;

const DISPLAY_FIELDS = ['addonGroupChoiceTranslation', 'translation', 'orderingModeData', 'ordering_modes'];
const withoutDisplayFields = (choice: Choice): Choice => omit(choice, DISPLAY_FIELDS);

/**
 * Prepares a customisation for comparing it with another one. Sorts the choices of each group, and removes what is only
 * needed to display them. The cart itself compares customisations with `identityOf`.
 */
export const sortObject = (customisation: object, fieldName: string): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(customisation).map(([name, value]: [string, unknown]) => [
      name,
      Array.isArray(value) ? sortBy(value.map(withoutDisplayFields), [fieldName]) : value,
    ]),
  );
