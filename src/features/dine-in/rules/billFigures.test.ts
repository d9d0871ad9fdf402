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
  ['a capped percentage with a fee', '1000', tenPercent, { fee: '20' }, '50.00 20.00 970.00'],
  ['a bill too small for the offer', '150', tenPercent, { fee: 20 }, '0 20.00 170.00'],
  ['the smallest bill with a discount', '200', tenPercent, {}, '20.00 0.00 180.00'],
  ['a bill at the threshold', '500', split, {}, '25.00 0.00 475.00'],
  ['a bill above the threshold', '600', split, {}, '90.00 0.00 510.00'],
  [
    'a bill below the minimum of an offer with a threshold',
    '50',
    { ...split, minimum_payment_amount: 100 },
    {},
    '2.50 0.00 47.50',
  ],
  [
    'a discount larger than the bill',
    '80',
    { type: 'fixed', amount: 100 },
    { fee: 5, feeType: 'percentage_charge' },
    '80.00 0.00 0.00',
  ],
  [
    'a used-up offer',
    '1000',
    { ...tenPercent, max_usage_count_per_user: 2, customer_usage_count: '2' },
    {},
    '0 0.00 1000.00',
  ],
  [
    'an offer without a usage limit',
    '1000',
    { ...tenPercent, max_usage_count_per_user: 0, customer_usage_count: 9 },
    {},
    '50.00 0.00 950.00',
  ],
  [
    'a discount of 30.075, which is stored as slightly less',
    '200.50',
    { type: 'percentage', amount: 15 },
    {},
    '30.07 0.00 170.43',
  ],
  ['a discount of 0.125, which is stored exactly', '1.25', { type: 'percentage', amount: 10 }, {}, '0.13 0.00 1.12'],
  ['a bill without an offer', '99.5', {}, { fee: 10, feeType: 'percentage_charge' }, '0.00 9.95 109.45'],
  ['an empty amount', 0, tenPercent, { fee: 20 }, '0 0 0'],
])('the amounts for %s', (_, amount, offer, more, expected) => {
  expect(figures(amount, offer, more)).toBe(expected);
});

test.each<[keyof BillPaymentOffer, boolean]>([
  ['id', false],
  ['type', false],
  ['amount', true],
  ['below_threshold_discount', true],
])('an offer without its %s can be used: %s', (field, counts) => {
  expect(isUsableOffer({ id: 3, ...tenPercent, ...split, [field]: null })).toBe(counts);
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
  ['has no refund', [], 'bill_payment_success'],
  ['is being refunded', [{ initiated_at: time }], 'bill_payment_refund_initiated'],
  ['has been refunded', [{ initiated_at: time, refunded_at: time }], 'bill_payment_refunded'],
  ['could not be refunded', [{ initiated_at: time, failed_at: time }], 'bill_payment_failed'],
])('the status of a bill payment that %s', (_, refunds, status) => {
  expect(getBillStatusLabel({ billItem: { id: 1, refunds }, label: (key) => key }).label).toBe(status);
});
