import type { Locator } from '@playwright/test';
import type { Outlet } from '../src/constants/records/outlet.ts';
import { expect, lunchtime, test } from './guest.ts';
import { chooseTakeaway, modeTab, openOwnPage, openStores } from './home.ts';
import { logIn } from './logIn.ts';
import { gatewayPage, payButton, payWith } from './paying.ts';

const guest = { isReturning: true, isLoggedIn: true, time: lunchtime };

test('a guest pays a restaurant bill and finds it in past bill payments', async ({ page, openApp }) => {
  const standIn = await openApp(guest);
  await page.getByRole('tab', { name: 'Pay' }).click();
  const pay = page.getByRole('button', { name: /Pay now/i });
  await expect(pay).toBeDisabled();
  await page.getByRole('textbox', { name: 'Total bill amount' }).fill('1000');
  await expect(page.getByText('You saved ₹100.00 on the bill')).toBeVisible();
  await expect(pay).toContainText('₹900.00');
  await pay.click();
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();

  await expect(page.getByRole('heading', { name: 'Payment completed' })).toBeVisible();
  await expect(page.getByText('₹900', { exact: true })).toBeVisible();
  expect(await standIn.books()).toMatchObject({ lines: [{ owed: 900, taken: [900] }], complaints: [] });
  await page.getByRole('button', { name: 'Close' }).click();

  await openOwnPage(page, 'Past bill payments');
  await page.getByRole('link', { name: 'Riverfront' }).click();
  await page.getByRole('link', { name: 'View receipt' }).click();
  await expect(page.getByText('Confirmation code: 4100')).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByRole('heading', { name: 'Past bill payments' })).toBeVisible();
});

test('a guest pays the amount they have seen even if an offer loads later', async ({ page, openApp }) => {
  const standIn = await openApp({ ...guest, faults: { get_bill_payment_offers: { hold: true } } });
  await page.getByRole('tab', { name: 'Pay' }).click();
  await page.getByRole('textbox', { name: 'Total bill amount' }).fill('1000');
  await page.getByRole('button', { name: /Pay now/i }).click();
  await expect(page.getByRole('main').getByText('₹1000.00')).toBeVisible();
  await standIn.release('get_bill_payment_offers');
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByRole('heading', { name: 'Payment completed' })).toBeVisible();
  expect((await standIn.books()).lines).toMatchObject([{ taken: [1000] }]);
});

test('an offer that ends after one bill is not applied to the next', async ({ page, openApp }) => {
  const standIn = await openApp(guest);
  const pay = page.getByRole('button', { name: /Pay now/i });
  const typeBill = async () => {
    await page.getByRole('tab', { name: 'Pay' }).click();
    await page.getByRole('textbox', { name: 'Total bill amount' }).fill('1000');
  };
  await typeBill();
  await expect(pay).toContainText('₹900.00');
  await pay.click();
  await payWith['saved UPI id'](page);
  await standIn.change({ billOffers: { 1: [] } });
  await payButton(gatewayPage(page)).click();
  await expect(page.getByRole('heading', { name: 'Payment completed' })).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await typeBill();
  await expect(pay).toContainText('₹1000.00');
});

test('an offer that has ended since the app started is not applied to a bill', async ({ page, openApp }) => {
  const standIn = await openApp(guest);
  await expect.poll(async () => (await standIn.requests('get_bill_payment_offers')).at(-1)?.status).toBe(200);
  await standIn.change({ billOffers: { 1: [] } });
  await page.getByRole('tab', { name: 'Pay' }).click();
  await page.getByRole('textbox', { name: 'Total bill amount' }).fill('1000');
  await expect(page.getByRole('button', { name: /Pay now/i })).toContainText('₹1000.00');
});

test('a guest can log in from the bill form and return to it', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...guest, isLoggedIn: false });
  await expect(modeTab(page, 'Delivery')).toBeVisible();
  await phone.send('url', 'grubvella://dine-in-billing-screen?');
  await page.getByRole('textbox', { name: 'Total bill amount' }).fill('250');
  await page.getByRole('button', { name: 'Login' }).click();
  await logIn(page, standIn);
  await expect(page.getByRole('button', { name: /Pay now/i })).toBeVisible();
});

test('a guest can pay a bill on the home screen of an outlet without table orders', async ({ page, openApp }) => {
  const ordering_modes_tabs: Outlet['ordering_modes_tabs'] = [
    { tab: 'delivery', display_name: 'Delivery' },
    { tab: 'takeaway', display_name: 'Takeaway' },
  ];
  // Paying must not depend on the banners.
  const faults = { fetch_offer_banners: { never: true } };
  await openApp({ ...guest, change: { outlets: { 1: { ordering_modes_tabs } } }, faults });
  await modeTab(page, 'Dine in').click();
  await page.getByRole('textbox', { name: 'Total bill amount' }).fill('600');
  await page.getByRole('button', { name: /Pay now/i }).click();
  await expect(page.getByRole('main').getByText('₹540.00')).toBeVisible();
});

test('a guest who has chosen takeaway can pay a bill at an outlet that takes no orders', async ({ page, openApp }) => {
  const onlyBills = { ordering_modes_tabs: [], settings: { is_bill_payment_enabled: true } };
  await openApp({ ...guest, change: { outlets: { 2: onlyBills } } });
  await chooseTakeaway(page);
  await openStores(page);
  await page.getByRole('link', { name: 'Bopal' }).click();
  await page.getByRole('textbox', { name: 'Total bill amount' }).fill('600');
  const pay = page.getByRole('button', { name: /Pay now/i });
  await expect(pay).toContainText('₹540.00');
  await pay.click();
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByRole('heading', { name: 'Payment completed' })).toBeVisible();
});

test('a guest can retry if a page of past bills fails to load', async ({ page, openApp }) => {
  const paid_at = '2026-12-01T12:00:00+05:30';
  const bills = Array.from({ length: 12 }, (_, index) => ({
    id: 601 + index,
    outlet_id: 1,
    amount: 100 + index,
    paid_at,
  }));
  const standIn = await openApp({ ...guest, change: { payments: { bills } } });
  await openOwnPage(page, 'Past bill payments');
  await expect(page.getByText('₹111', { exact: true })).toBeVisible();
  await standIn.on('get_past_bill_payments', { status: 500, times: 1 });
  await page.mouse.move(200, 500);
  const scrollDownTo = (target: Locator) =>
    expect(async () => {
      await page.mouse.wheel(0, 3000);
      await expect(target).toBeVisible({ timeout: 200 });
    }).toPass();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await scrollDownTo(tryAgain);
  await tryAgain.click();
  await scrollDownTo(page.getByText('₹100', { exact: true }));
  expect((await standIn.requests('get_past_bill_payments')).map(({ query }) => query.page)).toEqual(['1', '2', '2']);
});
