import type { Page } from '@playwright/test';
import type { CartItemEntry } from '../src/constants/records/cart.ts';
import { owedFor as owed } from '../stand-in/payments/things.ts';
import type { World } from '../stand-in/worlds.ts';
import type { StandIn } from './guest.ts';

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

/** Lies over the cart while the server has not answered yet. */
export const busyOverlay = (page: Page) => page.getByTestId('cart_update_overlay');

/** In the cart: picks a saved address by its name. */
export const deliverTo = async (page: Page, address: string) => {
  await page.getByRole('button', { name: 'Select location' }).click();
  await page.getByRole('dialog').getByText(address).click();
};

/** What the server wants for the newest cart. */
export const owedFor = async (standIn: StandIn) => {
  const state = await standIn.state();
  return owed({ state } as World, { kind: 'cart', id: state.carts.at(-1)?.cart_id ?? '' });
};
