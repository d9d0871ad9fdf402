import { cartOf, deliverTo, openCart } from './cart.ts';
import { expect, test } from './guest.ts';
import { chooseTakeaway, openStores, pill } from './home.ts';

test('the delivery address is checked again when the guest switches outlets', async ({ page, openApp }) => {
  const phone = { locationPermission: 'denied' } as const;
  // Bopal delivers only in the evening.
  const time = '2027-03-05T20:00:00+05:30';
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, addresses: 4, phone, time });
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

const guest = { isReturning: true, isLoggedIn: true, addresses: 2, stored: cartOf({ 'Kutchi Dabeli': 2 }) };
const errorPage = { badGateway: true };

test('a guest can retry if their addresses fail to load in the cart', async ({ page, openApp }) => {
  const standIn = await openApp({ ...guest, faults: { fetch_saved_address_list: errorPage } });
  await openCart(page);
  await page.getByRole('button', { name: 'Select location' }).click();
  const tryAgain = page.getByRole('dialog').getByRole('button', { name: 'Try again' });
  await tryAgain.waitFor();
  await standIn.on('fetch_saved_address_list', {});
  await tryAgain.click();
  await page.getByRole('dialog').getByText('work').click();
  await expect(page.getByText('We deliver here')).toBeVisible();
});

test('an address is not refused if the server answers with an error page', async ({ page, openApp }) => {
  const standIn = await openApp({ ...guest, faults: { address_validation: errorPage } });
  const noConnection = page.getByText('No connection', { exact: true });
  await openCart(page);
  await deliverTo(page, 'work');
  await expect(noConnection).toBeVisible();
  await standIn.on('address_validation', {});
  await deliverTo(page, 'work');
  await expect(page.getByText('We deliver here')).toBeVisible();
  // The message stays in the document after it has slid out.
  await expect(noConnection).not.toBeInViewport();

  await standIn.on('address_validation', errorPage);
  await page.getByRole('button', { name: 'Make payment' }).click();
  await expect(noConnection).toBeInViewport();
  await expect(page.getByText('We deliver here')).toBeVisible();
  await standIn.on('address_validation', {});
  await page.getByRole('button', { name: 'Make payment' }).click();
  await expect(page.getByRole('radio', { name: 'Cash on delivery' })).toBeVisible();
});

for (const mode of ['delivery', 'takeaway'])
  test(`a guest whose login has expired must log in again before paying for a ${mode} order`, async ({
    page,
    openApp,
  }) => {
    const standIn = await openApp(guest);
    await openCart(page);
    if (mode === 'takeaway') await chooseTakeaway(page);
    else {
      await deliverTo(page, 'work');
      await expect(page.getByText('We deliver here')).toBeVisible();
    }
    await standIn.change({ guest: { token: null } });
    await page.getByRole('button', { name: 'Make payment' }).click();
    await expect(page.getByRole('button', { name: 'Proceed with phone number' })).toBeVisible();
  });

test('a guest logged out by a login on another phone must log in before choosing an address', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp(guest);
  await openCart(page);
  await standIn.change({ guest: { token: 'on-another-phone' } });
  await page.getByRole('button', { name: 'Select location' }).click();
  await page.getByRole('button', { name: 'Proceed with phone number' }).click();
  await expect(page.getByPlaceholder('Enter phone number')).toBeVisible();
});
