import { numberFixed } from '@/constants/formats';
import { phrase } from './phrase';

test.each([
  ['a number', '4 persons', phrase`${4} persons`],
  ['zero and a word', '₹0 @ home', phrase`₹${0} @ ${'home'}`],
  ['undefined', '', phrase`${undefined} persons`],
  ['NaN', '', phrase`₹${Math.round(Number('soon'))}`],
  ['a formatted NaN', '', phrase`₹${numberFixed(undefined)}`],
  ['null', '', phrase`${'Naan'} (${null})`],
])('a phrase with %s reads "%s"', (_, expected, text) => {
  expect(text).toBe(expected);
});
