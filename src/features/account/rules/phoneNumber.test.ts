import { changeNumber, isNumberWhole, numberIn } from './phoneNumber';

const india = { dialCode: '+91', flag: '' };
const britain = { dialCode: '+44', flag: '' };
const singapore = { dialCode: '+65', flag: '' };
const ivoryCoast = { dialCode: '+225', flag: '' };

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
  [india, '+44 7911 123456', '+447911123456', false],
  [britain, '+44 (0)7911 123456', '7911123456', true],
  [britain, '07911 123456', '7911123456', true],
  [singapore, '8123 4567', '81234567', true],
  [singapore, '81234', '81234', false],
  [singapore, '8123456789012', '987', false],
  [ivoryCoast, '01 23 45 67 89', '0123456789', true],
])('in %o "%s" in the field makes the number "%s", and it is whole: %s', (country, text, mobileNumber, isWhole) => {
  const number = changeNumber(numberIn(country, '987'), text);
  expect([number.mobileNumber, isNumberWhole(number)]).toEqual([mobileNumber, isWhole]);
});

test('a number stays as it is until its country is picked, and can be shortened there', () => {
  const pasted = changeNumber(numberIn(india), '+44 7911 123456');
  expect(numberIn(britain, pasted.mobileNumber).mobileNumber).toBe('7911123456');
  const tooLong = numberIn(india, '123456789012');
  expect(isNumberWhole(tooLong)).toBe(false);
  expect(changeNumber(tooLong, '12345678901').mobileNumber).toBe('12345678901');
});
