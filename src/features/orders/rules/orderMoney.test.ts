import type { OrderCart, OrderCartItem } from '@/constants/records/order';
import { calculateOrderChargesAndAmount } from './calculateOrderChargesAndAmount';
import { getOrderItemPrice } from './getOrderItemPrice';
import { getOrderOffers } from './getOrderOffers';
import { orderAt } from './orders.fixture';
import { orderSavings } from './orderSavings';
import { tableAmountDue } from './tableAmountDue';

const line = (fields: Partial<OrderCartItem>): OrderCartItem => ({
  item_id: 1,
  title: 'Naan',
  quantity: 1,
  customizations: [],
  ...fields,
});
const extras = [
  { name: 'Butter', price: '20' },
  { name: 'Love', price: 'abc' },
];

test.each<[string, price: string | number, struck: string | number, Partial<OrderCartItem>, isMember: boolean]>([
  ['not discounted', '99.50', 0, { price: '99.5' }, false],
  ['discounted', '80', '100', { price: 100, discounted_price: 80 }, false],
  ['customised', '120', 0, { price: 100, customizations: extras }, false],
  ['customised and discounted', '100', '120', { price: 100, discounted_price: 80, customizations: extras }, false],
  ['cheaper for members', '70', '100', { price: 100, membership_price: 70 }, true],
  ['free for members', '0', '100', { price: 100, membership_price: 0 }, true],
  ['cheaper for members, but not for this guest', '100', 0, { price: 100, membership_price: 70 }, false],
  ['free', 'free', 0, { price: 100, promotional_quantity: 1 }, false],
  [
    'free except for its extras',
    40,
    0,
    { price: 100, default_item_price: 100, customizations: extras, promotional_quantity: 2 },
    false,
  ],
  [
    'free except for extras that cost a fraction',
    106.65,
    0,
    { price: 100, customizations: [{ name: 'Butter', price: 35.55 }], promotional_quantity: 3 },
    false,
  ],
  [
    'free, like its extras',
    'free',
    0,
    { price: 100, customizations: [{ name: 'Dip' }], promotional_quantity: 2 },
    false,
  ],
])('if a dish is %s, the order shows the price "%s"', (_, price, discountedPrice, fields, isMember) => {
  expect(getOrderItemPrice(line(fields), isMember)).toEqual({ price, discountedPrice });
});

test.each<[string, total: number, OrderCart]>([
  ['no charges', 0, {}],
  ['tax that is rounded in two halves', 10.26, { gst_amount: 10.25 }],
  ['amounts sent as strings', 15.5, { gst_amount: '10', packaging_charge: '5.50', convenience_charge: 'none' }],
  [
    'a discount above the delivery charge',
    7.2,
    { delivery_charge: 40, delivery_charge_gst_amount: 7.2, membership_delivery_charge_discount: 60 },
  ],
  [
    'a free delivery that is still taxed',
    7.2,
    { delivery_charge: 40, delivery_charge_gst_amount: 7.2, offers: [{ offer_type: 'free_delivery' }] },
  ],
  ['an unknown type of offer', 40, { delivery_charge: 40, offers: [{ offer_type: 'FREE_DELIVERY' }] }],
])('the taxes and charges of an order with %s add up to %d', (_, total, cart) => {
  expect(calculateOrderChargesAndAmount({ cart }).charges.totalChargesToShow).toBe(total);
});

test('discounts are added up for each kind of offer', () => {
  const offers = [
    { offer_type: 'flat_discount', offer_discount_amount: 50 },
    { offer_type: 'buy_x_get_y', offer_discount_amount: '20.5' },
    { offer_type: 'free_items', offer_discount_amount: 30 },
    { offer_type: 'free_delivery' },
    { offer_type: 'something_new', offer_discount_amount: 9 },
  ];
  expect(getOrderOffers({ ...orderAt('placed'), cart: { offers } })).toEqual({
    isIncludesFreeDeliveryOffer: true,
    isIncludesFlatDiscountOffer: true,
    flatDiscountAmount: 70.5,
    isIncludesMenuDiscountOrFreeItemOffer: true,
    menuDiscountOrFreeItemDiscountAmount: 30,
  });
  expect(getOrderOffers(orderAt('placed')).flatDiscountAmount).toBe(0);
});

test.each([
  [{ discountAmount: 30, cashback: { used_cashback: '20.00' } }, { compare_price: 600, gross_total: 550 }, 100],
  [{ discountAmount: 30 }, { compare_price: 500, gross_total: 550 }, 30],
  [{ cashback: { used_cashback: '0.00' } }, { gross_total: 550 }, 0],
])('with the charges %j and the cart %j, the guest saves %d', (charges, cart, saved) => {
  expect(orderSavings({ ...orderAt('placed'), cart }, charges)).toBe(saved);
});

test('a table is paid if the amount due is "0.00"', () => {
  expect(tableAmountDue({ to_pay_amount: '0.00', total_bill: 300 })).toBe(0);
});
