// Prints how the app compares with the least that its libraries need, as ratios within one run: npm run bench
import { spawnSync } from 'node:child_process';
import { type BrowserContext, chromium } from '@playwright/test';
import { startStandIn } from '../stand-in/server.ts';
import { findBrowser } from './browser.ts';
import { buildSettings } from './settings.ts';

const rounds = 9;
const outletName = 'Riverfront';

const build = (folder: string, entry?: string) => {
  const env = { ...process.env, CI: '1', ...(entry && { APP_ENTRY: entry }) };
  const { status, stderr } = spawnSync('expo', ['export', '--platform', 'web', '--output-dir', folder], {
    env,
    encoding: 'utf8',
  });
  if (status !== 0) throw new Error(stderr);
};

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

const executablePath = findBrowser();
if (!executablePath) throw new Error('No browser was found. Set CHROMIUM to one.');
const browser = await chromium.launch({ executablePath });

/** What a guest's phone keeps between two visits. */
type Memory = Awaited<ReturnType<BrowserContext['storageState']>>;

const visit = async (address: string, text: string, storageState?: Memory) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, storageState });
  await context.addInitScript(() => {
    window.phone = { notificationPermission: 'authorized', locationPermission: 'denied' } as typeof window.phone;
  });
  const page = await context.newPage();
  const start = performance.now();
  await page.goto(address, { waitUntil: 'commit' });
  await page.getByText(text).first().waitFor();
  return { context, time: performance.now() - start };
};

/** Milliseconds from the request for the page to the text, with empty caches. */
const timeTo = async (address: string, text: string, memory?: Memory) => {
  const { context, time } = await visit(address, text, memory);
  await context.close();
  return time;
};

const serve = async (appFolder: string) => {
  const server = await startStandIn({ port: 0, appFolder, settings: buildSettings(), isLively: false });
  return { ...server, address: `http://localhost:${server.port}/app/` };
};

console.log('Building the app and an empty one on the same libraries ...');
build('dist/browser');
build('dist/empty', './tools/bench/emptyApp');
const [app, empty] = [await serve('dist/browser'), await serve('dist/empty')];

const memoryOf = async (address: string): Promise<Memory> => {
  const steps = ['appLaunchScreen', 'languageScreen', 'notificationScreen', 'locationScreen', 'registrationComplete'];
  const intro_tracking_data = Object.fromEntries(steps.map((step) => [step, true]));
  const value = JSON.stringify({ intro_tracking_data });
  const { origin } = new URL(address);
  const localStorage = [{ name: 'store:applicationState', value }];
  const { context } = await visit(address, outletName, { cookies: [], origins: [{ origin, localStorage }] });
  await context.pages()[0]?.waitForTimeout(2000);
  const memory = await context.storageState();
  await context.close();
  return memory;
};

const memory = await memoryOf(app.address);
const times = { app: [] as number[], empty: [] as number[] };
for (let round = 0; round < rounds; round += 1) {
  times.empty.push(await timeTo(empty.address, 'Ready'));
  times.app.push(await timeTo(app.address, outletName, memory));
}
await Promise.all([app.close(), empty.close(), browser.close()]);

const [own, least] = [median(times.app), median(times.empty)];
console.log(`Cold start to the chosen outlet: ${(own / least).toFixed(2)} times an empty app`);
console.log(`  (${own.toFixed(0)} ms against ${least.toFixed(0)} ms, median of ${rounds})`);
