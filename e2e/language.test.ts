import { expect, lunchtime, test } from './guest.ts';
import { modeTab, openOwnPage, openStores, pill } from './home.ts';

test('a guest changes the language and keeps the outlet', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true, time: lunchtime });
  await openStores(page);
  await page.getByRole('link', { name: 'Bopal' }).click();
  await expect(pill(page, 'Bopal')).toBeVisible();

  await openOwnPage(page, 'Select a language');
  await page.getByRole('radio', { name: 'ગુજરાતી' }).click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('link', { name: 'મદદ' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(modeTab(page, 'ટેકઅવે')).toBeVisible();
  await expect(pill(page, 'Bopal')).toBeVisible();
  await expect.poll(phone.state).toMatchObject({ topics: ['gu'] });
  expect((await standIn.requests('change_language')).at(-1)?.body).toEqual({ language_id: 3 });

  await page.reload();
  await expect(modeTab(page, 'ટેકઅવે')).toBeVisible();
});
