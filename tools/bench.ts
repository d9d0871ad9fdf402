// Prints how the app compares with the least that its work needs, as ratios within one run: npm run bench
import { spawnSync } from 'node:child_process';
import { setTimeout } from 'node:timers/promises';
import { type Browser, type BrowserContext, chromium } from '@playwright/test';
import { openWorld } from '../e2e/standIn.ts';
import { endpointRows } from '../src/api/endpoints.ts';
import type { EndpointKey } from '../stand-in/endpointPaths.ts';
import { startStandIn } from '../stand-in/server.ts';
import { countDrawings } from './bench/countDrawings.ts';
import { makeMemory, median, type Memory, nearRiverfront, openPhone } from './bench/visit.ts';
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

/** Milliseconds from the request for the page to the frame that shows the text, with empty caches. */
const timeTo = async (context: BrowserContext, address: string, text: string, { slowdown = 1 } = {}) => {
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.goto(address, { waitUntil: 'commit' });
  // The page takes the time itself: a locator looks only every half second after the first tries.
  const isThere = (wanted: string) => document.body?.innerText.includes(wanted) && performance.now();
  const time = Number(await (await page.waitForFunction(isThere, text, { polling: 'raf' })).jsonValue());
  await context.close();
  return time;
};

const ratio = (value: number, least: number) => `${(value / least).toFixed(2)} times`;
const milliseconds = (value: number) => `${value.toFixed(value < 10 ? 2 : 0)} ms`;

const answerDelay = 150;

/** A server whose every answer comes late, for the phone that lives in `context`. Returns the app's address there. */
const openSlowServer = async (context: BrowserContext) => {
  const world = await openWorld({ context });
  const keys = Object.keys(endpointRows) as EndpointKey[];
  await Promise.all(keys.map((key) => world.on(key, { wait: answerDelay })));
  return world.app;
};

interface Conditions {
  title: string;
  /** How many times slower the processor is, for the empty app as well. */
  slowdown?: number;
  hasSlowServer?: boolean;
  /** Milliseconds until the app store's page answers. */
  storeDelay?: number;
}

const everyday: Conditions[] = [
  { title: 'on this machine' },
  { title: `processor four times slower, answers ${answerDelay} ms late`, slowdown: 4, hasSlowServer: true },
  { title: `answers ${answerDelay} ms late, the app store's page 600 ms`, storeDelay: 600, hasSlowServer: true },
];

const startApp = async (browser: Browser, app: string, memory: Memory, conditions: Conditions) => {
  const context = await openPhone(browser, memory);
  const { hasSlowServer, storeDelay } = conditions;
  const address = hasSlowServer ? await openSlowServer(context) : app;
  if (storeDelay)
    await context.route('**/store-listing*', async (route) => {
      await setTimeout(storeDelay);
      // The guest may have closed the app by then.
      await route.continue().catch(() => undefined);
    });
  return timeTo(context, address, outletName, conditions);
};

const compareStart = async (browser: Browser, app: string, memory: Memory) => {
  build('dist/empty', './tools/bench/emptyApp');
  const empty = await serve('dist/empty');
  console.log('Cold start to the chosen outlet, against an empty app:');
  for (const conditions of everyday) {
    const times = { app: [] as number[], empty: [] as number[] };
    for (let round = 0; round < ROUNDS; round += 1) {
      times.empty.push(await timeTo(await openPhone(browser), empty.address, 'Ready', conditions));
      times.app.push(await startApp(browser, app, memory, conditions));
    }
    const [own, least] = [median(times.app), median(times.empty)];
    console.log(`  ${ratio(own, least)} ${conditions.title} (${milliseconds(own)} against ${milliseconds(least)})`);
  }
  await empty.close();
};

/** How many answers a returning guest waits for one after the other, and for how much work besides. */
const countWaits = async (browser: Browser, memory: Memory) => {
  const times = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const context = await openPhone(browser, memory, nearRiverfront);
    times.push(await timeTo(context, await openSlowServer(context), 'BURGERS & SUBS'));
  }
  const time = median(times);
  console.log(
    `Cold start to the first category, each answer ${answerDelay} ms late: ${ratio(time, answerDelay)} that delay`,
  );
  console.log(`  (${milliseconds(time)}, median of ${ROUNDS})`);
};

interface MenuTimes {
  parsing: number;
  view: number;
  plainPass: number;
  search: number;
}

const compareMenu = async (browser: Browser) => {
  build('dist/menu-rules', './tools/bench/menuRules');
  const rules = await serve('dist/menu-rules');
  const page = await browser.newPage();
  await page.goto(rules.address);
  const json = await page.locator('body[data-times]').getAttribute('data-times', { timeout: 120_000 });
  await rules.close();
  const { parsing, view, plainPass, search } = JSON.parse(json ?? '{}') as MenuTimes;
  console.log(
    `A menu of 2,000 dishes, worked out for an ordering mode: ${ratio(view, parsing)} the parsing of its JSON`,
  );
  console.log(`  (${milliseconds(view)} against ${milliseconds(parsing)}; at most 1 time)`);
  console.log(`A search in it: ${ratio(search, plainPass)} a plain pass over its titles (at most 1.5 times)`);
};

const compareDrawings = async (browser: Browser, memory: Memory) => {
  const [few, many] = [await countDrawings(browser, memory, 20), await countDrawings(browser, memory, 2000)];
  console.log(`Components drawn when a dish is added: ${few} with 20 dishes, ${many} with 2,000 (the same)`);
};

const executablePath = findBrowser();
if (!executablePath) throw new Error('No browser was found. Set CHROMIUM to one.');
const browser = await chromium.launch({ executablePath });

console.log('Building the app and what it is compared with ...');
build('dist/browser');
const app = await serve('dist/browser');
process.env.STAND_IN = app.origin;
const memory = await makeMemory(browser, app.address, (page) => page.getByText(outletName).first().waitFor());

await compareMenu(browser);
await compareDrawings(browser, memory);
await compareStart(browser, app.address, memory);
await countWaits(browser, memory);
await Promise.all([app.close(), browser.close()]);
