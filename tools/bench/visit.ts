import type { Browser, BrowserContext, Page } from '@playwright/test';
import type { BrowserPhone, PhoneState } from '../../src/platform/browserPhone.web.ts';

/** What the app has stored on the guest's phone. */
export type StorageState = Awaited<ReturnType<BrowserContext['storageState']>>;

const defaultAnswers = { notificationPermission: 'authorized', locationPermission: 'denied' } as const;

/** For a phone that shares its location. */
export const nearRiverfront: Partial<PhoneState> = {
  locationPermission: 'granted',
  position: { latitude: 23.0398, longitude: 72.5552 },
};

/** Opens a phone with empty caches. By default, it allows notifications but doesn't share its location. */
export const openPhone = async (browser: Browser, storageState?: StorageState, answers: Partial<PhoneState> = {}) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, storageState });
  await context.addInitScript((phone) => void (window.phone = phone as BrowserPhone), {
    ...defaultAnswers,
    ...answers,
  });
  return context;
};

const firstRunSteps = [
  'appLaunchScreen',
  'languageScreen',
  'notificationScreen',
  'locationScreen',
  'registrationComplete',
];

/** Opens the app once and returns what it has stored, for measuring the startup time of a later visit. */
export const storageAfterVisit = async (
  browser: Browser,
  address: string,
  waitUntilReady: (page: Page) => Promise<void>,
) => {
  const intro_tracking_data = Object.fromEntries(firstRunSteps.map((step) => [step, true]));
  const localStorage = [{ name: 'store:applicationState', value: JSON.stringify({ intro_tracking_data }) }];
  const context = await openPhone(browser, {
    cookies: [],
    origins: [{ origin: new URL(address).origin, localStorage }],
  });
  const page = await context.newPage();
  await page.goto(address);
  await waitUntilReady(page);
  await page.waitForTimeout(2000);
  const storage = await context.storageState();
  await context.close();
  return storage;
};
