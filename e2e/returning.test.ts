import type { Page } from '@playwright/test';
import type { SavedAddress } from '../src/constants/records/address.ts';
import { expect, lunchtime, type StandIn, test } from './guest.ts';
import { pill } from './home.ts';
import { add, cartBar, openCategory } from './menu.ts';
import { atTable, hungryGuest } from './table.ts';

test('after the first run the app opens at home, before the server has answered', async ({ page, openApp }) => {
  const standIn = await openApp({ outlets: 1, phone: { notificationPrompt: 'allow' } });
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(pill(page, 'Riverfront')).toBeVisible();

  await standIn.on('fetch_restaurant_settings', { hold: true });
  await page.reload();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await standIn.release('fetch_restaurant_settings');
});

test('the nearest outlet is chosen anew at each start', async ({ page, openApp }) => {
  await openApp({ isReturning: true, phone: { position: { latitude: 19.06, longitude: 72.83 } } });
  await expect(pill(page, 'Bandra')).toBeVisible();
});

test('all that home shows is asked for at once, and once', async ({ page, openApp }) => {
  const standIn = await openApp({ ...hungryGuest, faults: { fetch_restaurant_settings: { hold: true } } });
  const keys = ['fetch_restaurant_settings', 'check_user_has_session', 'fetch_menu', 'fetch_offer_banners'] as const;
  const counts = () => Promise.all(keys.map(async (key) => (await standIn.requests(key)).length));
  await expect.poll(counts).toEqual([1, 1, 1, 1]);
  await standIn.release('fetch_restaurant_settings');
  await expect(page.getByRole('tab', { name: 'Offers' })).toBeVisible();
  expect(await counts()).toEqual([1, 1, 1, 1]);
});

for (const hasBegunToOrder of [false, true])
  test(`the server is slow to tell of the guest's table; elsewhere they have begun to order: ${hasBegunToOrder}`, async ({
    page,
    openApp,
  }) => {
    const standIn = await openApp({
      ...hungryGuest,
      phone: { position: { latitude: 19.06, longitude: 72.83 } },
      ordered: [atTable],
      faults: { check_user_has_session: { hold: true } },
    });
    await expect(pill(page, 'Bandra')).toBeVisible();
    if (hasBegunToOrder) {
      await openCategory(page, 'Street Bites');
      await add(page, 'Kutchi Dabeli').click();
      await expect(cartBar(page)).toBeVisible();
      await page.getByRole('button', { name: 'Back', exact: true }).click();
    }
    await standIn.release('check_user_has_session');
    if (!hasBegunToOrder) return expect(pill(page, 'Riverfront')).toBeVisible();
    await page.waitForTimeout(1000);
    await expect(pill(page, 'Bandra')).toBeVisible();
  });

/** The login that the next start of the app brings along. What the start before has asked for may still come in. */
const nextLogin = async (page: Page, standIn: StandIn) => {
  const starts = () => standIn.requests('fetch_restaurant_settings');
  const before = (await starts()).length;
  await page.reload();
  await expect.poll(async () => (await starts()).length).toBeGreaterThan(before);
  return (await starts())[before]?.authorization;
};

const refusals = [
  ['in words', { refuse: 'Who are you?' }],
  ['by status', { status: 401 }],
] as const;
for (const [way, fault] of refusals)
  test(`a stored login that the server refuses ${way} is over`, async ({ page, openApp }) => {
    const standIn = await openApp({ isReturning: true, isLoggedIn: true, faults: { verifyAuthToken: fault } });
    const isKept = () => page.evaluate((token) => JSON.stringify(localStorage).includes(String(token)), standIn.token);
    await expect.poll(isKept).toBe(false);
    expect(await nextLogin(page, standIn)).toBeNull();
  });

test('a stored login outlasts a start without answer', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, faults: { verifyAuthToken: { drop: true } } });
  await expect.poll(standIn.crashes).not.toEqual([]);
  await standIn.on('verifyAuthToken', {});
  expect(await nextLogin(page, standIn)).toBe(`Bearer ${standIn.token}`);
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://manage-address-screen?');
  await expect(page.getByRole('heading', { name: 'Manage addresses' })).toBeVisible();
});

const absences = [
  { absence: '04:59', restarts: 0 },
  { absence: '05:00', restarts: 1 },
];
for (const { absence, restarts } of absences)
  test(`back after ${absence} minutes the app has started anew: ${restarts}`, async ({ page, openApp, phone }) => {
    await openApp({ isReturning: true, time: lunchtime });
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await page.clock.pauseAt('2027-03-05T13:10:00+05:30');
    await phone.set({ appState: 'background' });
    await page.clock.fastForward(absence);
    await phone.set({ appState: 'active' });
    await page.clock.fastForward(1500);
    await expect.poll(phone.state).toMatchObject({ restarts });
  });

test('whom a message brings back after a long absence sees what it is about', async ({ page, openApp, phone }) => {
  await openApp({ isReturning: true, time: lunchtime });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await page.clock.pauseAt('2027-03-05T13:10:00+05:30');
  await phone.set({ appState: 'background' });
  await page.clock.fastForward('45:00');
  await phone.set({ appState: 'active' });
  await phone.send('open', { data: { link: 'help-screen' } });
  await page.clock.fastForward(1500);
  await expect(page.getByRole('heading', { name: 'Help' })).toBeVisible();
  expect(await phone.state()).toMatchObject({ restarts: 0 });
});

test('a stored address that breaks a screen is fetched anew', async ({ page, openApp, phone }) => {
  const addresses = [{ customer_address_id: 1, tag: {} as string, latitude: 23, longitude: 72 }] as SavedAddress[];
  const standIn = await openApp({
    isReturning: true,
    isLoggedIn: true,
    stored: { locationState: { addresses } },
    faults: { fetch_saved_address_list: { drop: true } },
  });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://manage-address-screen?');
  await expect(page.getByRole('button', { name: 'Home', exact: true })).toBeVisible();

  await standIn.on('fetch_saved_address_list', {});
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('button', { name: 'EDIT Home' })).toBeVisible();
});
