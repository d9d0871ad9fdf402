import { capitalize, capitalizeName, firstCharacterSmallOtherCapital, setFirstCharacterCapital } from './textCase';

it.each([
  ['hELLO wORLD', 'Hello world', 'hELLO WORLD'],
  ['ios', 'Ios', 'iOS'],
  ...['', '  ', '12', '1e3', '0x1F', 'Infinity', 5, ['a'], null, undefined].map((same) => [same, same, same]),
])(
  'capitalising only the first letter turns %p into %p, and capitalising only the others turns it into %p',
  (value, capital, small) => {
    expect(setFirstCharacterCapital(value)).toBe(capital);
    expect(firstCharacterSmallOtherCapital(value)).toBe(small);
  },
);

it.each([
  ['hello WORLD', 'Hello World', 'Hello WORLD'],
  ['IIT hostel', 'Iit Hostel', 'IIT Hostel'],
  ['two  blanks ', 'Two  Blanks ', 'Two  Blanks '],
  ['', '', ''],
  [undefined, undefined, undefined],
])('%p is capitalised as %p, and as %p if it is a name', (text, capital, name) => {
  expect(capitalize(text)).toBe(capital);
  expect(capitalizeName(text)).toBe(name);
});
