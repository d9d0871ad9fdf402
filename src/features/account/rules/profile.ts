import type { CustomerRecord } from '@/constants/records/customer';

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
  if (isCustomerEmailRequired && !email) return 'email';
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
  const { fullName, email, mobileNo, countryCode, dob } = inputs;
  const isNameChanged = fullName !== customer?.name;
  const isNewNumber = isNumberChanged(inputs, customer);
  const isBirthChanged = dob !== undefined && dob !== customer?.date_of_birth;
  if (!isNameChanged && !isNewNumber && !isBirthChanged && email === customer?.email) return undefined;
  return {
    email: email || (customer?.email ?? null),
    ...(isNameChanged && { customer_name: fullName }),
    ...(isNewNumber && { mobile_number: mobileNo, country_code: countryCode }),
    ...(dob || (dob !== undefined && isCustomerDOBRequired) ? { date_of_birth: dob } : {}),
  };
};

/** Optional where the restaurant does not ask for it. */
export const isEmailAcceptable = (email: string | null, isRequired: unknown) =>
  (!email && !isRequired) || /\S+@\S+\.\S+/.test(email ?? '');
