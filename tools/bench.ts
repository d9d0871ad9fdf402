// Measures how fast the app is: npm run bench
// Compares the times with those of simpler tasks in the same run, so that results are comparable between machines.
import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { type Browser, chromium } from '@playwright/test';
import { build, serve } from './bench/builds.ts';
import { countRenders } from './bench/countRenders.ts';
import { compareStart, measureSlowStart, outletName } from './bench/starts.ts';
import { milliseconds, ratio } from './bench/times.ts';
import { storageAfterVisit, type StorageState } from './bench/visit.ts';
import { findBrowser } from './browser.ts';

// Always measure the demo restaurant, even if `.env` has other settings.
Object.assign(process.env, parseEnv(readFileSync('.env.example', 'utf8')));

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
// `openWorld` creates its worlds on this server.
process.env.STAND_IN = app.origin;
const storage = await storageAfterVisit(browser, app.address, (page) => page.getByText(outletName).first().waitFor());

await compareMenu(browser);
await compareRenders(browser, storage);
await compareStart(browser, app.address, storage);
await measureSlowStart(browser, storage);
await Promise.all([app.close(), browser.close()]);
