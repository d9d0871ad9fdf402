import { answerAlert } from './alertDialog.ts';
import { expect, lunchtime, test } from './guest.ts';
import { pill } from './home.ts';
import { kiteMakersStreet, letMapRest, searchPlace } from './map.ts';

const time = lunchtime;
const allowed = { notificationPrompt: 'allow', locationPermission: 'granted', position: kiteMakersStreet } as const;

test('a place found after a failed search stays selected when the guest returns to the app', async ({
  page,
  openApp,
  phone,
}) => {
  const stored = { locationState: { hasLocationPermission: true } };
  const faults = { fetch_Latitude_longitude_from_place_id: { status: 500, times: 1 } };
  await openApp({ phone: allowed, stored, time, faults });
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'No thanks' }).click();
  await searchPlace(page, 'nowhere at all');
  await expect(page.getByText('No address found')).toBeVisible();

  await searchPlace(page, 'salt pan');
  await page.getByRole('button', { name: 'Salt Pan Lofts' }).click();
  await answerAlert(page, 'We could not locate this address');
  await page.getByRole('button', { name: 'Salt Pan Lofts' }).click();
  await expect(page.getByRole('button', { name: 'Proceed' })).toBeVisible();

  // Returning to the app must not replace the chosen place with the phone's position.
  await phone.set({ appState: 'background' });
  await phone.set({ appState: 'active' });
  await letMapRest(page);
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(pill(page, 'Bandra')).toBeVisible();
});

test("a guest who has searched too often can use the phone's position instead", async ({ page, openApp }) => {
  await openApp({ phone: allowed, time, faults: { search_address: { status: 429 } } });
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'No thanks' }).click();
  await searchPlace(page, 'salt pan');
  await answerAlert(page, 'Too many requests', 'Current location');
  await expect(page.getByText('Kite Makers Street')).toBeVisible();
});

const failures = {
  'is refused': { status: 429 },
  fails: { status: 500 },
  'is never answered': { never: true },
};
for (const [failure, fault] of Object.entries(failures))
  test(`a guest can choose a place even if the request for its name ${failure}`, async ({ page, openApp }) => {
    await openApp({ phone: allowed, time, faults: { fetch_address_from_lat_long: fault } });
    await page.getByRole('button', { name: 'Continue' }).click();
    await page.getByRole('button', { name: 'Locate nearest store' }).click();
    await page.getByRole('button', { name: 'Proceed' }).click();
    await expect(pill(page, 'Riverfront')).toBeVisible();
  });
