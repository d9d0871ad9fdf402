import { answerAlert } from './alertDialog.ts';
import { expect, test } from './guest.ts';
import { modeTab, pill } from './home.ts';

test("the first screen shows the restaurant's name from the server", async ({ page, openApp }) => {
  await openApp({ change: { restaurant: { restaurant_name: 'Chutney & Daughters' } } });
  await expect(page.getByRole('img', { name: 'Chutney & Daughters' })).toBeVisible();
});

test('a new guest chooses a language, allows notifications and reaches home', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ outlets: 1 });
  await page.getByRole('button', { name: 'Allow', exact: true }).click();
  await page.getByRole('radio', { name: 'हिन्दी' }).click();
  await page.getByRole('button', { name: 'Continue' }).click();

  await expect(pill(page, 'Riverfront')).toBeVisible();
  await expect(modeTab(page, 'टेकअवे')).toBeVisible();
  await expect.poll(() => standIn.requests('change_language')).toMatchObject([{ body: { language_id: 2 } }]);
  await expect.poll(phone.state).toMatchObject({ topics: ['hi'] });
});

test('a new guest is not asked for a language if there is only one', async ({ page, openApp }) => {
  await openApp({ outlets: 1, languages: ['en'], phone: { notificationPrompt: 'allow' } });
  await expect(page.getByRole('heading', { name: 'Welcome' })).toBeVisible();
  await expect(page.getByRole('radio')).toHaveCount(0);
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(pill(page, 'Riverfront')).toBeVisible();
});

test('a new guest is asked for their location if there are several outlets', async ({ page, openApp }) => {
  await openApp({ phone: { notificationPrompt: 'allow' } });
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('heading', { name: 'Help us find you' })).toBeVisible();

  // After a restart, the first run continues from here.
  await page.reload();
  await page.getByRole('button', { name: 'No thanks' }).click();
  await expect(page.getByPlaceholder('Search for area, street name…')).toBeVisible();
});

const refusals = [
  { outlets: 1, press: 'Cancel', end: 'Bestsellers', openedUrls: [] },
  { outlets: 1, press: 'OK', end: 'Bestsellers', openedUrls: ['settings:'] },
  { outlets: 3, press: 'Cancel', end: 'Help us find you', openedUrls: [] },
] as const;
for (const { outlets, press, end, openedUrls } of refusals)
  test(`a guest who declines notifications and then presses "${press}" sees "${end}" (outlets: ${outlets})`, async ({
    page,
    openApp,
    phone,
  }) => {
    // If the server sends no labels, the app uses its own.
    await openApp({ outlets, faults: { fetch_language_labels: { status: 500 } } });
    await page.getByRole('button', { name: "Don't allow" }).click();
    await page.getByRole('button', { name: 'Continue' }).click();
    await page.getByRole('dialog', { name: 'Notifications are off' }).getByRole('button', { name: press }).click();
    await expect(page.getByRole('heading', { name: end })).toBeVisible();
    expect(await phone.state()).toMatchObject({ openedUrls });
  });

for (const answer of ['Allow', "Don't allow"])
  test(`iOS guests see what notifications are for before they answer "${answer}"`, async ({ page, openApp }) => {
    await openApp({ outlets: 1, phone: { system: 'ios', systemVersion: '13.7', trackingPermission: 'unavailable' } });
    await page.getByRole('button', { name: 'Continue' }).click();
    await expect(page.getByRole('heading', { name: 'Get exclusive offer updates' })).toBeVisible();
    await answerAlert(page, '', answer);
    await expect(pill(page, 'Riverfront')).toBeVisible();
  });
