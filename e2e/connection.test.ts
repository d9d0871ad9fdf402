import { cartOf, openCart } from './cart.ts';
import { expect, lunchtime, test } from './guest.ts';
import { goToBopal, modeTab, pill } from './home.ts';

/** Requests that the app sends at its first launch. */
const startRequests = [
  'fetch_restaurant_settings',
  'fetch_language_list',
  'fetch_language_labels',
  'fetch_outlet_list',
  'register_user_device',
] as const;

test('a first launch without a connection continues once the phone is online', async ({ page, openApp, phone }) => {
  await openApp({ phone: { isConnected: false, notificationPrompt: 'allow' } });
  await expect(page.getByText('No internet available')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Continue' })).toBeDisabled();

  await phone.set({ isConnected: true });
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('heading', { name: 'Help us find you' })).toBeVisible();
  await expect(page.getByText('No internet available')).toBeHidden();
});

test('a returning guest sees home while offline and gets the menu once online', async ({ page, openApp, phone }) => {
  // A request that hangs must not hold up the others.
  const faults = { fetch_restaurant_settings: { never: true } };
  const standIn = await openApp({ isReturning: true, phone: { isConnected: false }, faults });
  await expect(page.getByText('No internet available')).toBeVisible();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  expect(await standIn.requests()).toEqual([]);

  await phone.set({ isConnected: true });
  await expect(page.getByText('No internet available')).toBeHidden();
  await expect.poll(() => standIn.requests('fetch_menu')).not.toEqual([]);
});

test('after an offline launch, outlets load before the language list', async ({ page, openApp, phone }) => {
  const stored = { applicationState: { language: 'gu', languageId: 3 } };
  const faults = { fetch_language_list: { hold: true } };
  const guest = { isReturning: true, time: lunchtime, languages: ['en', 'hi'], stored, faults };
  const standIn = await openApp({ ...guest, phone: { isConnected: false } });
  await expect(page.getByText('No internet available')).toBeVisible();
  await phone.set({ isConnected: true });
  await standIn.release('fetch_language_list');
  // The restaurant no longer offers Gujarati, so the app switches to English.
  await expect(modeTab(page, 'Takeaway')).toBeVisible();
  const keys = (await standIn.requests()).map(({ key }) => key);
  expect(keys.indexOf('fetch_outlet_list')).toBeLessThan(keys.indexOf('fetch_language_list'));
});

test('saved addresses are loaded after an offline launch', async ({ page, openApp, phone }) => {
  const guest = { isReturning: true, isLoggedIn: true, time: lunchtime, stored: cartOf({ 'Kutchi Dabeli': 2 }) };
  await openApp({ ...guest, phone: { isConnected: false } });
  await expect(page.getByText('No internet available')).toBeVisible();
  await phone.set({ isConnected: true });
  await openCart(page);
  await expect(page.getByRole('button', { name: 'Select location' })).toBeVisible();
});

test('a first launch continues even if the phone is slow to report its connection', async ({ page, openApp }) => {
  await openApp({ outlets: 1, phone: { connectivityDelay: 1000, notificationPrompt: 'allow' } });
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(pill(page, 'Riverfront')).toBeVisible();
});

test('requests that failed at launch are retried once the phone is online again', async ({ page, openApp, phone }) => {
  const faults = { fetch_restaurant_settings: { hold: true }, fetch_menu: { status: 500, times: 1 } } as const;
  const standIn = await openApp({ isReturning: true, faults });
  await expect.poll(() => standIn.requests('fetch_restaurant_settings')).toHaveLength(1);
  await phone.set({ isConnected: false });
  await standIn.release('fetch_restaurant_settings');
  await expect.poll(() => standIn.requests('fetch_menu')).toHaveLength(1);
  await expect(page.getByText('No internet available')).toBeVisible();

  await phone.set({ isConnected: true });
  await expect.poll(() => standIn.requests('fetch_menu')).toHaveLength(2);
  await expect(page.getByText('No internet available')).toBeHidden();
});

test('the menu is requested only once if another request fails at launch', async ({ page, openApp }) => {
  const faults = {
    fetch_restaurant_settings: { badGateway: true, times: 1 },
    fetch_outlet_list: { wait: 1500 },
    fetch_menu: { wait: 3000 },
  };
  const standIn = await openApp({ isReturning: true, time: lunchtime, faults });
  await expect(page.getByText('Browse from these categories')).toBeVisible();
  expect(await standIn.requests('fetch_menu')).toHaveLength(1);
});

test('a guest keeps their chosen outlet after reconnecting', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true, time: lunchtime });
  await goToBopal(page);
  await expect.poll(() => standIn.requests('fetch_menu')).toHaveLength(2);

  const before = await standIn.requests();
  await phone.set({ isConnected: false });
  await phone.set({ isConnected: true });
  await expect.poll(async () => (await standIn.requests()).length).toBeGreaterThan(before.length);
  const keys = (await standIn.requests()).slice(before.length).map(({ key }) => key);
  expect(keys).not.toContain('fetch_outlet_list');
});

test('a new guest reaches the welcome screen even if the server never answers', async ({ page, openApp }) => {
  await openApp({ time: lunchtime, faults: { fetch_restaurant_settings: { never: true } } });
  await page.clock.fastForward(2000);
  await expect(page.getByRole('heading', { name: 'Welcome' })).toBeVisible();
});

test('a first launch continues by itself once the server answers again', async ({ page, openApp }) => {
  const faults = Object.fromEntries(startRequests.map((key) => [key, { drop: true }]));
  const standIn = await openApp({ outlets: 1, phone: { notificationPrompt: 'allow' }, faults });
  const tryAgain = page.getByRole('button', { name: /try.again/i });
  await expect(tryAgain).toBeVisible();

  await tryAgain.click();
  await expect(tryAgain).toBeVisible();

  await Promise.all(startRequests.map((key) => standIn.on(key, {})));
  await expect(page.getByRole('img', { name: 'Grubvella' })).toBeVisible();
  await expect(tryAgain).toBeHidden();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(pill(page, 'Riverfront')).toBeVisible();
});

test('one retry loads all of home if no outlet could be loaded at launch', async ({ page, openApp }) => {
  const once = { status: 500, times: 1 };
  const faults = { fetch_outlet_list: { ...once, times: 2 }, fetch_menu: once, get_offers_count: once };
  await openApp({ isReturning: true, time: lunchtime, faults });
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  await modeTab(page, 'Dine in').click();
  await expect(page.getByRole('button', { name: 'Access camera' })).toBeVisible();
  await modeTab(page, 'Delivery').click();
  await tryAgain.click();
  await expect(page.getByRole('tab', { name: 'Offers' })).toBeVisible();
  await expect(tryAgain).toBeHidden();
});

test('a guest can close the warning about a network without internet access', async ({ page, openApp, phone }) => {
  await openApp({ isReturning: true });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.set({ isInternetReachable: false });
  await expect(page.getByText('Poor internet connection')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByText('Poor internet connection')).toBeHidden();
});
