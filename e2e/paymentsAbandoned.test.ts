import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { expect, lunchtime, test } from './guest.ts';
import { gatewayPage, guestWithCart, openPaymentOptions, payButton, payWith, upiApp } from './paying.ts';
import { stopClock } from './clock.ts';

// Most guests who leave a payment haven't paid, and want to use another method straight away.

const goBackWithoutPaying = async (page: Page, method: string) => {
  if (method === 'UPI app') {
    await upiApp(page).getByRole('button', { name: 'Go back without paying' }).click();
    await expect(page.getByTitle('UPI app')).toBeHidden();
    await page.clock.runFor('00:11');
  } else {
    await payButton(gatewayPage(page)).waitFor();
    await page.getByRole('button', { name: 'Close' }).click();
    await answerAlert(page);
  }
};

const never = { never: true };
const noStatus = { fetch_paytm_transaction_status: never, hdfc_payment_status: never, check_order_status: never };

for (const [method, choose] of Object.entries(payWith))
  test(`a guest who leaves a payment can choose cash at once (payment method: ${method})`, async ({
    page,
    openApp,
    phone,
  }) => {
    const standIn = await openApp({ ...guestWithCart, time: lunchtime, faults: noStatus });
    await openPaymentOptions(page, phone);
    await choose(page, standIn);
    await goBackWithoutPaying(page, method);
    const sheet = page.getByRole('dialog', { name: 'We have no confirmation of your payment yet.' });
    await expect(sheet).toContainText('If you have already paid, please wait.');
    await expect(sheet).not.toContainText('To pay');
    await expect(page.getByText(/Checking your payment|One moment/).filter({ visible: true })).toHaveCount(0);

    // The guest must be able to order after a second on the app's clock, without waiting for the payment's status.
    await stopClock(page);
    await page.getByRole('button', { name: 'TRY OTHERS' }).click();
    await page.clock.runFor(1000);
    await page.getByRole('radio', { name: 'Cash on delivery' }).click();
    const order = page.getByRole('button', { name: 'Place order' });
    await expect(order).toBeEnabled();
    await page.clock.resume();
    await order.click();
    await page.clock.runFor('00:06');
    await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
    expect(await standIn.books()).toMatchObject({
      lines: [{ taken: [], orders: [expect.any(Number)] }],
      complaints: [],
    });
  });

test('a payment is reported as declined even if the guest has abandoned an earlier one', async ({
  page,
  openApp,
  phone,
}) => {
  await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await payWith['net banking'](page);
  await goBackWithoutPaying(page, 'net banking');
  await page.getByRole('button', { name: 'TRY OTHERS' }).click();
  await payWith['UPI app'](page);
  await upiApp(page).getByRole('button', { name: 'Decline' }).click();
  await expect(page.getByRole('dialog', { name: 'Your bank has not approved this payment.' })).toBeVisible();
});

test("retrying a card payment reopens the bank's page instead of charging again", async ({ page, openApp, phone }) => {
  const standIn = await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await payWith['saved card'](page);
  await goBackWithoutPaying(page, 'saved card');
  await page.getByRole('button', { name: 'RETRY' }).click();
  await payButton(gatewayPage(page)).click();
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  expect(await standIn.requests('stripe_pay_with_saved_payment_card')).toHaveLength(1);
});

test("a lost response to a charge doesn't block other payment methods", async ({ page, openApp, phone }) => {
  const faults = {
    process_paytm_transaction: { loseReply: true, times: 1 },
    fetch_paytm_transaction_status: { reply: { transaction_status: null } },
  };
  const standIn = await openApp({ ...guestWithCart, faults });
  await openPaymentOptions(page, phone);
  await payWith['saved UPI id'](page);
  await page.getByRole('button', { name: 'TRY OTHERS' }).click();
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await page.getByRole('button', { name: 'Place order' }).click();
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  expect((await standIn.books()).complaints).toEqual([]);
});

test('a payment stays unconfirmed if the gateway sends no page', async ({ page, openApp, phone }) => {
  const faults = {
    process_paytm_transaction: { reply: { process_transaction: null } },
    stripe_pay_with_saved_payment_card: { reply: { paymentInstanceResponse: null } },
    check_order_status: { status: 503 },
  };
  await openApp({ ...guestWithCart, faults });
  await openPaymentOptions(page, phone);
  for (const method of ['saved UPI id', 'saved card'] as const) {
    await payWith[method](page);
    await expect(page.getByText('We have no confirmation of your payment yet.')).toBeVisible();
    await page.getByRole('button', { name: 'TRY OTHERS' }).click();
  }
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await page.getByRole('button', { name: 'Place order' }).click();
  // The card may have been charged, so no cash order is placed until the card payment is known to have failed.
  await expect(page.getByText('We have no confirmation of your payment yet.')).toBeVisible();
});

test('a guest who leaves a payment keeps the same cart on the server', async ({ page, openApp, phone }) => {
  const standIn = await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await payWith['net banking'](page);
  await goBackWithoutPaying(page, 'net banking');
  await page.getByRole('button', { name: 'TRY OTHERS' }).click();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await page.getByRole('button', { name: 'Increase quantity' }).click();
  await expect(page.getByText('₹514.90')).toBeHidden();
  await expect.poll(() => standIn.requests('update_cart')).not.toHaveLength(0);
  expect(await standIn.requests('create_cart')).toHaveLength(1);
});
