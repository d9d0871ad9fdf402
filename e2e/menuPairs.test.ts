import { expect, test } from './guest.ts';
import { addButton, cartBar, openCategory, openSearch, scrollTo } from './menu.ts';

test('the cheaper dish of a pair is free', async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await openCategory(page, 'Two for One');
  await addButton(page, 'Jaggery Doughnut').click();
  const sheet = page.getByRole('dialog', { name: 'Second dish here' });
  await expect(sheet).toContainText('Jaggery Doughnut₹99');
  await expect(sheet.getByRole('button', { name: 'Add' })).toBeDisabled();

  await addButton(page, 'Rose Cupcake').click();
  await expect(sheet).toContainText('Jaggery DoughnutFREE');
  const colourBehindSystemBar = () =>
    page.evaluate(() => getComputedStyle(document.elementFromPoint(5, innerHeight - 5)!).backgroundColor);
  await expect.poll(colourBehindSystemBar).toBe('rgba(0, 0, 0, 0.53)');
  await sheet.getByRole('button', { name: 'Add' }).click();
  await expect(sheet).toBeHidden();
  await expect.poll(colourBehindSystemBar).toBe('rgba(0, 0, 0, 0)');
  await expect(cartBar(page)).toContainText('2 in your cart');
  // The dish can still be added, which starts a new pair.
  await expect(addButton(page, 'Jaggery Doughnut')).toBeVisible();
});

test('adding a dish that is only sold in a pair opens the category of the second dish', async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await openCategory(page, 'Sweet Endings');
  await scrollTo(page, 'Cookie for Your Cup');
  await addButton(page, 'Cookie for Your Cup').click();
  await expect(page.getByRole('heading', { name: 'Drinks' })).toBeVisible();
  const sheet = page.getByRole('dialog', { name: 'Second dish here' });
  await sheet.getByRole('button', { name: 'Clear' }).click();
  await expect(page.getByRole('heading', { name: 'Sweet Endings' })).toBeVisible();
  await expect(cartBar(page)).toBeHidden();

  await scrollTo(page, 'Cookie for Your Cup');
  await addButton(page, 'Cookie for Your Cup').click();
  await addButton(page, 'Tender Coconut Cooler').click();
  await expect(sheet).not.toContainText('FREE');
  await sheet.getByRole('button', { name: 'Add' }).click();
  await expect(cartBar(page)).toContainText('2 in your cart₹178');

  // Removing one dish of a pair removes the other.
  await scrollTo(page, 'Cookie for Your Cup');
  await page.getByRole('button', { name: 'Decrease quantity' }).click();
  await expect(cartBar(page)).toBeHidden();
});

test('going back abandons an unfinished pair', async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await openCategory(page, 'Sweet Endings');
  await scrollTo(page, 'Cookie for Your Cup');
  await addButton(page, 'Cookie for Your Cup').click();
  await expect(page.getByRole('heading', { name: 'Drinks' })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await openCategory(page, 'Drinks');
  await expect(page.getByRole('dialog', { name: 'Second dish here' })).toHaveCount(0);
  await addButton(page, 'Tender Coconut Cooler').click();
  await expect(cartBar(page)).toContainText('1 in your cart');
});

test('dishes found by the search get the offers of their own category', async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  const sheet = page.getByRole('dialog', { name: 'Second dish here' });
  await openCategory(page, 'Two for One');
  const box = await openSearch(page);
  await box.fill('tender coconut');
  await addButton(page, 'Tender Coconut Cooler').click();
  await expect(page.getByRole('group', { name: 'Quantity' })).toHaveText('1');
  await box.fill('cookie for');
  // A double tap must not pair the dish with itself.
  await addButton(page, 'Cookie for Your Cup').dblclick();
  await expect(page.getByRole('heading', { name: 'Drinks' })).toBeVisible();
  await addButton(page, 'Tender Coconut Cooler').click();
  await expect(sheet).toContainText('Tender Coconut Cooler₹119');
  await expect(sheet).toContainText('Cookie for Your Cup₹59');
  await sheet.getByRole('button', { name: 'Clear' }).click();

  await openSearch(page);
  await box.fill('jaggery');
  await addButton(page, 'Jaggery Doughnut').click();
  await expect(page.getByRole('heading', { name: 'Two for One' })).toBeVisible();
  await addButton(page, 'Rose Cupcake').click();
  await expect(sheet).toContainText('Jaggery DoughnutFREE');
  await sheet.getByRole('button', { name: 'Add' }).click();
  await cartBar(page).click();
  await expect(page.getByText('You saved ₹99.')).toBeVisible();
});
