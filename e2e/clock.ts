import type { Locator, Page } from '@playwright/test';
import { expect } from './guest.ts';

/**
 * Stops the app's clock, so that nothing times out before a busy machine has answered. From then on, only
 * `page.clock.runFor` advances it. Needs the fake clock that `time` of `openApp` installs.
 */
export const stopClock = async (page: Page) => {
  // A clock can't stop in the past, and a busy machine may need seconds to stop it.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 5000));
};

/**
 * Waits until the text or control is visible, and lets the app's clock run at a quarter of its speed meanwhile. It
 * can't stand still, because React needs timers to show a page that is loaded on demand. Call `stopClock` first.
 */
export const waitOnSlowClock = (page: Page, target: Locator) =>
  expect(async () => {
    await page.clock.runFor(50);
    await expect(target).toBeVisible({ timeout: 200 });
  }).toPass();
