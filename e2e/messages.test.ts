import type { SentMessage } from '../stand-in/phone.ts';
import { expect, test } from './guest.ts';
import { openOwnPage, pill } from './home.ts';

const message: SentMessage = {
  notification: { title: 'Ginger season', body: 'Three new bowls' },
  data: {
    link: 'help-content-screen',
    param: JSON.stringify({ header: 'Ginger season', content: 'It is here, and it is hot.' }),
  },
};

for (const appState of ['active', 'background'] as const)
  test(`a message opens its screen only when the guest taps it (app state: ${appState})`, async ({
    page,
    openApp,
    phone,
  }) => {
    const standIn = await openApp({ isReturning: true });
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await phone.set({ appState });
    await expect.poll(async () => (await standIn.push(message)).phones).toBe(1);

    const notice = page.getByRole('button', { name: 'Ginger season' });
    await expect(notice).toBeVisible();
    await page.getByRole('button', { name: /^drinks/i }).click();

    await notice.click();
    await expect(page.getByText('It is here, and it is hot.')).toBeVisible();
    await expect(notice).toBeHidden();
  });

test('a message that started the app opens its screen only once', async ({ page, openApp }) => {
  const faults = { fetch_menu: { never: true, times: 1 } };
  await openApp({ isReturning: true, phone: { launchNotification: { ...message, id: 'ginger' } }, faults });
  await expect(page.getByText('It is here, and it is hot.')).toBeVisible();

  const menuLoaded = page.waitForResponse(/cached-menu/);
  await page.reload();
  await menuLoaded;
  await expect(pill(page, 'Riverfront')).toBeVisible();
});

test("a message without a link doesn't close the page that the guest is viewing", async ({ page, openApp }) => {
  const { notification } = message;
  const standIn = await openApp({
    isReturning: true,
    phone: { launchNotification: { id: 'news', notification } },
    faults: { fetch_menu: { never: true } },
  });
  await expect.poll(() => standIn.requests('fetch_menu')).not.toEqual([]);
  await openOwnPage(page, 'Help');
  // The app waits two seconds for the menu before it handles the message.
  await page.waitForTimeout(3000);
  await expect(page.getByRole('heading', { name: 'Help' })).toBeVisible();
});

test("messages arrive as soon as the guest allows them in the phone's settings", async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true, phone: { notificationPermission: 'denied' } });
  await page.getByRole('button', { name: 'OK' }).click();
  await phone.set({ appState: 'background' });
  await phone.set({ notificationPermission: 'authorized' });
  await phone.set({ appState: 'active' });
  await expect.poll(async () => (await standIn.push(message)).phones).toBe(1);
  await expect(page.getByRole('button', { name: 'Ginger season' })).toBeVisible();
});

test('guests get messages only in their own language', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true });
  await expect.poll(phone.state).toMatchObject({ topics: ['en'] });
  await expect
    .poll(async () => (await standIn.push({ topic: 'hi', notification: { title: 'अदरक का मौसम' } })).phones)
    .toBe(1);
  await standIn.push({ topic: 'en', notification: { title: 'Ginger season' } });
  await expect(page.getByRole('button', { name: 'Ginger season' })).toBeVisible();
  await expect(page.getByText('अदरक का मौसम')).toBeHidden();
});
