import type { Browser, Page } from '@playwright/test';
import { openWorld } from '../../e2e/standIn.ts';
import { madeUpMenu, nameOf } from './madeUpMenu.ts';
import { type Memory, nearRiverfront, openPhone } from './visit.ts';

/** What React shows of itself to tools. */
interface Fiber {
  tag: number;
  flags: number;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
}

/** Each component that was drawn, however often: a finger that stays a little longer draws a button once more. */
type Watched = Window & { drawn: Set<Fiber> };

/** Runs in the page, before React: counts the components that each change draws. */
const watchDrawings = () => {
  const watched = window as unknown as Watched;
  const componentTags = [0, 1, 11, 14, 15];
  const performedWork = 1;
  const look = (fiber: Fiber) => {
    const before = fiber.alternate;
    const isDrawn = componentTags.includes(fiber.tag) && (!before || fiber.flags & performedWork);
    if (isDrawn && !(before && watched.drawn.has(before))) watched.drawn.add(fiber);
    // With the very same children nobody has looked further down.
    if (before && before.child === fiber.child) return;
    for (let child = fiber.child; child; child = child.sibling) look(child);
  };
  watched.drawn = new Set();
  Object.assign(window, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_: number, root: { current: Fiber }) => look(root.current),
      onCommitFiberUnmount() {},
    },
  });
};

const add = async (page: Page, dishId: number) => {
  const button = page.getByRole('button', { name: `Add ${nameOf(dishId)}` }).first();
  await button.scrollIntoViewIfNeeded();
  await page.waitForTimeout(1000);
  await page.evaluate(() => (window as unknown as Watched).drawn.clear());
  await button.click();
  await button.waitFor({ state: 'detached' });
  return page.evaluate(() => (window as unknown as Watched).drawn.size);
};

/** Plain dishes, which a press on "Add" puts into the cart. */
const dishIds = [2, 4, 8, 10];

/** How many components are drawn when a dish is added, in a category with so many dishes. */
export const countDrawings = async (browser: Browser, memory: Memory, dishCount: number) => {
  const context = await openPhone(browser, memory, nearRiverfront);
  await context.addInitScript(watchDrawings);
  const world = await openWorld({ context });
  const menu = madeUpMenu(dishCount, dishCount);
  const { menus } = await world.state();
  await world.change({ menus: Object.fromEntries(Object.keys(menus).map((outlet) => [outlet, menu])) });

  const page = await context.newPage();
  await page.goto(world.app);
  await page.getByText('Category 1').last().click();
  // With the first dish the cart bar comes. What else happens on the screen in one of the moments doesn't in all.
  const counts = [];
  for (const dishId of dishIds) counts.push(await add(page, dishId));
  await context.close();
  return Math.min(...counts.slice(1));
};
