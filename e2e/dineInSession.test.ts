import type { OrderingMode } from '../src/constants/records/outlet.ts';
import { menuOf } from '../stand-in/restaurant/menu/menu.ts';
import { cartOf, openCart } from './cart.ts';
import { expect, type Phone, test } from './guest.ts';
import { modeTab, pill } from './home.ts';
import { gatewayPage, payButton, payWith } from './paying.ts';
import { hungryGuest, openTableOrders, scan, tableOrder } from './table.ts';

const menu = { name: 'Browse from' };
const bill = { name: /View\s+orders/ };

const arrivals = {
  'scanned a table': scan,
  'opened a link to a table': (_: unknown, phone: Phone, code: string) =>
    phone.send('url', `grubvella://tableId${code}`),
};
for (const [how, arrive] of Object.entries(arrivals))
  test(`a guest who ${how} before the previous party's bill was closed can order there`, async ({
    page,
    openApp,
    phone,
  }) => {
    const standIn = await openApp({ ...hungryGuest, stored: cartOf({ 'Kutchi Dabeli': 2 }) });
    await standIn.placeOrder({ ...tableOrder, friend: 'Kabir' });
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await arrive(page, phone, 'RIVER1');
    await expect(page.getByRole('link', bill)).toBeVisible();
    await openCart(page);
    await expect(page.getByRole('heading', { name: 'Bill details' })).toBeVisible();
    await standIn.clearTable('RIVER1');
    await page.getByRole('button', { name: 'Make payment' }).click();
    await page.getByRole('radio', { name: 'Pay after your meal' }).click();
    await page.getByRole('button', { name: 'Send to the kitchen' }).click();
    await expect(page.getByText('Ordered by Meera Shah')).toBeVisible();
    await expect(page.getByText('Ordered by Kabir')).toBeHidden();

    // This time the guest's own bill is closed, so they lose the table.
    await standIn.clearTable('RIVER1');
    await page.clock.runFor(6000);
    await expect(page.getByTestId('camera')).toBeVisible();
  });

test("closing the previous party's bill does not interrupt a guest who is ordering", async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp({ ...hungryGuest, stored: cartOf({ 'Kutchi Dabeli': 2 }) });
  await standIn.placeOrder({ ...tableOrder, friend: 'Kabir' });
  await scan(page, phone, 'RIVER1');
  await expect(page.getByRole('link', bill)).toBeVisible();
  await openCart(page);
  await page.getByRole('button', { name: 'Make payment' }).click();
  await page.getByRole('radio', { name: 'Pay after your meal' }).click();
  await standIn.clearTable('RIVER1');
  await page.getByRole('button', { name: 'Send to the kitchen' }).click();
  await expect(page.getByText('Ordered by Meera Shah')).toBeVisible();
});

test('a guest keeps their table if its bill is closed while they pay for another order', async ({ page, openApp }) => {
  const standIn = await openApp({ ...hungryGuest, ordered: [tableOrder], stored: cartOf({ 'Kutchi Dabeli': 4 }) });
  await expect(page.getByRole('link', bill)).toBeVisible();
  await openCart(page);
  await page.getByRole('button', { name: 'Make payment' }).click();
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).waitFor();
  await standIn.clearTable('RIVER1');
  await payButton(gatewayPage(page)).click();
  await expect(page.getByText('Ordered by Meera Shah')).toBeVisible();
  await page.clock.runFor(6000);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('link', bill)).toBeVisible();
});

test('a guest returns to their table even if its outlet fails to load at first', async ({ page, openApp }) => {
  const stored = { applicationState: { selectedOutLet: null } };
  const faults = { fetch_outlet_detail: { badGateway: true, times: 2 } };
  await openApp({ ...hungryGuest, ordered: [tableOrder], stored, faults });
  await expect(page.getByRole('link', bill)).toBeVisible();
});

test("a guest who is viewing the previous party's bill when it is closed keeps the table", async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp(hungryGuest);
  await standIn.placeOrder({ ...tableOrder, friend: 'Kabir' });
  await scan(page, phone, 'RIVER1');
  await openTableOrders(page);
  await expect(page.getByText('Ordered by Kabir')).toBeVisible();
  await standIn.clearTable('RIVER1');
  await page.clock.runFor(6000);
  await expect(page.getByRole('heading', menu)).toBeVisible();
  await expect(page.getByRole('link', bill)).toBeHidden();
  await standIn.placeOrder({ ...tableOrder, friend: 'Asha' });
  // While a table has no orders, home reloads it only every 15 seconds.
  await page.clock.runFor(15_000);
  await expect(page.getByRole('link', bill)).toBeVisible();
  await openTableOrders(page);
  await expect(page.getByText('Ordered by Asha')).toBeVisible();
});

