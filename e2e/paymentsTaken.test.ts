import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { expect, lunchtime, type StandIn, test } from './guest.ts';
import { modeTab } from './home.ts';
import { logIn } from './logIn.ts';
import { gatewayPage, guestWithCart, openPaymentOptions, payButton, payWith, upiApp } from './paying.ts';
import { stopClock } from './clock.ts';
import { waitUntilIdle } from './waitUntilIdle.ts';

// What the guest sees after paying, even if the confirmation or the order comes late.

const unconfirmed = 'We have no confirmation of your payment yet.';

const expectOnePayment = async (page: Page, standIn: StandIn) => {
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  expect(await standIn.books()).toMatchObject({
    lines: [{ taken: [514.9], orders: [expect.any(Number)] }],
    complaints: [],
  });
};

test('a slow UPI payment is still checked after the guest opens the home screen', async ({ page, openApp, phone }) => {
  const change = { payments: { confirmAfter: { gateway: 1000, platform: 1000 } } };
  const standIn = await openApp({ ...guestWithCart, time: lunchtime, change });
  await openPaymentOptions(page, phone);
  await payWith['UPI app'](page);
  await payButton(upiApp(page)).click();
  await expect(page.getByTitle('UPI app')).toBeHidden();
  await page.clock.runFor('00:11');
  await page.getByRole('button', { name: 'RETRY' }).click();
  await answerAlert(page, 'only if you have not paid', 'Cancel');
  await page.clock.runFor('01:02');
  await page.getByRole('button', { name: 'Back to home' }).click();
  await expect(page.getByText('View cart')).toBeVisible();
  await page.clock.runFor('01:10');

  await phone.send('url', 'grubvella://payment-option-screen?');
  await expect(page.getByText(unconfirmed)).toBeVisible();
  await standIn.change({ payments: { confirmAfter: { gateway: 0, platform: 0 } } });
  await page.clock.runFor('00:10');
  await expectOnePayment(page, standIn);
});

test('a guest who opens a link to a table after paying still sees that their order was placed', async ({
  page,
  openApp,
  phone,
}) => {
  const change = { payments: { confirmAfter: { platform: null } } };
  const standIn = await openApp({ ...guestWithCart, time: lunchtime, change });
  await openPaymentOptions(page, phone);
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByText('Creating your order')).toBeVisible();
  await phone.send('url', 'grubvella://tableIdRIVER1');
  await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
  await standIn.change({ payments: { confirmAfter: { platform: 0 } } });
  await page.clock.runFor('00:30');
  await expect(page.getByText('Order placed')).toBeVisible();
});

test('a guest who opens a link to a table while placing a delivery order stays at that table', async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp({ ...guestWithCart, time: lunchtime, faults: { create_order: { hold: true } } });
  await openPaymentOptions(page, phone);
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await page.getByRole('button', { name: 'Place order' }).click();
  await expect.poll(() => standIn.requests('create_order')).toHaveLength(1);
  await phone.send('url', 'grubvella://tableIdRIVER1');
  await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
  await standIn.release('create_order');
  await expect(page.getByText('Order placed')).toBeVisible();
  await page.getByRole('tab', { name: 'Home', selected: true }).click();
  await expect(page.getByRole('heading', { name: 'Browse from' })).toBeVisible();
});

test("a payment approved in the bank's app isn't reported as failed if the guest closes the bank's page", async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp({ ...guestWithCart, change: { payments: { confirmAfter: { gateway: 1000 } } } });
  await openPaymentOptions(page, phone);
  await payWith['net banking'](page);
  await payButton(gatewayPage(page)).waitFor();
  const [transaction] = (await standIn.state()).payments.transactions;
  await page.request.post(new URL(`/gateway/${transaction!.id}/upi-app/paid`, standIn.app).href);
  await page.getByRole('button', { name: 'Close' }).click();
  await answerAlert(page);
  await expect(page.getByText(unconfirmed)).toBeVisible();
  await standIn.change({ payments: { confirmAfter: { gateway: 0 } } });
  await expectOnePayment(page, standIn);
});

