import { tileRows } from './tileRows';

it.each([
  ['none', [], ['two 12345']],
  ['one, then two', [1, 2], ['one 1', 'two 2345']],
  ['more rows than tiles', [3, 3, 1], ['three 123', 'three 45']],
  ['as text', ['2'], ['two 12345']],
  ['what there is no row for', [5, 1], ['two 12', 'one 345']],
])('settings: %s', (_, settings, expected) => {
  const rows = tileRows([1, 2, 3, 4, 5], settings);
  expect(rows.map(({ grideType, data }) => `${grideType} ${data.join('')}`)).toEqual(expected);
});
