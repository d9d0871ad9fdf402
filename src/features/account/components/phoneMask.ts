/** How many digits a number of this mask has: each 9 is the place of one. */
export const numberLength = (mask: string) => mask.split('9').length - 1;

export const digitsOf = (text = '') => text.replace(/\D/g, '');

/** A pasted number may begin with the calling code that stands beside the field already. */
export const withoutCallingCode = (text: string, callingCode: string) => {
  const pasted = text.trim();
  return callingCode && pasted.startsWith(callingCode) ? pasted.slice(callingCode.length) : text;
};

/** Puts the digits of a text into a mask. Nothing is shown beyond the last digit, so that it can always be deleted. */
export const formatPhoneNumber = (text: string | undefined, mask: string) => {
  const digits = [...digitsOf(text)].slice(0, numberLength(mask));
  let shown = '';
  for (const place of mask) {
    if (digits.length === 0) break;
    shown += place === '9' ? digits.shift() : place;
  }
  return shown;
};
