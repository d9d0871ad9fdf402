const isMissing = (value: unknown) => value == null || String(value) === 'NaN';

/**
 * Inserts server values into a string, such as ifKnown`${period} months`. Returns an empty string if a value is missing
 * or `NaN`, so that guests never read "undefined months".
 */
export const ifKnown = (words: TemplateStringsArray, ...values: (string | number | null | undefined)[]) =>
  values.some(isMissing) ? '' : String.raw(words, ...values);