test('a guest learns that their paid order was refused', async ({ page, openApp, phone }) => {
  const standIn = await openApp({
    ...guestWithCart,
    faults: { check_order_status: { refuse: 'The outlet has closed' } },
  });
  await openPaymentOptions(page, phone);
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByText('The outlet has closed')).toContainText('You have already paid for this cart');
  await page.getByRole('button', { name: 'TRY OTHERS' }).click();
  await expect(page.getByText('₹514.90 paid, but not ordered.')).toBeVisible();
  await page.getByRole('button', { name: 'Call the outlet' }).click();
  await expect.poll(phone.state).toMatchObject({ openedUrls: ['tel:+9179 5550 0101'] });
  expect((await standIn.books()).complaints).toEqual([]);
});

test('an expired pass can be bought again on the same day', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, isLoggedIn: true });
  const buyPass = async () => {
    await page.getByRole('tab', { name: 'Offers' }).click();
    await page.getByRole('button', { name: /Buy the pass/ }).click();
    await payWith['saved UPI id'](page);
    await payButton(gatewayPage(page)).click();
    await expect(page.getByRole('heading', { name: 'Payment completed' })).toBeVisible();
    await page.getByRole('button', { name: 'Close' }).click();
  };
  await buyPass();
  await page.getByRole('tab', { name: 'Offers' }).click();
  await expect(page.getByRole('button', { name: /Buy the pass/ })).toBeHidden();
  await standIn.change({ guest: { hasVoucherPass: false } });
  await page.reload();
  await buyPass();
  expect((await standIn.books()).lines).toMatchObject([{ taken: [199, 199] }]);
});

test("a bill's receipt appears as soon as the bank confirms the payment", async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, time: lunchtime });
  await page.getByRole('tab', { name: 'Pay' }).click();
  await page.getByRole('textbox', { name: 'Total bill amount' }).fill('1000');
  await page.getByRole('button', { name: /Pay now/i }).click();
  await payWith['saved UPI id'](page);
  const pay = payButton(gatewayPage(page));
  await pay.waitFor();
  // The app polls only when the loop below advances its clock.
  await stopClock(page);
  await pay.click();
  await expect.poll(async () => (await standIn.books()).lines).toMatchObject([{ taken: [900] }]);
  const receipt = page.getByRole('heading', { name: 'Payment completed' });
  // Allows the app two seconds on its own clock, but gives the responses more time on a busy machine.
  for (let steps = 0; steps < 20 && !(await receipt.isVisible()); steps += 1) {
    await page.clock.runFor(100);
    await waitUntilIdle(page, standIn);
  }
  await expect(receipt).toBeVisible();
});

test('the offers tab notices when the payment for a pass is confirmed', async ({ page, openApp, phone }) => {
  const change = { payments: { confirmAfter: { gateway: 1000, platform: 1000 } } };
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, time: lunchtime, change });
  const buy = page.getByRole('button', { name: /Buy the pass/ });
  await page.getByRole('tab', { name: 'Offers' }).click();
  await buy.click();
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByText('One moment, please…')).toBeVisible();
  await phone.send('url', 'grubvella://offers?');
  await expect(buy).toBeVisible();
  await standIn.catchUp();
  await page.clock.runFor('00:06');
  await expect(buy).toBeHidden();
});

for (const method of ['saved UPI id', 'new card'] as const)
  test(`a guest whose login expires while paying with a ${method} finds the order after logging in`, async ({
    page,
    openApp,
    phone,
  }) => {
    const standIn = await openApp({ ...guestWithCart, time: lunchtime });
    await openPaymentOptions(page, phone);
    await payWith[method](page);
    await payButton(gatewayPage(page)).waitFor();
    await standIn.change({ guest: { token: 'on-another-phone' } });
    await payButton(gatewayPage(page)).click();
    await logIn(page, standIn);
    await expect(page.getByText('Order placed')).toBeVisible();
    await expect(page.getByText('View cart')).toBeHidden();
  });
