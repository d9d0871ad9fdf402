import {
  AsYouType,
  parseIncompletePhoneNumber,
  parsePhoneNumberFromString,
  validatePhoneNumberLength,
} from 'libphonenumber-js/min';
import type { CountryDialEntry } from '@/constants/countries';

export interface PhoneNumber {
  /** For example "+91". */
  callingCode: string;
  flag: string;
  /** Without the calling code. A number with a plus is from another country, which the guest still has to pick. */
  mobileNumber: string;
}

/** The maximum number of digits, including the calling code. */
const longestNumber = 15;

/** Only known for India. Returns `undefined` for other countries, where numbers may differ in length. */
export const requiredDigitCount = ({ callingCode }: Pick<PhoneNumber, 'callingCode'>) =>
  callingCode === '+91' ? 10 : undefined;

/** The country table lists the Cayman Islands without the leading 1 of their calling code. */
const fullCallingCode = (callingCode: string) => (callingCode === '+345' ? '+1345' : callingCode);

/** Checks only the length, because the number ranges that are in use change faster than the app. */
const lengthProblem = (callingCode: string, digits: string) => {
  const count = requiredDigitCount({ callingCode });
  if (count === undefined) return validatePhoneNumberLength(fullCallingCode(callingCode) + digits);
  if (digits.length === count) return undefined;
  return digits.length > count ? 'TOO_LONG' : 'TOO_SHORT';
};

/** Checks more than the length, because a mobile number without its last digit can be as long as a landline number. */
export const isValidNumber = (callingCode: string, digits: string) =>
  parsePhoneNumberFromString(fullCallingCode(callingCode) + digits)?.isValid() ?? false;

/** Removes the calling code from a number that was written without the plus, as many people do. */
const withoutCallingCode = (callingCode: string, digits: string) => {
  const code = fullCallingCode(callingCode);
  // Some islands share the calling code 1 with North America and add an area code. The library returns only the 1.
  const defaultCallingCode = parsePhoneNumberFromString(code + digits)?.countryCallingCode;
  if (!defaultCallingCode) return digits;
  const number = parsePhoneNumberFromString(digits, { defaultCallingCode })?.number;
  if (!number?.startsWith(code)) return digits;
  const national = number.slice(code.length);
  return lengthProblem(callingCode, national) ? digits : national;
};

/** Removes the prefix for calls within the country, such as 0, or 8 in Russia. Italian numbers keep their 0. */
const withoutDomesticPrefix = (callingCode: string, digits: string) => {
  const code = fullCallingCode(callingCode);
  // The parser only finds the prefix of a complete number. `AsYouType` also finds it while the guest is typing, but
  // misses some prefixes, such as the 8 in Russia.
  const whole = parsePhoneNumberFromString(code + digits);
  const formatter = new AsYouType();
  formatter.input(code + digits);
  const number = whole?.isPossible() ? whole.number : formatter.getNumberValue();
  const national = number?.startsWith(code) ? number.slice(code.length) : '';
  // Keep a single 0, because the guest may be about to type 00, which means a plus.
  return national || digits;
};

/**
 * Returns a number without its calling code, however it was written. A foreign number keeps its plus and calling code,
 * because the remaining digits would be someone else's number.
 */
export const nationalNumber = (callingCode: string, text: string, { isPasted = true } = {}) => {
  const code = fullCallingCode(callingCode);
  // A leading 00 means a plus. If the guest types it, only replace it before other digits follow, because in some
  // countries all numbers begin with 0.
  const typed = parseIncompletePhoneNumber(text).replace(isPasted ? /^00/ : /^00$/, '+');
  if (typed.startsWith(code)) return withoutDomesticPrefix(callingCode, typed.slice(code.length));
  if (typed.startsWith('+')) return typed;
  const digits = isPasted ? withoutCallingCode(callingCode, typed) : typed;
  return withoutDomesticPrefix(callingCode, digits);
};

/** Reads a string as a phone number of the given country. */
export const toPhoneNumber = (
  { dialCode, flag }: Pick<CountryDialEntry, 'dialCode' | 'flag'>,
  text = '',
): PhoneNumber => ({
  callingCode: dialCode,
  flag,
  mobileNumber: nationalNumber(dialCode, text),
});

export const isNumberComplete = ({ callingCode, mobileNumber }: PhoneNumber) =>
  !mobileNumber.startsWith('+') && !lengthProblem(callingCode, mobileNumber);

export const isTooLong = ({ callingCode, mobileNumber }: PhoneNumber) =>
  mobileNumber.startsWith('+')
    ? mobileNumber.length > '+'.length + longestNumber
    : lengthProblem(callingCode, mobileNumber) === 'TOO_LONG';

/** Returns the number as the server expects it. The field may still contain a leading 0 after a deletion. */
export const numberToSend = ({ callingCode, mobileNumber }: PhoneNumber) =>
  nationalNumber(callingCode, mobileNumber, { isPasted: false });
