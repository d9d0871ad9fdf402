import type { BillPaymentOffer } from '@/constants/records/table';
import { billFigures, isBillAmount, isUsableOffer } from './billFigures';
import { getBillStatusLabel } from './getBillStatusLabel';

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
  ['a capped percentage with a fee', '50.00 20.00 970.00', '1000', tenPercent, { fee: '20' }],
  ['a bill too small for the offer', '0 20.00 170.00', '150', tenPercent, { fee: 20 }],
  ['the smallest bill with a discount', '20.00 0.00 180.00', '200', tenPercent, {}],
  ['a bill at the threshold', '25.00 0.00 475.00', '500', split, {}],
  ['a bill above the threshold', '90.00 0.00 510.00', '600', split, {}],
  [
    'a bill below the minimum of an offer with a threshold',
    '2.50 0.00 47.50',
    '50',
    { ...split, minimum_payment_amount: 100 },
    {},
  ],
  [
    'a discount larger than the bill',
    '80.00 0.00 0.00',
    '80',
    { type: 'fixed', amount: 100 },
    { fee: 5, feeType: 'percentage_charge' },
  ],
  [
    'a used-up offer',
    '0 0.00 1000.00',
    '1000',
    { ...tenPercent, max_usage_count_per_user: 2, customer_usage_count: '2' },
    {},
  ],
  [
    'an offer without a usage limit',
    '50.00 0.00 950.00',
    '1000',
    { ...tenPercent, max_usage_count_per_user: 0, customer_usage_count: 9 },
    {},
  ],
  [
    'a discount of 30.075, which is stored as slightly less',
    '30.07 0.00 170.43',
    '200.50',
    { type: 'percentage', amount: 15 },
    {},
  ],
  ['a discount of 0.125, which is stored exactly', '0.13 0.00 1.12', '1.25', { type: 'percentage', amount: 10 }, {}],
  ['a bill without an offer', '0.00 9.95 109.45', '99.5', {}, { fee: 10, feeType: 'percentage_charge' }],
  ['an empty amount', '0 0 0', 0, tenPercent, { fee: 20 }],
])('for %s, the discount, fee and total are "%s"', (_, expected, amount, offer, more) => {
  expect(figures(amount, offer, more)).toBe(expected);
});

test.each<[keyof BillPaymentOffer, 'can be used' | 'cannot be used']>([
  ['id', 'cannot be used'],
  ['type', 'cannot be used'],
  ['amount', 'can be used'],
  ['below_threshold_discount', 'can be used'],
])('an offer without its %s %s', (field, outcome) => {
  expect(isUsableOffer({ id: 3, ...tenPercent, ...split, [field]: null })).toBe(outcome === 'can be used');
});

test('a used-up offer still applies before the guest logs in', () => {
  const usedUp = { ...tenPercent, max_usage_count_per_user: 1, customer_usage_count: 1 };
  expect(figures('1000', usedUp, { isLoggedIn: false })).toBe('50.00 0.00 950.00');
});

test('only positive decimal numbers are valid bill amounts', () => {
  const texts = ['5', '5.', '.5', ' 12.50 ', '', '.', '0', '0.00', '-5', '1,5', '1.2.3', '5e3', '0x10'];
  expect(texts.filter(isBillAmount)).toEqual(['5', '5.', '.5', ' 12.50 ']);
});

const time = '2027-03-05T07:30:00.000Z';
test.each([
  ['has no refund', 'bill_payment_success', []],
  ['is being refunded', 'bill_payment_refund_initiated', [{ initiated_at: time }]],
  ['has been refunded', 'bill_payment_refunded', [{ initiated_at: time, refunded_at: time }]],
  ['could not be refunded', 'bill_payment_failed', [{ initiated_at: time, failed_at: time }]],
])('a bill payment that %s has the status "%s"', (_, status, refunds) => {
  expect(getBillStatusLabel({ billItem: { id: 1, refunds }, label: (key) => key }).label).toBe(status);
});
