/** Returns how many digits a number with this mask has. Each 9 stands for one digit. */
export const numberLength = (mask: string) => mask.split('9').length - 1;

export const digitsOf = (text = '') => text.replace(/\D/g, '');

/**
 * Formats the digits of a string with a mask. Stops after the last digit, so that the guest can always delete it. Drops
 * a leading 0 that doesn't fit, because it is only dialled within the country.
 */
export const formatPhoneNumber = (text: string | undefined, mask: string) => {
  const maxDigits = numberLength(mask);
  const typed = digitsOf(text);
  const digits = [...(typed.length > maxDigits ? typed.replace(/^0/, '') : typed)].slice(0, maxDigits);
  let shown = '';
  for (const character of mask) {
    if (digits.length === 0) break;
    shown += character === '9' ? digits.shift() : character;
  }
  return shown;
};
