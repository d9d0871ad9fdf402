import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { cartOf, openCart } from './cart.ts';
import { expect, lunchtime, test } from './guest.ts';
import { openOwnPage, pill } from './home.ts';
import { logIn } from './logIn.ts';
import { kiteMakersStreet, letMapRest, pullMap, searchPlace } from './map.ts';

const guest = {
  isReturning: true,
  isLoggedIn: true,
  stored: { locationState: { hasLocationPermission: true } },
  time: lunchtime,
} as const;

const openAddresses = (page: Page) => openOwnPage(page, 'Manage addresses');
const form = (page: Page) => page.getByRole('dialog', { name: 'Enter address details' });

/**
 * Waits until the form has slid in and focused its first field. Otherwise, that focus would interrupt typing in another
 * field.
 */
const openForm = async (page: Page, button = 'Add more address details') => {
  await page.getByRole('button', { name: button }).click();
  await expect(form(page).getByPlaceholder('Complete address')).toBeFocused();
};

/** Waits after closing the alert, because the form may slide in again. */
const closeAlert = async (page: Page, message: string) => {
  await answerAlert(page, message);
  await letMapRest(page);
};

test('a guest can retry saving a new address without typing it again', async ({ page, openApp }) => {
  const standIn = await openApp({
    ...guest,
    phone: { position: kiteMakersStreet },
    faults: { add_address: { refuse: 'We are moving house', times: 1 } },
  });
  await openAddresses(page);
  await page.getByRole('button', { name: 'Add new address' }).click();
  await expect(page.getByText('Kite Makers Street')).toBeVisible();
  await pullMap(page, 200);
  await expect(page.getByText('Peepal Lane, Navrangpura')).toBeVisible();

  await openForm(page);
  await form(page).getByRole('radio', { name: 'Other' }).click();
  await form(page).getByPlaceholder('Name').fill('   ');
  await form(page).getByPlaceholder('Complete address').fill('Hall 2');
  await form(page).getByPlaceholder('Landmark').fill('Blue gate');
  await expect(form(page).getByRole('button', { name: 'Confirm address' })).toBeDisabled();
  await form(page).getByPlaceholder('Name').fill('Kite club');
  await form(page).getByRole('button', { name: 'Confirm address' }).click();
  await closeAlert(page, 'We are moving house');
  await form(page).getByRole('button', { name: 'Confirm address' }).click();

  await expect(page.getByText('Hall 2, Blue gate, Ahmedabad, Gujarat')).toBeVisible();
  const { addresses } = (await standIn.state()).guest;
  expect(addresses.at(-1)).toMatchObject({
    tag: 'Kite club',
    location_name: expect.stringContaining('Peepal Lane'),
  });
});

test('a guest can fill in the address form while the app is looking up the street', async ({ page, openApp }) => {
  const faults = { fetch_address_from_lat_long: { hold: true } };
  const standIn = await openApp({ ...guest, phone: { position: kiteMakersStreet }, faults });
  await openAddresses(page);
  await page.getByRole('button', { name: 'Add new address' }).click();
  await openForm(page);
  await form(page).getByRole('radio', { name: 'Work' }).click();
  await form(page).getByPlaceholder('Complete address').fill('Hall 2');
  await form(page).getByPlaceholder('Landmark').fill('Blue gate');
  await expect(form(page).getByRole('button', { name: 'Confirm address' })).toBeDisabled();
  await standIn.release('fetch_address_from_lat_long');
  await form(page).getByRole('button', { name: 'Confirm address' }).click();
  await expect(page.getByText('Hall 2, Blue gate, Ahmedabad, Gujarat')).toBeVisible();
});

test('the new address form keeps its input if the guest has to log in again to save', async ({ page, openApp }) => {
  const stored = { ...guest.stored, ...cartOf({ 'Kutchi Dabeli': 4 }) };
  const standIn = await openApp({ ...guest, stored, phone: { position: kiteMakersStreet } });
  await openCart(page);
  await page.getByRole('button', { name: 'Select location' }).click();
  await page.getByRole('button', { name: 'Add address' }).click();
  await expect(page.getByText('Kite Makers Street')).toBeVisible();
  await pullMap(page, 200);
  await expect(page.getByText('Peepal Lane, Navrangpura')).toBeVisible();
  await openForm(page);
  await form(page).getByRole('radio', { name: 'Work' }).click();
  await form(page).getByPlaceholder('Complete address').fill('Hall 2');
  await form(page).getByPlaceholder('Landmark').fill('Blue gate');

  await standIn.change({ guest: { token: 'on-another-phone' } });
  await standIn.on('verifyAuthToken', { hold: true, times: 1 });
  await form(page).getByRole('button', { name: 'Confirm address' }).click();
  await closeAlert(page, 'Please log in again');
  await standIn.release('verifyAuthToken');
  await logIn(page, standIn);
  await form(page).getByRole('button', { name: 'Confirm address' }).click();
  await expect(page.getByText('We deliver here')).toBeVisible();
  const { addresses } = (await standIn.state()).guest;
  expect(addresses.at(-1)).toMatchObject({
    block_number: 'Hall 2',
    location_name: expect.stringContaining('Peepal Lane'),
  });
});

