import { everydayState } from '../stand-in/state.ts';
import { cartOf, openCart } from './cart.ts';
import { expect, lunchtime, test } from './guest.ts';
import { chooseTakeaway, modeTab, pill } from './home.ts';
import { addButton, openCategory, pressTwice } from './menu.ts';

const sections = (...names: string[]) => ({
  outlets: {
    1: {
      outlet_screen_display_configurations: names.map((section_name, index) => ({
        section_name,
        // Reversed, because the rank decides the order, not the position in the list.
        display_rank: names.length - index,
      })),
    },
  },
});

test('banners and category tiles open the matching pages', async ({ page, openApp }) => {
  await openApp({ isReturning: true, time: lunchtime });
  const back = page.getByRole('button', { name: 'Back', exact: true });
  await page.getByRole('link', { name: 'Monsoon Specials' }).click();
  await expect(page.getByText('Charcoal Corn')).toBeVisible();
  await back.click();
  await openCategory(page, 'Wood-Fired Pizza');
  await back.click();
  await page.getByRole('link', { name: 'Special offer' }).click();
  await expect(page.getByRole('button', { name: 'Become Pro' })).toBeVisible();
});

test("home shows the outlet's sections in the order of their rank", async ({ page, openApp }) => {
  const standIn = await openApp({
    isReturning: true,
    time: lunchtime,
    change: sections('category_list_section', 'unknown_section', 'bestseller_items_section'),
  });
  const titles = page.getByRole('heading').filter({ hasText: /Bestsellers|Browse|Featured/ });
  await expect(titles).toHaveText(['Bestsellers', 'Browse from these categories']);

  await standIn.change(sections());
  await page.reload();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await expect(titles).toHaveCount(0);
  await expect(modeTab(page, 'Takeaway')).toBeEnabled();
});

test('a guest who switches to takeaway sees its banners and can order from home', async ({ page, openApp }) => {
  await openApp({ isReturning: true, time: lunchtime });
  const takeawayBanner = page.getByRole('link', { name: 'Street Bites' });
  await expect(page.getByRole('heading', { name: 'Bestsellers' })).toBeVisible();
  await expect(takeawayBanner).toBeHidden();
  await chooseTakeaway(page);
  await expect(takeawayBanner).toBeVisible();

  await addButton(page, 'Grilled Chicken Caesar').first().click();
  await openCart(page);
  await expect(page.getByText('Grilled Chicken Caesar').last()).toBeVisible();
});

test('a delivery-only dish leaves the cart once the guest confirms takeaway', async ({ page, openApp }) => {
  const tempura = 1505;
  const items = everydayState().menus[1]?.items?.map((item) => ({
    ...item,
    item_ordering_mode_details: item.item_ordering_mode_details?.slice(0, item.id === tempura ? 1 : undefined),
  }));
  const stored = cartOf({ 'Kutchi Dabeli': 2, 'Prawn Tempura': 1 });
  await openApp({ isReturning: true, time: lunchtime, stored, change: { menus: { 1: { items } } } });
  const cart = page.getByRole('button', { name: /View Cart/i });
  await expect(cart).toContainText('3 ');
  await modeTab(page, 'Takeaway').click();
  await page.getByRole('button', { name: 'Get delivery instead' }).click();
  await expect(modeTab(page, 'Delivery')).toHaveAttribute('aria-selected', 'true');
  await expect(cart).toContainText('3 ');

  await chooseTakeaway(page);
  await expect(page.getByRole('alert')).toContainText("Prawn Tempura can't be ordered");
  await expect(cart).toContainText('2 ');
});

test("every press on home's add buttons registers on a small phone", async ({ page, openApp }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openApp({ isReturning: true, time: lunchtime });
  const dish = addButton(page, 'Grilled Chicken Caesar').first();
  await dish.scrollIntoViewIfNeeded();
  const more = page.getByRole('button', { name: 'Increase quantity' }).first();
  await pressTwice(page, dish, more);
  await expect(page.getByRole('button', { name: 'View Cart' })).toContainText('2 ');

  // The caption below the button must not cover it.
  await addButton(page, 'Smoky Paneer Burger').last().click();
  await expect(page.getByRole('dialog')).toContainText('Smoky Paneer Burger');
});

