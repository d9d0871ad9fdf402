import { digitsOf } from '@/features/account/components/phoneMask';

export interface Enquiry {
  user_name: string;
  email: string;
  city: string;
  /** The digits, without the calling code. */
  phone_number: string;
  message: string;
}

export const emptyEnquiry: Enquiry = { user_name: '', email: '', city: '', phone_number: '', message: '' };

const longestNumber = 10;

/** A pasted number may come with blanks and dashes. */
export const changeEnquiry = (enquiry: Enquiry, row: keyof Enquiry, text: string): Enquiry => ({
  ...enquiry,
  [row]: row === 'phone_number' ? digitsOf(text).slice(0, longestNumber) : text,
});

/** All but the message. */
export const isEnquiryComplete = ({ message: _, ...needed }: Enquiry) =>
  Object.values(needed).every((text) => text.trim() !== '');

export const isEmailAddress = (text: string) => /^[^\s@]+@[^\s@]+$/.test(text.trim());
