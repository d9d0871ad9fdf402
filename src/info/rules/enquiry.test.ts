import { changeNumber, numberIn } from '@/features/account/rules/phoneNumber';
import { isEnquiryComplete } from './enquiry';

test.each([
  ['98765 43210', true],
  ['+91 98765 43210', true],
  ['', false],
  ['+', false],
  ['+44 7911 123456', false],
])('with the phone number "%s" an enquiry can be sent: %s', (text, canBeSent) => {
  const named = { user_name: 'Asha', email: 'asha@mail.example', city: 'Surat', message: '' };
  const number = changeNumber(numberIn({ dialCode: '+91', flag: '' }), text);
  expect(isEnquiryComplete(named, number)).toBe(canBeSent);
});
