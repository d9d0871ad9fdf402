import { parseIncompletePhoneNumber } from 'libphonenumber-js/min';
import type { CountryDialEntry } from '@/constants/countries';
import { numberLength } from './phoneMask';
import { isTooLong, isValidNumber, nationalNumber, type PhoneNumber, toPhoneNumber } from './phoneNumber';

/** Returns true if `text` is what remains of the number after deleting one digit or several adjacent ones. */
const isRestOf = (number: string, text: string) => {
  const start = [...text].findIndex((digit, index) => digit !== number[index]);
  return text.length < number.length && (start < 0 || number.endsWith(text.slice(start)));
};

/**
 * Applies an edit of the phone field. Accepts a calling code, because phones include it when they suggest the guest's
 * own number. Ignores the edit if the number would be too long.
 */
export const changeNumber = (current: PhoneNumber, text: string): PhoneNumber => {
  const { callingCode, mobileNumber } = current;
  const typed = parseIncompletePhoneNumber(text);
  // After a deletion, keep a leading 0, because the guest may be about to replace the deleted digits.
  if (isRestOf(mobileNumber, typed)) return { ...current, mobileNumber: typed };
  // If only one digit is new, the guest has typed it. Don't remove a calling code then, even if there seems to be one.
  const isPasted = typed.length > mobileNumber.length + 1;
  const changed = { ...current, mobileNumber: nationalNumber(callingCode, text, { isPasted }) };
  return isTooLong(changed) ? current : changed;
};

/**
 * Like `changeNumber`, but for a field with a mask. Returns the digits, or `undefined` to ignore the edit. A foreign
 * number keeps its plus. A leading 0 stays if the mask has room for it, because people often type it.
 */
export const changeMaskedNumber = (country: CountryDialEntry, shown: string, text: string) => {
  const maxDigits = numberLength(country.mask);
  const typed = parseIncompletePhoneNumber(text);
  if (!typed.startsWith('+') && typed.length <= maxDigits) return typed;
  const typedBefore = parseIncompletePhoneNumber(shown);
  const isDigitAdded = typed.length === typedBefore.length + 1;
  // Ignore an extra digit after a complete number.
  if (isDigitAdded && isValidNumber(country.dialCode, typedBefore) && !isValidNumber(country.dialCode, typed))
    return undefined;
  const number = toPhoneNumber(country, text);
  const fits = number.mobileNumber.startsWith('+') || number.mobileNumber.length <= maxDigits;
  return fits && !isTooLong(number) ? number.mobileNumber : undefined;
};
