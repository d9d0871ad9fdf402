import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CartItemEntry, CartItems } from '../../src/constants/records/cart.ts';
import { type CartTerms, fillCart, newCart, serverCartOf } from '../carts/carts.ts';
import { applyCode, dropLostOffers } from '../carts/offersOn.ts';
import { placeOrder } from '../orders/placeOrder.ts';
import { everydayState } from '../state.ts';
import type { World } from '../worlds.ts';

const units = (quantity: number, children?: CartItems): CartItemEntry => ({
  title: '',
  price: 1,
  total_amount: 1,
  membership_price: null,
  quantity,
  total_quantity: quantity,
  children,
});

const open = (items: CartItems, terms: Partial<CartTerms> = {}) => {
  const world = { state: everydayState({ isLoggedIn: true }) } as World;
  const usual = { device_id: 1, outlet_id: 1, ordering_mode_id: 1, special_instructions: '', use_reward_points: false };
  const cart = newCart(world, { ...usual, ...terms });
  fillCart(world, cart, items, 'en');
  const apply = (...codes: string[]) => codes.forEach((code) => applyCode(world, cart, code, 'en'));
  const applied = () =>
    serverCartOf(world, cart).offers?.map(({ coupon_code, offer_discount_amount: off }) => `${coupon_code} ${off}`);
  return { world, cart, apply, applied };
};

const bowls = { ' 1601': units(2) }; // 578
const street = { ' 1404': units(2), ' 1407': units(1) }; // 89, 89, 119
const pair = { ' 2102': units(1, { ' 2101': units(1) }) }; // 99 with 129

const carts: [name: string, cart: ReturnType<typeof open>, codes: string[], expected: string[]][] = [
  ['a percentage up to its limit', open(bowls), ['WELCOME20'], ['WELCOME20 100']],
  ['the cheapest of three', open(street), ['STREET3'], ['STREET3 89']],
  ['a dish for free', open(bowls), ['COOLER'], ['COOLER 119']],
  [
    'discount, gift and delivery together',
    open(bowls),
    ['WELCOME20', 'COOLER', 'FREEBIRD'],
    ['WELCOME20 100', 'COOLER 119', 'FREEBIRD 0'],
  ],
  ['an offer that stands alone takes the place of all others', open(bowls), ['COOLER', 'KITE50'], ['KITE50 50']],
  ['and loses it to the next', open(bowls), ['KITE50', 'COOLER'], ['COOLER 119']],
  ['the cheaper dish of a pair, by itself', open(pair), [], ['TWO4ONE 99']],
  ['a large order, by itself', open({ ' 1601': units(7) }), [], ['BIGTABLE 202.3']],
  ['a coupon in place of what applies by itself', open({ ' 1601': units(7) }), ['WELCOME20'], ['WELCOME20 100']],
];
for (const [name, { apply, applied }, codes, expected] of carts)
  test(`offers on a cart: ${name}`, () => {
    apply(...codes);
    assert.deepEqual(applied(), expected);
  });

const refusals: [code: string, cart: ReturnType<typeof open>, reason: RegExp][] = [
  ['NOSUCH', open(bowls), /no such code/],
  ['LANTERN30', open(bowls), /expired/],
  ['MONDAY50', open(bowls), /used up/],
  ['PICKUP10', open(bowls), /kind of order/],
  ['PASS100', open(bowls), /voucher pass/],
  ['WELCOME20', open({ ' 1404': units(1) }), /₹110 more/],
  ['STREET3', open({ ' 1404': units(1) }), /2 more from Street Bites/],
];
for (const [code, { apply }, reason] of refusals)
  test(`${code} is refused`, () => assert.throws(() => apply(code), reason));

test('a cart that has become too small loses its offer, and is told', () => {
  const { world, cart, apply, applied } = open(bowls);
  apply('COOLER');
  fillCart(world, cart, { ' 1601': units(1) }, 'en');
  assert.match(dropLostOffers(world, cart).join(), /COOLER/);
  assert.deepEqual([applied(), cart.offer_ids], [[], []]);
});

test('an offer for one use is gone with the order, but stays on it', () => {
  const { world, cart, apply, applied } = open(bowls, { customer_address_id: 1 });
  apply('WELCOME20');
  placeOrder(world, { cartId: cart.cart_id, paymentMethod: 'CASH_ON_DELIVERY', isPaid: false });
  assert.deepEqual(applied(), ['WELCOME20 100']);
  const next = newCart(world, cart);
  fillCart(world, next, bowls, 'en');
  assert.throws(() => applyCode(world, next, 'WELCOME20', 'en'), /already used/);
});
