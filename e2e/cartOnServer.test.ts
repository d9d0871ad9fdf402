import type { Page } from '@playwright/test';
import type { CachedMenu } from '../src/constants/records/menu.ts';
import { alertDialog, answerAlert } from './alertDialog.ts';
import { busyOverlay, cartOf, deliverTo, openCart, owedFor } from './cart.ts';
import { expect, lunchtime, type StandIn, test } from './guest.ts';
import { chooseTakeaway, pill } from './home.ts';
import { addButton, openCategory } from './menu.ts';

const line = (page: Page, dish: string) => page.getByText(dish, { exact: true });
const more = (page: Page) => page.getByRole('button', { name: 'Increase quantity' });

/** Waits until the cart can be used again and shows the amount that the server charges. */
const expectAmountDue = async (page: Page, standIn: StandIn) => {
  await expect(busyOverlay(page)).toBeHidden();
  await expect(async () => {
    const owed = (await owedFor(standIn)).toFixed(2).replace('.00', '');
    await expect(page.getByText(`₹${owed}`).last()).toBeVisible({ timeout: 500 });
  }).toPass();
};

/** Changes a dish on the server. Phones notice when they next load the menu or send the cart. */
const changeDish = async (standIn: StandIn, id: number, detail: { price?: number; stock?: boolean }, outlet = 1) => {
  const { menus } = await standIn.state();
  const items = menus[outlet]?.items?.map((item): NonNullable<CachedMenu['items']>[number] => ({
    ...item,
    item_ordering_mode_details: item.item_ordering_mode_details?.map((mode) => ({
      ...mode,
      ...(item.id === id && detail),
    })),
  }));
  await standIn.change({ menus: { [outlet]: { items } } });
};

test('a stored cart gets new prices and loses sold-out dishes after a restart', async ({ page, openApp }) => {
  const stored = cartOf({ 'Kutchi Dabeli': 2, 'Prawn Tempura': 1 });
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, stored });
  await openCart(page);
  await expectAmountDue(page, standIn);

  await changeDish(standIn, 1404, { price: 109 });
  await changeDish(standIn, 1505, { stock: false });
  // Don't wait for the images, because the message may be gone before they have loaded.
  await page.reload({ waitUntil: 'commit' });
  await expect(page.getByRole('alert')).toContainText("Prawn Tempura can't be ordered");
  await openCart(page);
  await expect(line(page, 'Kutchi Dabeli')).toBeVisible();
  await expect(line(page, 'Prawn Tempura')).toBeHidden();
  await expectAmountDue(page, standIn);
  const [cart, ...others] = (await standIn.state()).carts;
  expect(cart?.cart_items).toMatchObject([{ quantity: 2, price: 109 }]);
  expect(others).toEqual([]);
});

test('a notification tapped the next day opens the cart with current prices', async ({ page, openApp, phone }) => {
  const stored = cartOf({ 'Kutchi Dabeli': 3 });
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, time: lunchtime, stored });
  await openCart(page);
  await deliverTo(page, 'home');
  await expect(page.getByRole('button', { name: 'Make payment' })).toBeVisible();
  await changeDish(standIn, 1404, { price: 109 });
  await phone.set({ appState: 'background' });
  await page.clock.setSystemTime('2027-03-06T13:00:00+05:30');
  await phone.set({ appState: 'active' });
  await phone.send('open', { data: { link: 'cart-detail' } });
  await expect(page.getByText('₹327').first()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Make payment' })).toBeVisible();
  await expectAmountDue(page, standIn);
});

test('a dish that sells out is removed from the open cart with a message', async ({ page, openApp }) => {
  const stored = cartOf({ 'Kutchi Dabeli': 1, 'Prawn Tempura': 1 });
  const standIn = await openApp({ isReturning: true, stored });
  await openCart(page);
  await standIn.on('fetch_menu', { never: true });
  await changeDish(standIn, 1505, { stock: false });
  await more(page).first().click();
  await answerAlert(page, 'Prawn Tempura');
  await expect(line(page, 'Prawn Tempura')).toBeHidden();
  await expect(line(page, 'Kutchi Dabeli')).toBeVisible();
  await expectAmountDue(page, standIn);

  // The next sold-out dish must be noticed even while the menu is still reloading.
  await changeDish(standIn, 1404, { stock: false });
  await more(page).click();
  await answerAlert(page, 'Kutchi Dabeli');
});

test("a dish that the server has refused as sold out can't be added again", async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, time: lunchtime });
  await openCategory(page, 'Street Bites');
  await changeDish(standIn, 1404, { stock: false });
  await addButton(page, 'Kutchi Dabeli').click();
  await page.getByRole('button', { name: 'View cart' }).click();
  await answerAlert(page, 'Kutchi Dabeli');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('heading', { name: 'Street Bites', exact: true })).toBeVisible();
  await expect(addButton(page, 'Kutchi Dabeli')).toBeHidden();
});

