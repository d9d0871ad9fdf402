import { expect, lunchtime, test } from './guest.ts';
import { openOwnPage, openStores, pill } from './home.ts';

const links = [
  ['grubvella://help-screen?', 'Help'],
  ['https://links.grubvella.example/app?navigationlink=help-screen', 'Help'],
  // The app passes a list of outlets to this screen, but a link can't.
  ['grubvella://city-outlets-screen?', 'Outlets'],
];
for (const [link = '', heading] of links)
  test(`${link} opens "${heading}" at launch and while the app is running`, async ({ page, openApp, phone }) => {
    await openApp({ isReturning: true, phone: { launchUrl: link } });
    await expect(page.getByRole('heading', { name: heading })).toBeVisible();

    await phone.set({ launchUrl: null });
    await page.reload();
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await phone.send('url', link);
    await expect(page.getByRole('heading', { name: heading })).toBeVisible();
  });

test('invalid links are ignored, and links that need a login open home for logged-out guests', async ({
  page,
  openApp,
  phone,
}) => {
  await openApp({ isReturning: true });
  await page.getByRole('tab', { name: 'Offers' }).click();
  await phone.send('url', 'grubvella://help-screen?');
  await phone.send('url', 'grubvella://no-such-screen?');
  await phone.send('url', 'grubvella://category-detail-screen?category_id=0');
  await page.getByRole('link', { name: 'About us' }).click();
  await phone.send('url', 'grubvella://manage-address-screen?');
  await expect(pill(page, 'Riverfront')).toBeVisible();
});

const receipts = ['dine-in-paymentSuccess-screen', 'dine-in-payment-detail-screen', 'club-member-success-screen'];
test("a link can't log the guest out or show a receipt without a payment", async ({ page, openApp, phone }) => {
  await openApp({ isReturning: true, isLoggedIn: true });
  for (const receipt of receipts) {
    await openOwnPage(page, 'Help');
    await phone.send('url', `grubvella://${receipt}?`);
    await expect(pill(page, 'Riverfront')).toBeVisible();
  }
  await phone.send('url', 'grubvella://signup-screen?');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByTestId('profile').click();
  await expect(page.getByRole('heading', { name: 'Meera Shah' })).toBeVisible();
});

test('a link that launches the app opens its category once the menu has loaded', async ({ page, openApp }) => {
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

test('a link to a category waits for the menu of a newly chosen outlet', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true, time: lunchtime });
  await expect(page.getByText('Browse from these categories')).toBeVisible();
  await standIn.on('fetch_menu', { hold: true });
  await openStores(page);
  await page.getByRole('link', { name: 'Bopal' }).click();
  await expect(pill(page, 'Bopal')).toBeVisible();
  await phone.send('url', 'grubvella://category-detail-screen?category_id=22');
  await standIn.release('fetch_menu');
  await expect(page.getByRole('heading', { name: 'Monsoon Specials' })).toBeVisible();
});

test('a link closes the reminder about takeaway', async ({ page, openApp, phone }) => {
  const position = { latitude: 23.0229, longitude: 72.4703 };
  await openApp({ isReturning: true, time: lunchtime, phone: { position } });
  await expect(page.getByRole('dialog', { name: 'You have to collect the order' })).toBeVisible();
  await phone.send('url', 'grubvella://help-screen?');
  await page.getByRole('link', { name: 'About us' }).click();
});

test('links to pages are ignored during the first run', async ({ page, openApp, phone }) => {
  await openApp({ outlets: 1, phone: { notificationPrompt: 'allow' } });
  await expect(page.getByRole('heading', { name: 'Welcome' })).toBeVisible();
  await phone.send('url', 'grubvella://help-screen?');
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(pill(page, 'Riverfront')).toBeVisible();
});
