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
  ['a sold-out dish', 'Soup,  ', { invalid_items_errors: [named('Soup')] }, cart({ 2: 2 })],
  [
    'a dish with a sold-out add-on',
    'Pizza, Mushrooms ',
    { invalid_addon_errors: [named('Mushrooms')] },
    cart({ 1: 1 }),
  ],
  [
    'a dish of which only one unit has a sold-out add-on',
    'Pizza, Mushrooms ',
    { invalid_addon_errors: [named('Mushrooms')] },
    cart({ 1: 1, 2: 1 }),
  ],
  ['a rejected coupon', '  Too small,', { invalid_offer_errors: ['Too small'] }, cart({ 1: 1, 2: 2 })],
])('the error message for %s is "%s"', (_, text, cart_errors, served) => {
  expect(cartErrorText({ cart: served, cart_errors }, { ' 1': entry('Soup', 1), ' 2': entry('Pizza', 2) }, 1)).toBe(
    text,
  );
});
