import {
  AsYouType,
  parseIncompletePhoneNumber,
  parsePhoneNumberFromString,
  validatePhoneNumberLength,
} from 'libphonenumber-js/min';
import type { CountryDialEntry } from '@/constants/countries';
import { numberLength } from './phoneMask';

export interface PhoneNumber {
  /** Such as "+91". */
  callingCode: string;
  flag: string;
  /** What follows the calling code. After a plus it is one of another country, which the guest has yet to pick. */
  mobileNumber: string;
}

/** With its calling code. */
const longestInAll = 15;

/** None where numbers differ in length. */
export const digitCount = ({ callingCode }: Pick<PhoneNumber, 'callingCode'>) =>
  callingCode === '+91' ? 10 : undefined;

/** In the table of countries the Cayman Islands lack the 1 of North America. */
const dialled = (callingCode: string) => (callingCode === '+345' ? '+1345' : callingCode);

/** Only what a number can be like: whether it is in use changes faster than the app. */
const lengthProblem = (callingCode: string, digits: string) => {
  const count = digitCount({ callingCode });
  if (count === undefined) return validatePhoneNumberLength(dialled(callingCode) + digits);
  if (digits.length === count) return undefined;
  return digits.length > count ? 'TOO_LONG' : 'TOO_SHORT';
};

/** Lengths alone don't tell: in many countries a mobile number without its last digit could be one of a landline. */
const isValid = (callingCode: string, digits: string) =>
  parsePhoneNumberFromString(dialled(callingCode) + digits)?.isValid() ?? false;

/** Many write the calling code without its plus, and it looks like digits of the number. */
const withoutCallingCode = (callingCode: string, digits: string) => {
  const code = dialled(callingCode);
  // Islands share the code of North America, and have that of their area behind it.
  const defaultCallingCode = parsePhoneNumberFromString(code + digits)?.countryCallingCode;
  const number = defaultCallingCode && parsePhoneNumberFromString(digits, { defaultCallingCode })?.number;
  const rest = number && number.startsWith(code) ? number.slice(code.length) : '';
  return rest && !lengthProblem(callingCode, rest) ? rest : digits;
};

/** Without what is dialled first within the country: a 0 in most, an 8 in Russia, nothing in Italy, whose 0 stays. */
const withoutPrefix = (callingCode: string, digits: string) => {
  const code = dialled(callingCode);
  const whole = parsePhoneNumberFromString(code + digits);
  const begun = new AsYouType();
  begun.input(code + digits);
  const number = whole?.isPossible() ? whole.number : begun.getNumberValue();
  // A 0 alone stays: with another one it stands for a plus.
  return (number?.startsWith(code) && number.slice(code.length)) || digits;
};

/**
 * What follows the calling code in a number, however it is written. One of another country keeps its plus: without it the
 * digits would be somebody else's number.
 */
export const nationalNumber = (callingCode: string, text: string, isPasted = true) => {
  const code = dialled(callingCode);
  // A 0 typed in front of another one may belong to the number: in some countries all begin with it.
  const typed = parseIncompletePhoneNumber(text).replace(isPasted ? /^00/ : /^00$/, '+');
  if (!typed.startsWith('+'))
    return withoutPrefix(callingCode, isPasted ? withoutCallingCode(callingCode, typed) : typed);
  return typed.startsWith(code) ? withoutPrefix(callingCode, typed.slice(code.length)) : typed;
};

/** A number in the country that it is meant for. */
export const numberIn = ({ dialCode, flag }: Pick<CountryDialEntry, 'dialCode' | 'flag'>, text = ''): PhoneNumber => ({
  callingCode: dialCode,
  flag,
  mobileNumber: nationalNumber(dialCode, text),
});

export const isNumberWhole = ({ callingCode, mobileNumber }: PhoneNumber) =>
  !mobileNumber.startsWith('+') && !lengthProblem(callingCode, mobileNumber);

const isTooLong = ({ callingCode, mobileNumber }: PhoneNumber) =>
  mobileNumber.startsWith('+')
    ? mobileNumber.length > '+'.length + longestInAll
    : lengthProblem(callingCode, mobileNumber) === 'TOO_LONG';

/** As the server takes it. The field keeps a 0 that stands first once the digits before it are deleted. */
export const numberToSend = ({ callingCode, mobileNumber }: PhoneNumber) =>
  nationalNumber(callingCode, mobileNumber, false);

/** Whether the text is what is left of a number after digits were deleted at one place. */
const isRestOf = (number: string, text: string) => {
  const start = [...text].findIndex((digit, place) => digit !== number[place]);
  return text.length < number.length && (start < 0 || number.endsWith(text.slice(start)));
};

/** Phones offer the guest's own number with its calling code. A digit too many changes nothing. */
export const changeNumber = (current: PhoneNumber, text: string): PhoneNumber => {
  const { callingCode, mobileNumber } = current;
  const typed = parseIncompletePhoneNumber(text);
  // Who deletes a digit may write another one there: a 0 that now stands first stays.
  if (isRestOf(mobileNumber, typed)) return { ...current, mobileNumber: typed };
  // Who types one more digit means no calling code, even if the number begins like one.
  const isPasted = typed.length > mobileNumber.length + 1;
  const changed = { ...current, mobileNumber: nationalNumber(callingCode, text, isPasted) };
  return isTooLong(changed) ? current : changed;
};

/**
 * The digits that a field with a mask shows after an edit; nothing where they are too many. Where the mask has room for the 0
 * that is dialled first, people write it, and it stays.
 */
export const changeInMask = (country: CountryDialEntry, shown: string, text: string) => {
  const places = numberLength(country.mask);
  const typed = parseIncompletePhoneNumber(text);
  if (!typed.startsWith('+') && typed.length <= places) return typed;
  const before = parseIncompletePhoneNumber(shown);
  const isDigitAdded = typed.length === before.length + 1;
  if (isDigitAdded && isValid(country.dialCode, before) && !isValid(country.dialCode, typed)) return undefined;
  const number = numberIn(country, text);
  const fits = number.mobileNumber.startsWith('+') || number.mobileNumber.length <= places;
  return fits && !isTooLong(number) ? number.mobileNumber : undefined;
};