test('"Dine in" offers counter service again once the table is cleared', async ({ page, openApp }) => {
  const served = { is_enabled: true, is_available: true, timeslots: [] };
  const ordering_modes: OrderingMode[] = [
    { ...served, tab: 'delivery', restaurant_ordering_mode: 'delivery', restaurant_ordering_mode_id: 1 },
    { ...served, tab: 'dine_in', restaurant_ordering_mode: 'fine_dine', restaurant_ordering_mode_id: 3 },
    { ...served, tab: 'dine_in', restaurant_ordering_mode: 'self_serve', restaurant_ordering_mode_id: 5 },
  ];
  const change = { outlets: { 1: { ordering_modes } }, menus: { 1: menuOf(1, [1, 3, 5]) } };
  const standIn = await openApp({ ...hungryGuest, ordered: [tableOrder], change });
  await expect(page.getByRole('link', bill)).toBeVisible();
  await standIn.clearTable('RIVER1');
  await page.clock.runFor(6000);
  await expect(page.getByRole('link', bill)).toBeHidden();
  await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('heading', menu)).toBeVisible();
});

test('a guest keeps their table when the connection drops', async ({ page, openApp }) => {
  const standIn = await openApp({ ...hungryGuest, ordered: [tableOrder] });
  await openTableOrders(page);
  const order = page.getByText(/^Order #/);
  await expect(order).toBeVisible();
  // Drop every request, because browsers retry the first one by themselves.
  await standIn.on('fetch_dine_in_orders', { drop: true });
  await page.clock.runFor(5000);
  await expect(order).toBeHidden();
  await standIn.on('fetch_dine_in_orders', {});
  await page.clock.runFor(5000);
  await expect(order).toBeVisible();

  await standIn.clearTable('RIVER1');
  await page.clock.runFor(5000);
  await expect(page.getByTestId('camera')).toBeVisible();
});

test("home hides the link to the table's orders once the table is cleared", async ({ page, openApp, phone }) => {
  const standIn = await openApp(hungryGuest);
  await standIn.placeOrder({ ...tableOrder, friend: 'Kabir' });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://tableIdRIVER1');
  await expect(page.getByRole('link', { name: /View\s+orders/ })).toBeVisible();
  await standIn.clearTable('RIVER1');
  await page.clock.runFor(6000);
  await expect(page.getByRole('link', { name: /View\s+orders/ })).toBeHidden();
});

const tableAnswers = {
  'loads immediately': {},
  'loads only on the second attempt': { badGateway: true, times: 1 },
  'loads slowly': { wait: 4000 },
};
for (const [how, fault] of Object.entries(tableAnswers))
  test(`after a restart, the guest returns to their table if it ${how}`, async ({ page, openApp }) => {
    await openApp({
      ...hungryGuest,
      ordered: [tableOrder],
      phone: { position: { latitude: 19.0564, longitude: 72.8331 } },
      faults: { fetch_table_detail: fault },
    });
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
    await openTableOrders(page);
    await expect(page.getByRole('heading', { name: 'Table 1' })).toBeVisible();
  });

test('one payment covers all orders at a table except the cancelled one', async ({ page, openApp }) => {
  const standIn = await openApp({ ...hungryGuest, ordered: Array(12).fill(tableOrder) as (typeof tableOrder)[] });
  const [latest] = (await standIn.state()).guest.orders;
  if (latest) await standIn.advanceOrder(latest, 'restaurant_cancelled');
  await openTableOrders(page);
  const orders = page.getByText(/^Order #/);
  await expect(orders.first()).toBeVisible();
  const seen = new Set<string>();
  await page.mouse.move(200, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 400);
    for (const order of await orders.allTextContents()) seen.add(order);
    expect(seen.size).toBe(12);
  }).toPass();

  await page.getByRole('button', { name: 'Make payment' }).click();
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByLabel(/^Paid ₹/).first()).toBeVisible();
  const { lines, complaints } = await standIn.books();
  expect(complaints).toEqual([]);
  expect(lines.filter(({ taken }) => taken.length === 1)).toHaveLength(11);
});
