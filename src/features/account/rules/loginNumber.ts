import { type CountryDialEntry, countryDialTable } from '@/constants/countries';
import type { CustomerRecord } from '@/constants/records/customer';
import { digitsOf, typedNumber } from './phoneMask';

export interface LoginNumber {
  /** Such as "+91". */
  callingCode: string;
  flag: string;
  /** Without the calling code. */
  mobileNumber: string;
}

/** In every country, since the server takes no other. */
const loginNumberLength = 10;

export const isLoginNumberWhole = ({ mobileNumber }: LoginNumber) =>
  mobileNumber.length === loginNumberLength && !mobileNumber.startsWith('+');

const usualCountry = countryDialTable.find(({ code }) => code === 'IN')!;
const withCallingCode = (callingCode?: string | null) =>
  countryDialTable.find(({ dialCode }) => dialCode === callingCode);

const numberIn = ({ dialCode, flag }: CountryDialEntry, mobileNumber = ''): LoginNumber => ({
  callingCode: dialCode,
  flag,
  mobileNumber,
});

interface Known {
  /** Who is logged in. */
  customer: CustomerRecord | null;
  /** The number that whoever opened the login has given, with the calling code that it must begin with. */
  given: { number: string; callingCode: string };
  /** Where the chosen outlet is, as an ISO code. */
  outletCountry?: string | null;
}

/** What the login shows before anything is typed. */
export const firstLoginNumber = ({ customer, given, outletCountry }: Known): LoginNumber => {
  if (customer) return numberIn(withCallingCode(customer.country_code) ?? usualCountry, customer.mobile_number);
  const { number, callingCode } = given;
  if (number && callingCode && number.startsWith(callingCode))
    return numberIn(withCallingCode(callingCode) ?? usualCountry, number.slice(callingCode.length));
  return numberIn(countryDialTable.find(({ code }) => code === outletCountry) ?? usualCountry);
};

/** Phones offer the guest's own number with its calling code. A digit too many changes nothing. */
export const changeLoginNumber = (current: LoginNumber, text: string): LoginNumber => {
  const mobileNumber = typedNumber(text, current.callingCode);
  return digitsOf(mobileNumber).length > loginNumberLength ? current : { ...current, mobileNumber };
};
