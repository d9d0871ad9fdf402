import type { Page } from '@playwright/test';
import { expect, lunchtime, type StandIn, test } from './guest.ts';
import { gatewayOf, gatewayPage, openPaymentOptions, typeCard, upiApp, ways, withCart } from './paying.ts';

const cart = (taken: number[]) => ({
  lines: [{ thing: 'cart 8101', owed: 514.9, taken, orders: [expect.any(Number)] }],
  complaints: [],
});

const expectOrder = async (page: Page, standIn: StandIn, { isCash = false } = {}) => {
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  expect(await standIn.books()).toEqual(cart(isCash ? [] : [514.9]));
};

for (const [way, choose] of Object.entries(ways))
  test(`a cart is paid by ${way} and becomes one order`, async ({ page, openApp, phone }) => {
    const standIn = await openApp(withCart);
    await openPaymentOptions(page, phone);
    await choose(page, standIn);
    await gatewayOf(page, way).getByRole('button', { name: 'Pay', exact: true }).click();
    await expectOrder(page, standIn);
  });

test('a declined payment leads back to the other ways to pay', async ({ page, openApp, phone }) => {
  const standIn = await openApp(withCart);
  await openPaymentOptions(page, phone);
  await page.getByRole('button', { name: 'Add a new card' }).click();
  await typeCard(page, '4000000000000002');
  await expect(page.getByText('Your bank has declined this card')).toBeVisible();
  await page.getByRole('button', { name: 'TRY OTHERS' }).click();

  await ways['UPI app'](page);
  await upiApp(page).getByRole('button', { name: 'Decline' }).click();
  await expect(page.getByText('Transaction failed')).toBeVisible();
  await page.getByRole('button', { name: 'TRY OTHERS' }).click();

  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await page.getByRole('button', { name: 'Place order' }).click();
  await expectOrder(page, standIn, { isCash: true });
});

test('who closes the page of the bank can try again', async ({ page, openApp, phone }) => {
  const standIn = await openApp(withCart);
  await openPaymentOptions(page, phone);
  await ways['net banking'](page);
  await gatewayPage(page).getByRole('button', { name: 'Decline' }).waitFor();
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'RETRY' }).click();
  await gatewayPage(page).getByRole('button', { name: 'Pay', exact: true }).click();
  await expectOrder(page, standIn);
});

test('a card that is charged at once shows its receipt first', async ({ page, openApp, phone }) => {
  const standIn = await openApp(withCart);
  await openPaymentOptions(page, phone);
  await page.getByRole('button', { name: 'Add a new card' }).click();
  await typeCard(page, '4242424242424242');
  await expect(gatewayPage(page).getByText('Your card was charged')).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expectOrder(page, standIn);
});

test('a line that drops after the payment costs nobody a second one', async ({ page, openApp, phone }) => {
  const standIn = await openApp(withCart);
  await openPaymentOptions(page, phone);
  await ways['saved card'](page);
  await gatewayPage(page).getByText('Other ways this can end').click();
  await gatewayPage(page).getByRole('button', { name: 'Pay; the line then drops' }).click();
  await expect(page.getByText('We have no confirmation of your payment yet.')).toBeVisible();
  await page.getByRole('button', { name: 'RETRY' }).click();
  await expectOrder(page, standIn);
});

test('an order whose answer got lost is not placed twice', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...withCart, faults: { create_order: { loseReply: true, times: 1 } } });
  await openPaymentOptions(page, phone);
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await page.getByRole('button', { name: 'Place order' }).click();
  await expect(page.getByText('We have no confirmation of your order yet.')).toBeVisible();
  await page.getByRole('button', { name: 'RETRY' }).click();
  await expectOrder(page, standIn, { isCash: true });
});

test('six minutes in a UPI app lose no payment', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...withCart, time: lunchtime });
  await openPaymentOptions(page, phone);
  await ways['UPI app'](page);
  const pay = upiApp(page).getByRole('button', { name: 'Pay', exact: true });
  await pay.waitFor();
  await page.clock.fastForward('06:00');
  await pay.click();
  await expectOrder(page, standIn);
});

test('a paid cart whose order is late can be left, and is recognised at home', async ({ page, openApp, phone }) => {
  const change = { payments: { manners: { unmade: 1000 } } };
  const standIn = await openApp({ ...withCart, time: lunchtime, change });
  await openPaymentOptions(page, phone);
  await ways['saved UPI id'](page);
  await gatewayPage(page).getByRole('button', { name: 'Pay', exact: true }).click();
  await expect(page.getByText('Creating your order')).toBeVisible();
  await page.clock.runFor('01:05');
  await expect(page.getByText('We have no confirmation of your order yet.')).toBeVisible();

  await standIn.catchUp();
  await page.getByRole('button', { name: 'Go home' }).click();
  await expect(page.getByText('Riverfront')).toBeVisible();
  await expect(page.getByText('View Cart')).toBeHidden();
  expect(await standIn.books()).toEqual(cart([514.9]));
});
