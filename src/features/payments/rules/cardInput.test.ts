import { formatExpiry, groupCardNumber, isCardNumber, isExpired, isNumeric } from './cardInput';

test.each([
  ['4242424242424242', '4242 4242 4242 4242'],
  ['424242', '4242 42'],
  ['4242 4', '4242 4'],
  ['4242 ', '4242'],
  ['4242-4242-4242', '4242 4242 4242'],
])('the card number %p is shown as %p', (typed, shown) => expect(groupCardNumber(typed)).toBe(shown));

test.each([
  ['4242 4242 4242 4242', 'accepted'],
  ['4242 4242 4242 4241', 'rejected'],
  // Only the check digit matters, not the length.
  ['18', 'accepted'],
  ['', 'rejected'],
])('the card number %p is %s', (number, result) => expect(isCardNumber(number)).toBe(result === 'accepted'));

test.each([
  ['4', '04'],
  ['1', '1'],
  ['13', '01/3'],
  ['12', '12'],
  ['00', '0'],
  ['042', '04/2'],
  ['0427', '04/27'],
  ['04/279', '04/27'],
  ['04/', '04'],
  ['12/2030', '12/30'],
  ['12 / 30', '12/30'],
  ['12/203', '12/20'],
])('the expiry date %p becomes %p', (typed, shown) => expect(formatExpiry(typed)).toBe(shown));

test.each([
  ['01/26', 'rejected'],
  ['01/27', 'accepted'],
  ['12/30', 'accepted'],
  ['04/2', 'accepted'],
])('in June 2027, the expiry date %p is %s', (expiry, result) =>
  expect(isExpired(expiry, new Date('2027-06-15'))).toBe(result === 'rejected'),
);

test.each([
  ['accepts', ''],
  ['accepts', '123'],
  ['rejects', '12a'],
])('the CVV field %s %p', (result, text) => expect(isNumeric(text)).toBe(result === 'accepts'));
