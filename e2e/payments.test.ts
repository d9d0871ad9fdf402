import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { expect, lunchtime, type Phone, type StandIn, test } from './guest.ts';
import { pill } from './home.ts';
import { addButton } from './menu.ts';
import {
  gatewayOf,
  gatewayPage,
  guestWithCart,
  openPaymentOptions,
  payButton,
  payWith,
  typeCard,
  upiApp,
} from './paying.ts';

const booksOfCart = (taken: number[]) => ({
  lines: [{ purchase: 'cart 8101', owed: 514.9, taken, orders: [expect.any(Number)] }],
  complaints: [],
});

const expectOrder = async (page: Page, standIn: StandIn, { isCash = false } = {}) => {
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  expect(await standIn.books()).toEqual(booksOfCart(isCash ? [] : [514.9]));
};

/** Approves the payment without using the bank's page in our app, which therefore stays open. */
const payInBankApp = async (page: Page, standIn: StandIn) => {
  const [transaction] = (await standIn.state()).payments.transactions;
  await page.request.post(new URL(`/gateway/${transaction!.id}/upi-app/paid`, standIn.app).href);
};

for (const [method, choose] of Object.entries(payWith))
  test(`a paid cart becomes one order (payment method: ${method})`, async ({ page, openApp, phone }) => {
    const standIn = await openApp(guestWithCart);
    await openPaymentOptions(page, phone);
    await choose(page, standIn);
    await payButton(gatewayOf(page, method)).click();
    await expectOrder(page, standIn);
  });

test('a guest can choose another payment method after a declined payment', async ({ page, openApp, phone }) => {
  const standIn = await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await page.getByRole('button', { name: 'Add a new card' }).click();
  await typeCard(page, '4000000000000002', '12 / 2040');
  await expect(page.getByText('Your bank has declined this card')).toBeVisible();
  await page.getByRole('button', { name: 'TRY OTHERS' }).click();

  await payWith['UPI app'](page);
  await upiApp(page).getByRole('button', { name: 'Decline' }).click();
  await expect(page.getByText('Transaction failed')).toBeVisible();
  await page.getByRole('button', { name: 'TRY OTHERS' }).click();

  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await page.getByRole('button', { name: 'Place order' }).click();
  await expectOrder(page, standIn, { isCash: true });
});

test("a card payment declined on the bank's page is reported as not approved", async ({ page, openApp, phone }) => {
  await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await payWith['new card'](page);
  await gatewayPage(page).getByRole('button', { name: 'Decline' }).click();
  const sheet = page.getByRole('dialog', { name: 'Your bank has not approved this payment.' });
  await expect(sheet).toContainText('If you were charged anyway, please wait.');
});

test('payment methods that are switched off are marked as unavailable', async ({ page, openApp, phone }) => {
  const standIn = await openApp(guestWithCart);
  const paymentMethods = (await standIn.state()).paymentMethods.map((method) => ({
    ...method,
    active: false,
    cash_limit_exhausted_message: method.payment_method === 'CASH_ON_DELIVERY' ? 'Cash up to ₹300 only' : null,
  }));
  await standIn.change({ paymentMethods });
  await openPaymentOptions(page, phone);
  await expect(page.getByText('Cash up to ₹300 only')).toBeVisible();
  await expect(page.getByText('Not available right now')).toHaveCount(6);
});

test("UPI apps are offered even if UPI ids aren't", async ({ page, openApp, phone }) => {
  const standIn = await openApp(guestWithCart);
  const { paymentMethods } = await standIn.state();
  await standIn.change({ paymentMethods: paymentMethods.filter(({ payment_method }) => payment_method !== 'UPI') });
  await openPaymentOptions(page, phone);
  await payWith['UPI app'](page);
  await payButton(upiApp(page)).waitFor();
});

const openPay = (_: Page, phone: Phone) => phone.send('url', 'grubvella://payment-option-screen?');
const goBack = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).last().click();
const detours: Record<string, { method: 'saved UPI id' | 'new card'; comeBack: typeof openPay | typeof goBack }> = {
  'with the Back button': { method: 'saved UPI id', comeBack: goBack },
  'through a link': { method: 'saved UPI id', comeBack: openPay },
  'to the card form': { method: 'new card', comeBack: goBack },
};
for (const [how, { method, comeBack }] of Object.entries(detours))
  test(`a dish added during a payment is included in the order after the guest returns ${how}`, async ({
    page,
    openApp,
    phone,
  }) => {
    const standIn = await openApp({ ...guestWithCart, time: lunchtime });
    await openPaymentOptions(page, phone);
    if (method === 'new card') await page.getByRole('button', { name: 'Add a new card' }).click();
    await phone.send('url', 'grubvella://category-detail-screen?category_id=14');
    await addButton(page, 'Kutchi Dabeli').click();
    await comeBack(page, phone);
    if (method === 'new card') await typeCard(page, '4000000000003220');
    else await payWith[method](page);
    await payButton(gatewayPage(page)).click();
    await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
    expect((await standIn.state()).guest.orders[0]?.cart?.cart_items).toMatchObject([{ quantity: 2 }, { quantity: 1 }]);
    expect((await standIn.books()).complaints).toEqual([]);
  });

