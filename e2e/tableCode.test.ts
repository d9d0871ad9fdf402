import { expect, lunchtime, test } from './guest.ts';
import { modeTab, pill } from './home.ts';
import { searchPlace } from './map.ts';

const codes = [
  { code: 'BANDRA1', outlet: 'Bandra' },
  // The server knows no such table: the nearest outlet, where the guest can scan the code again.
  { code: 'BANDRA9', outlet: 'Riverfront' },
];
const links = ['grubvella://tableId', 'https://links.grubvella.example/app?table_id='];
for (const { code, outlet } of codes)
  for (const link of links)
    test(`${link}${code} starts the app at ${outlet}, to dine in`, async ({ page, openApp }) => {
      await openApp({ isReturning: true, time: lunchtime, phone: { launchUrl: link + code } });
      await expect(pill(page, outlet)).toBeVisible();
      await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
    });

test('a table whose link starts the app while the server is silent is theirs once it answers', async ({
  page,
  openApp,
  phone,
}) => {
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

test('a table whose link is opened during the first run waits for its end', async ({ page, openApp, phone }) => {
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
