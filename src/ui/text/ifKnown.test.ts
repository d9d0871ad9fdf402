import { numberFixed } from '@/constants/formats';
import { ifKnown } from './ifKnown';

test.each([
  ['a number', '4 persons', ifKnown`${4} persons`],
  ['zero and a word', '₹0 @ home', ifKnown`₹${0} @ ${'home'}`],
  ['undefined', '', ifKnown`${undefined} persons`],
  ['NaN', '', ifKnown`₹${Math.round(Number('soon'))}`],
  ['a formatted NaN', '', ifKnown`₹${numberFixed(undefined)}`],
  ['null', '', ifKnown`${'Naan'} (${null})`],
])('a string with %s reads "%s"', (_, expected, text) => {
  expect(text).toBe(expected);
});
