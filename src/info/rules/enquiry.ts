import type { PhoneNumber } from '@/features/account/rules/phoneNumber';

/** The phone number stands beside it, with its country. */
export interface Enquiry {
  user_name: string;
  email: string;
  city: string;
  message: string;
}

export const emptyEnquiry: Enquiry = { user_name: '', email: '', city: '', message: '' };

/** All but the message. After a plus the number is another country's, or not yet one at all. */
export const isEnquiryComplete = ({ message: _, ...needed }: Enquiry, { mobileNumber }: PhoneNumber) =>
  [...Object.values(needed), mobileNumber].every((text) => text.trim() !== '') && !mobileNumber.startsWith('+');

export const isEmailAddress = (text: string) => /^[^\s@]+@[^\s@]+$/.test(text.trim());
