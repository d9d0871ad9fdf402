import type { PhoneNumber } from '@/features/account/rules/phoneNumber';

/** The phone number is kept separately, together with its country. */
export interface Enquiry {
  user_name: string;
  email: string;
  city: string;
  message: string;
}

export const emptyEnquiry: Enquiry = { user_name: '', email: '', city: '', message: '' };

/** The message is optional. If the number starts with a plus, it is incomplete or the guest has to pick its country. */
export const isEnquiryComplete = ({ user_name, email, city }: Enquiry, { mobileNumber }: PhoneNumber) =>
  [user_name, email, city, mobileNumber].every((text) => text.trim() !== '') && !mobileNumber.startsWith('+');

export const isEmailAddress = (text: string) => /^[^\s@]+@[^\s@]+$/.test(text.trim());
