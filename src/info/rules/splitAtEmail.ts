const MARKER = 'mailto:';

/** Splits a legal text at its first email address, which follows "mailto:". */
export const splitAtEmail = (text: string) => {
  const start = text.indexOf(MARKER);
  if (start === -1) return { before: text, address: '', after: '' };
  const marked = text.slice(start + MARKER.length);
  const [word = ''] = marked.split(/\s/);
  // Punctuation after the address isn't part of it.
  const address = word.replace(/[.,;:!?)]+$/, '');
  return { before: text.slice(0, start), address, after: marked.slice(address.length) };
};
