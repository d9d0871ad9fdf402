import type { CachedMenu } from '@/constants/records/menu';
import { menuViewFor } from '@/features/menu/rules/menuViewFor';
import { makeSearchable, searchMenu } from '@/features/menu/rules/searchMenu';
import { madeUpMenu } from './madeUpMenu';

// How long the app takes for the menu, against the least that can be done with as much data.
const ROUNDS = 20;
const DISHES = 2000;
/** Long enough for the browser's clock. */
const PASSES = 20;
const LANGUAGE = 1;
const needle = 'chicken';

const times = { parsing: [] as number[], view: [] as number[], plainPass: [] as number[], search: [] as number[] };

/** Before each measurement the browser gets time to clear up after the one before. */
const measure = async <Result>(name: keyof typeof times, work: () => Result) => {
  await new Promise((resolve) => setTimeout(resolve, 30));
  const start = performance.now();
  const result = work();
  times[name].push(performance.now() - start);
  return result;
};

const buildView = (menu: CachedMenu) => {
  const tab = { orderingModeId: 1, timeslots: [], next_opening_time: '2020-01-01T00:00:00' };
  const view = menuViewFor({ menu, tab, languageId: LANGUAGE, isBestSellingFirst: false, now: new Date() });
  for (const category of view.categoryList) view.detailOf(category);
  return view;
};

const run = async () => {
  const json = JSON.stringify(madeUpMenu(DISHES));
  for (let round = 0; round < ROUNDS; round++) {
    const menu = await measure('parsing', () => JSON.parse(json) as CachedMenu);
    const view = await measure('view', () => buildView(menu));

    for (const category of view.categoryList) makeSearchable(view, category, LANGUAGE);
    const titles = (menu.items ?? []).map((item) => item.item_translations?.[0]?.translation_value ?? '');
    const pass = () => titles.filter((title) => title.toLowerCase().includes(needle)).length;
    await measure('plainPass', () => Array.from({ length: PASSES }, pass));
    await measure('search', () => Array.from({ length: PASSES }, () => searchMenu(view, needle, LANGUAGE)));
  }
  // What else the machine does only adds to the times.
  const best = Object.fromEntries(Object.entries(times).map(([name, values]) => [name, Math.min(...values)]));
  document.body.dataset.times = JSON.stringify(best);
};

void run();
