import type { Page } from '@playwright/test';
import type { SavedAddress } from '../src/constants/records/address.ts';
import { cartOf } from './cart.ts';
import { expect, lunchtime, type Phone, type StandIn, test } from './guest.ts';
import { chooseTakeaway, modeTab, openOwnPage, openStores, pill } from './home.ts';
import { addButton, cartBar, openCategory } from './menu.ts';
import { hungryGuest, tableOrder } from './table.ts';

test('a returning guest sees home before the server answers', async ({ page, openApp }) => {
  const standIn = await openApp({ outlets: 1, phone: { notificationPrompt: 'allow' } });
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(pill(page, 'Riverfront')).toBeVisible();

  await standIn.on('fetch_restaurant_settings', { hold: true });
  await page.reload();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await standIn.release('fetch_restaurant_settings');
});

test('each launch selects the nearest outlet', async ({ page, openApp }) => {
  await openApp({ isReturning: true, phone: { position: { latitude: 19.06, longitude: 72.83 } } });
  await expect(pill(page, 'Bandra')).toBeVisible();
});

test("the first requests for home run in parallel and aren't repeated", async ({ page, openApp }) => {
  const standIn = await openApp({ ...hungryGuest, faults: { fetch_restaurant_settings: { hold: true } } });
  const keys = ['fetch_restaurant_settings', 'check_user_has_session', 'fetch_menu', 'fetch_offer_banners'] as const;
  const counts = () => Promise.all(keys.map(async (key) => (await standIn.requests(key)).length));
  await expect.poll(counts).toEqual([1, 1, 1, 1]);
  await standIn.release('fetch_restaurant_settings');
  await expect(page.getByRole('tab', { name: 'Offers' })).toBeVisible();
  expect(await counts()).toEqual([1, 1, 1, 1]);
});

/** The guest is in Bandra now, but their last visit was at Riverfront. */
const inBandra = { position: { latitude: 19.06, longitude: 72.83 } };
const lateAnswers = [
  {
    late: 'the nearest outlet',
    key: 'fetch_outlet_list',
    ordered: [],
    outletBefore: 'Riverfront',
    outletAfter: 'Bandra',
  },
  {
    late: "the guest's table",
    key: 'check_user_has_session',
    ordered: [tableOrder],
    outletBefore: 'Bandra',
    outletAfter: 'Riverfront',
  },
] as const;
for (const { late, key, ordered, outletBefore, outletAfter } of lateAnswers)
  for (const hasBegunToOrder of [false, true])
    test(`${hasBegunToOrder ? 'a cart keeps its outlet' : 'the outlet changes'} if ${late} is found late`, async ({
      page,
      openApp,
    }) => {
      const standIn = await openApp({
        ...hungryGuest,
        phone: inBandra,
        ordered: [...ordered],
        faults: { [key]: { hold: true } },
      });
      await expect(pill(page, outletBefore)).toBeVisible();
      if (hasBegunToOrder) {
        await openCategory(page, 'Street Bites');
        await addButton(page, 'Kutchi Dabeli').click();
        await expect(cartBar(page)).toBeVisible();
        await page.getByRole('button', { name: 'Back', exact: true }).click();
      }
      await standIn.release(key);
      if (!hasBegunToOrder) return expect(pill(page, outletAfter)).toBeVisible();
      await page.waitForTimeout(1000);
      await expect(pill(page, outletBefore)).toBeVisible();
    });

test('the ordering mode stays the same if a late response confirms the selected outlet', async ({ page, openApp }) => {
  const standIn = await openApp({ ...hungryGuest, faults: { fetch_outlet_list: { hold: true } } });
  await chooseTakeaway(page);
  const menus = (await standIn.requests('fetch_menu')).length;
  await standIn.release('fetch_outlet_list');
  await page.waitForTimeout(1000);
  await expect(modeTab(page, 'Takeaway')).toHaveAttribute('aria-selected', 'true');
  expect(await standIn.requests('fetch_menu')).toHaveLength(menus);
});

