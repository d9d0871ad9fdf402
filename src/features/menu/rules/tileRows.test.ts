import { tileRows } from './tileRows';

it.each([
  ['no settings', ['two 12345'], []],
  ['settings for a row of one, then rows of two', ['one 1', 'two 2345'], [1, 2]],
  ['settings for more rows than the tiles fill', ['three 123', 'three 45'], [3, 3, 1]],
  ['a setting that is a string', ['two 12345'], ['2']],
  ['an unsupported row size', ['two 12', 'one 345'], [5, 1]],
])('with %s, the tile rows are %j', (_, expected, settings) => {
  const rows = tileRows([1, 2, 3, 4, 5], settings);
  expect(rows.map(({ grideType, data }) => `${grideType} ${data.join('')}`)).toEqual(expected);
});
