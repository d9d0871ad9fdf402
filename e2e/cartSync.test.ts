import type { Locator, Page } from '@playwright/test';
import { alertDialog, answerAlert } from './alertDialog.ts';
import { cartOf, deliverTo, openCart, owedFor } from './cart.ts';
import { expect, lunchtime, type StandIn, test } from './guest.ts';
import { chooseTakeaway } from './home.ts';
import { logIn } from './logIn.ts';
import { addButton, cartBar, openCategory } from './menu.ts';
import { gatewayPage, payButton, payWith } from './paying.ts';
import { hungryGuest, scan } from './table.ts';
import { waitUntilIdle } from './waitUntilIdle.ts';

// Guests can keep using the app while it sends the cart to the server. Afterwards, the cart must show the server's
// dishes and prices.

const guest = { isReturning: true, isLoggedIn: true, time: lunchtime, stored: cartOf({ 'Kutchi Dabeli': 3 }) } as const;

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const goBack = (page: Page) => button(page, 'Back').click();
const more = (page: Page) => button(page, 'Increase quantity');
const less = (page: Page) => button(page, 'Decrease quantity');
const viewCart = (page: Page) => page.getByRole('button', { name: /View Cart/i }).click();

const expectCart = async (page: Page, standIn: StandIn, units: number[]) => {
  await waitUntilIdle(page, standIn);
  // On a busy machine, the app may have taken longer to send the latest change.
  const sentUnits = async () => (await standIn.state()).carts.at(-1)?.cart_items.map(({ quantity }) => quantity);
  await expect.poll(sentUnits).toEqual(units);
  const owed = (await owedFor(standIn)).toFixed(2).replace('.00', '');
  await expect(page.getByRole('group', { name: 'Quantity' })).toHaveText(units.map(String));
  await expect(page.getByText(`₹${owed}`).last()).toBeVisible();
};

/** Presses the buttons so quickly that the app can't react in between. */
const pressTogether = async (...buttons: Locator[]) => {
  const elements = await Promise.all(buttons.map((one) => one.elementHandle()));
  await buttons[0]?.page().evaluate((pressed) => pressed.forEach((one) => (one as HTMLElement).click()), elements);
};

const expiredOffer = { reply: { cart_errors: { invalid_offer_errors: ['This offer is over'] } } };

const cases: Record<string, { act: (page: Page, standIn: StandIn) => Promise<void>; units: number[] }> = {
  'reopens the cart during an update': {
    act: async (page, standIn) => {
      await standIn.on('update_cart', { hold: true, times: 1 });
      await more(page).first().click();
      await goBack(page);
      await viewCart(page);
      await standIn.release('update_cart');
    },
    units: [4, 2],
  },
  'leaves the cart before the server reports an expired offer': {
    act: async (page, standIn) => {
      await standIn.on('update_cart', { hold: true, times: 1, ...expiredOffer });
      await more(page).first().click();
      await goBack(page);
      await standIn.release('update_cart');
      await waitUntilIdle(page, standIn);
      await viewCart(page);
    },
    units: [4, 2],
  },
  'changes two dishes at the same time': {
    act: async (page, standIn) => {
      await standIn.on('update_cart', { wait: 400 });
      await pressTogether(more(page).first(), less(page).last());
    },
    units: [4, 1],
  },
  'opens the cart immediately after adding a dish': {
    act: async (page, standIn) => {
      await goBack(page);
      await openCategory(page, 'Street Bites');
      await standIn.on('update_cart', { wait: 400 });
      await pressTogether(more(page).first(), cartBar(page));
    },
    units: [4, 2],
  },
};

for (const [act, story] of Object.entries(cases))
  test(`the cart on the phone matches the server's after a guest ${act}`, async ({ page, openApp }) => {
    const stored = cartOf({ 'Kutchi Dabeli': 3, 'Prawn Tempura': 2 });
    const standIn = await openApp({ ...guest, stored });
    await openCart(page);
    await story.act(page, standIn);
    await expectCart(page, standIn, story.units);
  });

test('a failed change to the cart is undone even if the guest has left the cart', async ({ page, openApp }) => {
  const standIn = await openApp(guest);
  await openCart(page);
  await standIn.on('update_cart', { hold: true, status: 500, times: 1 });
  await more(page).click();
  await expect.poll(() => standIn.requests('update_cart')).toHaveLength(1);
  await goBack(page);
  await standIn.release('update_cart');
  await expect(page.getByRole('alert')).toContainText('could not be updated');
  await openCart(page);
  await expectCart(page, standIn, [3]);
});

test('home still shows the club button if the connection drops while the cart is open', async ({ page, openApp }) => {
  const standIn = await openApp(guest);
  await openCart(page);
  for (const key of ['update_cart', 'fetch_outlet_detail', 'getMemershipDetails'] as const)
    await standIn.on(key, { drop: true });
  await more(page).click();
  await page.getByRole('alert').waitFor();
  await goBack(page);
  await expect(button(page, 'Pro')).toBeVisible();
});

