import { plainDigits } from './plainDigits';

test.each([
  ['Marathi', '०१२३४५६७८९'],
  ['Bengali', '০১২৩৪৫৬৭৮৯'],
  ['Gujarati', '૦૧૨૩૪૫૬૭૮૯'],
  ['Arabic', '٠١٢٣٤٥٦٧٨٩'],
  ['Persian', '۰۱۲۳۴۵۶۷۸۹'],
  ['English', '0123456789'],
])('the digits of %s are read', (_, digits) => {
  expect(plainDigits(`+${digits} a`)).toBe('+0123456789 a');
});

test.each([
  ['١٢٫٥', '12.5'],
  // Here it parts the thousands, there the cents: nobody pays 1.25 for it.
  ['1,250', '1,250'],
])('the amount %s is read as %s', (typed, read) => {
  expect([...typed].reduce((text, key) => plainDigits(text + key), '')).toBe(read);
});
