import { buildSettings } from '../tools/settings.ts';
import { answerAlert } from './alertDialog.ts';
import { expect, test } from './guest.ts';

test('switching to another restaurant in developer mode logs the guest out', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true, isLoggedIn: true });
  await page.getByRole('button', { name: 'Drinks' }).click();
  await page.getByText('App Version').click({ clickCount: 7 });
  const sheet = page.getByRole('dialog', { name: 'Development Mode settings' });
  await sheet.getByLabel('Restaurant id').fill('7');
  await sheet.getByLabel('Passcode').fill('guess');
  await sheet.getByRole('button', { name: 'Done' }).click();
  await answerAlert(page, 'Please enter a valid passcode');

  await sheet.getByLabel('Passcode').fill(buildSettings().PASS_CODE ?? '');
  await sheet.getByRole('button', { name: 'Done' }).click();
  await answerAlert(page);
  await expect.poll(phone.state).toMatchObject({ restarts: 1 });

  const newRestaurantRequests = async () =>
    (await standIn.requests()).filter(({ path }) => path.includes('/restaurants/7/'));
  await expect.poll(newRestaurantRequests).not.toEqual([]);
  expect((await newRestaurantRequests()).filter(({ authorization }) => authorization)).toEqual([]);
  expect(await standIn.requests('logout')).toMatchObject([{ authorization: `Bearer ${standIn.token}` }]);
});
