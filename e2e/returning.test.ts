import type { Page } from '@playwright/test';
import type { SavedAddress } from '../src/constants/records/address.ts';
import { cartOf } from './cart.ts';
import { expect, lunchtime, type Phone, type StandIn, test } from './guest.ts';
import { chooseTakeaway, modeTab, openOwnPage, openStores, pill } from './home.ts';
import { addButton, cartBar, openCategory } from './menu.ts';
import { tableOrder, hungryGuest } from './table.ts';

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

/** Who stands in Bandra was at Riverfront last time. */
const inBandra = { position: { latitude: 19.06, longitude: 72.83 } };
const lateAnswers = [
  { late: 'the nearest outlet', key: 'fetch_outlet_list', ordered: [], meanwhile: 'Riverfront', then: 'Bandra' },
  {
    late: "the guest's table",
    key: 'check_user_has_session',
    ordered: [tableOrder],
    meanwhile: 'Bandra',
    then: 'Riverfront',
  },
] as const;
for (const { late, key, ordered, meanwhile, then } of lateAnswers)
  for (const hasBegunToOrder of [false, true])
    test(`the server is slow to tell ${late}; elsewhere they have begun to order: ${hasBegunToOrder}`, async ({
      page,
      openApp,
    }) => {
      const standIn = await openApp({
        ...hungryGuest,
        phone: inBandra,
        ordered: [...ordered],
        faults: { [key]: { hold: true } },
      });
      await expect(pill(page, meanwhile)).toBeVisible();
      if (hasBegunToOrder) {
        await openCategory(page, 'Street Bites');
        await addButton(page, 'Kutchi Dabeli').click();
        await expect(cartBar(page)).toBeVisible();
        await page.getByRole('button', { name: 'Back', exact: true }).click();
      }
      await standIn.release(key);
      if (!hasBegunToOrder) return expect(pill(page, then)).toBeVisible();
      await page.waitForTimeout(1000);
      await expect(pill(page, meanwhile)).toBeVisible();
    });

test('the outlet of the last visit, found late to be the nearest, keeps what the guest does there', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp({ ...hungryGuest, faults: { fetch_outlet_list: { hold: true } } });
  await chooseTakeaway(page);
  const menus = (await standIn.requests('fetch_menu')).length;
  await standIn.release('fetch_outlet_list');
  await page.waitForTimeout(1000);
  await expect(modeTab(page, 'Takeaway')).toHaveAttribute('aria-selected', 'true');
  expect(await standIn.requests('fetch_menu')).toHaveLength(menus);
});

test('an outlet that has closed since the last visit is closed, though nobody tells the nearest one', async ({
  page,
  openApp,
}) => {
  const closed = { reply: { outlets: { settings: { is_open: false } } } };
  const faults = { fetch_outlet_list: { badGateway: true }, fetch_outlet_detail: closed };
  await openApp({ ...hungryGuest, faults });
  await expect(page.getByRole('status')).toHaveText(/STORE IS OFF/);
});

test('who has begun to order in takeaway stays there: in another language, at the nearest store, after a start anew', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp({ ...hungryGuest, stored: cartOf({ 'Kutchi Dabeli': 2 }) });
  await chooseTakeaway(page);
  const goesOn = async (act: () => Promise<unknown>, name: string) => {
    const menus = async () => (await standIn.requests('fetch_menu')).length;
    const before = await menus();
    await act();
    await expect.poll(menus).toBeGreaterThan(before);
    await expect(modeTab(page, name)).toHaveAttribute('aria-selected', 'true');
  };
  await goesOn(async () => {
    await openStores(page);
    await page
      .getByRole('button', { name: /nearest/i })
      .first()
      .click();
  }, 'Takeaway');
  await goesOn(async () => {
    await openOwnPage(page, 'Select a language');
    await page.getByRole('radio', { name: 'ગુજરાતી' }).click();
    await page.getByRole('button', { name: 'Continue' }).click();
    await expect(page.getByRole('link', { name: 'મદદ' })).toBeVisible();
    await page.keyboard.press('Escape');
  }, 'ટેકઅવે');
  await goesOn(() => page.reload(), 'ટેકઅવે');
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

const ways = [
  { what: 'a message', tap: (phone: Phone) => phone.send('open', { data: { link: 'help-screen' } }), heading: 'Help' },
  { what: 'a link', tap: (phone: Phone) => phone.send('url', 'grubvella://help-screen?'), heading: 'Help' },
  { what: 'a table', tap: (phone: Phone) => phone.send('url', 'grubvella://tableIdBANDRA1'), heading: 'Browse from' },
];
for (const { what, tap, heading } of ways)
  test(`whom ${what} brings back next day finds the app up to date, and what they have tapped`, async ({
    page,
    openApp,
    phone,
  }) => {
    await openApp({ ...hungryGuest, time: '2027-03-05T21:00:00+05:30' });
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await phone.set({ appState: 'background', ...inBandra });
    await page.clock.setSystemTime('2027-03-06T13:00:00+05:30');
    await phone.set({ appState: 'active' });
    await tap(phone);
    await expect(page.getByRole('heading', { name: heading })).toBeVisible();
    expect(await phone.state()).toMatchObject({ restarts: 1 });
    await phone.send('url', 'grubvella://');
    await expect(pill(page, 'Bandra')).toBeVisible();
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
