import { formateDate, numberFixed } from './formats';

test.each([
  [0, '0'],
  [12, '12'],
  [1000, '1000'],
  [12.5, '12.50'],
  [1234.5, '1234.50'],
  [7.456, '7.46'],
  [0.125, '0.13'],
  [12.005, '12.01'],
  [1.005, '1'],
  [99.995, '100'],
  [-5, '-5'],
  [-0.125, '-0.13'],
  [-0.001, '-0'],
  ['12.00', '12'],
  [' 12.5 km', '12.50'],
  ['free', 'NaN'],
  [undefined, 'NaN'],
  [null, 'NaN'],
])('the amount %p is shown as %p', (amount, text) => {
  expect(numberFixed(amount)).toBe(text);
});

test.each([
  ['2024-05-04T12:00:00', '04/05/2024'],
  [new Date(2024, 11, 31, 12).getTime(), '31/12/2024'],
  ['soon', 'soon'],
  ['31-12-2026', '31-12-2026'],
  ['20 Dec 2026', '20 Dec 2026'],
  ['', undefined],
  [0, undefined],
  [null, undefined],
])('the date %p is shown as %p', (value, text) => {
  expect(formateDate(value)).toBe(text);
});
