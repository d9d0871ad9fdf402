import { dishesTotal, savings, taxesAndCharges } from './cartAmounts';
import { type BillToBreakDown, convenienceOf, deliveryFees, deliveryOf, deliveryTaxOf } from './chargeRows';
import { memberSaving } from './memberSaving';

const cart = (grossTotal: number, grossTotalComparePrice: number, freeItem = 0) => ({
  chargesAndAmount: { grossTotal, grossTotalComparePrice },
  isCashBackApplied: false,
  isIncludesMenuDiscountOrFreeItemOffer: freeItem > 0,
  menuDiscountOrFreeItemDiscountAmount: freeItem,
});

test.each([
  ['a guest', { amount: 600 }, cart(600, 650), false],
  ['a guest with a free dish', { amount: 500, struck: 600 }, cart(600, 600, 100), false],
  ['a member', { amount: 600, struck: 650 }, cart(600, 650), true],
  ['a member with equal prices', { amount: 600 }, cart(600, 600), true],
  ['a member with a free dish', { amount: 500, struck: 650 }, cart(600, 650, 100), true],
])('the item total for %s is %j', (_, expected, bill, isMember) => {
  expect(dishesTotal(bill, isMember)).toEqual(expected);
});

test.each([
  ['a guest without charges', undefined, {}, false],
  ['a member with free delivery', { amount: 0, isClubPrice: false }, { membership_delivery_charge_discount: 10 }, true],
  ['a guest with charges', { amount: 12, isClubPrice: false }, { totalChargesToShow: 12 }, false],
])('the taxes and charges for %s are %j', (_, expected, bill, isMember) => {
  expect(taxesAndCharges(bill, isMember)).toEqual(expected);
});

test('membership savings are listed separately', () => {
  const chargesAndAmount = {
    discountAmount: 30,
    grossTotal: 500,
    grossTotalComparePrice: 520,
    membership_discount: 40,
    membership_packaging_charge_discount: 10,
    cashback: { usable_customer_cashback: '10' },
  };
  const bill = { chargesAndAmount, isCashBackApplied: true };
  expect(savings(bill, true)).toEqual({ saved: 60, clubDiscountOnDishes: 40, totalClubDiscount: 50 });
  expect(savings({ ...bill, isCashBackApplied: false }, false)).toEqual({
    saved: 50,
    clubDiscountOnDishes: 0,
    totalClubDiscount: 0,
  });
});

describe('charge rows', () => {
  const bill = (charges: BillToBreakDown['charges'], more: Partial<BillToBreakDown> = {}): BillToBreakDown => ({
    charges: {
      deliveryChargeThreshold: 300,
      deliveryChargeAboveThreshold: 20,
      deliveryChargeBelowThreshold: 40,
      deliveryCharge: 36.4,
      ...charges,
    },
    offers: [],
    mode: 'delivery',
    isMember: false,
    ...more,
  });
  const freeDelivery = { offers: [{ offer_type: 'free_delivery' }] };

  test.each([
    ['at the threshold', { amount: 40, isClubPrice: false }, 0, bill({ grossTotal: 300 })],
    ['above the threshold', { amount: 20, isClubPrice: false }, 0, bill({ grossTotal: 301 })],
    [
      'with its tax in a separate row',
      { amount: 36.4, isClubPrice: false },
      3.6,
      bill({ gstApplicable: 1, deliveryChargeGstAmount: 3.6 }),
    ],
    ['with a free delivery offer', { amount: 0, struck: 40, isClubPrice: false }, 0, bill({}, freeDelivery)],
    [
      'for a member',
      { amount: 25, struck: 40, isClubPrice: true },
      0,
      bill({ membership_delivery_charge_discount: 15 }, { isMember: true }),
    ],
    ['for a takeaway order', undefined, 0, bill({}, { mode: 'takeaway' })],
  ])('the delivery charge %s is %j, and its tax is %d', (_, expected, tax, one) => {
    expect(deliveryOf(one)).toEqual(expected);
    expect(deliveryTaxOf(one)).toBe(tax);
  });

  test('a note explains the threshold of the delivery charge unless an offer makes delivery free', () => {
    expect(deliveryFees(bill({ grossTotal: 301 }))).toMatchObject({ threshold: 300, isDiscounted: true });
    expect(deliveryFees(bill({}, freeDelivery))).toBeUndefined();
  });

  test('the convenience charge is lower for members', () => {
    const charges = { convenienceCharge: 10, membership_convenience_charge_discount: 10 };
    expect(convenienceOf(bill(charges))).toEqual({ amount: 10, isClubPrice: false });
    expect(convenienceOf(bill(charges, { isMember: true }))).toEqual({ amount: 0, struck: 10, isClubPrice: true });
  });
});

test('a member saves the price difference on each unit', () => {
  const entry = { title: '', price: 100, membership_price: null, quantity: 0, total_amount: 0, total_quantity: 2 };
  const partner = { ...entry, membership_price: 90, total_quantity: 1 };
  const variant = { variant_id: 1, variant_group_id: 1, title: '', membership_price: 70 };
  expect(memberSaving({ ' 1': { ...entry, discounted_price: 90, membership_price: 80 } })).toBe(20);
  expect(
    memberSaving({
      ' 1': { ...entry, customizations: [{ variant_information: variant, children: { ' 2': partner } }] },
    }),
  ).toBe(70);
  expect(memberSaving({ ' 1': entry })).toBe(0);
});
