import { formateDate, numberFixed, sortObject } from './formats';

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

test('customisations with the same choices are equal, even in another order', () => {
  const variant = { variant_id: 3 };
  const cheese = { choice_id: 9, name: 'Cheese', translation: { 1: { name: 'Cheese' } } };
  const olives = { choice_id: 10, name: 'Olives', ordering_modes: [], orderingModeData: { price: 1 } };
  const [first, second] = [
    { 12: [olives, cheese], variant_information: variant },
    { 12: [{ ...cheese, translation: { 2: { name: 'Käse' } } }, olives], variant_information: variant },
  ];

  expect(sortObject(first, 'choice_id')).toEqual({
    12: [
      { choice_id: 9, name: 'Cheese' },
      { choice_id: 10, name: 'Olives' },
    ],
    variant_information: variant,
  });
  expect(sortObject(second, 'choice_id')).toEqual(sortObject(first, 'choice_id'));
  expect(first[12]).toEqual([olives, cheese]);
});
