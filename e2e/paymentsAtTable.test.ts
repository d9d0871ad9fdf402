import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { cartOf, openCart } from './cart.ts';
import { expect, type StandIn, test } from './guest.ts';
import { logIn } from './logIn.ts';
import { gatewayPage, payButton, payWith } from './paying.ts';
import { stopClock, waitOnSlowClock } from './clock.ts';
import { hungryGuest, openTableOrders, scan, tableOrder } from './table.ts';

// Anyone at the table can order or pay, so the bill may change or be settled while the guest is paying.

const startPaying = async (page: Page) => {
  await openTableOrders(page);
  await page.getByRole('button', { name: 'Make payment' }).click();
  await page.getByRole('radio', { name: 'meera@sabarmati' }).waitFor();
};

const friendPays = async (standIn: StandIn) => {
  const [order] = (await standIn.state()).guest.orders;
  const purchase = { kind: 'order', id: order!.order_id } as const;
  const at = Date.now();
  await standIn.change({
    guest: { orders: [{ ...order!, paid_at: new Date(at).toISOString() }] },
    payments: { purchases: [purchase], taken: [{ purchase, amount: Number(order!.net_total), at }] },
  });
};

const settled = "Your table's bill has already been paid.";
for (const [event, change, message, nextScreen] of [
  ['a friend has paid it', friendPays, settled, 'Orders for table'],
  [
    'a friend has ordered more',
    (standIn: StandIn) => standIn.placeOrder(tableOrder),
    'has changed',
    'Orders for table',
  ],
  ['the staff have cleared the table', (standIn: StandIn) => standIn.clearTable('RIVER1'), settled, 'Riverfront'],
] as const)
  test(`a table's bill isn't charged if ${event}`, async ({ page, openApp }) => {
    const standIn = await openApp({ ...hungryGuest, ordered: [tableOrder] });
    await startPaying(page);
    await change(standIn);
    await payWith['saved UPI id'](page);
    await answerAlert(page, message);
    await expect(page.getByText(nextScreen).filter({ visible: true }).first()).toBeVisible();
    expect(await standIn.requests('init_paytm_transaction_for_dine_in_table_orders_payment')).toEqual([]);
    expect((await standIn.books()).complaints).toEqual([]);
  });

const waysToOrder = {
  'send an order to the kitchen': { method: 'Pay after your meal', button: 'Send to the kitchen' },
  'pay for an order online': { method: 'meera@sabarmati', button: 'Pay' },
};
for (const [action, { method, button }] of Object.entries(waysToOrder))
  test(`a guest can't ${action} if other guests have taken the table`, async ({ page, openApp }) => {
    const standIn = await openApp({ ...hungryGuest, ordered: [tableOrder], stored: cartOf({ 'Kutchi Dabeli': 2 }) });
    await expect(page.getByRole('link', { name: /View\s+orders/ })).toBeVisible();
    await openCart(page);
    await page.getByRole('button', { name: 'Make payment' }).click();
    await page.getByRole('radio', { name: 'meera@sabarmati' }).waitFor();
    await standIn.clearTable('RIVER1');
    await standIn.placeOrder({ ...tableOrder, friend: 'Kabir' });
    await page.getByRole('radio', { name: method }).click();
    // The app gives the server only two seconds to report that the table was taken.
    await stopClock(page);
    await page.getByRole('button', { name: button, exact: true }).click();
    await waitOnSlowClock(page, page.getByText('Select table'));
    expect(await standIn.requests('create_order')).toEqual([]);
    expect((await standIn.state()).payments.transactions).toEqual([]);
  });

test('all orders of a table are paid even if refreshing them fails', async ({ page, openApp }) => {
  const standIn = await openApp({ ...hungryGuest, ordered: [tableOrder] });
  for (let count = 0; count < 11; count += 1) await standIn.placeOrder(tableOrder);
  await openTableOrders(page);
  await expect(page.getByText(/^Order #/).first()).toBeVisible();
  await standIn.on('fetch_dine_in_orders', { hold: true, drop: true, times: 1 });
  await page.clock.runFor(5000);
  await page.getByRole('button', { name: 'Make payment' }).click();
  await standIn.release('fetch_dine_in_orders');
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByText('Orders for table')).toBeVisible();
  const { lines, complaints } = await standIn.books();
  expect([lines.filter(({ taken }) => taken.length === 1).length, complaints]).toEqual([12, []]);
});

test("a refused payment for a table doesn't clear the cart", async ({ page, openApp }) => {
  const refused = { init_paytm_transaction_for_dine_in_table_orders_payment: { status: 409, refuse: 'Paid already' } };
  const stored = cartOf({ 'Kutchi Dabeli': 1 });
  await openApp({ ...hungryGuest, ordered: [tableOrder], stored, faults: refused });
  await startPaying(page);
  await payWith['saved UPI id'](page);
  await answerAlert(page, 'Paid already');
  await expect(page.getByRole('link', { name: /View\s+orders/ })).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('store:cartState'))).toContain('Kutchi Dabeli');
});

test('a guest whose login expires while paying for a table can log in and pay', async ({ page, openApp }) => {
  const standIn = await openApp({ ...hungryGuest, ordered: [tableOrder] });
  await startPaying(page);
  await standIn.on('init_paytm_transaction_for_dine_in_table_orders_payment', { status: 401, times: 1 });
  await standIn.on('verifyAuthToken', { status: 401 });
  await payWith['saved UPI id'](page);
  await logIn(page, standIn);
  await page.getByRole('button', { name: 'Make payment' }).click();
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByText('Orders for table')).toBeVisible();
  expect((await standIn.books()).lines).toMatchObject([{ taken: [expect.any(Number)] }]);
});

test('a guest whose login expires at the gateway sees that the bill is paid after logging in', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp({ ...hungryGuest, ordered: [tableOrder] });
  await startPaying(page);
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).waitFor();
  const status = 'fetch_paytm_transaction_status_for_dine_in_table_orders_payment';
  for (const key of [status, 'verifyAuthToken'] as const) await standIn.on(key, { status: 401 });
  await payButton(gatewayPage(page)).click();
  await expect.poll(async () => (await standIn.requests('verifyAuthToken')).length).toBeGreaterThan(1);
  await page.clock.runFor(3000);
  await logIn(page, standIn);
  await expect(page.getByText('₹0', { exact: true })).toBeVisible();
});

test("a guest who only paid for a friend's order leaves the table when it is cleared", async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp(hungryGuest);
  await standIn.placeOrder({ ...tableOrder, friend: 'Kabir' });
  await scan(page, phone, 'RIVER1');
  await startPaying(page);
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByText('Orders for table')).toBeVisible();
  await standIn.clearTable('RIVER1');
  await page.clock.runFor(6000);
  await expect(page.getByTestId('camera')).toBeVisible();
});
