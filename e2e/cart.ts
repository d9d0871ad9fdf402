import type { Page } from '@playwright/test';
import type { CartItemEntry } from '../src/constants/records/cart.ts';
import { owedFor as owedInWorld } from '../stand-in/payments/purchases.ts';
import type { World } from '../stand-in/worlds.ts';
import type { StandIn } from './guest.ts';

/** Dishes of the demo restaurant that have no options to choose. */
const dishes = {
  'Kutchi Dabeli': { id: 1404, price: 89 },
  'Prawn Tempura': { id: 1505, price: 349 },
};

/** A cart from an earlier visit, for the `stored` option of `openApp`. */
export const cartOf = (units: { [Dish in keyof typeof dishes]?: number }) => {
  const entries = Object.entries(units).map(([title, quantity]): [string, CartItemEntry] => {
    const { id, price } = dishes[title as keyof typeof dishes];
    const amounts = { quantity, total_quantity: quantity, total_amount: quantity * price };
    // Like the app, put a space before each id. Otherwise, JavaScript would sort the dishes by id.
    return [` ${id}`, { title, price, membership_price: null, ...amounts, translation: { 1: { title } } }];
  });
  return { cartState: { cartItems: Object.fromEntries(entries) } };
};

/** Opens the cart from home and waits until the server has priced it. */
export const openCart = async (page: Page) => {
  await page.getByRole('button', { name: /View Cart/i }).click();
  await page.getByRole('heading', { name: 'Bill details' }).waitFor();
};

/** Covers the cart while it waits for the server. */
export const busyOverlay = (page: Page) => page.getByTestId('cart_update_overlay');

/** Selects a saved address in the cart, by its name. */
export const deliverTo = async (page: Page, address: string) => {
  await page.getByRole('button', { name: 'Select location' }).click();
  await page.getByRole('dialog').getByText(address).click();
};

/** The amount due for the newest cart, as the server calculates it. */
export const owedFor = async (standIn: StandIn) => {
  const state = await standIn.state();
  return owedInWorld({ state } as World, { kind: 'cart', id: state.carts.at(-1)?.cart_id ?? '' });
};