test('home shows that the last outlet has closed even if the search for the nearest one fails', async ({
  page,
  openApp,
}) => {
  const closed = { reply: { outlets: { settings: { is_open: false } } } };
  const faults = { fetch_outlet_list: { badGateway: true }, fetch_outlet_detail: closed };
  await openApp({ ...hungryGuest, faults });
  await expect(page.getByRole('status')).toHaveText(/STORE IS OFF/);
});

test('a cart stays in takeaway if the guest selects the nearest outlet, changes language or restarts the app', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp({ ...hungryGuest, stored: cartOf({ 'Kutchi Dabeli': 2 }) });
  await chooseTakeaway(page);
  const expectTakeawayAfter = async (act: () => Promise<unknown>, name: string) => {
    const menus = async () => (await standIn.requests('fetch_menu')).length;
    const before = await menus();
    await act();
    await expect.poll(menus).toBeGreaterThan(before);
    await expect(modeTab(page, name)).toHaveAttribute('aria-selected', 'true');
  };
  await expectTakeawayAfter(async () => {
    await openStores(page);
    await page
      .getByRole('button', { name: /nearest/i })
      .first()
      .click();
  }, 'Takeaway');
  await expectTakeawayAfter(async () => {
    await openOwnPage(page, 'Select a language');
    await page.getByRole('radio', { name: 'ગુજરાતી' }).click();
    await page.getByRole('button', { name: 'Continue' }).click();
    await expect(page.getByRole('link', { name: 'મદદ' })).toBeVisible();
    await page.keyboard.press('Escape');
  }, 'ટેકઅવે');
  await expectTakeawayAfter(() => page.reload(), 'ટેકઅવે');
});

/** Restarts the app and returns the `Authorization` header that it now sends. */
const nextLogin = async (page: Page, standIn: StandIn) => {
  const starts = () => standIn.requests('fetch_restaurant_settings');
  const before = (await starts()).length;
  await page.reload();
  await expect.poll(async () => (await starts()).length).toBeGreaterThan(before);
  return (await starts())[before]?.authorization;
};

const refusals = [
  ['with a message', { refuse: 'Who are you?' }],
  ['with status 401', { status: 401 }],
] as const;
for (const [how, fault] of refusals)
  test(`a stored login is deleted if the server refuses it ${how}`, async ({ page, openApp }) => {
    const standIn = await openApp({ isReturning: true, isLoggedIn: true, faults: { verifyAuthToken: fault } });
    const isKept = () => page.evaluate((token) => JSON.stringify(localStorage).includes(String(token)), standIn.token);
    await expect.poll(isKept).toBe(false);
    expect(await nextLogin(page, standIn)).toBeNull();
  });

test("a stored login is kept if the server doesn't answer at launch", async ({ page, openApp, phone }) => {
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
  test(`the app ${restarts ? 'restarts' : 'keeps running'} after ${absence} minutes in the background`, async ({
    page,
    openApp,
    phone,
  }) => {
    await openApp({ isReturning: true, time: lunchtime });
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await page.clock.pauseAt('2027-03-05T13:10:00+05:30');
    await phone.set({ appState: 'background' });
    await page.clock.fastForward(absence);
    await phone.set({ appState: 'active' });
    await page.clock.fastForward(1500);
    await expect.poll(phone.state).toMatchObject({ restarts });
  });

const tapped = [
  { what: 'a message', tap: (phone: Phone) => phone.send('open', { data: { link: 'help-screen' } }), heading: 'Help' },
  { what: 'a link', tap: (phone: Phone) => phone.send('url', 'grubvella://help-screen?'), heading: 'Help' },
  {
    what: 'a link to a table',
    tap: (phone: Phone) => phone.send('url', 'grubvella://tableIdBANDRA1'),
    heading: 'Browse from',
  },
];
for (const { what, tap, heading } of tapped)
  test(`${what} tapped the next day restarts the app and then opens the right screen`, async ({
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

test('a guest can reload their addresses after a damaged one has broken the address screen', async ({
  page,
  openApp,
  phone,
}) => {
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
