import { isTextCut } from './isTextCut';

it.each([
  ['two lines', ['a long line of words', 'and another'], false],
  ['a short third line', ['a long line of words', 'and another', 'end'], false],
  [
    'all the remaining text in its third line',
    ['a long line of words', 'and another', 'of words that goes on and on'],
    true,
  ],
  ['a long fourth line', ['a long line', 'and another', 'end', 'a further line'], true],
  ['a line break inside its third line', ['a long line of words', 'and another', 'end\nmore'], true],
])('whether a text with %s is cut off', (_, lines, expected) => {
  expect(isTextCut(lines.map((text) => ({ text })))).toBe(expected);
});
