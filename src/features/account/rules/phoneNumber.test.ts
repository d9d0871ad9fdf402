import { countryDialTable } from '@/constants/countries';
import { changeMaskedNumber, changeNumber } from './phoneEdits';
import { isNumberComplete, toPhoneNumber } from './phoneNumber';

const india = '+91';
const britain = '+44';
const singapore = '+65';
const emirates = '+971';
const russia = '+7';
const hungary = '+36';
const italy = '+39';
const sweden = '+46';
const ivoryCoast = '+225';
const benin = '+229';
const burkinaFaso = '+226';
const bahamas = '+1242';
const caymanIslands = '+345';

const numberIn = (dialCode: string, text?: string) => toPhoneNumber({ dialCode, flag: '' }, text);

test.each([
  [india, '98-76 5', '98765', false],
  [india, '9876543210', '9876543210', true],
  [india, '09876543210', '9876543210', true],
  [india, '98765432101', '987', false],
  [india, '+91 98765 43210', '9876543210', true],
  [india, '', '', false],
  [india, '+', '+', false],
  [india, '+9', '+9', false],
  [india, '+91', '', false],
  [india, '\u202d+91 98123 45678\u202c', '9812345678', true],
  [india, '91 98123 45678', '9812345678', true],
  [india, '0091 98123 45678', '9812345678', true],
  [india, '91981 23456', '9198123456', true],
  [india, '+44 7911 123456', '+447911123456', false],
  [britain, '+44 (0)7911 123456', '7911123456', true],
  [britain, '07911 123456', '7911123456', true],
  [singapore, '8123 4567', '81234567', true],
  [singapore, '81234', '81234', false],
  [singapore, '8123456789012', '987', false],
  [emirates, '971 50 123 4567', '501234567', true],
  [russia, '8 912 345-67-89', '9123456789', true],
  [hungary, '06 20 123 4567', '201234567', true],
  [italy, '06 1234 5678', '0612345678', true],
  [ivoryCoast, '01 23 45 67 89', '0123456789', true],
  [benin, '01 97 12 34 56', '0197123456', true],
  [burkinaFaso, '07 12 34 56', '07123456', true],
  [bahamas, '242 359 1234', '3591234', true],
  [caymanIslands, '323 1234', '3231234', true],
])(
  'with the calling code %s, the input "%s" gives the number "%s" (complete: %s)',
  (country, text, mobileNumber, isComplete) => {
    const number = changeNumber(numberIn(country, '987'), text);
    expect([number.mobileNumber, isNumberComplete(number)]).toEqual([mobileNumber, isComplete]);
  },
);

test('a phone number that is foreign or too long stays in the field until the guest corrects it', () => {
  const pasted = changeNumber(numberIn(india), '+44 7911 123456');
  expect(numberIn(britain, pasted.mobileNumber).mobileNumber).toBe('7911123456');
  const tooLong = numberIn(india, '123456789012');
  expect(isNumberComplete(tooLong)).toBe(false);
  expect(changeNumber(tooLong, '12345678901').mobileNumber).toBe('12345678901');
});

test.each([
  [india, '09876543210', '9876543210'],
  [india, '98765432101', '9876543210'],
  // Begins with 91, but not because of the calling code.
  [india, '91108904360', '9110890436'],
  [india, '00919812345678', '9812345678'],
  [britain, '07911123456', '7911123456'],
  [russia, '89123456789', '9123456789'],
  [benin, '0197123456', '0197123456'],
])('with the calling code %s, typing %s gives the number %s', (country, keys, mobileNumber) => {
  const typed = [...keys].reduce((number, key) => changeNumber(number, number.mobileNumber + key), numberIn(country));
  expect(typed.mobileNumber).toBe(mobileNumber);
});

test.each([
  ['9', india, '076543210'],
  // Without the 7, this could be a landline number.
  ['7', sweden, '01234567'],
  ['07', ivoryCoast, '07070707'],
])('the leading digits %s can be deleted and retyped (calling code: %s, rest: %s)', (digits, country, rest) => {
  const left = changeNumber(numberIn(country, digits + rest), rest);
  expect(left.mobileNumber).toBe(rest);
  const typed = [...digits].reduce((number, _, index) => changeNumber(number, digits.slice(0, index + 1) + rest), left);
  expect(typed.mobileNumber).toBe(digits + rest);
});

test('a digit between two zeros of a phone number can be deleted', () => {
  expect(changeNumber(numberIn(ivoryCoast, '0700123456'), '000123456').mobileNumber).toBe('000123456');
});

test.each([
  ['IN', '98765 43210', '98765 432101', 'no change'],
  ['IN', '09876 54321', '09876 543210', '9876543210'],
  ['IN', '98765 43210', '098123 45678', '9812345678'],
  ['IN', '', '91 98123 45678', '9812345678'],
  ['IN', '', '98123 45678 90', 'no change'],
  ['GB', '07911 123456', '07911 1234567', 'no change'],
  ['AU', '0412 345 678', '0412 345 6789', 'no change'],
  ['TR', '0501 234 567', '0501 234 5678', '5012345678'],
  ['YE', '071 234 567', '071 234 5678', '712345678'],
  // Without its last digit, this could be a landline number.
  ['BR', '01 19612 3456', '01 19612 34567', '11961234567'],
  ['US', '', '+1 415 555 2671', '4155552671'],
])('in the phone number field for %s, changing "%s" to "%s" gives %s', (code, shown, text, digits) => {
  const country = countryDialTable.find((entry) => entry.code === code)!;
  expect(changeMaskedNumber(country, shown, text) ?? 'no change').toBe(digits);
});
