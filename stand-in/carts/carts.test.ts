import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CartItemCustomization, CartItemEntry, CartItems } from '../../src/constants/records/cart.ts';
import { everydayState } from '../state.ts';
import type { World } from '../worlds.ts';
import { type CartTerms, fillCart, newCart, serverCartOf } from './carts.ts';

const entry = (quantity: number, customizations: CartItemCustomization[] = []): CartItemEntry => ({
  title: 'As the phone says',
  // The server ignores the app's own prices.
  price: 1,
  total_amount: 1,
  membership_price: null,
  quantity,
  total_quantity: quantity + customizations.length,
  customizations,
});
const choice = (choice_id: number) => ({ choice_id, name: '', group_name: '', choicePrice: 0 });
const one = { addon_information: { quantity: 1, total_price_with_addon: 1, total_amount: 1 } };
const size = (variant_id: number) => ({
  ...one,
  variant_information: { variant_id, variant_group_id: 11060, title: '' },
});

const sent = (items: CartItems, terms: Partial<CartTerms> = {}, change: (world: World) => void = () => undefined) => {
  const world = { state: everydayState({ isLoggedIn: true, addresses: 4 }) } as World;
  change(world);
  const cart = newCart(world, {
    device_id: 1,
    outlet_id: 1,
    ordering_mode_id: 1,
    special_instructions: '',
    use_reward_points: false,
    ...terms,
  });
  const errors = fillCart(world, cart, items, 'en');
  return { errors, cart: serverCartOf(world, cart) };
};

const bowl = { ' 1601': entry(1) }; // ₹289
const feast = { ' 1601': entry(2) }; // ₹578
const joinClub = ({ state }: World) => {
  state.guest.isClubMember = true;
};
const today = new Intl.DateTimeFormat('sv').format(); // YYYY-MM-DD
const discountMenu = ({ state }: World) => {
  const offer = { offer_type: 'menu_discount', active: 1, allow_offer_clubbing: 1, percentage: 10 };
  const dates = { validate_from: today, validate_to: today };
  state.menus[1]?.offers?.unshift({ ...offer, ...dates, ordering_modes: [{ restaurant_ordering_mode_id: 1 }] });
};

// Tax is 5%, packaging costs 10, convenience 5, and delivery 40 for orders up to 500.
const totals: [name: string, cart: ReturnType<typeof sent>, gross: number, net: number][] = [
  ['a delivery', sent(bowl), 289, 289 + 14.44 + 10 + 5 + 40],
  ['an order large enough for free delivery', sent(feast), 578, 578 + 28.9 + 10 + 5],
  ['a delivery to the far end of town', sent(bowl, { customer_address_id: 3 }), 289, 289 + 14.44 + 10 + 5 + 40 + 15],
  ['a takeaway order', sent(bowl, { ordering_mode_id: 2 }), 289, 289 + 14.44 + 10 + 5],
  ['a dine-in order', sent(bowl, { ordering_mode_id: 3 }), 289, 289 + 14.44],
  ['a club-price dish for a non-member', sent({ ' 1103': entry(1) }, { ordering_mode_id: 3 }), 329, 329 + 16.44],
  ['a club-price dish for a member', sent({ ' 1103': entry(1) }, { ordering_mode_id: 3 }, joinClub), 329, 289 + 14.44],
  ['a cart on the last day of a menu discount', sent(bowl, {}, discountMenu), 260.1, 260.1 + 13 + 10 + 5 + 40],
  ['a cart with cashback', sent(bowl, { ordering_mode_id: 3, use_reward_points: true }), 289, 289 - 28.9 + 14.44],
  [
    'dishes with sizes and add-ons',
    sent({
      ' 1106': entry(0, [size(11061), size(11062)]),
      ' 1103': entry(0, [{ ...one, 2: [choice(21), choice(23)] }]),
    }),
    149 + 199 + 329 + 30 + 35,
    742 + 37.1 + 10 + 5,
  ],
];
for (const [name, { errors, cart }, gross, net] of totals)
  test(`the total of ${name} is ₹${net.toFixed(2)}`, () => {
    assert.equal(errors, undefined);
    assert.deepEqual([cart.gross_total, cart.net_total], [gross, Number(net.toFixed(2))]);
  });

const refusals: [name: string, items: CartItems, named: string[]][] = [
  ['a dish that is sold out', { ' 1306': entry(1) }, ['Malabar Prawn Curry']],
  ['a dish without its required size', { ' 1106': entry(1) }, ['Bombay Masala Toastie']],
  ['a dish without a required choice', { ' 2006': entry(1) }, ['Milk']],
  ["a dish with another dish's add-ons", { ' 1601': entry(0, [{ ...one, 2: [choice(21)] }]) }, ['']],
];
for (const [name, items, named] of refusals)
  test(`a cart can't contain ${name}`, () => {
    const { errors, cart } = sent({ ...items, ' 1602': entry(1) });
    const all = [...(errors?.invalid_items_errors ?? []), ...(errors?.invalid_addon_errors ?? [])];
    assert.deepEqual(
      all.map(({ translation }) => translation?.[1]?.title),
      named,
    );
    assert.deepEqual(
      cart.cart_items?.map(({ item_id }) => item_id),
      [1602],
    );
  });

test("the server refuses a cart whose quantities don't add up", () => {
  assert.throws(() => sent({ ' 1601': { ...entry(2), total_quantity: 3 } }), /2 units, but a total of 3/);
});
