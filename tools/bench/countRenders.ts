import type { Browser, Page } from '@playwright/test';
import { openWorld } from '../../e2e/standIn.ts';
import { dishName, madeUpMenu } from './madeUpMenu.ts';
import { nearRiverfront, openPhone, type StorageState } from './visit.ts';

/** The part of React's internal component tree that we read. */
interface Fiber {
  tag: number;
  flags: number;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
}

/** A set, so that each component counts once. How often a pressed button renders depends on the length of the press. */
type WatchedWindow = Window & { rendered: Set<Fiber> };

/** Runs in the page before React starts. Collects the components that are rendered. */
const watchRenders = () => {
  const watched = window as unknown as WatchedWindow;
  // React's own numbers for functions, classes, `forwardRef` and the two kinds of `memo`.
  const componentTags = [0, 1, 11, 14, 15];
  /** React sets this flag on a component that it has rendered. */
  const performedWork = 1;
  const visit = (fiber: Fiber) => {
    const before = fiber.alternate;
    const isRendered = componentTags.includes(fiber.tag) && (!before || fiber.flags & performedWork);
    if (isRendered && !(before && watched.rendered.has(before))) watched.rendered.add(fiber);
    // If the first child is still the same object, React has skipped all children.
    if (before && before.child === fiber.child) return;
    for (let child = fiber.child; child; child = child.sibling) visit(child);
  };
  watched.rendered = new Set();
  Object.assign(window, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_: number, root: { current: Fiber }) => visit(root.current),
      onCommitFiberUnmount() {},
    },
  });
};

const addDish = async (page: Page, dishId: number) => {
  const button = page.getByRole('button', { name: `Add ${dishName(dishId)}` }).first();
  await button.scrollIntoViewIfNeeded();
  await page.waitForTimeout(1000);
  await page.evaluate(() => (window as unknown as WatchedWindow).rendered.clear());
  await button.click();
  await button.waitFor({ state: 'detached' });
  return page.evaluate(() => (window as unknown as WatchedWindow).rendered.size);
};

/** Dishes without sizes and add-ons, so that "Add" puts them straight into the cart. */
const dishIds = [2, 4, 8, 10];

/** Returns how many components are rendered when the guest adds a dish from a category with `dishCount` dishes. */
export const countRenders = async (browser: Browser, storage: StorageState, dishCount: number) => {
  const context = await openPhone(browser, storage, nearRiverfront);
  await context.addInitScript(watchRenders);
  const world = await openWorld({ context });
  const menu = madeUpMenu(dishCount, dishCount);
  const { menus } = await world.state();
  await world.change({ menus: Object.fromEntries(Object.keys(menus).map((outlet) => [outlet, menu])) });

  const page = await context.newPage();
  await page.goto(world.app);
  await page.getByText('Category 1').last().click();
  // Ignore the first dish, because the cart bar appears with it. Take the lowest count, because the others may include
  // updates that have nothing to do with the dish.
  const counts = [];
  for (const dishId of dishIds) counts.push(await addDish(page, dishId));
  await context.close();
  return Math.min(...counts.slice(1));
};
