import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { expect, lunchtime, test } from './guest.ts';
import { gatewayPage, openPaymentOptions, payButton, upiApp, payWith, guestWithCart } from './paying.ts';

// Most guests who leave a payment have not paid, and want another way to pay at once.

const goBackWithoutPaying = async (page: Page, way: string) => {
  if (way === 'UPI app') {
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
const nobodyKnows = { fetch_paytm_transaction_status: never, hdfc_payment_status: never, check_order_status: never };

for (const [way, choose] of Object.entries(payWith))
  test(`who has not paid by ${way} has another way after two presses, whoever is silent`, async ({
    page,
    openApp,
    phone,
  }) => {
    const standIn = await openApp({ ...guestWithCart, time: lunchtime, faults: nobodyKnows });
    await openPaymentOptions(page, phone);
    await choose(page, standIn);
    await goBackWithoutPaying(page, way);
    const sheet = page.getByRole('dialog', { name: 'We have no confirmation of your payment yet.' });
    await expect(sheet).toContainText('If you have paid, just wait.');
    await expect(sheet).not.toContainText('To pay');
    await expect(page.getByText(/Checking your payment|One moment/).filter({ visible: true })).toHaveCount(0);

    await page.getByRole('button', { name: 'TRY OTHERS' }).click();
    await page.getByRole('radio', { name: 'Cash on delivery' }).click();
    const order = page.getByRole('button', { name: 'Place order' });
    await expect(order).toBeEnabled({ timeout: 2000 });
    await order.click();
    await page.clock.runFor('00:06');
    await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
    expect(await standIn.books()).toMatchObject({
      lines: [{ taken: [], orders: [expect.any(Number)] }],
      complaints: [],
    });
  });

test('who has not paid one way and is declined in the next is not told to wait', async ({ page, openApp, phone }) => {
  await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await payWith['net banking'](page);
  await goBackWithoutPaying(page, 'net banking');
  await page.getByRole('button', { name: 'TRY OTHERS' }).click();
  await payWith['UPI app'](page);
  await upiApp(page).getByRole('button', { name: 'Decline' }).click();
  await expect(page.getByRole('dialog', { name: 'Your bank has not approved this payment.' })).toBeVisible();
});

test('a bank’s check of a card is opened again in place of a new charge', async ({ page, openApp, phone }) => {
  const standIn = await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await payWith['saved card'](page);
  await goBackWithoutPaying(page, 'saved card');
  await page.getByRole('button', { name: 'RETRY' }).click();
  await payButton(gatewayPage(page)).click();
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  expect(await standIn.requests('stripe_pay_with_saved_payment_card')).toHaveLength(1);
});

test('a charge that got lost blocks no other way to pay, though the gateway answers without a status', async ({
  page,
  openApp,
  phone,
}) => {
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

test('a gateway that sends no page has confirmed nothing', async ({ page, openApp, phone }) => {
  const faults = {
    process_paytm_transaction: { reply: { process_transaction: null } },
    stripe_pay_with_saved_payment_card: { reply: { paymentInstanceResponse: null } },
    check_order_status: { status: 503 },
  };
  await openApp({ ...guestWithCart, faults });
  await openPaymentOptions(page, phone);
  for (const way of ['saved UPI id', 'saved card'] as const) {
    await payWith[way](page);
    await expect(page.getByText('We have no confirmation of your payment yet.')).toBeVisible();
    await page.getByRole('button', { name: 'TRY OTHERS' }).click();
  }
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await page.getByRole('button', { name: 'Place order' }).click();
  // The card may have been charged, and the guest can't know: there is no order until somebody has said no.
  await expect(page.getByText('We have no confirmation of your payment yet.')).toBeVisible();
});

test('who has not paid goes on with the same cart, whose coupons stay', async ({ page, openApp, phone }) => {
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
