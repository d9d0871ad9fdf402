import { plainDigits } from './plainDigits';

test.each([
  ['Marathi', '०१२३४५६७८९'],
  ['Bengali', '০১২৩৪৫৬৭৮৯'],
  ['Gujarati', '૦૧૨૩૪૫૬૭૮૯'],
  ['Arabic', '٠١٢٣٤٥٦٧٨٩'],
  ['Persian', '۰۱۲۳۴۵۶۷۸۹'],
  ['English', '0123456789'],
])('%s digits become 0 to 9', (_, digits) => {
  expect(plainDigits(`+${digits} a`)).toBe('+0123456789 a');
});

test.each([
  ['١٢٫٥', '12.5'],
  // A comma may separate thousands or decimals, so it must not become a point.
  ['1,250', '1,250'],
])('the amount %s is read as %s', (typed, read) => {
  expect([...typed].reduce((text, key) => plainDigits(text + key), '')).toBe(read);
});
