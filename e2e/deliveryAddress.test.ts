import { expect, test } from './guest.ts';
import { openStores, pill } from './home.ts';

test('each outlet that the guest moves to is asked whether it delivers to their address', async ({ page, openApp }) => {
  const phone = { locationPermission: 'denied' } as const;
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, addresses: 4, phone });
  await page.getByRole('button', { name: 'View all' }).click();
  await page.getByRole('button', { name: 'Grandma' }).click();
  await expect(pill(page, 'Bopal')).toBeVisible();
  await openStores(page);
  await page.getByRole('link', { name: 'Riverfront' }).click();
  await expect
    .poll(async () => (await standIn.requests('address_validation')).map(({ path }) => path))
    .toEqual([
      expect.stringContaining('outlets/2/customer-address/3/'),
      expect.stringContaining('outlets/1/customer-address/3/'),
    ]);
});
