/**
 * A text made of words and what the server says: phrase`${period} months`. Where a value is missing, or is no number where
 * one was worked out, there is nothing to say, and the text is left out.
 */
export const phrase = (words: TemplateStringsArray, ...values: (string | number | null | undefined)[]) =>
  values.some((value) => value == null || value === '' || Number.isNaN(value)) ? '' : String.raw(words, ...values);
