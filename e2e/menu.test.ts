import type { ServiceTiming } from '../src/constants/records/outlet.ts';
import { drinks } from '../stand-in/restaurant/menu/drinks.ts';
import { menuOf } from '../stand-in/restaurant/menu/menu.ts';
import { modeIds, outlets } from '../stand-in/restaurant/outlets.ts';
import { answerAlert } from './alertDialog.ts';
import { expect, lunchtime, test } from './guest.ts';
import { chooseTakeaway, modeTab } from './home.ts';
import { addButton, cartBar, openCategory, pressTwice, scrollTo } from './menu.ts';
import { waitUntilIdle } from './waitUntilIdle.ts';

test('a guest can jump to a section and then to another category', async ({ page, openApp }) => {
  // On short phones, the section tabs cover much of the list.
  await page.setViewportSize({ width: 360, height: 640 });
  const standIn = await openApp({ isReturning: true });
  await openCategory(page, 'Drinks');
  const hot = page.getByRole('tab', { name: 'Hot' }).last();
  await expect(hot).toHaveAttribute('aria-selected', 'false');
  await hot.click();
  await expect(page.getByText('Filter Coffee')).toBeInViewport();
  // The tab may be selected only for a moment during the scroll, so check it again afterwards.
  await page.waitForTimeout(1000);
  await expect(hot).toHaveAttribute('aria-selected', 'true');

  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Street Bites' }).click();
  await expect(page.getByRole('heading', { name: 'Street Bites' })).toBeInViewport();
  await expect(page.getByRole('tab', { name: 'Hot' })).toHaveCount(0);

  // The Back button of the cart returns to the same category.
  await addButton(page, 'Kutchi Dabeli').click();
  await cartBar(page).click();
  const views = async () =>
    (await standIn.analytics()).flatMap(({ name, parameters }) => (name === 'screen_view' ? [parameters] : []));
  const [category, cart] = [{ screen_name: 'category-detail-screen' }, { screen_name: 'cart-detail' }];
  await expect.poll(views).toEqual([category, cart]);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Street Bites' })).toBeVisible();
  await expect.poll(views).toEqual([category, cart, category]);
});

test('a guest adds a dish with one press and removes it with another', async ({ page, openApp }) => {
  const standIn = await openApp({
    isReturning: true,
    change: { outlets: { 1: { settings: { show_offer_suggestion: 0 } } } },
  });
  await openCategory(page, 'Drinks');
  await waitUntilIdle(page, standIn);
  const before = (await standIn.requests()).length;
  await addButton(page, 'Tender Coconut Cooler').click();
  await expect(cartBar(page)).toContainText('1 in your cart₹119');
  await page.getByRole('button', { name: 'Increase quantity' }).click();
  await expect(cartBar(page)).toContainText('2 in your cart₹238');
  for (const count of [2, 1]) {
    await expect(page.getByRole('group', { name: 'Quantity' })).toHaveText(String(count));
    await page.getByRole('button', { name: 'Decrease quantity' }).click();
  }
  await expect(addButton(page, 'Tender Coconut Cooler')).toBeVisible();
  await expect(cartBar(page)).toBeHidden();
  expect(await standIn.requests()).toHaveLength(before);
});

test('a second press adds another unit, even if the cart bar has just appeared', async ({ page, openApp }) => {
  await openApp({ isReturning: true, time: lunchtime });
  await openCategory(page, 'Street Bites');
  const dish = addButton(page, 'Kutchi Dabeli');
  const gapBelowDish = async () => {
    const dishBox = (await dish.boundingBox())!;
    const menuBox = (await page.getByRole('button', { name: 'Menu' }).boundingBox())!;
    return menuBox.y - dishBox.y - dishBox.height;
  };
  // Scroll until the "Menu" button is just below the dish, where the cart bar will appear.
  await page.mouse.move(150, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 5 - (await gapBelowDish()));
    await expect.poll(gapBelowDish, { timeout: 1000 }).toBeCloseTo(5, 0);
  }).toPass();

  await pressTwice(page, dish, page.getByRole('button', { name: 'Increase quantity' }));
  await expect(page.getByRole('group', { name: 'Quantity' })).toHaveText('2');
  await expect(cartBar(page)).toContainText('2 in your cart');
});

test('a dish with variants is added once the guest has chosen one', async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await openCategory(page, 'Drinks');
  await addButton(page, 'Alphonso Lassi').click();
  await page.getByRole('dialog').getByText('Medium').click();
  await page.getByRole('button', { name: 'Add Item' }).click();
  await expect(cartBar(page)).toContainText('1 in your cart₹169');

  // The app asks before adding another one, because the guest may want a different variant.
  await page.getByRole('button', { name: 'Increase quantity' }).click();
  await expect(page.getByRole('dialog')).toContainText('Medium');
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Decrease quantity' }).click();
  await expect(addButton(page, 'Alphonso Lassi')).toBeVisible();
});

test('adding a dish shows what others order with it', async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await openCategory(page, 'Burgers & Subs');
  await scrollTo(page, 'Sunny Side Bagel');
  await addButton(page, 'Sunny Side Bagel').click();
  await expect(page.getByText('Frequently ordered together with Sunny Side Bagel :')).toBeVisible();
  await expect(addButton(page, 'Cutting Chai')).toBeVisible();
  await page.getByRole('button', { name: 'Decrease quantity' }).click();
  await expect(page.getByText('Frequently ordered together')).toBeHidden();
});

