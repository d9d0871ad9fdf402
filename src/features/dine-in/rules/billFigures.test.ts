import type { BillPaymentOffer } from '@/constants/records/table';
import { billFigures, isBillAmount, isWholeOffer } from './billFigures';

const tenPercent = { type: 'percentage', amount: 10, discount_upto_amount: 50, minimum_payment_amount: 200 };
const split = {
  type: 'percentage',
  threshold_amount: '500',
  above_threshold_discount: 15,
  below_threshold_discount: 5,
};

const figures = (amount: string | number, offer: BillPaymentOffer, more = {}) => {
  const { discountAmount, convenienceFees, grandTotal } = billFigures({
    amount,
    offer,
    isLoggedIn: true,
    fee: 0,
    feeType: undefined,
    ...more,
  });
  return [discountAmount, convenienceFees, grandTotal].join(' ');
};

test.each([
  ['a capped percentage with a fee', '1000', tenPercent, { fee: '20' }, '50.00 20.00 970.00'],
  ['a bill too small for the offer', '150', tenPercent, { fee: 20 }, '0 20.00 170.00'],
  ['the smallest bill that has it', '200', tenPercent, {}, '20.00 0.00 180.00'],
  ['at the threshold', '500', split, {}, '25.00 0.00 475.00'],
  ['above the threshold', '600', split, {}, '90.00 0.00 510.00'],
  ['a threshold knows no smallest bill', '50', { ...split, minimum_payment_amount: 100 }, {}, '2.50 0.00 47.50'],
  [
    'never more than the bill',
    '80',
    { type: 'fixed', amount: 100 },
    { fee: 5, feeType: 'percentage_charge' },
    '80.00 0.00 0.00',
  ],
  ['used up', '1000', { ...tenPercent, max_usage_count_per_user: 2, customer_usage_count: '2' }, {}, '0 0.00 1000.00'],
  [
    'unlimited',
    '1000',
    { ...tenPercent, max_usage_count_per_user: 0, customer_usage_count: 9 },
    {},
    '50.00 0.00 950.00',
  ],
  ['the number as it is, not as it looks', '200.50', { type: 'percentage', amount: 15 }, {}, '30.07 0.00 170.43'],
  ['an exact half goes up', '1.25', { type: 'percentage', amount: 10 }, {}, '0.13 0.00 1.12'],
  ['no offer', '99.5', {}, { fee: 10, feeType: 'percentage_charge' }, '0.00 9.95 109.45'],
  ['no amount', 0, tenPercent, { fee: 20 }, '0 0 0'],
])('%s', (_, amount, offer, more, expected) => {
  expect(figures(amount, offer, more)).toBe(expected);
});

test.each<[keyof BillPaymentOffer, boolean]>([
  ['id', false],
  ['type', false],
  ['amount', true],
  ['below_threshold_discount', true],
])('an offer without its %s counts: %s', (field, counts) => {
  expect(isWholeOffer({ id: 3, ...tenPercent, ...split, [field]: null })).toBe(counts);
});

test('who is not logged in may still use the offer', () => {
  const usedUp = { ...tenPercent, max_usage_count_per_user: 1, customer_usage_count: 1 };
  expect(figures('1000', usedUp, { isLoggedIn: false })).toBe('50.00 0.00 950.00');
});

test('only plain amounts above nothing count', () => {
  const texts = ['5', '5.', '.5', ' 12.50 ', '', '.', '0', '0.00', '-5', '1,5', '1.2.3', '5e3', '0x10'];
  expect(texts.filter(isBillAmount)).toEqual(['5', '5.', '.5', ' 12.50 ']);
});
