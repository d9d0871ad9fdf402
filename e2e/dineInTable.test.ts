import type { Page } from '@playwright/test';
import { alertDialog, answerAlert } from './alertDialog.ts';
import { cartOf, openCart } from './cart.ts';
import { expect, type Phone, test } from './guest.ts';
import { goToBopal, modeTab, pill } from './home.ts';
import { logIn } from './logIn.ts';
import { gatewayPage, payButton, payWith } from './paying.ts';
import { stopClock, waitOnSlowClock } from './clock.ts';
import { hungryGuest, scan, tableOrder } from './table.ts';

const menu = { name: 'Browse from' };

test("a guest joins a friend's table and pays for both orders", async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...hungryGuest, stored: cartOf({ 'Kutchi Dabeli': 2 }) });
  const friends = await standIn.placeOrder({ mode: 'fine_dine', tableCode: 'RIVER1', friend: 'Kabir' });
  await scan(page, phone, 'https://grubvella.example/tables/tableIdRIVER1');
  await expect(page.getByRole('heading', menu)).toBeVisible();
  await openCart(page);
  await page.getByRole('button', { name: 'Make payment' }).click();
  await page.getByRole('radio', { name: 'Pay after your meal' }).click();
  await page.getByRole('button', { name: 'Send to the kitchen' }).click();

  await expect(page.getByRole('heading', { name: 'Table 1' })).toBeVisible();
  await expect(page.getByText('Ordered by Kabir')).toBeVisible();
  await expect(page.getByText('Ordered by Meera Shah')).toBeVisible();
  const [own] = (await standIn.state()).guest.orders;
  const owed = Number((Number(own?.net_total) + Number(friends.net_total)).toFixed(2));

  await page.getByRole('button', { name: 'Make payment' }).click();
  await expect(page.getByRole('main').getByText(`₹${owed.toFixed(2)}`)).toBeVisible();
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByLabel(/^Paid ₹/)).toHaveCount(2);
  expect((await standIn.books()).complaints).toEqual([]);

  // The table can't be closed until every dish has been served.
  await expect(page.getByRole('button', { name: 'I’M DONE' })).toBeHidden();
  await standIn.on('fetch_dine_in_orders', { reply: { session_details: { pending_order_count: '0' } } });
  for (const order of [own, friends])
    for (const event of ['restaurant_accepted', 'restaurant_ready', 'delivered'] as const)
      if (order) await standIn.advanceOrder(order, event);
  await page.getByRole('button', { name: 'I’M DONE' }).click();
  await answerAlert(page);
  await expect(page.getByRole('heading', { name: 'Payment completed' })).toBeVisible();
  await expect(page.getByText(`₹${owed}`)).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByTestId('camera')).toBeVisible();
  expect((await standIn.state()).tables.RIVER1?.current_session).toBeNull();
});

const permissions = {
  'asks for access to the camera': { cameraPermission: 'denied', cameraPrompt: 'allow' },
  'opens the settings if the camera is blocked': { cameraPermission: 'blocked' },
} as const;
for (const [what, answers] of Object.entries(permissions))
  test(`the scanner ${what}`, async ({ page, openApp, phone }) => {
    await openApp({ ...hungryGuest, phone: answers });
    await modeTab(page, 'Dine in').click();
    await page.getByRole('button', { name: 'Access camera' }).click();
    if (answers.cameraPermission === 'blocked') {
      await expect.poll(async () => (await phone.state()).openedUrls).toEqual(['settings:']);
      await phone.set({ appState: 'background' });
      await phone.set({ cameraPermission: 'granted', appState: 'active' });
    }
    await expect(page.getByTestId('camera')).toBeVisible();
  });

test('the scanner switches the camera off after ten seconds', async ({ page, openApp, phone }) => {
  await openApp(hungryGuest);
  await modeTab(page, 'Dine in').click();
  await expect(page.getByTestId('camera')).toBeVisible();
  await page.clock.runFor(10_000);
  await expect(page.getByTestId('camera')).toBeHidden();
  await page.getByTestId('profile').click();
  await page.getByRole('heading', { name: 'Meera Shah' }).waitFor();
  await phone.send('back', undefined);
  await page.getByRole('button', { name: 'TAP TO ACTIVATE CAMERA' }).click();
  await phone.send('code', 'RIVER2');
  await expect(page.getByRole('heading', menu)).toBeVisible();
});

