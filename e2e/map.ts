import type { Page } from '@playwright/test';

/** So close to Peepal Lane that moving the pin a little to the west changes the address to that street. */
export const kiteMakersStreet = { latitude: 23.0384, longitude: 72.5577 };

/**
 * Skips the time that the app waits for the map to stop, or for the guest to stop typing. Needs the fake clock that
 * `time` of `openApp` installs.
 */
export const letMapRest = (page: Page) => page.clock.runFor(3000);

/** Drags the map to the right, which moves the pin to the west. Returns while the map is still gliding. */
export const flickMap = async (page: Page, pixels: number) => {
  await page.mouse.move(100, 300);
  await page.mouse.down();
  await page.mouse.move(100 + pixels, 300, { steps: 5 });
  await page.mouse.up();
};

export const pullMap = async (page: Page, pixels: number) => {
  await flickMap(page, pixels);
  await letMapRest(page);
};

export const searchPlace = async (page: Page, text: string) => {
  await page.getByPlaceholder('Search for area').fill(text);
  await letMapRest(page);
};
