import { expect, lunchtime, test } from './guest.ts';
import { chooseTakeaway, goToBopal, modeTab, openOwnPage, pill } from './home.ts';

test('a guest keeps their outlet after changing the language', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true, time: lunchtime });
  await goToBopal(page);

  await openOwnPage(page, 'Select a language');
  await page.getByRole('radio', { name: 'ગુજરાતી' }).click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('link', { name: 'મદદ' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(modeTab(page, 'ટેકઅવે')).toBeVisible();
  await expect(pill(page, 'Bopal')).toBeVisible();
  await expect.poll(phone.state).toMatchObject({ topics: ['gu'] });
  expect((await standIn.requests('change_language')).at(-1)?.body).toEqual({ language_id: 3 });
  // The settings contain translated text, such as the hint in the field for instructions.
  const settings = async () => (await standIn.requests('fetch_restaurant_settings')).at(-1)?.path;
  await expect.poll(settings).toContain('/gu/');

  await page.reload();
  await expect(modeTab(page, 'ટેકઅવે')).toBeVisible();
});

test('a guest keeps their ordering mode if outlets load slowly after a language change', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, time: lunchtime });
  await expect.poll(() => standIn.requests('fetch_outlet_list')).toHaveLength(2);
  await chooseTakeaway(page);
  await standIn.on('fetch_outlet_list', { hold: true });
  await openOwnPage(page, 'Select a language');
  await page.getByRole('radio', { name: 'ગુજરાતી' }).click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('link', { name: 'મદદ' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(modeTab(page, 'Takeaway')).toBeVisible();
  const banners = async () => (await standIn.requests('fetch_offer_banners')).at(-1)?.path;
  await expect.poll(banners).toContain('/gu/');
  await standIn.release('fetch_outlet_list');
  await expect(modeTab(page, 'ટેકઅવે')).toHaveAttribute('aria-selected', 'true');
});

test("the app switches to English if the restaurant drops the guest's language", async ({ page, openApp }) => {
  const stored = { applicationState: { language: 'gu', languageId: 3 } };
  await openApp({ isReturning: true, time: lunchtime, languages: ['en', 'hi'], stored });
  await expect(page.getByText('Fiery Fried Chicken Burger').first()).toBeVisible();
  await expect(modeTab(page, 'Takeaway')).toBeVisible();
});

test('a guest keeps their language even if its id has changed', async ({ page, openApp }) => {
  const stored = { applicationState: { language: 'gu', languageId: 9 } };
  const standIn = await openApp({ isReturning: true, time: lunchtime, stored });
  await expect.poll(async () => (await standIn.requests('change_language')).at(-1)?.body).toEqual({ language_id: 3 });
  await expect(modeTab(page, 'ટેકઅવે')).toBeVisible();
});
