import { menuOf } from '../stand-in/restaurant/menu/menu.ts';
import { modeIds } from '../stand-in/restaurant/outlets.ts';
import { expect, lunchtime, test } from './guest.ts';
import { chooseTakeaway } from './home.ts';
import { addButton, cartBar, openCategory } from './menu.ts';

/** Every dish costs 20 rupees less for takeaway. */
const menusWithCheaperTakeaway = () => {
  const { items = [] } = menuOf(1, [modeIds.delivery, modeIds.takeaway, modeIds.fine_dine]);
  for (const detail of items.flatMap((item) => item.item_ordering_mode_details ?? []))
    if (detail.restaurant_ordering_mode_id === modeIds.takeaway) detail.price = Number(detail.price) - 20;
  return { 1: { items } };
};

test('changing the ordering mode updates the prices in the menu and the cart', async ({ page, openApp }) => {
  await openApp({ isReturning: true, time: lunchtime, change: { menus: menusWithCheaperTakeaway() } });

  await openCategory(page, 'Drinks');
  await expect(page.getByText('₹119')).toBeVisible();
  await addButton(page, 'Tender Coconut Cooler').click();
  await expect(cartBar(page)).toContainText('₹119');

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await chooseTakeaway(page);
  await openCategory(page, 'Drinks');
  await expect(page.getByText('₹99').first()).toBeVisible();
  await expect(cartBar(page)).toContainText('₹99');
});

test('an open category switches to takeaway prices when the outlet stops delivering', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, time: lunchtime, change: { menus: menusWithCheaperTakeaway() } });
  await openCategory(page, 'Drinks');
  await addButton(page, 'Tender Coconut Cooler').click();
  const [riverfront] = Object.values((await standIn.state()).outlets);
  const ordering_modes_tabs = riverfront?.ordering_modes_tabs?.filter(({ tab }) => tab !== 'delivery');
  await standIn.change({ outlets: { 1: { ordering_modes_tabs } } });
  await standIn.on('fetch_outlet_detail', { hold: true, times: 1 });
  await cartBar(page).click();
  await expect.poll(async () => (await standIn.requests('create_cart')).length).toBe(1);
  await page.keyboard.press('Escape');
  await standIn.release('fetch_outlet_detail');
  await expect(cartBar(page)).toContainText('₹99');
  await expect(page.getByText('₹99').first()).toBeVisible();
  await expect(page.getByText('₹119')).toHaveCount(0);
});

test('a link opens a hidden category with its discount', async ({ page, openApp, phone }) => {
  await openApp({ isReturning: true, time: lunchtime });
  await expect(page.getByRole('button', { name: /^Drinks/i })).toBeVisible();
  await expect(page.getByText('Monsoon Specials')).toHaveCount(0);
  await phone.send('url', 'grubvella://category-detail-screen?category_id=22');
  await addButton(page, 'Charcoal Corn').click();
  await expect(cartBar(page)).toContainText('₹107.10');
  await expect(page.getByText('Pepper Chicken Broth')).toHaveCount(0);

  // Switching to takeaway in the cart doesn't close the category.
  await cartBar(page).click();
  await chooseTakeaway(page);
  await expect(page.getByRole('heading', { name: 'Bill details' })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Monsoon Specials' })).toBeVisible();
});
