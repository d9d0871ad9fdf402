import type { Page } from '@playwright/test';
import { expect, lunchtime, test } from './guest.ts';
import { pill } from './home.ts';
import { addButton, cartBar, openCategory, scrollTo } from './menu.ts';

const sheet = (page: Page) => page.getByRole('dialog');
const choice = (page: Page, name: string) => sheet(page).getByRole('checkbox', { name });

test("a guest can't choose more add-ons for a pizza than allowed", async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await openCategory(page, 'Wood-Fired Pizza');
  await addButton(page, 'Margherita').click();
  await expect(sheet(page).getByRole('radio', { name: 'Small' })).toBeChecked();
  await sheet(page).getByRole('radio', { name: 'Medium' }).click();
  await choice(page, 'Mushrooms').click();
  await expect(sheet(page)).toContainText('Item total₹439');
  await expect(choice(page, 'Sun-dried tomato')).toBeDisabled();

  for (const dip of ['Mint chutney', 'Chilli mayo', 'Cheese dip']) await choice(page, dip).click();
  await expect(sheet(page).getByRole('alert')).toContainText('Something to dip: too many options');
  await expect(choice(page, 'Cheese dip')).not.toBeChecked();
  await expect(sheet(page)).toContainText('Item total₹484');

  // Changing the size clears the chosen add-ons.
  await sheet(page).getByRole('radio', { name: 'Small' }).click();
  await expect(choice(page, 'Mushrooms')).not.toBeChecked();
  await choice(page, 'Black olives').click();
  await page.getByRole('button', { name: 'Add Item' }).dblclick();
  await expect(cartBar(page)).toContainText('1 in your cart₹289');
});

test("a dish can't be added until its required options are chosen", async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true });
  // Require at least two dips.
  const { menus } = await standIn.state();
  const groups = (menus[1]?.restaurant_addon_group ?? []).map((group) =>
    group.id === 4 ? { ...group, min_addons: 2 } : group,
  );
  await standIn.change({ menus: { 1: { restaurant_addon_group: groups } } });
  await page.reload();
  await openCategory(page, 'Wood-Fired Pizza');
  await addButton(page, 'Margherita').click();
  await choice(page, 'Mint chutney').click();
  await page.getByRole('button', { name: 'Add Item' }).click();
  await expect(sheet(page).getByRole('alert')).toContainText(
    'Please select atleast 2 and upto 2 option(s) from Something to dip',
  );
  await choice(page, 'Cheese dip').click();
  await page.getByRole('button', { name: 'Add Item' }).click();
  await expect(cartBar(page)).toContainText('1 in your cart');
});

test('two sizes of the same dish can be customised separately in the cart', async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await openCategory(page, 'Wood-Fired Pizza');
  await addButton(page, 'Margherita').click();
  await page.getByRole('button', { name: 'Add Item' }).click();
  await page.getByRole('button', { name: 'Increase quantity' }).click();
  await sheet(page).getByRole('button', { name: 'Add new' }).click();
  await sheet(page).getByRole('radio', { name: 'Medium' }).click();
  await page.getByRole('button', { name: 'Add Item' }).click();
  await expect(cartBar(page)).toContainText('2 in your cart₹648');

  await cartBar(page).click();
  await page.getByRole('button', { name: 'Customise: Margherita' }).last().click();
  await expect(sheet(page).getByRole('radio', { name: 'Medium' })).toBeChecked();
  await sheet(page).getByRole('radio', { name: 'Large' }).click();
  await page.getByRole('button', { name: 'Update Item' }).click();
  await expect(page.getByText('Margherita (Large)')).toBeVisible();
  await expect(page.getByText('Margherita (Small)')).toBeVisible();
  await expect(page.getByText('Margherita (Medium)')).toBeHidden();
});

test('a guest can add a dish again with the same options', async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await openCategory(page, 'Burgers & Subs');
  await scrollTo(page, 'Sunny Side Bagel');
  await addButton(page, 'Sunny Side Bagel').click();
  await addButton(page, 'Cutting Chai').click();
  await page.getByRole('button', { name: 'Add Item' }).click();
  const counts = page.getByRole('group', { name: 'Quantity' });
  await expect(counts).toHaveCount(2);
  await page.getByRole('button', { name: 'Increase quantity' }).last().click();
  await expect(sheet(page)).toContainText('Repeat last choice?');
  await sheet(page).getByRole('button', { name: 'Repeat last' }).click();
  await expect(counts.last()).toHaveText('2');
});

test('the customisation sheet closes when a link opens another outlet', async ({ page, openApp, phone }) => {
  await openApp({ isReturning: true, time: lunchtime });
  await openCategory(page, 'Wood-Fired Pizza');
  await addButton(page, 'Margherita').click();
  await expect(sheet(page)).toContainText('Item total');
  // The phone's own camera opens this link after reading the code on a table.
  await phone.send('url', 'grubvella://tableIdBANDRA1');
  await expect(pill(page, 'Bandra')).toBeVisible();
  await expect(sheet(page)).toHaveCount(0);
});
