import type { CartItemEntry, ServerCart } from '@/constants/records/cart';
import { cartErrorText } from './cartErrorText';

const named = (title: string) => ({ translation: { 1: { title } } });
const entry = (title: string, count: number): CartItemEntry => ({
  ...named(title),
  title,
  price: 1,
  membership_price: null,
  quantity: count,
  total_quantity: count,
  total_amount: count,
});
const cart = (units: { [itemId: number]: number }) =>
  ({
    cart_items: Object.entries(units).map(([item_id, quantity]) => ({ item_id: Number(item_id), quantity })),
  }) as ServerCart;

test.each([
  ['a dish that is sold out, once', { invalid_items_errors: [named('Soup')] }, cart({ 2: 2 }), 'Soup,  '],
  ['the dish whose add-on is out', { invalid_addon_errors: [named('Mushrooms')] }, cart({ 1: 1 }), 'Pizza, Mushrooms '],
  [
    'a dish of which one unit was had with it',
    { invalid_addon_errors: [named('Mushrooms')] },
    cart({ 1: 1, 2: 1 }),
    'Pizza, Mushrooms ',
  ],
  ['a coupon alone', { invalid_offer_errors: ['Too small'] }, cart({ 1: 1, 2: 2 }), '  Too small,'],
])('the guest reads of %s', (_, cart_errors, served, text) => {
  expect(cartErrorText({ cart: served, cart_errors }, { ' 1': entry('Soup', 1), ' 2': entry('Pizza', 2) }, 1)).toBe(
    text,
  );
});
