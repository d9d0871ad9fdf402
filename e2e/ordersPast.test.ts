import { expect, test } from './guest.ts';
import { openOwnPage } from './home.ts';

const guest = { isReturning: true, isLoggedIn: true } as const;

test('a guest scrolls through all past orders despite failed requests', async ({ page, openApp }) => {
  const standIn = await openApp(guest);
  // Let the app finish its search for an unrated order, which uses the same endpoint.
  await expect.poll(async () => (await standIn.requests('fetch_user_past_orders')).length).toBe(2);
  await standIn.on('fetch_user_past_orders', { status: 500, times: 1 });
  await openOwnPage(page, 'Past orders');
  await page.getByRole('button', { name: 'Try again' }).click();
  const newest = page.getByRole('button', { name: /Double Cheese Lamb Burger/ });
  await expect(newest).toBeVisible();

  await standIn.on('fetch_user_past_orders', { status: 502, times: 1 });
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible({ timeout: 200 });
  }).toPass();
  await page.getByRole('button', { name: 'Try again' }).click();
  const oldest = page.getByRole('button', { name: /Butter Croissant/ });
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(oldest).toBeVisible({ timeout: 200 });
  }).toPass();

  await oldest.click();
  await expect(page.getByRole('status')).toHaveText('Order picked up');
  await expect(page.getByText('Butter Croissant', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(oldest).toBeVisible();
});

test('a past order keeps its currency even if the selected outlet uses another one', async ({ page, openApp }) => {
  const abroad = { settings: { currency_symbol: 'AED ', currency_code: 'AED' } };
  await openApp({
    ...guest,
    phone: { position: { latitude: 19.0596, longitude: 72.8295 } },
    ordered: [{ dishes: { 1908: 2 } }],
    change: { outlets: { 3: abroad } },
  });
  await expect(page.getByText(/^AED/).first()).toBeVisible();
  await openOwnPage(page, 'Past orders');
  const order = page.getByRole('button', { name: /Shimla Apple Pie/ }).first();
  await expect(order).toContainText('₹');
  await order.click();
  await expect(page.getByRole('status')).toBeVisible();
  await expect(page.getByText('Total', { exact: true }).locator('..')).toHaveText(/^Total₹/);
  await page.getByRole('button', { name: 'Taxes and charges' }).click();
  await expect(page.getByRole('dialog')).toContainText('₹');
  await expect(page.getByRole('dialog')).not.toContainText('AED');
});

test('a cancelled order shows the status of its refund', async ({ page, openApp }) => {
  const standIn = await openApp({ ...guest, change: { guest: { orders: [] } } });
  const cash = await standIn.placeOrder({ dishes: { 1908: 1 } });
  const paid = await standIn.placeOrder({ dishes: { 1907: 1 }, paymentMethod: 'UPI' });
  for (const order of [cash, paid]) await standIn.advanceOrder(order, 'restaurant_cancelled');
  await openOwnPage(page, 'Past orders');
  await expect(page.getByRole('button', { name: /Order cancelled/ })).toHaveCount(2);
  await expect(page.getByText('total refund')).toHaveCount(1);
  await expect(page.getByText('Refund not started yet')).toBeVisible();

  await standIn.advanceOrder(paid, 'refunded');
  await page.getByRole('button', { name: /Shimla Apple Pie/ }).click();
  await expect(page.getByRole('status')).toHaveText('Refunded');
});
