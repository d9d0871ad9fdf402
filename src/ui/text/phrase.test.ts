import { numberFixed } from '@/constants/formats';
import { phrase } from './phrase';

test.each([
  [phrase`${4} persons`, '4 persons'],
  [phrase`₹${0} @ ${'home'}`, '₹0 @ home'],
  [phrase`${undefined} persons`, ''],
  [phrase`₹${Math.round(Number('soon'))}`, ''],
  [phrase`₹${numberFixed(undefined)}`, ''],
  [phrase`${'Naan'} (${null})`, ''],
])('%j', (text, shown) => {
  expect(text).toBe(shown);
});
