import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { expect, lunchtime, type StandIn, test } from './guest.ts';
import { pill } from './home.ts';
import { gatewayPage, openPaymentOptions, payButton, typeCard, upiApp, payWith, guestWithCart } from './paying.ts';

// Payments of which nobody has said how they went: the guest closes a page, leaves, or ends the app.

const unconfirmed = 'We have no confirmation of your payment yet.';

const expectOnePayment = async (page: Page, standIn: StandIn) => {
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  const line = { thing: 'cart 8101', owed: 514.9, taken: [514.9], orders: [expect.any(Number)] };
  expect(await standIn.books()).toEqual({ lines: [line], complaints: [] });
};

test('a card that was confirmed in the app of the bank is never charged again, however slow the restaurant is', async ({
  page,
  openApp,
  phone,
}) => {
  const change = { payments: { manners: { unmade: 2 } } };
  const standIn = await openApp({ ...guestWithCart, change });
  await openPaymentOptions(page, phone);
  await payWith['saved card'](page);
  await gatewayPage(page).getByRole('button', { name: 'Decline' }).waitFor();
  const [transaction] = (await standIn.state()).payments.transactions;
  await page.request.post(new URL(`/gateway/${transaction!.id}/upi-app/paid`, standIn.app).href);
  await page.getByRole('button', { name: 'Close' }).click();
  await answerAlert(page);
  await expectOnePayment(page, standIn);
});

test('a hosted page whose gateway is slow to say yes has not failed', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...guestWithCart, change: { payments: { manners: { hostedPending: 1 } } } });
  await openPaymentOptions(page, phone);
  await payWith['hosted page'](page);
  await payButton(gatewayPage(page)).click();
  await expectOnePayment(page, standIn);
});

test('who ends the app in the middle of a payment is warned before they pay again', async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp({ ...guestWithCart, faults: { check_order_status: { status: 503 } } });
  await openPaymentOptions(page, phone);
  await payWith['saved card'](page);
  await gatewayPage(page).getByRole('button', { name: 'Decline' }).waitFor();
  await page.reload();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://payment-option-screen?');
  await expect(page.getByText(unconfirmed)).toBeVisible();

  const [transaction] = (await standIn.state()).payments.transactions;
  await page.request.post(new URL(`/gateway/${transaction!.id}/upi-app/paid`, standIn.app).href);
  await standIn.on('check_order_status', {});
  await expectOnePayment(page, standIn);
});

test('a paid cart is gone with the way home, and its order is noticed there whenever it comes', async ({
  page,
  openApp,
  phone,
}) => {
  const change = { payments: { manners: { unmade: null } } };
  const standIn = await openApp({ ...guestWithCart, time: lunchtime, change });
  await openPaymentOptions(page, phone);
  await payWith['UPI app'](page);
  await payButton(upiApp(page)).click();
  await expect(page.getByText('Creating your order')).toBeVisible();
  await page.clock.runFor('01:05');
  await page.getByRole('button', { name: 'Go home' }).click();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await expect(page.getByText('View Cart')).toBeHidden();
  await page.reload();
  await expect(page.getByText('₹514.90 paid. Confirming your order.')).toBeVisible();
  await page.clock.runFor('00:20');
  await standIn.change({ payments: { manners: { unmade: 0 } } });
  await page.clock.runFor('00:10');
  await expect(page.getByText('Order placed')).toBeVisible();
  expect((await standIn.books()).complaints).toEqual([]);
});

test('a bill whose charge was never answered is not paid again, whatever the guest presses', async ({
  page,
  openApp,
}) => {
  const faults = {
    stripe_fresh_payment_for_bill_payment: { loseReply: true, times: 1 },
    get_past_bill_payments: { status: 503 },
  };
  // The phone's clock is wrong by months.
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, time: lunchtime, faults });
  const openBill = async () => {
    await page.getByRole('tab', { name: 'Pay' }).click();
    await page.getByRole('textbox', { name: 'Total bill amount' }).fill('1000');
    await page.getByRole('button', { name: /Pay now/i }).click();
  };
  await openBill();
  for (let visit = 0; visit < 2; visit += 1) {
    await page.getByRole('button', { name: 'Add a new card' }).click();
    await typeCard(page, '4242424242424242');
    await expect(page.getByText(unconfirmed)).toBeVisible();
    await page.getByRole('button', { name: 'TRY OTHERS' }).click();
  }
  await page.reload();
  await openBill();
  await standIn.on('get_past_bill_payments', {});
  await page.getByRole('button', { name: 'Add a new card' }).click();
  await typeCard(page, '4242424242424242');
  await expect(page.getByRole('heading', { name: 'Payment completed' })).toBeVisible();
  expect(await standIn.books()).toMatchObject({ lines: [{ owed: 900, taken: [900] }], complaints: [] });
});

test('a pass that was paid for is not sold again while the restaurant has not written it down', async ({
  page,
  openApp,
}) => {
  const change = { payments: { manners: { unmade: null } } };
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, change });
  const openPass = async () => {
    await page.getByRole('tab', { name: 'Offers' }).click();
    await page.getByRole('button', { name: /Buy the pass/ }).click();
  };
  await openPass();
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByRole('heading', { name: 'Payment completed' })).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();

  await openPass();
  await page.getByRole('button', { name: 'Close' }).click();
  expect(await standIn.books()).toMatchObject({ lines: [{ owed: 199, taken: [199] }], complaints: [] });
});
