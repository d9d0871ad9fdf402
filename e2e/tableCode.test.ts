import type { Page } from '@playwright/test';
import { everydayState } from '../stand-in/state.ts';
import { cartOf } from './cart.ts';
import { expect, lunchtime, type StandIn, test } from './guest.ts';
import { goToBopal, modeTab, openStores, pill } from './home.ts';
import { searchPlace } from './map.ts';
import { hungryGuest, tableOrder } from './table.ts';

const tables = { 'GARDEN 1': { ...everydayState().tables['BANDRA1']!, code: 'GARDEN 1' } };
const codes = [
  { code: 'GARDEN%201', outlet: 'Bandra' },
  // An unknown table leads to the nearest outlet, where the guest can scan the code again.
  { code: 'BANDRA9', outlet: 'Riverfront' },
];
const links = ['grubvella://tableId', 'https://links.grubvella.example/app?table_id='];
for (const { code, outlet } of codes)
  for (const link of links)
    test(`${link}${code} launches the app at ${outlet} in dine-in mode`, async ({ page, openApp }) => {
      await openApp({ isReturning: true, time: lunchtime, change: { tables }, phone: { launchUrl: link + code } });
      await expect(pill(page, outlet)).toBeVisible();
      await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
    });

test('a guest who opens a link to another table can go back to the table with their bill', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp({
    ...hungryGuest,
    ordered: [tableOrder],
    stored: cartOf({ 'Kutchi Dabeli': 2 }),
    phone: { launchUrl: 'grubvella://tableIdRIVER2' },
    faults: { check_user_has_session: { hold: true, times: 1 } },
  });
  await page.getByRole('button', { name: /View Cart/i }).click();
  await expect(page.getByText('Table number: Table 2')).toBeVisible();
  await standIn.release('check_user_has_session');
  await page.getByRole('button', { name: 'Cancel', exact: true }).click();
  await expect(page.getByText('Table number: Table 1')).toBeVisible();
});

test('a table link that launches the app works once the server answers again', async ({ page, openApp, phone }) => {
  const silent = ['fetch_outlet_list', 'fetch_outlet_detail', 'fetch_table_detail', 'fetch_menu'] as const;
  const standIn = await openApp({
    isReturning: true,
    time: lunchtime,
    phone: { launchUrl: 'grubvella://tableIdBANDRA1' },
    faults: Object.fromEntries(silent.map((key) => [key, { badGateway: true }])),
  });
  await expect.poll(() => standIn.requests('fetch_menu')).not.toEqual([]);
  await page.clock.runFor(25_000);
  for (const key of silent) await standIn.on(key, {});
  await phone.set({ isConnected: false });
  await phone.set({ isConnected: true });
  await expect(pill(page, 'Bandra')).toBeVisible();
  await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
});

for (const [outlet, effect] of [
  ['Bandra', 'still opens its table'],
  ['Bopal', "doesn't override a newly chosen outlet"],
] as const)
  test(`a table link ${effect} after a network change`, async ({ page, openApp, phone }) => {
    const faults = { fetch_table_detail: { hold: true, times: 1 }, fetch_menu: { hold: true, times: 1 } };
    const launchUrl = 'grubvella://tableIdBANDRA1';
    const standIn = await openApp({ isReturning: true, time: lunchtime, phone: { launchUrl }, faults });
    await expect.poll(() => standIn.requests('fetch_table_detail')).toHaveLength(1);
    await phone.set({ isConnected: false });
    await phone.set({ isConnected: true });
    await expect(pill(page, 'Riverfront')).toBeVisible();
    if (outlet === 'Bopal') await goToBopal(page);
    await standIn.release('fetch_menu');
    await standIn.release('fetch_table_detail');
    await page.waitForTimeout(1500);
    await expect(pill(page, outlet)).toBeVisible();
    await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', String(outlet === 'Bandra'));
  });

const otherChoices = {
  'another outlet': async (page: Page, standIn: StandIn) => {
    await standIn.on('fetch_menu', {});
    await openStores(page);
    await page.getByRole('link', { name: 'Bopal' }).click();
    await expect(pill(page, 'Bopal')).toBeVisible();
    return pill(page, 'Bopal');
  },
  delivery: async (page: Page, standIn: StandIn) => {
    await modeTab(page, 'Delivery').click();
    await standIn.release('fetch_menu');
    await expect(page.getByText('Browse from these categories')).toBeVisible();
    return page.getByRole('tab', { name: 'Delivery', exact: true, selected: true });
  },
};
for (const [choice, choose] of Object.entries(otherChoices))
  test(`a table link doesn't override ${choice} chosen while the menu is loading`, async ({ page, openApp }) => {
    const phone = { launchUrl: 'grubvella://tableIdBANDRA1' };
    const faults = { fetch_menu: { hold: true } };
    const standIn = await openApp({ isReturning: true, time: lunchtime, phone, faults });
    await expect(pill(page, 'Bandra')).toBeVisible();
    await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
    const chosen = await choose(page, standIn);
    await page.waitForTimeout(1500);
    await expect(chosen).toBeVisible();
  });

const questions = {
  closes: { locationPermission: 'denied' },
  prevents: { position: 'none' },
} as const;
for (const [effect, answers] of Object.entries(questions))
  test(`opening a table link ${effect} the "Select your location" sheet`, async ({ page, openApp, phone }) => {
    await openApp({ isReturning: true, isLoggedIn: true, time: lunchtime, phone: answers });
    const question = page.getByText('SELECT YOUR LOCATION');
    if (effect === 'closes') await expect(question).toBeVisible();
    else await expect(pill(page, 'Riverfront')).toBeVisible();
    await phone.send('url', 'https://links.grubvella.example/app?table_id=RIVER1');
    await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
    await page.clock.runFor(9000);
    await expect(question).toBeHidden();
  });

test('a table link opened during the first run takes effect afterwards', async ({ page, openApp, phone }) => {
  await openApp({ time: lunchtime, phone: { notificationPrompt: 'allow', locationPrompt: 'refuse' } });
  await expect(page.getByRole('heading', { name: 'Welcome' })).toBeVisible();
  await phone.send('url', 'grubvella://tableIdBANDRA1');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'No thanks' }).click();
  await searchPlace(page, 'marigold');
  await page.getByRole('button', { name: 'Marigold Homes' }).click();
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(pill(page, 'Bandra')).toBeVisible();
  await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
});
