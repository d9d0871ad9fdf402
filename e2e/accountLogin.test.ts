import { setTimeout } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { cartOf, openCart } from './cart.ts';
import { expect, lunchtime, type StandIn, test } from './guest.ts';
import { pill } from './home.ts';
import { knownNumber, logIn, sentCode } from './logIn.ts';

const codeField = (page: Page) => page.getByRole('textbox', { name: 'OTP verification' });

const openLogin = async (page: Page) => {
  await page.getByTestId('profile').click();
  await page.getByRole('button', { name: 'Login' }).click();
};

const requestCode = async (page: Page, number = knownNumber) => {
  await page.getByPlaceholder('Enter phone number').fill(number);
  await page.getByRole('button', { name: 'Continue' }).click();
};

const abroad = { mobile_number: '81234567', country_code: '+65' };

const wrongCodeFor = async (standIn: StandIn) => String(((Number(await sentCode(standIn)) + 1) % 90_000) + 10_000);

test('a guest logs in, stays logged in after a restart, and logs out', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true });
  await openLogin(page);
  await logIn(page, standIn);
  await expect(page.getByRole('heading', { name: 'Meera Shah' })).toBeVisible();
  await expect(page.getByRole('main').getByText('+919876543210')).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(pill(page, 'Riverfront')).toBeVisible();

  await page.reload();
  await page.getByTestId('profile').click();
  await page.getByRole('button', { name: 'Logout' }).click();
  await answerAlert(page);
  await expect(page.getByRole('heading', { name: 'Meera Shah' })).toBeHidden();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  expect((await standIn.state()).guest.token).toBeUndefined();
});

test('a 401 response logs the guest out even if its body is HTML', async ({ page, openApp }) => {
  const page401 = { status: 401, contentType: 'text/html', body: '<h1>Who are you?</h1>' };
  await page.route('**/validate-auth-token', (route) => route.fulfill(page401));
  await openApp({ isReturning: true, isLoggedIn: true });
  await page.getByTestId('profile').click();
  await expect(page.getByRole('button', { name: 'Login' })).toBeVisible();
});

test('a guest logged out by a login on another phone can log in again from the profile', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, isLoggedIn: true });
  await page.getByTestId('profile').click();
  await expect(page.getByRole('heading', { name: 'Meera Shah' })).toBeVisible();
  await standIn.change({ guest: { token: 'on-another-phone' } });
  await page.getByRole('link', { name: 'Past orders' }).click();
  await page.getByRole('button', { name: 'Login' }).click();
  await logIn(page, standIn);
  await page.getByRole('link', { name: 'Past orders' }).click();
  await expect(page.getByRole('button', { name: /Double Cheese Lamb Burger/ })).toBeVisible();
});

test('a guest from Singapore logs in with an eight-digit number', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, change: { guest: { customer: abroad } } });
  await openLogin(page);
  await page.getByRole('button', { name: /\+91$/ }).click();
  await page.getByPlaceholder('Search by country name').fill('Singapore');
  await page.getByRole('button', { name: /Singapore/ }).click();
  await logIn(page, standIn, abroad.mobile_number);
  await expect(page.getByRole('main').getByText('+6581234567')).toBeVisible();
});

test('the login accepts invisible characters in a pasted number and Devanagari digits in the code', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp({ isReturning: true });
  await openLogin(page);
  await requestCode(page, '\u202d+91 98765 43210\u202c');
  await codeField(page).waitFor();
  const code = await sentCode(standIn);
  await codeField(page).pressSequentially([...code].map((digit) => '०१२३४५६७८९'[Number(digit)]).join(''));
  await expect(page.getByRole('heading', { name: 'Meera Shah' })).toBeVisible();
});

test('a guest can correct their number and country if the server refuses the login', async ({ page, openApp }) => {
  const refusal = { refuse: 'No', errors: { token: 'This number is blocked' }, times: 1 };
  const standIn = await openApp({ isReturning: true, faults: { login: refusal } });
  await openLogin(page);
  await requestCode(page, '9000000001');
  await answerAlert(page);

  await page.getByRole('button', { name: /\+91$/ }).click();
  await page.getByPlaceholder('Search by country name').fill('arab emi');
  await page.getByRole('button', { name: /United Arab Emirates/ }).click();
  await requestCode(page, '5550001111');
  await expect(page.getByText('+9715550001111')).toBeVisible();

  await page.getByRole('button', { name: 'Change' }).click();
  await expect(page.getByPlaceholder('Enter phone number')).toHaveValue('5550001111');
  expect((await standIn.requests('login')).at(-1)?.body).toEqual({ mobile_number: '5550001111', country_code: '+971' });
});

