import { expect, test } from './guest.ts';
import { addButton, openCategory, openSearch } from './menu.ts';

test('a search result opens the dish in its category', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true });
  await openCategory(page, 'Street Bites');
  const box = await openSearch(page);
  await box.fill(' INFERNO');
  await page.getByText('Paneer Tikka Inferno').click();
  await expect(page.getByRole('tab', { name: 'Loaded', selected: true }).first()).toBeVisible();
  await expect(page.getByText('Paneer Tikka Inferno')).toBeInViewport();
  await expect
    .poll(() => standIn.analytics())
    .toContainEqual(expect.objectContaining({ name: 'search', parameters: { SEARCH_STRING: 'INFERNO' } }));
});

test('the search offers popular searches before the guest types', async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await openCategory(page, 'Street Bites');
  const box = await openSearch(page);
  await page.getByRole('button', { name: 'Burgers & Subs' }).click();
  await expect(box).toHaveValue('Burgers & Subs');
  await expect(addButton(page, 'Smoky Paneer Burger')).toBeVisible();

  await box.fill('qwxz');
  await expect(page.getByText('NOTHING FOUND!')).toBeVisible();
  await page.getByRole('button', { name: 'Clear' }).click();
  await expect(page.getByText('Popular searches')).toBeVisible();
  await expect(box).toHaveValue('');
});