test('long names of ordering modes share one font size and are not cut off', async ({ page, openApp }) => {
  const ordering_modes_tabs = [
    { tab: 'delivery', display_name: 'Home delivery' } as const,
    { tab: 'takeaway', display_name: 'Pickup' } as const,
    { tab: 'dine_in', display_name: 'Dine at your table' } as const,
  ];
  await openApp({ isReturning: true, time: lunchtime, change: { outlets: { 1: { ordering_modes_tabs } } } });
  const names = page.getByRole('tab').getByText(/delivery|pickup|dine/i);
  const letters = () =>
    names.evaluateAll((all) =>
      all.map((name) => ({
        size: parseFloat(getComputedStyle(name).fontSize),
        isCut: name.scrollWidth > name.clientWidth || name.scrollHeight > name.clientHeight + 2,
      })),
    );
  await expect(names).toHaveCount(3);
  // The names shrink in several steps.
  await expect(async () => {
    const all = await letters();
    expect(all.filter(({ isCut }) => isCut)).toEqual([]);
    const sizes = all.map(({ size }) => size);
    expect(Math.min(...sizes)).toBeGreaterThanOrEqual(10);
    expect(new Set(sizes).size).toBe(1);
  }).toPass();
});

test('names of ordering modes do not break inside a word', async ({ page, openApp }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  const ordering_modes_tabs = [
    { tab: 'delivery', display_name: 'Lieferung' } as const,
    { tab: 'takeaway', display_name: 'Selbstabholung' } as const,
    { tab: 'dine_in', display_name: 'Vor Ort' } as const,
  ];
  const stored = cartOf({ 'Kutchi Dabeli': 1 });
  await openApp({ isReturning: true, time: lunchtime, stored, change: { outlets: { 1: { ordering_modes_tabs } } } });
  const isWhole = () =>
    modeTab(page, 'Selbstabholung')
      .getByText('Selbstabholung')
      .evaluate((name) => {
        const letters = document.createRange();
        letters.selectNodeContents(name);
        return letters.getClientRects().length === 1 && name.scrollWidth <= name.clientWidth;
      });
  await expect.poll(isWhole).toBe(true);
  await openCart(page);
  await expect.poll(isWhole).toBe(true);
});

test('a guest can retry loading the menu even if the logo and banners are missing', async ({ page, openApp }) => {
  await page.route('**/logo.png', (route) => route.abort());
  const standIn = await openApp({
    isReturning: true,
    time: lunchtime,
    faults: { fetch_offer_banners: { never: true }, fetch_menu: { status: 500 } },
  });
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  await expect(page.getByText('Grubvella', { exact: true })).toBeVisible();
  await chooseTakeaway(page);
  await standIn.on('fetch_menu', {});
  await tryAgain.click();
  await expect(page.getByRole('heading', { name: 'Bestsellers' })).toBeVisible();
});

test('a guest can choose an outlet if the app takes too long to find one', async ({ page, openApp }) => {
  const standIn = await openApp({
    isReturning: true,
    time: lunchtime,
    stored: { applicationState: { selectedOutLet: null } },
    faults: { fetch_outlet_list: { never: true } },
  });
  await page.clock.fastForward(8000);
  const choose = page.getByRole('button', { name: 'Choose an outlet' });
  await expect(choose).toBeVisible();
  await standIn.on('fetch_outlet_list', {});
  await choose.click();
  await page.getByRole('button', { name: 'Mumbai' }).click();
  await page.getByRole('link', { name: 'Bandra' }).click();
  await expect(pill(page, 'Bandra')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Bestsellers' })).toBeVisible();
});
