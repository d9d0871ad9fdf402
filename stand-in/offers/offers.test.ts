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

const bowls = { ' 1601': units(2) }; // ₹578
const street = { ' 1404': units(2), ' 1407': units(1) }; // ₹89, ₹89 and ₹119
const pair = { ' 2102': units(1, { ' 2101': units(1) }) }; // ₹99 and ₹129

const carts: [name: string, cart: ReturnType<typeof open>, codes: string[], expected: string[]][] = [
  ['a percentage discount stops at its limit', open(bowls), ['WELCOME20'], ['WELCOME20 100']],
  ['the cheapest of three dishes is free', open(street), ['STREET3'], ['STREET3 89']],
  ['a coupon adds a free dish', open(bowls), ['COOLER'], ['COOLER 119']],
  [
    'a discount, a free dish and free delivery can be combined',
    open(bowls),
    ['WELCOME20', 'COOLER', 'FREEBIRD'],
    ['WELCOME20 100', 'COOLER 119', 'FREEBIRD 0'],
  ],
  ['an exclusive offer replaces the others', open(bowls), ['COOLER', 'KITE50'], ['KITE50 50']],
  ['another offer replaces an exclusive one', open(bowls), ['KITE50', 'COOLER'], ['COOLER 119']],
  ['the cheaper dish of a pair is free without a coupon', open(pair), [], ['TWO4ONE 99']],
  ['a large order gets a discount without a coupon', open({ ' 1601': units(7) }), [], ['BIGTABLE 202.3']],
  ['a coupon replaces an automatic discount', open({ ' 1601': units(7) }), ['WELCOME20'], ['WELCOME20 100']],
];
for (const [name, { apply, applied }, codes, expected] of carts)
  test(name, () => {
    apply(...codes);
    assert.deepEqual(applied(), expected);
  });

const refusals: [code: string, cart: ReturnType<typeof open>, reason: RegExp][] = [
  ['NOSUCH', open(bowls), /don't recognise this code/],
  ['LANTERN30', open(bowls), /expired/],
  ['MONDAY50', open(bowls), /used up/],
  ['PICKUP10', open(bowls), /kind of order/],
  ['PASS100', open(bowls), /Grubvella Pass/],
  ['WELCOME20', open({ ' 1404': units(1) }), /₹110 more/],
  ['STREET3', open({ ' 1404': units(1) }), /2 more from Street Bites/],
];
for (const [code, { apply }, reason] of refusals)
  test(`the server refuses the coupon ${code} with "${reason.source}"`, () => assert.throws(() => apply(code), reason));

test('a cart that becomes too small loses its offer', () => {
  const { world, cart, apply, applied } = open(bowls);
  apply('COOLER');
  fillCart(world, cart, { ' 1601': units(1) }, 'en');
  assert.match(dropLostOffers(world, cart).join(), /COOLER/);
  assert.deepEqual([applied(), cart.offer_ids], [[], []]);
});

test("a guest can't use a single-use offer for a second order", () => {
  const { world, cart, apply, applied } = open(bowls, { customer_address_id: 1 });
  apply('WELCOME20');
  placeOrder(world, { cartId: cart.cart_id, paymentMethod: 'CASH_ON_DELIVERY', isPaid: false });
  assert.deepEqual(applied(), ['WELCOME20 100']);
  const next = newCart(world, cart);
  fillCart(world, next, bowls, 'en');
  assert.throws(() => applyCode(world, next, 'WELCOME20', 'en'), /already used/);
});