test('scanning a table at another outlet switches to that outlet', async ({ page, openApp, phone }) => {
  await openApp(hungryGuest);
  await scan(page, phone, 'BOPAL1');
  await expect(pill(page, 'Bopal')).toBeVisible();
  await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('heading', menu)).toBeVisible();
});

test('a guest can join friends at another outlet without logging in', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...hungryGuest, isLoggedIn: false });
  await standIn.placeOrder({ mode: 'fine_dine', tableCode: 'RIVER1', friend: 'Kabir' });
  await goToBopal(page);
  await scan(page, phone, 'RIVER1');
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await expect(page.getByRole('heading', menu)).toBeVisible();
});

test('a guest who logs in to order keeps their table at another outlet', async ({ page, openApp, phone }) => {
  const stored = cartOf({ 'Kutchi Dabeli': 2 });
  const standIn = await openApp({ ...hungryGuest, isLoggedIn: false, stored });
  await scan(page, phone, 'BOPAL1');
  await expect(page.getByRole('heading', menu)).toBeVisible();
  await openCart(page);
  await page.getByRole('button', { name: 'Proceed with phone number' }).click();
  await logIn(page, standIn);
  await page.getByRole('button', { name: 'Make payment' }).click();
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  expect((await standIn.state()).guest.orders[0]).toMatchObject({ outlet_id: 2, table_code: 'BOPAL1' });
});

test('a cart opened while a scanned table is loading is assigned to that table', async ({ page, openApp, phone }) => {
  const faults = { fetch_table_detail: { hold: true, times: 1 } };
  const standIn = await openApp({ ...hungryGuest, stored: cartOf({ 'Kutchi Dabeli': 2 }), faults });
  await scan(page, phone, 'RIVER1');
  await openCart(page);
  await standIn.release('fetch_table_detail');
  await expect.poll(async () => (await standIn.state()).carts.at(-1)?.table_id).toBe('101');
});

test('a guest joins the session of a friend who was first to order at their table', async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp({ ...hungryGuest, stored: cartOf({ 'Kutchi Dabeli': 2 }) });
  await scan(page, phone, 'RIVER1');
  await expect(page.getByRole('heading', menu)).toBeVisible();
  const { session } = await standIn.placeOrder({ ...tableOrder, friend: 'Kabir' });
  await openCart(page);
  await expect(page.getByText('Table number: Table 1')).toBeVisible();
  expect((await standIn.state()).carts.at(-1)).toMatchObject({
    session_id: session?.id,
    cart_items: [{ quantity: 2 }],
  });
});

const openScannerInCart = async (page: Page) => {
  await page.getByRole('button', { name: 'Change' }).click();
  await page.getByRole('dialog', { name: 'Scan QR code' }).getByTestId('camera').waitFor();
};

interface NextStep {
  start?: (page: Page) => Promise<unknown>;
  act: (page: Page, phone: Phone) => Promise<unknown>;
  seen: string;
}

const nextSteps: Record<string, NextStep> = {
  'can scan another table': {
    start: openScannerInCart,
    act: (_, phone) => phone.send('code', 'RIVER2'),
    seen: 'Table number: Table 2',
  },
  'can open a link to another table': {
    act: (_, phone) =>
      phone.send('url', 'https://links.grubvella.example/app?table_id=RIVER2&navigationlink=cart-detail'),
    seen: 'Table number: Table 2',
  },
  'has to select a table before ordering again': {
    act: (page) => page.getByRole('button', { name: 'Make payment' }).click(),
    seen: 'Select table',
  },
};
for (const [step, { start, act, seen }] of Object.entries(nextSteps))
  test(`a guest whose table was cleared ${step}`, async ({ page, openApp, phone }) => {
    const standIn = await openApp({ ...hungryGuest, ordered: [tableOrder], stored: cartOf({ 'Kutchi Dabeli': 2 }) });
    await expect(page.getByRole('link', { name: /View\s+orders/ })).toBeVisible();
    await openCart(page);
    await start?.(page);
    await standIn.clearTable('RIVER1');
    // The app gives the server only two seconds to report that the table was cleared.
    await stopClock(page);
    await act(page, phone);
    await waitOnSlowClock(page, page.getByText(seen));
    await expect(alertDialog(page)).toBeHidden();
  });