test('a guest is taken back to the cart if the server refuses a dish they added', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...guestWithCart, time: lunchtime });
  await openPaymentOptions(page, phone);
  await phone.send('url', 'grubvella://category-detail-screen?category_id=14');
  await addButton(page, 'Kutchi Dabeli').click();
  await standIn.on('update_cart', { status: 400, refuse: 'Only two of these are left' });
  await goBack(page);
  await answerAlert(page, 'could not be updated');
  await expect(page.getByRole('heading', { name: 'Cart' })).toBeVisible();
});

test("a guest can retry after closing the bank's page", async ({ page, openApp, phone }) => {
  const standIn = await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await payWith['net banking'](page);
  await gatewayPage(page).getByRole('button', { name: 'Decline' }).waitFor();
  await page.getByRole('button', { name: 'Close' }).click();
  await answerAlert(page);
  await page.getByRole('button', { name: 'RETRY' }).click();
  await payButton(gatewayPage(page)).click();
  await expectOrder(page, standIn);
});

test("a card payment approved in the bank's app is charged only once", async ({ page, openApp, phone }) => {
  const standIn = await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await payWith['saved card'](page);
  await gatewayPage(page).getByRole('button', { name: 'Decline' }).waitFor();
  await payInBankApp(page, standIn);
  await page.getByRole('button', { name: 'Close' }).click();
  await answerAlert(page);
  await expectOrder(page, standIn);
});

for (const method of ['saved card', 'new card'] as const)
  test(`paying with a ${method} fails if the cart is empty`, async ({ page, openApp, phone }) => {
    await openApp({ isReturning: true, isLoggedIn: true });
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await phone.send('url', 'grubvella://payment-option-screen?');
    const failed = page.getByText('Transaction failed', { exact: true });
    const others = page.getByRole('button', { name: 'TRY OTHERS' });
    await others.click();
    await payWith[method](page);
    await expect(failed).toBeVisible();
    await others.click();
    await expect(page.getByRole('button', { name: 'Add a new card' })).toBeVisible();
  });

test('going back while a UPI id is being checked cancels the payment', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...guestWithCart, faults: { validate_upi_id: { hold: true } } });
  await openPaymentOptions(page, phone);
  await payWith['new UPI id'](page);
  await expect(page.getByText('One moment, please').filter({ visible: true })).toHaveCount(0);
  await page.getByRole('button', { name: 'Back' }).last().click();
  await standIn.release('validate_upi_id');
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await page.getByRole('button', { name: 'Place order' }).click();
  await expectOrder(page, standIn, { isCash: true });
  expect(await standIn.requests('process_paytm_transaction')).toEqual([]);
});

for (const [action, act] of Object.entries<(page: Page, phone: Phone) => Promise<unknown>>({
  'decides to stay on the page': async (page) => {
    await page.getByRole('button', { name: 'Close' }).click();
    await answerAlert(page, '', 'Cancel');
  },
  'returns to the app': async (_, phone) => {
    await phone.set({ appState: 'background' });
    await phone.set({ appState: 'active' });
  },
}))
  test(`a payment made in the bank's app is noticed once the guest ${action}`, async ({ page, openApp, phone }) => {
    const standIn = await openApp(guestWithCart);
    await openPaymentOptions(page, phone);
    await payWith['saved UPI id'](page);
    await payButton(gatewayPage(page)).waitFor();
    await payInBankApp(page, standIn);
    await act(page, phone);
    await expectOrder(page, standIn);
  });

test('a new UPI id is saved even if its payment is declined', async ({ page, openApp, phone }) => {
  await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await payWith['new UPI id'](page);
  await gatewayPage(page).getByRole('button', { name: 'Decline' }).click();
  await expect(page.getByText('Transaction failed')).toBeVisible();
  await page.getByRole('button', { name: 'TRY OTHERS' }).click();
  await expect(page.getByRole('radio', { name: 'meera@konkan' })).toBeVisible();
  await page.reload();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://manage-payment-screen?');
  await expect(page.getByRole('button', { name: 'meera@konkan' })).toBeVisible();
});

