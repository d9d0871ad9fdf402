import { changeNumber } from '@/features/account/rules/phoneEdits';
import { toPhoneNumber } from '@/features/account/rules/phoneNumber';
import { isEnquiryComplete } from './enquiry';

test.each([
  ['98765 43210', true],
  ['+91 98765 43210', true],
  ['', false],
  ['+', false],
  ['+44 7911 123456', false],
])('an enquiry with the phone number "%s" can be sent: %s', (text, canBeSent) => {
  const named = { user_name: 'Asha', email: 'asha@mail.example', city: 'Surat', message: '' };
  const number = changeNumber(toPhoneNumber({ dialCode: '+91', flag: '' }), text);
  expect(isEnquiryComplete(named, number)).toBe(canBeSent);
});
