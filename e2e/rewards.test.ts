import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { cartOf, deliverTo, openCart } from './cart.ts';
import { expect, test } from './guest.ts';
import { pill } from './home.ts';
import { logIn } from './logIn.ts';

const tempura = cartOf({ 'Prawn Tempura': 1 });
const applyButton = (page: Page) => page.getByRole('button', { name: /Apply cashback/ });
const removeButton = (page: Page) => page.getByRole('button', { name: 'Remove cashback' });
const popUp = (page: Page) => page.getByRole('dialog', { name: 'CASHBACK REDEEMED' });

const useCashback = async (page: Page) => {
  await applyButton(page).click();
  await page.getByRole('button', { name: 'USE LOYALTY BALANCE' }).click();
};

test('an order paid partly with cashback earns new cashback', async ({ page, openApp }) => {
  const standIn = await openApp({
    isReturning: true,
    isLoggedIn: true,
    stored: tempura,
    change: {
      charges: { minimumToPayOnline: 1000 },
      guest: { points: [{ type: 'signup', points: 100, at: Date.now() }] },
    },
  });
  await openCart(page);
  await useCashback(page);
  await expect(popUp(page)).toContainText('₹69.8');
  await popUp(page).getByRole('button', { name: 'Close' }).click();
  await expect(page.getByText('Your balance after this order will be ₹30.20')).toBeVisible();
  await expect(page.getByText('- ₹69.8')).toBeVisible();

  await deliverTo(page, 'work');
  await page.getByRole('button', { name: 'Place order' }).click();
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  const [order] = (await standIn.state()).guest.orders;
  if (order) await standIn.advanceOrder(order, 'rider_delivered');

  await page.goto(standIn.app);
  await page.getByRole('button', { name: 'Rewards ₹47' }).click();
  await expect(page.getByText('₹47 expiring in 6 months')).toBeVisible();
  await page.getByRole('button', { name: 'View statement' }).click();
  const label = order?.order_label?.toLowerCase();
  await expect(page.getByRole('main').last()).toContainText(
    `Order #${label}Expires ${expiryDay()}+ ₹17.45₹47.65Order #${label}Redeemed- ₹69.8₹30.20Welcome points`,
  );
});

const expiryDay = () =>
  new Date(Date.now() + 180 * 86_400_000)
    .toLocaleDateString('en-GB', { day: '2-digit', month: 'short', timeZone: 'Asia/Kolkata' })
    .toLowerCase()
    .replace('sept', 'sep');

test('the cart keeps its cashback setting if changing it fails', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, stored: tempura });
  await openCart(page);
  await standIn.on('update_cart', { drop: true });
  await useCashback(page);
  await expect(page.getByText('No connection')).toBeVisible();
  await expect(applyButton(page)).toBeVisible();

  await standIn.on('update_cart', {});
  await useCashback(page);
  await popUp(page).getByRole('button', { name: 'Close' }).click();
  await standIn.on('update_cart', { refuse: 'Not now', times: 1 });
  await removeButton(page).click();
  await answerAlert(page);
  await expect(removeButton(page)).toBeVisible();
  await removeButton(page).click();
  await expect(applyButton(page)).toBeVisible();
  const sentSettings = (await standIn.requests('update_cart'))
    .slice(-3)
    .map(({ body }) => (body as Record<string, unknown>).use_reward_points);
  expect(sentSettings).toEqual([true, false, false]);
});

test('a guest who logs in to use cashback returns to the cart', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, stored: tempura });
  await openCart(page);
  await expect(applyButton(page)).toContainText('Please log in to use cashback');
  await applyButton(page).click();
  await logIn(page, standIn);
  await expect(applyButton(page)).toContainText('Pay part of the bill from your balance');
  await useCashback(page);
  await expect(popUp(page)).toBeVisible();
});

test('a guest filters the cashback statement by date', async ({ page, openApp, phone }) => {
  const daysAgo = (days: number) => Date.now() - days * 86_400_000;
  const bill = { type: 'earned' as const, points: 12.5, at: daysAgo(1), verification_code: 'K7P2' };
  const standIn = await openApp({
    isReturning: true,
    isLoggedIn: true,
    change: { guest: { points: [{ type: 'signup', points: 100, at: daysAgo(400) }, bill] } },
  });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://rewards-statement?');
  const choose = async (name: string) => {
    await page.getByRole('button', { name: 'filter' }).click();
    await page.getByRole('menuitem', { name }).click();
  };
  await choose('today');
  await expect(page.getByText('Nothing to show for these days')).toBeVisible();
  await standIn.change({ guest: { points: [bill, { ...bill, at: Date.now(), verification_code: 'M4X9' }] } });
  await choose('today');
  await expect(page.getByText('Bill #m4x9')).toBeVisible();
  await choose('yesterday');
  await expect(page.getByText('Bill #k7p2')).toBeVisible();
  await expect(page.getByText('₹12.50')).toBeVisible();

  await choose('custom');
  await page.getByRole('button', { name: 'Previous month' }).click();
  await page.getByRole('radio', { name: /^1 / }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'FILTER' }).click();
  await expect(page.getByText('Bill #k7p2')).toBeVisible();
  const asked = (await standIn.requests('fetchRewardsPointsStatement')).at(-1);
  expect(JSON.stringify(asked)).toMatch(/\d{4}-\d\d-01/);
});

test('opening a question about cashback closes the previous one', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, faults: { fetch_rewards_points_faqs: { hold: true } } });
  await page.getByRole('button', { name: 'Rewards ₹100' }).click();
  await expect(page.getByText('🎉 100 ON FIRST LOGIN')).toBeVisible();
  await page.getByRole('tab', { name: 'Takeaway' }).click();
  await expect(page.getByText('30% of the order value')).toBeVisible();

  // The link is hidden until the questions have loaded. Otherwise, they would push it down as the guest taps it.
  const all = page.getByRole('link', { name: 'See all FAQs' });
  await expect(all).toBeHidden();
  await standIn.release('fetch_rewards_points_faqs');
  await all.click();
  await page.getByRole('button', { name: 'Does it expire?' }).click();
  await page.getByRole('button', { name: 'Can I give it to a friend?' }).click();
  await expect(page.getByText('it belongs to your phone number')).toBeVisible();
  await expect(page.getByText('180 days after you earned it')).toBeHidden();
});
