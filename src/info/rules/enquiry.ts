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

export const changeEnquiry = (enquiry: Enquiry, row: keyof Enquiry, text: string): Enquiry => ({
  ...enquiry,
  [row]: row === 'phone_number' ? text.slice(0, longestNumber) : text,
});

/** All but the message. After a plus the number is another country's, or not yet one at all. */
export const isEnquiryComplete = ({ message: _, ...needed }: Enquiry) =>
  Object.values(needed).every((text) => text.trim() !== '') && !needed.phone_number.startsWith('+');

export const isEmailAddress = (text: string) => /^[^\s@]+@[^\s@]+$/.test(text.trim());
