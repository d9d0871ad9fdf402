import { expect, lunchtime, test } from './guest.ts';
import { openOwnPage, pill } from './home.ts';

const links = [
  ['grubvella://help-screen?', 'Help'],
  ['https://links.grubvella.example/app?navigationlink=help-screen', 'Help'],
  // Without the outlets that this screen shows when the app itself opens it.
  ['grubvella://city-outlets-screen?', 'Outlets'],
];
for (const [link = '', heading] of links)
  test(`${link} opens its screen, also in the running app`, async ({ page, openApp, phone }) => {
    await openApp({ isReturning: true, phone: { launchUrl: link } });
    await expect(page.getByRole('heading', { name: heading })).toBeVisible();

    await phone.set({ launchUrl: null });
    await page.reload();
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await phone.send('url', link);
    await expect(page.getByRole('heading', { name: heading })).toBeVisible();
  });

test('links to what is not there, or not for this guest, do no harm', async ({ page, openApp, phone }) => {
  await openApp({ isReturning: true });
  await openOwnPage(page, 'Help');
  await phone.send('url', 'grubvella://no-such-screen?');
  await phone.send('url', 'grubvella://category-detail-screen?category_id=0');
  await page.getByRole('link', { name: 'About us' }).click();
  await phone.send('url', 'grubvella://manage-address-screen?');
  await expect(pill(page, 'Riverfront')).toBeVisible();
});

test('a link to a category waits for a late menu, also behind the question about messages', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp({
    isReturning: true,
    time: lunchtime,
    phone: { notificationPermission: 'denied', launchUrl: 'grubvella://category-detail-screen?category_id=22' },
    faults: { fetch_menu: { hold: true } },
  });
  await expect.poll(() => standIn.requests('fetch_menu')).toHaveLength(1);
  await page.clock.runFor(2500);
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await standIn.release('fetch_menu');
  await expect(page.getByRole('heading', { name: 'Monsoon Specials' })).toBeVisible();
});

test('during the first run a link leads nowhere', async ({ page, openApp, phone }) => {
  await openApp({ outlets: 1, phone: { notificationPrompt: 'allow' } });
  await expect(page.getByRole('heading', { name: 'Welcome' })).toBeVisible();
  await phone.send('url', 'grubvella://help-screen?');
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(pill(page, 'Riverfront')).toBeVisible();
});
