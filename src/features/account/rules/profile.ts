import type { CustomerRecord } from '@/constants/records/customer';
import { nationalNumber } from './phoneNumber';

/** The fields of the profile forms. `EditProfile` has no date of birth. */
export interface ProfileInputs {
  fullName: string;
  /** `null` if the profile has no address and the guest hasn't typed one. Unlike `null`, '' is treated as a change. */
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

interface RequiredFields {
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
): ProfileUpdateRequest | undefined => {
  const { fullName, mobileNo, countryCode, dob } = inputs;
  // Keyboards add a space after an address that they have suggested.
  const email = inputs.email?.trim() ?? null;
  const isNameChanged = fullName !== customer?.name;
  const isEmailChanged = email !== customer?.email;
  const isNewNumber = isNumberChanged(inputs, customer);
  const isBirthChanged = dob !== undefined && dob !== customer?.date_of_birth;
  if (!isNameChanged && !isEmailChanged && !isNewNumber && !isBirthChanged) return undefined;

  // The email address and the date of birth are part of every update, even if they haven't changed. Guests can replace
  // them, but not remove them.
  const request: ProfileUpdateRequest = { email: email || (customer?.email ?? null) };
  if (dob) request.date_of_birth = dob;
  if (isNameChanged) request.customer_name = fullName;
  if (isNewNumber) {
    // This removes a leading 0, which guests can type if their country's mask has room for it.
    request.mobile_number = nationalNumber(countryCode, mobileNo);
    request.country_code = countryCode;
  }
  return request;
};

/** Accepts an empty address unless the restaurant requires one. */
export const isEmailAcceptable = (email: string | null, isRequired: unknown) => {
  if (!email?.trim()) return !isRequired;
  return /\S+@\S+\.\S+/.test(email);
};
