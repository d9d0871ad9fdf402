import { capitalize, firstCharacterSmallOtherCapital, setFirstCharacterCapital } from './textCase';

it.each([
  ['hELLO wORLD', 'Hello world', 'hELLO WORLD'],
  ['ios', 'Ios', 'iOS'],
  ...['', '  ', '12', '1e3', '0x1F', 'Infinity', 5, ['a'], null, undefined].map((same) => [same, same, same]),
])('%p becomes %p and %p', (value, capital, small) => {
  expect(setFirstCharacterCapital(value)).toBe(capital);
  expect(firstCharacterSmallOtherCapital(value)).toBe(small);
});

it.each([
  ['hello WORLD', 'Hello World'],
  ['two  blanks ', 'Two  Blanks '],
  ['', ''],
  [undefined, undefined],
])('each word of %p is capital: %p', (text, capital) => {
  expect(capitalize(text)).toBe(capital);
});
