import { isTextCut } from './isTextCut';

it.each([
  ['complete if it has two lines', ['a long line of words', 'and another'], false],
  ['complete if its third line is short', ['a long line of words', 'and another', 'end'], false],
  [
    'cut off if its third line contains all the remaining text',
    ['a long line of words', 'and another', 'of words that goes on and on'],
    true,
  ],
  ['cut off if it has a long fourth line', ['a long line', 'and another', 'end', 'a further line'], true],
  ['cut off if its third line contains a line break', ['a long line of words', 'and another', 'end\nmore'], true],
])('text is %s', (_, lines, expected) => {
  expect(isTextCut(lines.map((text) => ({ text })))).toBe(expected);
});
