import { sortObject } from './sortObject';

test('customisations are equal if they have the same choices, in any order', () => {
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
