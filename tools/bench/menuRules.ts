import type { CachedMenu } from '@/constants/records/menu';
import { menuViewFor } from '@/features/menu/rules/menuViewFor';
import { makeSearchable, searchMenu } from '@/features/menu/rules/searchMenu';
import { madeUpMenu } from './madeUpMenu';

// Measures how long the app takes to prepare a menu and to search it. For comparison, also measures how long it takes
// to parse the menu's JSON, and to look for a word in its titles.
const ROUNDS = 20;
const DISHES = 2000;
/** How many searches are timed together, because a single one is too fast for the browser's clock. */
const SEARCHES = 20;
const LANGUAGE = 1;
const searchText = 'chicken';

const times = { parsing: [] as number[], view: [] as number[], plainSearch: [] as number[], search: [] as number[] };

/** Waits first, so that the browser can clean up after the previous measurement. */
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
    const searchTitles = () => titles.filter((title) => title.toLowerCase().includes(searchText)).length;
    await measure('plainSearch', () => Array.from({ length: SEARCHES }, searchTitles));
    await measure('search', () => Array.from({ length: SEARCHES }, () => searchMenu(view, searchText, LANGUAGE)));
  }
  // Take the shortest times, because other programs on the machine can only make them longer.
  const best = Object.fromEntries(Object.entries(times).map(([name, values]) => [name, Math.min(...values)]));
  document.body.dataset.times = JSON.stringify(best);
};

void run();
