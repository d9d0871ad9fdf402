import { formatPhoneNumber, numberLength } from './phoneMask';

const india = '99999 99999';
const america = '(999) 999-9999';

test.each([
  [india, '98765', '98765'],
  [india, '987654', '98765 4'],
  [india, '+91 98765 43210', '91987 65432'],
  [india, '098765 43210', '98765 43210'],
  [america, '4', '(4'],
  [america, '415', '(415'],
  [america, '(415) ', '(415'],
  [america, '4155', '(415) 5'],
  [america, '415555267199', '(415) 555-2671'],
  [america, 'none', ''],
  [america, undefined, ''],
])('with the mask %s, the input %s is shown as %s', (mask, typed, shown) => {
  expect(formatPhoneNumber(typed, mask)).toBe(shown);
});

test('a phone number has as many digits as its mask has nines', () => {
  expect([india, america, '999 999'].map(numberLength)).toEqual([10, 10, 6]);
});
