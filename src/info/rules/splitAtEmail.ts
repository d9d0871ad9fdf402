/**
 * A legal text may hold one e-mail address, marked by "mailto:". The address ends at the first blank, and without the
 * full stop or bracket that closes its sentence.
 */
export const splitAtEmail = (text: string) => {
  const [, before = text, address = '', after = ''] = /^(.*?)mailto:((?:\S*[^\s.,;:!?)])?)(.*)$/s.exec(text) ?? [];
  return { before, address, after };
};
