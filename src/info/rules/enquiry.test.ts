import { changeNumber } from '@/features/account/rules/phoneEdits';
import { toPhoneNumber } from '@/features/account/rules/phoneNumber';
import { isEnquiryComplete } from './enquiry';

test.each([
  ['98765 43210', 'can be sent'],
  ['+91 98765 43210', 'can be sent'],
  ['', 'cannot be sent'],
  ['+', 'cannot be sent'],
  ['+44 7911 123456', 'cannot be sent'],
])('an enquiry with the phone number "%s" %s', (text, result) => {
  const named = { user_name: 'Asha', email: 'asha@mail.example', city: 'Surat', message: '' };
  const number = changeNumber(toPhoneNumber({ dialCode: '+91', flag: '' }), text);
  expect(isEnquiryComplete(named, number)).toBe(result === 'can be sent');
});
