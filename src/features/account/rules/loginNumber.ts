import { countryDialTable } from '@/constants/countries';
import type { CustomerRecord } from '@/constants/records/customer';
import { type PhoneNumber, toPhoneNumber } from './phoneNumber';

const defaultCountry = countryDialTable.find(({ code }) => code === 'IN')!;
const countryByCallingCode = (callingCode?: string | null) =>
  countryDialTable.find(({ dialCode }) => dialCode === callingCode);

interface Known {
  /** The logged-in guest. */
  customer: CustomerRecord | null;
  /** The number that the login was opened with. Ignored unless it begins with the calling code. */
  given: { number: string; callingCode: string };
  /** ISO code of the selected outlet's country. */
  outletCountry?: string | null;
}

/** Returns the number that the login shows before the guest types anything. */
export const initialLoginNumber = ({ customer, given, outletCountry }: Known): PhoneNumber => {
  if (customer)
    return toPhoneNumber(countryByCallingCode(customer.country_code) ?? defaultCountry, customer.mobile_number);
  const { number, callingCode } = given;
  if (number && callingCode && number.startsWith(callingCode))
    return toPhoneNumber(countryByCallingCode(callingCode) ?? defaultCountry, number);
  return toPhoneNumber(countryDialTable.find(({ code }) => code === outletCountry) ?? defaultCountry);
};
