import { expect, test } from './guest.ts';
import { kiteMakersStreet, pause, pullMap, searchPlace } from './map.ts';

const time = '2027-03-05T13:00:00+05:30';

const inBandra = { latitude: 19.0602, longitude: 72.8287 };

test('a new guest is found, corrects the place on the map and gets its outlet', async ({ page, openApp }) => {
  const phone = { notificationPrompt: 'allow', locationPrompt: 'allow', position: kiteMakersStreet } as const;
  await openApp({ phone, time });
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'Locate nearest store' }).click();
  await expect(page.getByRole('img', { name: 'My Location' })).toBeVisible();
  await expect(page.getByText('Kite Makers Street')).toBeVisible();
  await pullMap(page, 200);
  await expect(page.getByText('Peepal Lane')).toBeVisible();

  await page.getByRole('button', { name: 'Search for area' }).click();
  await searchPlace(page, 'Marigold');
  await page.getByRole('button', { name: 'Marigold Homes' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await pause(page);

  // The map has moved along: a small correction begins there.
  await pullMap(page, 20);
  await expect(page.getByText(/^Marigold Avenue/)).toBeVisible();
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(page.getByRole('heading', { name: 'What are you hungry for?' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Ahmedabad Bopal' })).toBeVisible();
});

const silences = [
  { silence: 'the guest refuses', phone: { locationPrompt: 'refuse' } },
  { silence: 'the phone finds none', phone: { locationPrompt: 'allow', position: 'refused' } },
] as const;
for (const { silence, phone } of silences)
  test(`a new guest without a position names the place, once for all: ${silence}`, async ({ page, openApp }) => {
    await openApp({ phone: { notificationPrompt: 'allow', ...phone }, time });
    await page.getByRole('button', { name: 'Continue' }).click();
    await page.getByRole('button', { name: 'Locate nearest store' }).click();
    await searchPlace(page, 'salt pan');
    await page.getByRole('button', { name: 'Salt Pan Lofts' }).click();
    await page.getByRole('button', { name: 'Proceed' }).click();
    await expect(page.getByRole('button', { name: 'Mumbai Bandra' })).toBeVisible();

    await page.reload();
    await page.getByRole('button', { name: 'Salt Pan Lofts' }).click();
    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(page.getByRole('button', { name: 'Mumbai Bandra' })).toBeVisible();
  });

test('a later start without a position has an outlet, whether or not the guest says where they are', async ({
  page,
  openApp,
}) => {
  await openApp({
    isReturning: true,
    phone: { position: 'refused' },
    stored: { applicationState: { selectedOutLet: null } },
  });
  await expect(page.getByRole('dialog', { name: 'Select your location' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByRole('button', { name: 'Ahmedabad Riverfront' })).toBeVisible();
});

const places = ['in the app', "in the phone's settings"];
for (const place of places)
  test(`who allows the position after all gets the nearest outlet: ${place}`, async ({ page, openApp, phone }) => {
    const isNew = place === 'in the app';
    await openApp({
      isReturning: true,
      phone: { locationPermission: isNew ? 'undetermined' : 'denied', locationPrompt: 'allow', position: inBandra },
      stored: { locationState: { hasLocationPermission: isNew ? undefined : false } },
    });
    await expect(page.getByRole('dialog', { name: 'Select your location' })).toBeVisible();
    if (isNew) await page.getByRole('button', { name: 'Grant' }).click();
    else {
      await phone.set({ appState: 'background', locationPermission: 'granted' });
      await phone.set({ appState: 'active' });
    }
    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(page.getByRole('button', { name: 'Mumbai Bandra' })).toBeVisible();
  });
