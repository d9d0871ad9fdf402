import assert from 'node:assert/strict';
import { test } from 'node:test';
import { fillCart, newCart } from '../carts/carts.ts';
import { sampleOrder } from '../orders/sampleOrder.ts';
import { routes } from '../routes.ts';
import { everydayState } from '../state.ts';
import type { World } from '../worlds.ts';
import { booksOf } from './books.ts';
import type { Purchase } from './purchases.ts';
import { openTransaction, pay } from './transactions.ts';

const payFor = (world: World, purchase: Purchase) => pay(world, openTransaction(world, [purchase]));

const payCart = (world: World, use_reward_points = false) => {
  const terms = { device_id: 1, outlet_id: 1, ordering_mode_id: 2, special_instructions: '', use_reward_points };
  const cart = newCart(world, terms);
  const units = { quantity: 2, total_quantity: 2, total_amount: 0 };
  fillCart(world, cart, { ' 1601': { title: '', price: 0, membership_price: null, ...units } }, 'en');
  payFor(world, { kind: 'cart', id: cart.cart_id });
};

const callBillRoute = (world: World, key: string, sent: object) => {
  const request = { ids: { outletId: '1' }, query: {}, body: {}, language: 'en', isLoggedIn: true, origin: '' };
  const reply = routes.find((route) => route.key === key)?.answer(world, { ...request, ...sent });
  return (reply as { customer_bill_payment_details: { id: number; paid_at: string | null } })
    .customer_bill_payment_details;
};
/** Uses a card that needs no confirmation from the bank. */
const payBill = (world: World) => {
  const body = { amount: '1000', bill_payment_offer_id: 51, card_number: '4242424242424242' };
  return callBillRoute(world, 'stripe_fresh_payment_for_bill_payment', { body });
};

const cases: [name: string, happens: (world: World) => unknown, complaints: RegExp[]][] = [
  ['accept a cart that is paid with cashback', (world) => payCart(world, true), []],
  [
    'report a cash order that is also paid online',
    (world) => payFor(world, { kind: 'cart', id: Number(sampleOrder(world).cart_id) }),
    [/paid online, but order \d+ is also being paid another way/],
  ],
  ['report a bill that is charged twice', (world) => [payBill(world), payBill(world)], [/bill 601 was paid 2 times/]],
  [
    'accept two bills for the same amount',
    (world) => {
      const query = { customer_bill_payment_detail_id: payBill(world).id };
      assert.ok(callBillRoute(world, 'check_bill_payment_status', { query }).paid_at);
      payBill(world);
    },
    [],
  ],
];
for (const [name, happens, complaints] of cases)
  test(`the books ${name}`, () => {
    const world = { state: everydayState({ isLoggedIn: true }) } as World;
    happens(world);
    const found = booksOf(world).complaints;
    assert.equal(found.length, complaints.length, found.join('\n'));
    for (const [index, complaint] of complaints.entries()) assert.match(found[index] ?? '', complaint);
  });
