import type { Browser, BrowserContext, Page } from '@playwright/test';
import type { BrowserPhone, PhoneAnswers } from '../../src/platform/browserPhone.web.ts';

/** What a guest's phone keeps between two visits. */
export type Memory = Awaited<ReturnType<BrowserContext['storageState']>>;

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

const allowing = { notificationPermission: 'authorized', locationPermission: 'denied' } as const;

/** Whose place the phone tells. */
export const nearRiverfront: Partial<PhoneAnswers> = {
  locationPermission: 'granted',
  position: { latitude: 23.0398, longitude: 72.5552 },
};

/** A phone with empty caches that allows messages and, if not told otherwise, says nothing of its place. */
export const openPhone = async (browser: Browser, storageState?: Memory, answers: Partial<PhoneAnswers> = {}) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, storageState });
  await context.addInitScript((phone) => void (window.phone = phone as BrowserPhone), { ...allowing, ...answers });
  return context;
};

const firstRunSteps = [
  'appLaunchScreen',
  'languageScreen',
  'notificationScreen',
  'locationScreen',
  'registrationComplete',
];

/** Visits the app once, so that a later visit finds what the first one has left. */
export const makeMemory = async (browser: Browser, address: string, isReady: (page: Page) => Promise<void>) => {
  const intro_tracking_data = Object.fromEntries(firstRunSteps.map((step) => [step, true]));
  const localStorage = [{ name: 'store:applicationState', value: JSON.stringify({ intro_tracking_data }) }];
  const context = await openPhone(browser, {
    cookies: [],
    origins: [{ origin: new URL(address).origin, localStorage }],
  });
  const page = await context.newPage();
  await page.goto(address);
  await isReady(page);
  await page.waitForTimeout(2000);
  const memory = await context.storageState();
  await context.close();
  return memory;
};