test('a dish added while the cart is being sent stays in the cart', async ({ page, openApp }) => {
  const stored = cartOf({ 'Prawn Tempura': 1 });
  const standIn = await openApp({ isReturning: true, stored, faults: { create_cart: { hold: true, times: 1 } } });
  await openCategory(page, 'Bowls & Salads');
  await page.getByRole('button', { name: 'View cart' }).click();
  await expect.poll(async () => (await standIn.requests('create_cart')).length).toBe(1);
  await page.keyboard.press('Escape');
  await addButton(page, 'Rainbow Slaw').click();
  await standIn.release('create_cart');

  await page.getByRole('button', { name: 'View cart' }).click();
  await expect(page.getByText('Bill details')).toBeVisible();
  await expect(more(page)).toHaveCount(2);
  await expectAmountDue(page, standIn);
});

test('the cart shows the right amount if the guest goes back while a coupon is being applied', async ({
  page,
  openApp,
  phone,
}) => {
  const stored = cartOf({ 'Kutchi Dabeli': 5 });
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, stored });
  await openCart(page);
  // Hold the response, so that the server has applied the coupon before the phone finds out.
  const hasGoneBack = Promise.withResolvers<void>();
  await page.route('**/apply-offer', async (route) => {
    const response = await route.fetch();
    await hasGoneBack.promise;
    await route.fulfill({ response });
  });
  await page.getByRole('button', { name: /Apply Discount/ }).click();
  await page.getByRole('button', { name: 'Apply WELCOME20', exact: true }).click();
  await expect.poll(async () => (await standIn.requests('apply_offer')).at(-1)?.status).toBe(200);
  await phone.send('back', undefined);
  hasGoneBack.resolve();
  await page.getByRole('dialog', { name: 'Discount applied' }).getByRole('button').click();
  await expect(page.getByRole('button', { name: 'Remove WELCOME20' })).toBeVisible();
  await expectAmountDue(page, standIn);
});

test("a cart gets the new outlet's prices when the guest switches outlets", async ({ page, openApp }) => {
  const stored = cartOf({ 'Kutchi Dabeli': 2, 'Prawn Tempura': 1 });
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, time: lunchtime, stored });
  await openCart(page);
  await chooseTakeaway(page);
  await changeDish(standIn, 1404, { price: 129 }, 2);
  await page.getByRole('button', { name: 'Change' }).click();
  await page.getByRole('link', { name: 'Bopal' }).click();

  await expect(page.getByRole('alert')).toContainText("Prawn Tempura can't be ordered");
  await expect(page.getByRole('main').getByText('22 Banyan Cross Road')).toBeVisible();
  await expect(line(page, 'Prawn Tempura')).toBeHidden();
  await expect(alertDialog(page)).toBeHidden();
  await expectAmountDue(page, standIn);
  expect((await standIn.state()).carts).toMatchObject([{ outlet_id: 2, cart_items: [{ quantity: 2, price: 129 }] }]);
});

test('an order placed right after switching outlets goes to the new outlet', async ({ page, openApp }) => {
  const standIn = await openApp({
    isReturning: true,
    isLoggedIn: true,
    time: lunchtime,
    stored: cartOf({ 'Kutchi Dabeli': 2 }),
    change: { charges: { minimumToPayOnline: 100_000 } },
  });
  await openCart(page);
  await chooseTakeaway(page);
  await standIn.on('fetch_menu', { status: 500 });
  await standIn.on('check_order_status', { wait: 1000 });
  await page.getByRole('button', { name: 'Change' }).click();
  await page.getByRole('link', { name: 'Bopal' }).click();
  await page.getByRole('main').getByText('22 Banyan Cross Road').waitFor();
  await page.getByRole('button', { name: 'Place order' }).click();
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  expect((await standIn.state()).carts).toMatchObject([{ outlet_id: 2, order_id: expect.any(Number) }]);
});

for (const [name, refusal] of [
  ['reports a conflict with another phone', { status: 409, refuse: 'Another phone has this cart' }],
  ['returns an exception', { reply: { success: false, exception: 'Out of memory', cart: null } }],
] as const)
  test(`the cart is cleared if the server ${name}`, async ({ page, openApp }) => {
    const standIn = await openApp({ isReturning: true, stored: cartOf({ 'Prawn Tempura': 1 }) });
    await openCart(page);
    await standIn.on('update_cart', refusal);
    await more(page).click();
    await answerAlert(page);
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await expect(page.getByRole('button', { name: /View cart/i })).toBeHidden();
    await expect(busyOverlay(page)).toBeHidden();
  });