test('a guest whose position is unknown searches for a place before entering an address', async ({ page, openApp }) => {
  const standIn = await openApp({ ...guest, addresses: 0, phone: { locationPermission: 'denied' } });
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await openAddresses(page);
  await page.getByRole('button', { name: 'Add new address' }).click();
  await page.getByRole('button', { name: 'Locate manually' }).click();
  await searchPlace(page, 'sunbird');
  await page.getByRole('button', { name: 'Sunbird Tower' }).click();
  await openForm(page);
  await form(page).getByRole('radio', { name: 'Work' }).click();
  await form(page).getByPlaceholder('Complete address').fill('Floor 9');
  await form(page).getByPlaceholder('Landmark').fill('Fountain');

  // Choosing another place keeps the text in the form.
  await form(page).getByRole('button', { name: 'Change' }).click();
  await searchPlace(page, 'blue door');
  await page.getByRole('button', { name: 'Blue Door Clinic' }).click();
  await openForm(page);
  await form(page).getByRole('button', { name: 'Confirm address' }).click();

  await expect(page.getByText('Floor 9, Fountain')).toBeVisible();
  expect((await standIn.state()).guest.addresses).toMatchObject([{ latitude: 23.0302, region: 'Blue Door Clinic' }]);
});

test('an edited address keeps its map position when the guest returns to the app', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...guest, faults: { edit_address: { status: 500, times: 1 } } });
  await openAddresses(page);
  await page.getByRole('button', { name: 'Edit Work' }).click();
  await openForm(page, 'Edit and proceed');
  await form(page).getByPlaceholder('Landmark').fill('Green gate');
  await phone.set({ appState: 'background' });
  await phone.set({ appState: 'active' });
  await letMapRest(page);
  // If the app checked the login now, this error would log the guest out.
  await standIn.on('verifyAuthToken', { status: 500 });
  await form(page).getByRole('button', { name: 'Confirm address' }).click();
  await closeAlert(page, 'Something went wrong');
  await form(page).getByRole('button', { name: 'Confirm address' }).click();

  await expect(page.getByText('Old Mill Studios, Green gate')).toBeVisible();
  const [, work] = (await standIn.state()).guest.addresses;
  expect(work).toMatchObject({ latitude: 23.0242, longitude: 72.5671, region: 'Ellisbridge' });
});

test("opening a saved address does not change the guest's location", async ({ page, openApp }) => {
  const bandra = { latitude: 19.0602, longitude: 72.8287 };
  const locationState = { hasLocationPermission: true, userLatLong: bandra };
  await openApp({ ...guest, phone: { position: 'refused' }, stored: { locationState } });
  const question = page.getByRole('dialog', { name: 'Select your location' });
  const enter = async () => {
    await expect(question).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(pill(page, 'Bandra')).toBeVisible();
  };
  await enter();
  await openAddresses(page);
  await page.getByRole('button', { name: 'Edit Work' }).click();
  await expect(page.getByText('Ellisbridge', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await expect(page.getByRole('heading', { name: 'Manage addresses' })).toBeVisible();
  await page.reload();
  await enter();
});

test('an address stays in the list if the server refuses to delete it', async ({ page, openApp }) => {
  await openApp({ ...guest, faults: { delete_address: { refuse: 'An order is on its way there', times: 1 } } });
  await openAddresses(page);
  const deleteHome = async (answer: string) => {
    await page.getByRole('button', { name: 'Delete Home' }).click();
    await answerAlert(page, '', answer);
  };
  await deleteHome('Cancel');
  await deleteHome('OK');
  await closeAlert(page, 'An order is on its way there');
  await expect(page.getByText('Peepal Lane Apartments')).toBeVisible();
  await deleteHome('OK');
  await expect(page.getByText('Peepal Lane Apartments')).toBeHidden();
  await expect(page.getByText('Old Mill Studios')).toBeVisible();
});

test('saved addresses stay visible if refreshing them fails', async ({ page, openApp }) => {
  const standIn = await openApp(guest);
  await openAddresses(page);
  await expect(page.getByText('Old Mill Studios')).toBeVisible();
  await standIn.on('fetch_saved_address_list', { status: 500 });
  await page.reload();
  await openAddresses(page);
  await expect(page.getByText('Not everything could be loaded')).toBeVisible();
  await expect(page.getByText('Old Mill Studios')).toBeVisible();
});
