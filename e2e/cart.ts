import type { Page } from '@playwright/test';
import type { CartItemEntry } from '../src/constants/records/cart.ts';

/** Dishes of the demo restaurant that come without choices. */
const dishes = {
  'Kutchi Dabeli': { id: 1404, price: 89 },
  'Prawn Tempura': { id: 1505, price: 349 },
};

/** For `stored`: the cart that an earlier visit has left on the phone. */
export const cartOf = (units: { [Dish in keyof typeof dishes]?: number }) => {
  const entries = Object.entries(units).map(([title, quantity]): [string, CartItemEntry] => {
    const { id, price } = dishes[title as keyof typeof dishes];
    const amounts = { quantity, total_quantity: quantity, total_amount: quantity * price };
    return [` ${id}`, { title, price, membership_price: null, ...amounts, translation: { 1: { title } } }];
  });
  return { cartState: { cartItems: Object.fromEntries(entries) } };
};

/** From home. The bill is there afterwards. */
export const openCart = async (page: Page) => {
  await page.getByRole('button', { name: /View Cart/i }).click();
  await page.getByRole('heading', { name: 'Bill details' }).waitFor();
};
