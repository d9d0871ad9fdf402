import { menuOf } from '../stand-in/restaurant/menu/menu.ts';
import { expect, lunchtime, test } from './guest.ts';
import { chooseTakeaway } from './home.ts';
import { add, cartBar, openCategory } from './menu.ts';

const TAKEAWAY = 2;

test('each ordering mode has prices of its own, and the cart follows', async ({ page, openApp }) => {
  const { items = [] } = menuOf(1, [1, TAKEAWAY, 3]);
  for (const detail of items.flatMap((item) => item.item_ordering_mode_details ?? []))
    if (detail.restaurant_ordering_mode_id === TAKEAWAY) detail.price = Number(detail.price) - 20;
  await openApp({ isReturning: true, time: lunchtime, change: { menus: { 1: { items } } } });

  await openCategory(page, 'Drinks');
  await expect(page.getByText('₹119')).toBeVisible();
  await add(page, 'Tender Coconut Cooler').click();
  await expect(cartBar(page)).toContainText('₹119');

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await chooseTakeaway(page);
  await openCategory(page, 'Drinks');
  await expect(page.getByText('₹99').first()).toBeVisible();
  await expect(cartBar(page)).toContainText('₹99');
});

test('a link leads to a category that the menu hides, with its discount', async ({ page, openApp, phone }) => {
  await openApp({ isReturning: true, time: lunchtime });
  await expect(page.getByRole('button', { name: /^Drinks/i })).toBeVisible();
  await expect(page.getByText('Monsoon Specials')).toHaveCount(0);
  await phone.send('url', 'grubvella://category-detail-screen?category_id=22');
  await add(page, 'Charcoal Corn').click();
  await expect(cartBar(page)).toContainText('₹107.10');
  await expect(page.getByText('Pepper Chicken Broth')).toHaveCount(0);

  // It stays open while the guest decides in the cart to fetch the order.
  await cartBar(page).click();
  await chooseTakeaway(page);
  await expect(page.getByRole('heading', { name: 'Bill details' })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Monsoon Specials' })).toBeVisible();
});