test('a guest keeps their table after scanning a code that belongs to no table', async ({ page, openApp, phone }) => {
  await openApp({ ...hungryGuest, ordered: [tableOrder], stored: cartOf({ 'Kutchi Dabeli': 2 }) });
  await expect(page.getByRole('link', { name: /View\s+orders/ })).toBeVisible();
  await openCart(page);
  await openScannerInCart(page);
  await phone.send('code', 'WIFI:S:Guests;T:WPA;P:secret;;');
  await expect(page.getByText('The table could not be opened')).toBeVisible();
  await expect(page.getByText('Table number: Table 1')).toBeVisible();
});

test("a link to a table switches the running app to the table's outlet", async ({ page, openApp, phone }) => {
  await openApp(hungryGuest);
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://home?table_id=BOPAL1');
  await expect(pill(page, 'Bopal')).toBeVisible();
  await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('heading', menu)).toBeVisible();
});

test('an unknown code leaves the scanner open', async ({ page, openApp, phone }) => {
  const standIn = await openApp(hungryGuest);
  for (const code of ['NOBODY', 'T1?x=/..', 'RIVER1?x=1']) {
    await scan(page, phone, code);
    await expect(page.getByTestId('camera')).toBeVisible();
  }
  const codesAsked = async () =>
    (await standIn.requests('fetch_table_detail')).map(({ path }) => path.split('/').at(-1));
  await expect.poll(codesAsked).toEqual(['NOBODY', 'RIVER1%3Fx%3D1']);
});

for (const [answer, table] of Object.entries({ 'Yes, shift my table': 'Table 2', Cancel: 'Table 1' }))
  test(`a guest who scans another table and answers "${answer}" ends up at ${table}`, async ({
    page,
    openApp,
    phone,
  }) => {
    await openApp({ ...hungryGuest, ordered: [tableOrder], stored: cartOf({ 'Kutchi Dabeli': 2 }) });
    await expect(page.getByRole('link', { name: /View\s+orders/ })).toBeVisible();
    await openCart(page);
    await openScannerInCart(page);
    await phone.send('code', 'RIVER2');
    await page.getByRole('button', { name: answer, exact: true }).click();
    await expect(page.getByRole('dialog', { name: 'Scan QR code' })).toBeHidden();
    await expect(page.getByText(`Table number: ${table}`)).toBeVisible();
  });

test('a guest who opens a link to a taken table keeps their own table', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...hungryGuest, ordered: [tableOrder], stored: cartOf({ 'Kutchi Dabeli': 2 }) });
  await expect(page.getByRole('link', { name: /View\s+orders/ })).toBeVisible();
  // Guests may scan a code twice if they aren't sure that it worked.
  for (let count = 0; count < 2; count += 1) {
    await phone.send('url', 'grubvella://tableIdRIVER2');
    await expect(page.getByRole('link', { name: /View\s+orders/ })).toBeHidden();
  }
  await standIn.on('create_cart', { status: 422, refuse: 'Somebody else is sitting there', times: 1 });
  await page.getByRole('button', { name: /View Cart/i }).click();
  const yes = page.getByRole('button', { name: 'Yes, shift my table' });
  await expect(yes).toBeVisible();
  await expect(page.getByText('Your cart could not be updated')).toBeHidden();
  await yes.click();
  await answerAlert(page, 'Somebody else is sitting there');
  await expect(page.getByText('Table number: Table 1')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('heading', { name: 'Bill details' })).toBeVisible();
});

test('switching to takeaway while the scanner is opening closes the scanner', async ({ page, openApp }) => {
  await openApp({ ...hungryGuest, ordered: [tableOrder], stored: cartOf({ 'Kutchi Dabeli': 2 }) });
  await expect(page.getByRole('link', { name: /View\s+orders/ })).toBeVisible();
  await openCart(page);
  await page.getByRole('button', { name: 'Change' }).click();
  await page.getByRole('tab', { name: 'Takeaway', includeHidden: true }).last().dispatchEvent('click');
  await page.getByRole('button', { name: 'Proceed with takeaway' }).click();
  await expect(page.getByRole('dialog', { name: 'Scan QR code' })).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Bill details' })).toBeVisible();
});
