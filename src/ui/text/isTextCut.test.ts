import { isTextCut } from './isTextCut';

it.each([
  ['two lines', ['a long line of words', 'and another'], false],
  ['a short third line', ['a long line of words', 'and another', 'end'], false],
  ['a third line with all the rest', ['a long line of words', 'and another', 'of words that goes on and on'], true],
  ['a fourth line as long as the others', ['a long line', 'and another', 'end', 'a further line'], true],
  ['a line break in what is hidden', ['a long line of words', 'and another', 'end\nmore'], true],
])('%s', (_, lines, expected) => {
  expect(isTextCut(lines.map((text) => ({ text })))).toBe(expected);
});
