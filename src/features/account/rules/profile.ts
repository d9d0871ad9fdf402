import type { CustomerRecord } from '@/constants/records/customer';
import { nationalNumber } from './phoneNumber';

/** The fields of the profile forms. `EditProfile` has no date of birth. */
export interface ProfileInputs {
  fullName: string;
  /** `null` if the profile has none and the guest hasn't typed one. This doesn't count as a change. */
  email: string | null;
  mobileNo: string;
  countryCode: string;
  dob?: string;
}

/** The server leaves omitted fields unchanged. */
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

/** Returns the first required field that is empty. */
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
 * Returns the request that saves the changes, or `undefined` if there are none. Even an empty input counts as a change
 * if the stored profile lacks the field.
 */
export const profileUpdate = (
  inputs: ProfileInputs,
  customer: CustomerRecord | null,
  { isCustomerDOBRequired }: RequiredFields,
): ProfileUpdateRequest | undefined => {
  const { fullName, mobileNo, countryCode, dob } = inputs;
  // Keyboards add a space after an address that they have suggested.
  const email = inputs.email?.trim() ?? null;
  const isNameChanged = fullName !== customer?.name;
  const isNewNumber = isNumberChanged(inputs, customer);
  const isBirthChanged = dob !== undefined && dob !== customer?.date_of_birth;
  // Even an unchanged date is sent, and an empty one if the restaurant requires it.
  const isBirthSent = dob !== undefined && Boolean(dob || isCustomerDOBRequired);
  if (!isNameChanged && !isNewNumber && !isBirthChanged && email === customer?.email) return undefined;
  return {
    email: email || (customer?.email ?? null),
    ...(isNameChanged && { customer_name: fullName }),
    ...(isNewNumber && {
      // Removes a leading 0, because some countries' masks have room for it.
      mobile_number: nationalNumber(countryCode, mobileNo),
      country_code: countryCode,
    }),
    ...(isBirthSent && { date_of_birth: dob }),
  };
};

/** Accepts an empty address unless the restaurant requires one. */
export const isEmailAcceptable = (email: string | null, isRequired: unknown) =>
  (!email?.trim() && !isRequired) || /\S+@\S+\.\S+/.test(email ?? '');
