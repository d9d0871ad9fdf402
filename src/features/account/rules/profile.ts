import type { CustomerRecord } from '@/constants/records/customer';
import { nationalNumber } from './phoneNumber';

/** What the profile forms hold. The shorter one has no date of birth. */
export interface ProfileInputs {
  fullName: string;
  email: string | null;
  mobileNo: string;
  countryCode: string;
  dob?: string;
}

/** A field that the server is not told of stays as it is. */
export interface ProfileUpdateRequest {
  email: string | null;
  customer_name?: string;
  mobile_number?: string;
  country_code?: string;
  /** "YYYY-MM-DD" */
  date_of_birth?: string;
}

export interface RequiredFields {
  isCustomerEmailRequired?: unknown;
  isCustomerDOBRequired?: unknown;
}

/** The first field, from the top, that the restaurant has to know and the guest left empty. */
export const missingField = (
  { fullName, email, mobileNo, dob }: ProfileInputs,
  { isCustomerEmailRequired, isCustomerDOBRequired }: RequiredFields,
): keyof ProfileInputs | undefined => {
  if (!fullName) return 'fullName';
  if (isCustomerEmailRequired && !email?.trim()) return 'email';
  if (isCustomerDOBRequired && dob === '') return 'dob';
  return mobileNo ? undefined : 'mobileNo';
};

export const isNumberChanged = ({ mobileNo, countryCode }: ProfileInputs, customer: CustomerRecord | null) =>
  mobileNo !== customer?.mobile_number || countryCode !== customer.country_code;

/**
 * What to tell the server, or nothing when all is as it was. A field that the record lacks differs from every input,
 * even an empty one.
 */
export const profileUpdate = (
  inputs: ProfileInputs,
  customer: CustomerRecord | null,
  { isCustomerDOBRequired }: RequiredFields,
): ProfileUpdateRequest | undefined => {
  const { fullName, mobileNo, countryCode, dob } = inputs;
  // Keyboards put a blank behind an address that they have suggested.
  const email = inputs.email?.trim() ?? null;
  const isNameChanged = fullName !== customer?.name;
  const isNewNumber = isNumberChanged(inputs, customer);
  const isBirthChanged = dob !== undefined && dob !== customer?.date_of_birth;
  if (!isNameChanged && !isNewNumber && !isBirthChanged && email === customer?.email) return undefined;
  return {
    email: email || (customer?.email ?? null),
    ...(isNameChanged && { customer_name: fullName }),
    ...(isNewNumber && {
      // The masks of some countries have room for the 0 that is dialled first.
      mobile_number: nationalNumber(countryCode, mobileNo),
      country_code: countryCode,
    }),
    ...(dob || (dob !== undefined && isCustomerDOBRequired) ? { date_of_birth: dob } : {}),
  };
};

/** Optional where the restaurant does not ask for it. */
export const isEmailAcceptable = (email: string | null, isRequired: unknown) =>
  (!email?.trim() && !isRequired) || /\S+@\S+\.\S+/.test(email ?? '');
