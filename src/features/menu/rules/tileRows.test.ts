import { tileRows } from './tileRows';

it.each([
  ['no settings', [], ['two 12345']],
  ['a row of one, then of two', [1, 2], ['one 1', 'two 2345']],
  ['more rows than the tiles fill', [3, 3, 1], ['three 123', 'three 45']],
  ['a setting as text', ['2'], ['two 12345']],
  ['an unsupported row size', [5, 1], ['two 12', 'one 345']],
])('tile rows with %s', (_, settings, expected) => {
  const rows = tileRows([1, 2, 3, 4, 5], settings);
  expect(rows.map(({ grideType, data }) => `${grideType} ${data.join('')}`)).toEqual(expected);
});
