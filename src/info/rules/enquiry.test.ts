import { typedNumber } from '@/features/account/rules/phoneMask';
import { changeEnquiry, isEnquiryComplete } from './enquiry';

test.each([
  ['98765 43210', true],
  ['+91 98765 43210', true],
  ['+', false],
  ['+44 7911 123456', false],
])('with the phone number "%s" an enquiry can be sent: %s', (text, canBeSent) => {
  const named = { user_name: 'Asha', email: 'asha@mail.example', city: 'Surat', phone_number: '', message: '' };
  expect(isEnquiryComplete(changeEnquiry(named, 'phone_number', typedNumber(text, '+91')))).toBe(canBeSent);
});
