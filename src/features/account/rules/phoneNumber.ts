import type { CountryDialEntry } from '@/constants/countries';
import { digitsOf, typedNumber } from './phoneMask';

export interface PhoneNumber {
  /** Such as "+91". */
  callingCode: string;
  flag: string;
  /** Without the calling code. After a plus it is one of another country, which the guest has yet to pick. */
  mobileNumber: string;
}

/** Anywhere else a 0 at the start is for calls within the country: behind the calling code it reaches somebody else. */
const countriesWithZero = ['+39', '+225', '+242'];

/** How many digits a number has that gets messages. Outside India they differ within a country. */
const lengthsIn = (callingCode: string) => (callingCode === '+91' ? [10, 10] : [6, 12]) as [number, number];
/** With its calling code. */
const longestInAll = 15;

/** None where numbers differ in length. */
export const digitCount = ({ callingCode }: PhoneNumber) => {
  const [shortest, longest] = lengthsIn(callingCode);
  return shortest === longest ? longest : undefined;
};

/** A number as somebody has written it, in the country that it is meant for. */
export const numberIn = ({ dialCode, flag }: Pick<CountryDialEntry, 'dialCode' | 'flag'>, text = ''): PhoneNumber => {
  const typed = typedNumber(text, dialCode);
  return {
    callingCode: dialCode,
    flag,
    mobileNumber: countriesWithZero.includes(dialCode) ? typed : typed.replace(/^0+/, ''),
  };
};

/** Phones offer the guest's own number with its calling code. A digit too many changes nothing. */
export const changeNumber = (current: PhoneNumber, text: string): PhoneNumber => {
  const { callingCode, flag, mobileNumber } = current;
  const changed = numberIn({ dialCode: callingCode, flag }, text);
  const longest = changed.mobileNumber.startsWith('+') ? longestInAll : lengthsIn(callingCode)[1];
  const length = digitsOf(changed.mobileNumber).length;
  // One that came from a country with longer numbers can be shortened.
  return length > longest && length >= digitsOf(mobileNumber).length ? current : changed;
};

export const isNumberWhole = ({ callingCode, mobileNumber }: PhoneNumber) => {
  const [shortest, longest] = lengthsIn(callingCode);
  return !mobileNumber.startsWith('+') && mobileNumber.length >= shortest && mobileNumber.length <= longest;
};
