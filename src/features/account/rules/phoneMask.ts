/** How many digits a number of this mask has: each 9 is the place of one. */
export const numberLength = (mask: string) => mask.split('9').length - 1;

export const digitsOf = (text = '') => text.replace(/\D/g, '');

/**
 * Puts the digits of a text into a mask. Nothing is shown beyond the last digit, so that it can always be deleted. A 0 at
 * the start that has no place there is for calls within the country, and no digit of the number.
 */
export const formatPhoneNumber = (text: string | undefined, mask: string) => {
  const places = numberLength(mask);
  const typed = digitsOf(text);
  const digits = [...(typed.length > places ? typed.replace(/^0/, '') : typed)].slice(0, places);
  let shown = '';
  for (const place of mask) {
    if (digits.length === 0) break;
    shown += place === '9' ? digits.shift() : place;
  }
  return shown;
};
