import { countryDialTable } from '@/constants/countries';
import type { CustomerRecord } from '@/constants/records/customer';
import { numberIn, type PhoneNumber } from './phoneNumber';

const usualCountry = countryDialTable.find(({ code }) => code === 'IN')!;
const withCallingCode = (callingCode?: string | null) =>
  countryDialTable.find(({ dialCode }) => dialCode === callingCode);

interface Known {
  /** Who is logged in. */
  customer: CustomerRecord | null;
  /** The number that whoever opened the login has given, with the calling code that it must begin with. */
  given: { number: string; callingCode: string };
  /** Where the chosen outlet is, as an ISO code. */
  outletCountry?: string | null;
}

/** What the login shows before anything is typed. */
export const firstLoginNumber = ({ customer, given, outletCountry }: Known): PhoneNumber => {
  if (customer) return numberIn(withCallingCode(customer.country_code) ?? usualCountry, customer.mobile_number);
  const { number, callingCode } = given;
  if (number && callingCode && number.startsWith(callingCode))
    return numberIn(withCallingCode(callingCode) ?? usualCountry, number);
  return numberIn(countryDialTable.find(({ code }) => code === outletCountry) ?? usualCountry);
};
