import { setTimeout as sleep } from 'node:timers/promises';
import type { Browser, BrowserContext } from '@playwright/test';
import { openWorld } from '../../e2e/standIn.ts';
import { endpointRows } from '../../src/api/endpoints.ts';
import type { EndpointKey } from '../../stand-in/endpointPaths.ts';
import { build, serve } from './builds.ts';
import { median, milliseconds, ratio } from './times.ts';
import { nearRiverfront, openPhone, type StorageState } from './visit.ts';

const ROUNDS = 9;
/** The selected outlet's name. The app is treated as started once this is visible. */
export const outletName = 'Riverfront';

/** Returns how many milliseconds it takes to load the page with empty caches until it shows `text`. */
const timeTo = async (context: BrowserContext, address: string, text: string, { slowdown = 1 } = {}) => {
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.goto(address, { waitUntil: 'commit' });
  // Check the page on every animation frame, because a locator would soon slow down to two checks per second.
  const timeOnceVisible = (wanted: string) => document.body?.innerText.includes(wanted) && performance.now();
  const time = Number(await (await page.waitForFunction(timeOnceVisible, text, { polling: 'raf' })).jsonValue());
  await context.close();
  return time;
};

const responseDelay = 150;

/** Delays all responses to the phone in `context`. Returns the app's address. */
const openSlowServer = async (context: BrowserContext) => {
  const world = await openWorld({ context });
  const keys = Object.keys(endpointRows) as EndpointKey[];
  await Promise.all(keys.map((key) => world.on(key, { wait: responseDelay })));
  return world.app;
};

interface Conditions {
  title: string;
  /** How many times slower the processor is, both for the app and for the empty app. */
  slowdown?: number;
  hasSlowServer?: boolean;
  /** How long the app store takes to respond, in milliseconds. */
  storeDelay?: number;
}

const startConditions: Conditions[] = [
  { title: 'on this machine' },
  {
    title: `if the processor is four times slower and responses take ${responseDelay} ms`,
    slowdown: 4,
    hasSlowServer: true,
  },
  { title: `if responses take ${responseDelay} ms, and the app store's 600 ms`, storeDelay: 600, hasSlowServer: true },
];

const startApp = async (browser: Browser, app: string, storage: StorageState, conditions: Conditions) => {
  const context = await openPhone(browser, storage);
  const { hasSlowServer, storeDelay } = conditions;
  const address = hasSlowServer ? await openSlowServer(context) : app;
  if (storeDelay)
    await context.route('**/store-listing*', async (route) => {
      await sleep(storeDelay);
      // Ignore the error if the page has been closed in the meantime.
      await route.continue().catch(() => undefined);
    });
  return timeTo(context, address, outletName, conditions);
};

/** Compares the startup time with that of an empty app, which loads the same libraries. */
export const compareStart = async (browser: Browser, app: string, storage: StorageState) => {
  build('dist/empty', './tools/bench/emptyApp');
  const empty = await serve('dist/empty');
  console.log('Cold start until the outlet is visible, compared with an empty app:');
  for (const conditions of startConditions) {
    const times = { app: [] as number[], empty: [] as number[] };
    for (let round = 0; round < ROUNDS; round += 1) {
      times.empty.push(await timeTo(await openPhone(browser), empty.address, 'Ready', conditions));
      times.app.push(await startApp(browser, app, storage, conditions));
    }
    const [own, baseline] = [median(times.app), median(times.empty)];
    console.log(
      `  ${ratio(own, baseline)} ${conditions.title} (${milliseconds(own)}, empty app ${milliseconds(baseline)})`,
    );
  }
  await empty.close();
};

/**
 * Measures the startup time with a slow server. Divided by the response time, it shows roughly how many requests the
 * app sends one after another.
 */
export const measureSlowStart = async (browser: Browser, storage: StorageState) => {
  const times = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const context = await openPhone(browser, storage, nearRiverfront);
    times.push(await timeTo(context, await openSlowServer(context), 'BURGERS & SUBS'));
  }
  const time = median(times);
  console.log(
    `Cold start until the menu is visible, if responses take ${responseDelay} ms: ${ratio(time, responseDelay)} as long`,
  );
  console.log(`  (${milliseconds(time)}, median of ${ROUNDS})`);
};
