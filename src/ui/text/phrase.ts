const isMissing = (value: unknown) => value == null || String(value) === 'NaN';

/**
 * A text made of words and what the server says: phrase`${period} months`. Where a value is missing, or an amount is no
 * number, there is nothing to say, and the text is left out.
 */
export const phrase = (words: TemplateStringsArray, ...values: (string | number | null | undefined)[]) =>
  values.some(isMissing) ? '' : String.raw(words, ...values);
