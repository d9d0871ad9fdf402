import type { Locator, Page } from '@playwright/test';
import { expect } from './guest.ts';
import { stopClock } from './clock.ts';

/** Only works on the home screen. */
export const openCategory = async (page: Page, name: string) => {
  await page.getByRole('button', { name: new RegExp(`${name}\\s*\\d+ options`, 'i') }).click();
  await page.getByRole('heading', { name, exact: true }).waitFor();
};

export const addButton = (page: Page, dish: string) => page.getByRole('button', { name: `Add ${dish}`, exact: true });

/** The bar at the bottom of the category screen. */
export const cartBar = (page: Page) => page.getByRole('button', { name: 'View cart' });

/** Clicks the middle of the button even if something covers it. Playwright's `click()` would wait. */
const pressMiddle = async (page: Page, button: Locator) => {
  const { x, y, width, height } = (await button.boundingBox())!;
  await page.mouse.click(x + width / 2, y + height / 2);
};

/**
 * Presses a button, and after a pause the one that has appeared in its place. Measures the time on the app's clock,
 * because the second press may come much later on a busy machine.
 */
export const pressTwice = async (page: Page, first: Locator, second: Locator, pause = 500) => {
  await stopClock(page);
  await pressMiddle(page, first);
  await page.clock.runFor(100);
  await second.waitFor();
  await page.clock.runFor(pause);
  await pressMiddle(page, second);
  await page.clock.resume();
};

/** Scrolls the list until the text is well inside the screen. */
export const scrollTo = async (page: Page, text: string) => {
  const target = page.getByText(text).first();
  await page.mouse.move(180, 400);
  for (let turn = 0; turn < 40; turn += 1) {
    const box = (await target.isVisible()) && (await target.boundingBox());
    if (box && box.y > 120 && box.y < 500) return;
    // Scrolling lags behind on a busy machine, so the text may already be above the screen.
    await page.mouse.wheel(0, box && box.y <= 120 ? -100 : 200);
    await page.waitForTimeout(50);
  }
};

/** Scrolls down first, because the Search button only appears after scrolling. */
export const openSearch = async (page: Page) => {
  const search = page.getByRole('button', { name: 'Search' });
  await page.mouse.move(180, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 200);
    await expect(search).toBeVisible({ timeout: 1000 });
  }).toPass();
  await search.click();
  return page.getByRole('textbox', { name: 'Search for dishes' });
};
