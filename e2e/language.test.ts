import { expect, lunchtime, test } from './guest.ts';

test('a guest changes the language and keeps the outlet', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true, time: lunchtime });
  await page.getByRole('button', { name: 'Ahmedabad Riverfront' }).click();
  await page.getByRole('link', { name: 'Bopal' }).click();
  await expect(page.getByRole('button', { name: 'Ahmedabad Bopal' })).toBeVisible();

  await page.getByRole('link', { name: 'Select a language' }).click();
  await page.getByRole('radio', { name: 'ગુજરાતી' }).click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('link', { name: 'બધા આઉટલેટ' })).toBeVisible();
  await expect(page.getByRole('radio', { name: 'ટેકઅવે' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Ahmedabad Bopal' })).toBeVisible();
  await expect.poll(phone.state).toMatchObject({ topics: ['gu'] });
  expect((await standIn.requests('change_language')).at(-1)?.body).toEqual({ language_id: 3 });

  await page.reload();
  await expect(page.getByRole('radio', { name: 'ટેકઅવે' })).toBeVisible();
});