test('a coupon is removed with a message when the cart no longer has enough dishes for it', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp(guest);
  await openCart(page);
  await page.getByRole('button', { name: /Apply Discount/ }).click();
  await button(page, 'Apply STREET3').click();
  await page.getByRole('dialog', { name: 'Discount applied' }).getByRole('button').click();
  await standIn.on('update_cart', { hold: true, times: 1 });
  await less(page).click();
  await goBack(page);
  await standIn.release('update_cart');
  await waitUntilIdle(page, standIn);
  await viewCart(page);
  await expect(alertDialog(page)).toBeVisible();
  await expect(page.getByText('could not be updated')).toBeHidden();
  await answerAlert(page, 'STREET3');
  await expectCart(page, standIn, [2]);
  await expect(button(page, 'Remove STREET3')).toBeHidden();
});

test('an added medium pizza stays medium if another size is removed before the server answers', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp({ ...guest, stored: {} });
  const sheet = page.getByRole('dialog');
  await openCategory(page, 'Wood-Fired Pizza');
  await addButton(page, 'Margherita').click();
  await button(page, 'Add Item').click();
  for (const size of ['Medium', 'Large']) {
    await more(page).click();
    await sheet.getByRole('button', { name: 'Add new' }).click();
    await sheet.getByRole('radio', { name: size }).click();
    await button(page, 'Add Item').click();
  }
  await cartBar(page).click();
  await expect(page.getByRole('heading', { name: 'Bill details' })).toBeVisible();
  await standIn.on('update_cart', { hold: true, times: 1 });
  await more(page).nth(1).click();
  await goBack(page);
  await less(page).click();
  await sheet.getByRole('button', { name: 'Decrease quantity' }).first().click();
  await expect(sheet).not.toContainText('Small');
  await standIn.release('update_cart');
  await waitUntilIdle(page, standIn);
  await expect(sheet).toContainText(/Size: Medium\s*2\s*Margherita\s*Size: Large\s*1/);
});

test('an order uses no cashback if the request to redeem it has failed', async ({ page, openApp }) => {
  const standIn = await openApp({ ...guest, change: { charges: { minimumToPayOnline: 10_000 } } });
  await chooseTakeaway(page);
  await openCart(page);
  const connectionLoss = Promise.withResolvers<void>();
  await page.route('**/carts/*', (route) => connectionLoss.promise.then(() => route.abort()), { times: 1 });
  await page.getByRole('button', { name: /Apply cashback/ }).click();
  await button(page, 'USE LOYALTY BALANCE').click();
  await goBack(page);
  await viewCart(page);
  connectionLoss.resolve();
  await expect(page.getByText('No connection', { exact: true })).toBeVisible();
  await expectCart(page, standIn, [3]);
  await page.getByRole('button', { name: 'Place order' }).click();
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  expect((await standIn.requests('create_order'))[0]?.body).toMatchObject({ use_reward_points: false });
});

test('the cart has no address after the guest chooses one outside the delivery area', async ({ page, openApp }) => {
  const standIn = await openApp({ ...guest, addresses: 4, change: { charges: { longWay: { from: 1 } } } });
  await openCart(page);
  await deliverTo(page, 'work');
  await expect(page.getByText('We deliver here')).toBeVisible();
  await expectCart(page, standIn, [3]);
  await button(page, 'Change').click();
  await page.getByRole('dialog').getByText('Grandma').click();
  await expect(page.getByText('We do not deliver here')).toBeVisible();
  await expectCart(page, standIn, [3]);
  expect((await standIn.state()).carts.at(-1)?.customer_address_id).toBeNull();
});

test('a guest who becomes a member gets member prices in the open cart', async ({ page, openApp }) => {
  const standIn = await openApp({ ...guest, stored: cartOf({ 'Prawn Tempura': 1 }) });
  await openCart(page);
  await standIn.change({ guest: { isClubMember: true } });
  await more(page).click();
  await expectCart(page, standIn, [2]);
});

test('a guest who scans another table before logging in still orders at their own table', async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp({ ...hungryGuest, isLoggedIn: false, stored: guest.stored });
  await standIn.placeOrder({ mode: 'fine_dine', tableCode: 'RIVER1' });
  await scan(page, phone, 'RIVER2');
  await expect(page.getByRole('heading', { name: 'Browse from' })).toBeVisible();
  await openCart(page);
  await page.getByRole('button', { name: 'Proceed with phone number' }).click();
  await logIn(page, standIn);
  await expect(page.getByText('Table number: Table 1')).toBeVisible();
  await expectCart(page, standIn, [3]);
  await page.getByRole('button', { name: 'Make payment' }).click();
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  const latestOrder = async () => (await standIn.state()).guest.orders[0];
  await expect.poll(latestOrder).toMatchObject({ table_code: 'RIVER1', paid_at: expect.anything() });
});

test('the cart keeps its coupon when the guest pays a restaurant bill', async ({ page, openApp }) => {
  await openApp(guest);
  await openCart(page);
  await page.getByRole('button', { name: /Apply Discount/ }).click();
  await button(page, 'Apply STREET3').click();
  await page.getByRole('dialog', { name: 'Discount applied' }).getByRole('button').click();
  await goBack(page);

  await page.getByRole('tab', { name: 'Pay' }).click();
  await page.getByRole('textbox', { name: 'Total bill amount' }).fill('1000');
  await page.getByRole('button', { name: /Pay now/i }).click();
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByRole('heading', { name: 'Payment completed' })).toBeVisible();
  await button(page, 'Close').click();

  await page.getByRole('tab', { name: 'Home' }).click();
  await openCart(page);
  await expect(button(page, 'Remove STREET3')).toBeVisible();
});
