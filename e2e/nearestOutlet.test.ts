import type { Locator } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { waitOnSlowClock } from './clock.ts';
import { expect, lunchtime, test } from './guest.ts';
import { pill } from './home.ts';
import { flickMap, kiteMakersStreet, letMapRest, pullMap, searchPlace } from './map.ts';

const inBandra = { latitude: 19.0602, longitude: 72.8287 };

/** The pixel that a map marker points at, `fromTop` pixels below its top. */
const pixelOf = async (marker: Locator, fromTop: number) => {
  const box = await marker.boundingBox();
  return box && { x: box.x + box.width / 2, y: box.y + fromTop };
};

test('a new guest corrects their position and gets the outlet nearest to the pin', async ({ page, openApp }) => {
  await page.setViewportSize({ width: 375, height: 812 });
  const phone = { notificationPrompt: 'allow', locationPrompt: 'allow', position: kiteMakersStreet } as const;
  await openApp({ phone, time: lunchtime });
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'Locate nearest store' }).click();
  await expect(page.getByText('Kite Makers Street')).toBeVisible();
  const guestPixel = await pixelOf(page.getByRole('img', { name: 'My Location' }), 11);

  await page.getByRole('button', { name: 'Search for area' }).click();
  await expect.poll(() => pixelOf(page.getByTestId('centre-pin'), 40)).toEqual(guestPixel);
  await searchPlace(page, 'Marigold');
  await page.getByRole('button', { name: 'Marigold Homes' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await letMapRest(page);

  // The map is now centred on the chosen address, so moving it slightly selects a place nearby.
  await pullMap(page, 20);
  await expect(page.getByText(/^Marigold Avenue/)).toBeVisible();
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(pill(page, 'Bopal')).toBeVisible();
});

test('a guest who moves the map and proceeds at once gets the outlet nearest to the pin', async ({ page, openApp }) => {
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

  // The new position isn't saved under the name of the old one.
  await page.reload();
  await expect(page.getByRole('dialog', { name: 'Select your location' })).toBeVisible();
  await expect(page.getByText('Salt Pan Lofts')).toHaveCount(0);
});

const reasons = [
  { reason: 'the guest refuses to share their position', phone: { locationPrompt: 'refuse' } },
  { reason: 'the phone finds no position', phone: { locationPrompt: 'allow', position: 'refused' } },
] as const;
for (const { reason, phone } of reasons)
  test(`the next launch offers the address chosen in the first run if ${reason}`, async ({ page, openApp }) => {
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
  test(`the app selects an outlet even if the guest chooses no address (position: ${position})`, async ({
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

test('the app switches to the nearest outlet even if the position arrives late', async ({ page, openApp }) => {
  // The app waits eight seconds for the position, and home may take longer than that on a busy machine.
  await page.clock.install({ time: '2027-03-05T12:00:00+05:30' });
  await page.clock.pauseAt(lunchtime);
  await openApp({ isReturning: true, phone: { position: { ...inBandra, delay: 7500 } } });
  await waitOnSlowClock(page, page.getByText('Browse from these categories'));
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.clock.resume();
  await expect(pill(page, 'Bandra')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
});

const permissions = [
  { where: 'in the app', before: 'undetermined', hasLocationPermission: undefined },
  { where: "in the phone's settings", before: 'denied', hasLocationPermission: false },
] as const;
for (const { where, before, hasLocationPermission } of permissions)
  test(`allowing location access ${where} selects the nearest outlet`, async ({ page, openApp, phone }) => {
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

test('once the guest shares their position, no outlet is selected until the nearest one is found', async ({
  page,
  openApp,
  phone,
}) => {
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
