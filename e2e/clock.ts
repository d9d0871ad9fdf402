import type { Page } from '@playwright/test';

/**
 * Stops the app's clock, so that nothing times out before a busy machine has answered. From then on, only
 * `page.clock.runFor` advances it. Needs the fake clock that `time` of `openApp` installs.
 */
export const stopClock = async (page: Page) => {
  // A clock can't stop in the past, and a busy machine may need seconds to stop it.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 5000));
};
