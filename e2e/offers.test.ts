import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { cartOf, openCart, owedFor } from './cart.ts';
import { expect, type StandIn, test } from './guest.ts';
import { addButton, cartBar, openCategory, scrollTo } from './menu.ts';

const popUp = (page: Page) => page.getByRole('dialog', { name: 'Discount applied' });
const applyButton = (page: Page, code: string) => page.getByRole('button', { name: `Apply ${code}`, exact: true });
const removeButton = (page: Page, code: string) => page.getByRole('button', { name: `Remove ${code}`, exact: true });

const closePopUp = async (page: Page, saved: string) => {
  await expect(popUp(page)).toContainText(saved);
  await popUp(page).getByRole('button').click();
  await expect(popUp(page)).toBeHidden();
};

const applyCoupon = async (page: Page, code: string, saved: string) => {
  await page.getByRole('button', { name: /Apply Discount/ }).click();
  await applyButton(page, code).click();
  await closePopUp(page, saved);
};

/** Checks that the app shows the amount that the server will charge. */
const expectToOwe = async (page: Page, standIn: StandIn, amount: number) => {
  await expect.poll(() => owedFor(standIn)).toBe(amount);
  await expect(page.getByText(`₹${amount}`).last()).toBeVisible();
};

test('a guest applies, replaces and removes coupons', async ({ page, openApp }) => {
  const stored = cartOf({ 'Kutchi Dabeli': 2, 'Prawn Tempura': 1 }); // ₹527 without coupons
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, stored });
  await openCart(page);
  await applyCoupon(page, 'COOLER', '₹119');
  await expect(page.getByText('Tender Coconut Cooler')).toBeVisible();
  await applyCoupon(page, 'WELCOME20', '₹100');
  await expect(removeButton(page, 'COOLER')).toBeVisible();
  await expect(page.getByText('You saved ₹219.')).toBeVisible();
  await expectToOwe(page, standIn, 463.36);

  // KITE50 isn't in the list, so the guest has to type it. It replaces the other coupons.
  await page.getByRole('button', { name: /Apply Discount/ }).click();
  const field = page.getByPlaceholder('Enter Coupon Code');
  await field.fill('KITE60');
  await field.press('Enter');
  await answerAlert(page, 'recognise this code');
  await expect(field).toHaveValue('');
  await field.fill(' kite50 ');
  await field.press('Enter');
  await closePopUp(page, '₹50');
  await expect(removeButton(page, 'WELCOME20')).toBeHidden();
  await expect(page.getByText('Tender Coconut Cooler')).toBeHidden();
  await expect(page.getByRole('button', { name: /Apply Discount/ })).toBeHidden();

  await removeButton(page, 'KITE50').click();
  await expect(page.getByText('Coupon applied')).toBeHidden();
  await expectToOwe(page, standIn, 568.36);
});

test('a coupon is applied even if the guest goes back before the server answers', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, stored: cartOf({ 'Kutchi Dabeli': 4 }) });
  await openCart(page);
  await page.getByRole('button', { name: /Apply Discount/ }).click();
  await standIn.on('apply_offer', { hold: true, times: 1 });
  await applyButton(page, 'COOLER').click();
  await phone.send('back', undefined);
  await standIn.release('apply_offer');
  await closePopUp(page, '₹119');
  await expect(removeButton(page, 'COOLER')).toBeVisible();
});

test('a coupon is removed when the cart becomes too small for it', async ({ page, openApp }) => {
  await openApp({ isReturning: true, isLoggedIn: true, stored: cartOf({ 'Kutchi Dabeli': 4 }) });
  await openCart(page);
  await applyCoupon(page, 'COOLER', '₹119');
  await page.getByRole('button', { name: 'Decrease quantity' }).first().click();
  await answerAlert(page, 'Add ₹82 more to use COOLER');
  await expect(page.getByText('Tender Coconut Cooler')).toBeHidden();
  await expect(removeButton(page, 'COOLER')).toBeHidden();
  await expect(page.getByText('₹267').first()).toBeVisible();
});

test('a guest unlocks a coupon by adding dishes and applies it in the cart', async ({ page, openApp }) => {
  await openApp({ isReturning: true, isLoggedIn: true });
  await openCategory(page, 'Street Bites');
  await scrollTo(page, 'Kutchi Dabeli');
  await addButton(page, 'Kutchi Dabeli').click();
  await expect(page.getByText('Add 2 more from Street Bites')).toBeVisible();
  const more = page.getByRole('button', { name: 'Increase quantity' });
  await more.click();
  await expect(page.getByText('Add 1 more from Street Bites')).toBeVisible();
  await more.click();
  await expect(page.getByText('Unloacked "STREET3"')).toBeVisible();

  await cartBar(page).click();
  await applyButton(page, 'STREET3').click();
  await closePopUp(page, '₹89');
  await expect(removeButton(page, 'STREET3')).toBeVisible();
  await expect(applyButton(page, 'STREET3')).toBeHidden();
});

test('a category shows how much more the guest has to order for free delivery', async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await openCategory(page, 'Bowls & Salads');
  await addButton(page, 'Rainbow Slaw').click();
  await expect(page.getByText(/Add ₹\d+ to get free delivery/)).toBeVisible();
  for (const count of [2, 3]) {
    await page.getByRole('button', { name: 'Increase quantity' }).click();
    await expect(cartBar(page)).toContainText(`${count} in your cart`);
  }
  await expect(page.getByText('Unloacked "Free Delivery"')).toBeVisible();
});

test('the discount for a pair is announced only once', async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await openCategory(page, 'Two for One');
  await addButton(page, 'Jaggery Doughnut').click();
  await addButton(page, 'Rose Cupcake').click();
  await page.getByRole('dialog', { name: 'Second dish here' }).getByRole('button', { name: 'Add' }).click();
  await cartBar(page).click();
  await closePopUp(page, '₹99');
  await expect(page.getByText('TWO4ONE', { exact: true })).toBeVisible();
  await expect(removeButton(page, 'TWO4ONE')).toBeHidden();
  await expect(page.getByText('- ₹99')).toBeVisible();
  await page.reload();
  await openCart(page);
  await expect(popUp(page)).toBeHidden();
});
