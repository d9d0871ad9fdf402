/**
 * Splits a legal text at its first email address, which follows "mailto:". Punctuation after the address isn't part of
 * it.
 */
export const splitAtEmail = (text: string) => {
  const [, before = text, address = '', after = ''] = /^(.*?)mailto:((?:\S*[^\s.,;:!?)])?)(.*)$/s.exec(text) ?? [];
  return { before, address, after };
};
