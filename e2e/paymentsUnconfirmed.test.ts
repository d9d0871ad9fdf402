import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { expect, lunchtime, type StandIn, test } from './guest.ts';
import { pill } from './home.ts';
import { gatewayPage, guestWithCart, openPaymentOptions, payButton, payWith, typeCard, upiApp } from './paying.ts';

// Payments whose outcome is unknown, for example because the guest closed the page or the app.

const unconfirmed = 'We have no confirmation of your payment yet.';

const expectOnePayment = async (page: Page, standIn: StandIn) => {
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  const line = { purchase: 'cart 8101', owed: 514.9, taken: [514.9], orders: [expect.any(Number)] };
  expect(await standIn.books()).toEqual({ lines: [line], complaints: [] });
};

test("a card payment approved in the bank's app is charged only once, even if the order is late", async ({
  page,
  openApp,
  phone,
}) => {
  const change = { payments: { confirmAfter: { platform: 2 } } };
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

test("a payment on the gateway's own page becomes an order even if the gateway confirms it late", async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp({ ...guestWithCart, change: { payments: { confirmAfter: { hostedGateway: 1 } } } });
  await openPaymentOptions(page, phone);
  await payWith['hosted page'](page);
  await payButton(gatewayPage(page)).click();
  await expectOnePayment(page, standIn);
});

test('a guest who closes the app during a payment is warned before paying again', async ({ page, openApp, phone }) => {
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

test('home announces the order of a paid cart, however late it is created', async ({ page, openApp, phone }) => {
  const change = { payments: { confirmAfter: { platform: null } } };
  const standIn = await openApp({ ...guestWithCart, time: lunchtime, change });
  await openPaymentOptions(page, phone);
  await payWith['UPI app'](page);
  await payButton(upiApp(page)).click();
  await expect(page.getByText('Creating your order')).toBeVisible();
  await page.clock.runFor('01:05');
  await page.getByRole('button', { name: 'Back to home' }).click();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await expect(page.getByText('View Cart')).toBeHidden();
  await page.reload();
  await expect(page.getByText('₹514.90 paid. Confirming your order.')).toBeVisible();
  await page.clock.runFor('00:20');
  await standIn.change({ payments: { confirmAfter: { platform: 0 } } });
  await page.clock.runFor('00:10');
  await expect(page.getByText('Order placed')).toBeVisible();
  expect((await standIn.books()).complaints).toEqual([]);
});

test('a bill is charged only once if the response to the charge is lost', async ({ page, openApp }) => {
  const faults = {
    stripe_fresh_payment_for_bill_payment: { loseReply: true, times: 1 },
    get_past_bill_payments: { status: 503 },
  };
  // With `time`, the phone and the server have different dates, which must not matter.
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

test("a paid pass can't be bought again before the server has recorded the payment", async ({ page, openApp }) => {
  const change = { payments: { confirmAfter: { platform: null } } };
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