test("a code that is wrong, expired or can't be checked doesn't log the guest in", async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true });
  await page.getByTestId('profile').click();
  const failsWith = async (message: string, code = sentCode, before: () => Promise<object> = async () => ({})) => {
    await page.getByRole('button', { name: 'Login' }).click();
    await requestCode(page);
    await expect(codeField(page)).toBeVisible();
    const typed = await code(standIn);
    await before();
    await codeField(page).fill(typed);
    await answerAlert(page, message);
    await expect(codeField(page)).toBeHidden();
  };
  await failsWith('This code is incorrect.', wrongCodeFor);
  await failsWith('This code has expired.', sentCode, () => standIn.change({ sentCode: { sentAt: 0 } }));
  await failsWith('The code could not be checked.', sentCode, () => standIn.on('verify_otp', { drop: true }));

  await standIn.on('verify_otp', {});
  await page.getByRole('button', { name: 'Login' }).click();
  await logIn(page, standIn);
  await expect(page.getByRole('heading', { name: 'Meera Shah' })).toBeVisible();
});

test('a guest can request a new login code after 90 seconds, and retry if the request fails', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp({ isReturning: true, time: lunchtime });
  await openLogin(page);
  await requestCode(page);
  // The countdown starts at 90, but a busy machine may miss the first seconds.
  await expect(page.getByText(/Resend OTP in 00 : [89]\d/)).toBeVisible();
  const first = await sentCode(standIn);
  await page.clock.runFor(91_000);

  await standIn.on('login', { status: 500, times: 1 });
  const resend = page.getByRole('button', { name: 'Resend SMS' });
  await resend.click();
  await expect(page.getByText('The code could not be sent. Please try again.')).toBeVisible();
  await resend.click();
  await expect.poll(() => sentCode(standIn)).not.toBe(first);
  await codeField(page).fill(await sentCode(standIn));
  await expect(page.getByRole('heading', { name: 'Meera Shah' })).toBeVisible();
});

test('closing the login sheet leaves the guest logged out', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true });
  await openLogin(page);
  await requestCode(page);
  await expect(codeField(page)).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(codeField(page)).toBeHidden();
  await expect(page.getByRole('button', { name: 'Login' })).toBeVisible();
  expect((await standIn.state()).guest.token).toBeUndefined();
});

test('logging in from the cart assigns the cart to the guest', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, stored: cartOf({ 'Kutchi Dabeli': 2 }) });
  await openCart(page);
  await page.getByRole('button', { name: 'Proceed with phone number' }).click();
  const carts = async () => [...(await standIn.requests('create_cart')), ...(await standIn.requests('update_cart'))];
  const before = (await carts()).length;
  await logIn(page, standIn);
  await expect.poll(async () => (await carts()).length).toBeGreaterThan(before);
  expect((await carts()).at(-1)?.authorization).toMatch(/^Bearer /);
  await expect(page.getByRole('button', { name: 'Proceed with phone number' })).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Bill details' })).toBeVisible();
});

test('a guest who logs in for a delivery is not moved to their table at another outlet', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, time: lunchtime, stored: cartOf({ 'Kutchi Dabeli': 2 }) });
  await standIn.placeOrder({ mode: 'fine_dine', tableCode: 'BOPAL1' });
  await openCart(page);
  await page.getByRole('button', { name: 'Proceed with phone number' }).click();
  await logIn(page, standIn);
  await expect.poll(async () => (await standIn.requests('fetch_dine_in_orders')).length).toBeGreaterThan(0);
  await page.getByRole('button', { name: 'Select location' }).waitFor();
  await setTimeout(1000);
  await expect(page.getByRole('tab', { name: 'Delivery' })).toHaveAttribute('aria-selected', 'true');
  expect((await standIn.state()).carts.at(-1)?.outlet_id).toBe(1);
});