test("guests who aren't club members can't add members-only dishes", async ({ page, openApp }) => {
  await openApp({ isReturning: true, isLoggedIn: true });
  await openCategory(page, 'Curries & Biryani');
  await scrollTo(page, 'Eighteen-Hour Dal');
  await page.getByRole('button', { name: '₹199 Exclusively for' }).click();
  await page.getByRole('dialog', { name: 'Can’t order this yet?' }).getByRole('button', { name: 'Close' }).click();

  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Wood-Fired Pizza' }).click();
  await page.getByRole('tab', { name: 'Loaded' }).last().click();
  await scrollTo(page, 'Seven Cheese Midnight');
  await expect(addButton(page, 'Hot Honey Pineapple')).toBeAttached();
  await expect(addButton(page, 'Seven Cheese Midnight')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Item exclusively for' })).toBeVisible();
});

test('a guest can choose a category as soon as the list of categories has opened', async ({ page, openApp }) => {
  await openApp({ isReturning: true, time: lunchtime });
  await openCategory(page, 'Street Bites');
  const category = page.getByRole('dialog').getByRole('button', { name: 'Wood-Fired Pizza' });
  await pressTwice(page, page.getByRole('button', { name: 'Menu' }), category, 300);
  await expect(page.getByRole('heading', { name: 'Wood-Fired Pizza' })).toBeVisible();
});

test('unavailable dishes show that they are sold out or when they are served', async ({ page, openApp }) => {
  await openApp({ isReturning: true, time: '2027-03-05T18:00:00+05:30' });
  await openCategory(page, 'Breakfast till Noon');
  await expect(page.getByText('07:00 AM, Tomorrow').last()).toBeVisible();
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Curries & Biryani' }).click();
  await scrollTo(page, 'Malabar Prawn Curry');
  await expect(page.getByText('Sold out')).toHaveCount(1);
  await expect(addButton(page, 'Malabar Prawn Curry')).toHaveCount(0);
});

const lunchHours: ServiceTiming = {
  timeslots: [{ day_of_week: 1, start_time: '11:00:00', end_time: '13:10:00' }],
  time_slot_setting: 'same_time_slot_for_all_days',
};
const closings = {
  'This outlet is closed right now.': lunchHours,
  'Delivery is closed': {
    ordering_modes: outlets[0]?.ordering_modes?.map((mode) =>
      mode.tab === 'delivery' ? { ...mode, ...lunchHours } : mode,
    ),
  },
};
for (const [reason, change] of Object.entries(closings))
  test(`the cart keeps its dishes after closing time, and the guest is told "${reason}"`, async ({ page, openApp }) => {
    await openApp({ isReturning: true, time: lunchtime, change: { outlets: { 1: change } } });
    await openCategory(page, 'Drinks');
    await addButton(page, 'Tender Coconut Cooler').click();
    await expect(cartBar(page)).toContainText('1 in your cart');
    await page.clock.fastForward('30:00');
    await page.getByRole('group', { name: 'Quantity' }).waitFor({ state: 'hidden' });
    await page.getByRole('button', { name: '1', exact: true }).click();
    await answerAlert(page, reason);
    await expect(cartBar(page)).toContainText('1 in your cart');
  });

test('a guest can retry after the menu has failed to load', async ({ page, openApp }) => {
  await openApp({ isReturning: true, faults: { fetch_menu: { status: 500, times: 1 } } });
  await page.getByRole('button', { name: 'Try again' }).click();
  await openCategory(page, 'Drinks');
  await expect(page.getByText('Tender Coconut Cooler')).toBeVisible();
});

test('a damaged record hides only its own dish', async ({ page, openApp }) => {
  const { items = [] } = menuOf(1, [1, 2, 3]);
  const damaged = items.map((item) =>
    item.item_translations?.some((text) => text.translation_value === 'Rose Bubble Tea')
      ? { ...item, item_ordering_mode_details: 7 }
      : item,
  );
  await openApp({ isReturning: true, change: { menus: { 1: { items: damaged as typeof items } } } });
  await openCategory(page, 'Drinks');
  await expect(page.getByText('Tender Coconut Cooler')).toBeVisible();
  await expect(page.getByText('Rose Bubble Tea')).toHaveCount(0);
});

test('a guest who switches outlets in the cart can go back to the same category', async ({ page, openApp }) => {
  await openApp({ isReturning: true, isLoggedIn: true, time: lunchtime });
  await openCategory(page, 'Drinks');
  await addButton(page, 'Tender Coconut Cooler').click();
  await cartBar(page).click();
  await chooseTakeaway(page);
  await page.getByRole('button', { name: 'Change' }).click();
  await page.getByRole('link', { name: 'Bopal' }).click();
  await expect(page.getByRole('heading', { name: 'Bill details' })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Drinks' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Increase quantity' })).toBeVisible();
});

test("home hides categories that the selected ordering mode doesn't offer", async ({ page, openApp }) => {
  const { categories = [] } = menuOf(1, [1, 2, 3]);
  const category = categories.find(({ id }) => id === drinks.id)!;
  category.ordering_modes = category.ordering_modes?.filter(
    (mode) => mode.restaurant_ordering_mode_id !== modeIds.takeaway,
  );
  await openApp({ isReturning: true, change: { menus: { 1: { categories } } } });
  const drinksTile = page.getByRole('button', { name: /^Drinks/i });
  await expect(drinksTile).toBeVisible();
  await modeTab(page, 'Takeaway').click();
  await expect(drinksTile).toHaveCount(0);
});
