import type { Locator, Page } from '@playwright/test';
import { alertDialog, answerAlert } from './alertDialog.ts';
import { cartOf, deliverTo, openCart, owedFor } from './cart.ts';
import { expect, lunchtime, type StandIn, test } from './guest.ts';
import { chooseTakeaway } from './home.ts';
import { logIn } from './logIn.ts';
import { addButton, cartBar, openCategory } from './menu.ts';
import { gatewayPage, payButton, payWith } from './paying.ts';
import { hungryGuest, scan } from './table.ts';

// Nobody waits for the cart. Whenever the guest looks, the phone has what the server has, at its price.

const guest = { isReturning: true, isLoggedIn: true, time: lunchtime, stored: cartOf({ 'Kutchi Dabeli': 3 }) } as const;

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const goBack = (page: Page) => button(page, 'Back').click();
const more = (page: Page) => button(page, 'Increase quantity');
const less = (page: Page) => button(page, 'Decrease quantity');
const viewCart = (page: Page) => page.getByRole('button', { name: /View Cart/i }).click();

/** Nothing is on its way, and nothing follows. */
const waitForRest = (page: Page, standIn: StandIn) =>
  expect(async () => {
    const asked = await standIn.requests();
    expect(asked.filter(({ status }) => status === null)).toEqual([]);
    await page.waitForTimeout(500);
    expect(await standIn.requests()).toHaveLength(asked.length);
  }).toPass({ timeout: 15_000 });

const expectCart = async (page: Page, standIn: StandIn, units: number[]) => {
  await waitForRest(page, standIn);
  const owed = (await owedFor(standIn)).toFixed(2).replace('.00', '');
  const lines = (await standIn.state()).carts.at(-1)?.cart_items;
  expect(lines?.map(({ quantity }) => quantity)).toEqual(units);
  await expect(page.getByRole('group', { name: 'Quantity' })).toHaveText(units.map(String));
  await expect(page.getByText(`₹${owed}`).last()).toBeVisible();
};

/** Two presses so quick that nothing happens in between. */
const pressAtOnce = async (...buttons: Locator[]) => {
  const elements = await Promise.all(buttons.map((one) => one.elementHandle()));
  await buttons[0]?.page().evaluate((pressed) => pressed.forEach((one) => (one as HTMLElement).click()), elements);
};

const offerIsOver = { reply: { cart_errors: { invalid_offer_errors: ['This offer is over'] } } };

const stories: Record<string, { act: (page: Page, standIn: StandIn) => Promise<void>; units: number[] }> = {
  'opens the cart again before it has answered': {
    act: async (page, standIn) => {
      await standIn.on('update_cart', { wait: 2000 });
      await more(page).first().click();
      await goBack(page);
      await viewCart(page);
    },
    units: [4, 2],
  },
  'leaves before the cart has heard that an offer is over': {
    act: async (page, standIn) => {
      await standIn.on('update_cart', { wait: 1000, times: 1, ...offerIsOver });
      await more(page).first().click();
      await goBack(page);
      await waitForRest(page, standIn);
      await viewCart(page);
    },
    units: [4, 2],
  },
  'changes two dishes at once': {
    act: async (page, standIn) => {
      await standIn.on('update_cart', { wait: 400 });
      await pressAtOnce(more(page).first(), less(page).last());
    },
    units: [4, 1],
  },
  'adds one in the menu and opens the cart in the same moment': {
    act: async (page, standIn) => {
      await goBack(page);
      await openCategory(page, 'Street Bites');
      await standIn.on('update_cart', { wait: 400 });
      await pressAtOnce(more(page).first(), cartBar(page));
    },
    units: [4, 2],
  },
};

for (const [act, story] of Object.entries(stories))
  test(`a guest ${act}: lines, bill and server agree`, async ({ page, openApp }) => {
    const stored = cartOf({ 'Kutchi Dabeli': 3, 'Prawn Tempura': 2 });
    const standIn = await openApp({ ...guest, stored });
    await openCart(page);
    await story.act(page, standIn);
    await expectCart(page, standIn, story.units);
  });

test('a press that got lost is taken back with a word, also for who has left the cart', async ({ page, openApp }) => {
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

test('a press that got lost with all else leaves the club on home', async ({ page, openApp }) => {
  const standIn = await openApp(guest);
  await openCart(page);
  for (const key of ['update_cart', 'fetch_outlet_detail', 'getMemershipDetails'] as const)
    await standIn.on(key, { drop: true });
  await more(page).click();
  await page.getByRole('alert').waitFor();
  await goBack(page);
  await expect(button(page, 'Pro')).toBeVisible();
});

test('a dish that was taken out stays out, and its coupon goes with a word', async ({ page, openApp }) => {
  const standIn = await openApp(guest);
  await openCart(page);
  await page.getByRole('button', { name: /Apply Discount/ }).click();
  await button(page, 'Apply STREET3').click();
  await page.getByRole('dialog', { name: 'Discount applied' }).getByRole('button').click();
  await standIn.on('update_cart', { wait: 1000, times: 1 });
  await less(page).click();
  await goBack(page);
  await waitForRest(page, standIn);
  await viewCart(page);
  await expect(alertDialog(page)).toBeVisible();
  await expect(page.getByText('could not be updated')).toBeHidden();
  await answerAlert(page, 'STREET3');
  await expectCart(page, standIn, [2]);
  await expect(button(page, 'Remove STREET3')).toBeHidden();
});

test('one more of a medium pizza stays medium, whatever is taken out before the answer', async ({ page, openApp }) => {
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
  await waitForRest(page, standIn);
  await expect(sheet).toContainText(/Size: Medium\s*2\s*Margherita\s*Size: Large\s*1/);
});

test('cashback whose request got lost is neither on the bill nor in the order', async ({ page, openApp }) => {
  const standIn = await openApp({ ...guest, change: { charges: { minimumToPayOnline: 10_000 } } });
  await chooseTakeaway(page);
  await openCart(page);
  const line = Promise.withResolvers<void>();
  await page.route('**/carts/*', (route) => line.promise.then(() => route.abort()), { times: 1 });
  await page.getByRole('button', { name: /Apply cashback/ }).click();
  await button(page, 'USE LOYALTY BALANCE').click();
  await goBack(page);
  await viewCart(page);
  line.resolve();
  await expect(page.getByText('No connection', { exact: true })).toBeVisible();
  await expectCart(page, standIn, [3]);
  await page.getByRole('button', { name: 'Place order' }).click();
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  expect((await standIn.requests('create_order'))[0]?.body).toMatchObject({ use_reward_points: false });
});

test('an address that the outlet refuses is not on the bill, and neither is the one before', async ({
  page,
  openApp,
}) => {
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

test('who becomes a member while the cart is open pays the price for members', async ({ page, openApp }) => {
  const standIn = await openApp({ ...guest, stored: cartOf({ 'Prawn Tempura': 1 }) });
  await openCart(page);
  await standIn.change({ guest: { isClubMember: true } });
  await more(page).click();
  await expectCart(page, standIn, [2]);
});

test('who logs in and has a table already orders there', async ({ page, openApp, phone }) => {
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

test('a coupon in the cart outlives the payment of a bill', async ({ page, openApp }) => {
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
