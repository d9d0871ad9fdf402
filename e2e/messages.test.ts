import type { SentMessage } from '../stand-in/phone.ts';
import { expect, test } from './guest.ts';
import { pill } from './home.ts';

const message: SentMessage = {
  notification: { title: 'Ginger season', body: 'Three new bowls' },
  data: {
    link: 'help-content-screen',
    param: JSON.stringify({ header: 'Ginger season', content: 'It is here, and it is hot.' }),
  },
};

for (const appState of ['active', 'background'] as const)
  test(`a message opens its screen when it is tapped, not before: app ${appState}`, async ({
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

test('a tap on a message starts the app on its screen, once, also without a menu', async ({ page, openApp }) => {
  const faults = { fetch_menu: { never: true, times: 1 } };
  await openApp({ isReturning: true, phone: { launchNotification: { ...message, id: 'ginger' } }, faults });
  await expect(page.getByText('It is here, and it is hot.')).toBeVisible();

  const standIn = page.waitForResponse(/cached-menu/);
  await page.reload();
  await standIn;
  await expect(pill(page, 'Riverfront')).toBeVisible();
});

test('messages come in the language of the guest alone', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true });
  await expect.poll(phone.state).toMatchObject({ topics: ['en'] });
  await expect
    .poll(async () => (await standIn.push({ topic: 'hi', notification: { title: 'अदरक का मौसम' } })).phones)
    .toBe(1);
  await standIn.push({ topic: 'en', notification: { title: 'Ginger season' } });
  await expect(page.getByRole('button', { name: 'Ginger season' })).toBeVisible();
  await expect(page.getByText('अदरक का मौसम')).toBeHidden();
});
