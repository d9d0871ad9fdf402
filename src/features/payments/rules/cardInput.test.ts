import { formatExpiry, groupCardNumber, isCardNumber, isExpired, isNumeric } from './cardInput';

test.each([
  ['4242424242424242', '4242 4242 4242 4242'],
  ['424242', '4242 42'],
  ['4242 4', '4242 4'],
  ['4242 ', '4242'],
  ['4242-4242-4242', '4242 4242 4242'],
])('the card number %p is shown as %p', (typed, shown) => expect(groupCardNumber(typed)).toBe(shown));

test.each([
  ['4242 4242 4242 4242', true],
  ['4242 4242 4242 4241', false],
  // Only the check digit matters, not the length.
  ['18', true],
  ['', false],
])('%p is accepted as a card number: %p', (number, isCard) => expect(isCardNumber(number)).toBe(isCard));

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
  ['01/26', true],
  ['01/27', false],
  ['12/30', false],
  ['04/2', false],
])('a card valid until %p has expired in June 2027: %p', (expiry, hasExpired) =>
  expect(isExpired(expiry, new Date('2027-06-15'))).toBe(hasExpired),
);

test.each([
  ['', true],
  ['123', true],
  ['12a', false],
])('the CVV field accepts %p: %p', (text, isTaken) => expect(isNumeric(text)).toBe(isTaken));
