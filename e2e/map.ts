import type { Page } from '@playwright/test';

/** Where this street is a little nearer than Peepal Lane to the west. */
export const kiteMakersStreet = { latitude: 23.0384, longitude: 72.5577 };

/**
 * The app waits until the map stands still, and for a pause in the typing. With the phone's clock in hand (`time` of
 * `openApp`) nobody has to wait with it.
 */
export const letMapRest = (page: Page) => page.clock.runFor(3000);

/** Pulls the map to the right: the pin is then further west. Returns while the map still glides. */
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
