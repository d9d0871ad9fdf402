import type { Locator } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { expect, lunchtime, test } from './guest.ts';
import { pill } from './home.ts';
import { flickMap, kiteMakersStreet, letMapRest, pullMap, searchPlace } from './map.ts';

const inBandra = { latitude: 19.0602, longitude: 72.8287 };

/** The pixel that a marker on the map stands for: in its middle, so far from its top. */
const pixelOf = async (marker: Locator, fromTop: number) => {
  const box = await marker.boundingBox();
  return box && { x: box.x + box.width / 2, y: box.y + fromTop };
};

test('a new guest is found, corrects the place and gets its nearest outlet', async ({ page, openApp }) => {
  await page.setViewportSize({ width: 375, height: 812 });
  const phone = { notificationPrompt: 'allow', locationPrompt: 'allow', position: kiteMakersStreet } as const;
  await openApp({ phone, time: lunchtime });
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'Locate nearest store' }).click();
  await expect(page.getByText('Kite Makers Street')).toBeVisible();
  const place = await pixelOf(page.getByRole('img', { name: 'My Location' }), 11);

  await page.getByRole('button', { name: 'Search for area' }).click();
  expect(await pixelOf(page.getByTestId('centre-pin'), 40)).toEqual(place);
  await searchPlace(page, 'Marigold');
  await page.getByRole('button', { name: 'Marigold Homes' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await letMapRest(page);

  // The map has moved along: a small correction begins there.
  await pullMap(page, 20);
  await expect(page.getByText(/^Marigold Avenue/)).toBeVisible();
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(pill(page, 'Bopal')).toBeVisible();
});

test('who pulls the map and goes on at once is where the pin is, though nobody tells what it is called there', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp({
    phone: { notificationPrompt: 'allow', locationPrompt: 'refuse' },
    time: lunchtime,
    faults: { fetch_address_from_lat_long: { never: true } },
  });
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'Locate nearest store' }).click();
  await searchPlace(page, 'salt pan');
  await page.getByRole('button', { name: 'Salt Pan Lofts' }).click();
  const proceed = page.getByRole('button', { name: 'Proceed' });
  await expect(proceed).toBeVisible();
  await flickMap(page, 200);
  await proceed.click();
  await expect(pill(page, 'Bandra')).toBeVisible();
  const [search] = (await standIn.requests('fetch_outlet_list')).slice(-1);
  expect(Number(search?.query.longitude)).toBeLessThan(inBandra.longitude - 0.001);

  // Nobody is offered that place under the name of the one before.
  await page.reload();
  await expect(page.getByRole('dialog', { name: 'Select your location' })).toBeVisible();
  await expect(page.getByText('Salt Pan Lofts')).toHaveCount(0);
});

const silences = [
  { silence: 'the guest refuses', phone: { locationPrompt: 'refuse' } },
  { silence: 'the phone finds none', phone: { locationPrompt: 'allow', position: 'refused' } },
] as const;
for (const { silence, phone } of silences)
  test(`a new guest without a position names the place, once for all: ${silence}`, async ({ page, openApp }) => {
    await openApp({ phone: { notificationPrompt: 'allow', ...phone }, time: lunchtime });
    await page.getByRole('button', { name: 'Continue' }).click();
    await page.getByRole('button', { name: 'Locate nearest store' }).click();
    await searchPlace(page, 'salt pan');
    await page.getByRole('button', { name: 'Salt Pan Lofts' }).click();
    await page.getByRole('button', { name: 'Proceed' }).click();
    await expect(pill(page, 'Bandra')).toBeVisible();

    await page.reload();
    await page.getByRole('button', { name: 'Salt Pan Lofts' }).click();
    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(pill(page, 'Bandra')).toBeVisible();
  });

for (const position of ['refused', 'none'] as const)
  test(`a later start without a position has an outlet, even if the guest names no place: ${position}`, async ({
    page,
    openApp,
  }) => {
    await openApp({
      isReturning: true,
      phone: { position },
      stored: { applicationState: { selectedOutLet: null } },
    });
    const question = page.getByRole('dialog', { name: 'Select your location' });
    await expect(question).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(question).toBeHidden();
    await expect(pill(page, 'Riverfront')).toBeVisible();
  });

test('a position that comes late is not off: the guest goes on, and then to the nearest outlet', async ({
  page,
  openApp,
}) => {
  // As late as the app still waits for it: on a busy machine home itself may take six seconds.
  await openApp({ isReturning: true, phone: { position: { ...inBandra, delay: 7500 } } });
  await page.getByText('Browse from these categories').waitFor();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(pill(page, 'Bandra')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
});

const permissions = [
  { place: 'in the app', before: 'undetermined', hasLocationPermission: undefined },
  { place: "in the phone's settings", before: 'denied', hasLocationPermission: false },
] as const;
for (const { place, before, hasLocationPermission } of permissions)
  test(`who allows the position after all gets the nearest outlet: ${place}`, async ({ page, openApp, phone }) => {
    await openApp({
      isReturning: true,
      phone: { locationPermission: before, locationPrompt: 'allow', position: inBandra },
      stored: { locationState: { hasLocationPermission } },
    });
    const question = page.getByRole('dialog', { name: 'Select your location' });
    await expect(question).toBeVisible();
    if (before === 'undetermined') await question.getByRole('button', { name: 'Grant' }).click();
    else {
      await phone.set({ appState: 'background', locationPermission: 'granted' });
      await phone.set({ appState: 'active' });
    }
    await expect(question).toBeHidden();
    await expect(pill(page, 'Bandra')).toBeVisible();
  });

test('until the outlet near the guest is found no other one counts', async ({ page, openApp, phone }) => {
  const standIn = await openApp({
    isReturning: true,
    isLoggedIn: true,
    phone: { locationPermission: 'undetermined', locationPrompt: 'allow', position: inBandra },
  });
  await expect(page.getByText('Riverfront')).toBeVisible();
  await standIn.on('fetch_outlet_list', { drop: true });
  await page.getByRole('dialog').getByRole('button', { name: 'Grant' }).click();
  await answerAlert(page, 'We could not find the outlet nearest to you', 'Cancel');
  await expect(page.getByText('Riverfront')).toBeHidden();

  await standIn.on('fetch_outlet_list', {});
  await phone.set({ isConnected: false });
  await phone.set({ isConnected: true });
  await expect(pill(page, 'Bandra')).toBeVisible();
});
