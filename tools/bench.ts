// Measures how fast the app is: npm run bench
// Compares each time with a simpler task in the same run, so that the results of different machines are comparable.
import { spawnSync } from 'node:child_process';
import { setTimeout } from 'node:timers/promises';
import { type Browser, type BrowserContext, chromium } from '@playwright/test';
import { openWorld } from '../e2e/standIn.ts';
import { endpointRows } from '../src/api/endpoints.ts';
import type { EndpointKey } from '../stand-in/endpointPaths.ts';
import { startStandIn } from '../stand-in/server.ts';
import { countRenders } from './bench/countRenders.ts';
import { median, nearRiverfront, openPhone, storageAfterVisit, type StorageState } from './bench/visit.ts';
import { findBrowser } from './browser.ts';
import { commandLine } from './commandLine.ts';
import { buildSettings } from './settings.ts';

const ROUNDS = 9;
const outletName = 'Riverfront';

const build = (folder: string, entry?: string) => {
  const env = { ...process.env, CI: '1', ...(entry && { APP_ENTRY: entry }) };
  const { status, stderr } = spawnSync(
    ...commandLine('expo', ['export', '--platform', 'web', '--output-dir', folder]),
    {
      env,
      encoding: 'utf8',
    },
  );
  if (status !== 0) throw new Error(stderr);
};

const serve = async (appFolder: string) => {
  const server = await startStandIn({ port: 0, appFolder, settings: buildSettings(), isLively: false });
  return { ...server, origin: `http://localhost:${server.port}`, address: `http://localhost:${server.port}/app/` };
};

/** Returns how many milliseconds it takes to load the page with empty caches until it shows `text`. */
const timeTo = async (context: BrowserContext, address: string, text: string, { slowdown = 1 } = {}) => {
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.goto(address, { waitUntil: 'commit' });
  // Check on every frame in the page, because a locator would soon slow down to two checks per second.
  const timeOnceVisible = (wanted: string) => document.body?.innerText.includes(wanted) && performance.now();
  const time = Number(await (await page.waitForFunction(timeOnceVisible, text, { polling: 'raf' })).jsonValue());
  await context.close();
  return time;
};

const ratio = (value: number, baseline: number) => `${(value / baseline).toFixed(2)} times`;
const milliseconds = (value: number) => `${value.toFixed(value < 10 ? 2 : 0)} ms`;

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
  /** How many times slower the processor is. The empty app gets the same processor. */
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
      await setTimeout(storeDelay);
      // Ignore the error if the page has been closed in the meantime.
      await route.continue().catch(() => undefined);
    });
  return timeTo(context, address, outletName, conditions);
};

const compareStart = async (browser: Browser, app: string, storage: StorageState) => {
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

/** Starts the app with a slow server. The ratio shows roughly how many requests the app sends one after another. */
const measureSlowStart = async (browser: Browser, storage: StorageState) => {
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

interface MenuTimes {
  parsing: number;
  view: number;
  plainSearch: number;
  search: number;
}

const compareMenu = async (browser: Browser) => {
  build('dist/menu-rules', './tools/bench/menuRules');
  const rules = await serve('dist/menu-rules');
  const page = await browser.newPage();
  await page.goto(rules.address);
  const json = await page.locator('body[data-times]').getAttribute('data-times', { timeout: 120_000 });
  await rules.close();
  const { parsing, view, plainSearch, search } = JSON.parse(json ?? '{}') as MenuTimes;
  console.log(
    `Preparing a menu of 2,000 dishes: ${ratio(view, parsing)} as long as parsing its JSON (target: at most 1)`,
  );
  console.log(`  (${milliseconds(view)}, parsing ${milliseconds(parsing)})`);
  console.log(
    `Searching it: ${ratio(search, plainSearch)} as long as a plain search of its titles (target: at most 1.5)`,
  );
};

const compareRenders = async (browser: Browser, storage: StorageState) => {
  const [few, many] = [await countRenders(browser, storage, 20), await countRenders(browser, storage, 2000)];
  console.log(`Components rendered when a dish is added: ${few} with 20 dishes, ${many} with 2,000 (target: the same)`);
};

const executablePath = findBrowser();
if (!executablePath) throw new Error('No browser was found. Set CHROMIUM to the path of a browser.');
const browser = await chromium.launch({ executablePath });

console.log('Building the apps ...');
build('dist/browser');
const app = await serve('dist/browser');
process.env.STAND_IN = app.origin;
const storage = await storageAfterVisit(browser, app.address, (page) => page.getByText(outletName).first().waitFor());

await compareMenu(browser);
await compareRenders(browser, storage);
await compareStart(browser, app.address, storage);
await measureSlowStart(browser, storage);
await Promise.all([app.close(), browser.close()]);