test('a card used for a payment stays saved until the guest deletes it', async ({ page, openApp, phone }) => {
  const standIn = await openApp({
    ...guestWithCart,
    faults: { stripe_delete_saved_payment_card: { status: 500, times: 1 } },
  });
  await openPaymentOptions(page, phone);
  await payWith['new card'](page);
  await payButton(gatewayPage(page)).click();
  await expectOrder(page, standIn);

  await phone.send('url', 'grubvella://manage-payment-screen?');
  const card = page.getByRole('button', { name: '3220' });
  const remove = async () => {
    await card.click();
    await answerAlert(page);
  };
  await remove();
  await expect(card).toBeEnabled();
  await remove();
  await expect(card).toBeHidden();
  await expect(page.getByRole('button', { name: '5454' })).toBeVisible();
});

test("saved cards are listed even if the outlet's payment options can't be loaded", async ({
  page,
  openApp,
  phone,
}) => {
  await openApp({ ...guestWithCart, faults: { fetch_outlet_payment_configurations: { refuse: 'Not here' } } });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://manage-payment-screen?');
  await expect(page.getByRole('button', { name: '5454' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Try again' })).toBeHidden();
});

test("a payment that succeeds while the guest closes the bank's page still becomes an order", async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp({
    ...guestWithCart,
    time: lunchtime,
    change: { payments: { confirmAfter: { gateway: 1000 } } },
  });
  await openPaymentOptions(page, phone);
  await payWith['net banking'](page);
  const pay = payButton(gatewayPage(page));
  await pay.waitFor();
  await page.getByRole('button', { name: 'Close' }).click();
  // The bank's page completes the payment by itself.
  await pay.evaluate((button: HTMLButtonElement) => button.form?.submit());
  await expect(pay).toBeHidden();
  await answerAlert(page);
  await expect(page.getByText('One moment, please…')).toBeVisible();
  await standIn.change({ payments: { confirmAfter: { gateway: 0 } } });
  await page.clock.runFor('00:15');
  await expectOrder(page, standIn);
});

test('paying with a card that needs no approval shows a receipt before the order', async ({ page, openApp, phone }) => {
  const standIn = await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await page.getByRole('button', { name: 'Add a new card' }).click();
  await typeCard(page, '4242424242424242');
  await expect(gatewayPage(page).getByText('Your card was charged')).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expectOrder(page, standIn);
});

for (const [method, ending, problem] of [
  ['saved card', 'Pay, then drop the connection', 'the connection drops right afterwards'],
  ['net banking', 'Pay, but report a failure', "the bank's page reports a failure"],
] as const)
  test(`a successful payment becomes an order even if ${problem}`, async ({ page, openApp, phone }) => {
    const standIn = await openApp({ ...guestWithCart, change: { payments: { confirmAfter: { gateway: 1 } } } });
    await openPaymentOptions(page, phone);
    await payWith[method](page);
    await gatewayPage(page).getByText('Other ways this can end').click();
    await gatewayPage(page).getByRole('button', { name: ending }).click();
    await expectOrder(page, standIn);
  });

test('an order is placed only once even if the response is lost', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...guestWithCart, faults: { create_order: { loseReply: true, times: 1 } } });
  await openPaymentOptions(page, phone);
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await page.getByRole('button', { name: 'Place order' }).click();
  await expectOrder(page, standIn, { isCash: true });
});

test('a payment succeeds even after six minutes in the UPI app', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...guestWithCart, time: lunchtime });
  await openPaymentOptions(page, phone);
  await payWith['UPI app'](page);
  const pay = payButton(upiApp(page));
  await pay.waitFor();
  await page.clock.fastForward('06:00');
  await pay.click();
  await expectOrder(page, standIn);
});

test('home hides a paid cart even if its order is late', async ({ page, openApp, phone }) => {
  const change = { payments: { confirmAfter: { platform: 1000 } } };
  const standIn = await openApp({ ...guestWithCart, time: lunchtime, change });
  await openPaymentOptions(page, phone);
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByText('Creating your order')).toBeVisible();
  await page.clock.runFor('01:05');
  await expect(page.getByText('We have no confirmation of your order yet.')).toBeVisible();

  await page.getByRole('button', { name: 'Back to home' }).click();
  await standIn.catchUp();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await expect(page.getByText('View Cart')).toBeHidden();
  expect(await standIn.books()).toEqual(booksOfCart([514.9]));
});
