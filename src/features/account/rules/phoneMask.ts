/** How many digits a number of this mask has: each 9 is the place of one. */
export const numberLength = (mask: string) => mask.split('9').length - 1;

export const digitsOf = (text = '') => text.replace(/\D/g, '');

/**
 * The digits in a phone field. After a plus come those of the calling code, which stands beside the field already. As long
 * as they aren't its own (the guest is still typing, or means another country) the plus stays, and the number isn't whole:
 * without it they would be taken for digits of the number, and so for somebody else's.
 */
export const typedNumber = (text: string, callingCode: string) => {
  const digits = digitsOf(text);
  if (!text.trim().startsWith('+')) return digits;
  return `+${digits}`.startsWith(callingCode) ? `+${digits}`.slice(callingCode.length) : `+${digits}`;
};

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
