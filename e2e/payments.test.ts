import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { expect, lunchtime, type Phone, type StandIn, test } from './guest.ts';
import { pill } from './home.ts';
import { addButton } from './menu.ts';
import {
  gatewayOf,
  gatewayPage,
  openPaymentOptions,
  payButton,
  typeCard,
  upiApp,
  payWith,
  guestWithCart,
} from './paying.ts';

const cart = (taken: number[]) => ({
  lines: [{ thing: 'cart 8101', owed: 514.9, taken, orders: [expect.any(Number)] }],
  complaints: [],
});

const expectOrder = async (page: Page, standIn: StandIn, { isCash = false } = {}) => {
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  expect(await standIn.books()).toEqual(cart(isCash ? [] : [514.9]));
};

/** The guest says yes in the app of the bank. The page in this one may not know yet. */
const confirmElsewhere = async (page: Page, standIn: StandIn) => {
  const [transaction] = (await standIn.state()).payments.transactions;
  await page.request.post(new URL(`/gateway/${transaction!.id}/upi-app/paid`, standIn.app).href);
};

for (const [way, choose] of Object.entries(payWith))
  test(`a cart is paid by ${way} and becomes one order`, async ({ page, openApp, phone }) => {
    const standIn = await openApp(guestWithCart);
    await openPaymentOptions(page, phone);
    await choose(page, standIn);
    await payButton(gatewayOf(page, way)).click();
    await expectOrder(page, standIn);
  });

test('a declined payment leads back to the other ways to pay', async ({ page, openApp, phone }) => {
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

test('a card whose bank says no on its page is called not approved', async ({ page, openApp, phone }) => {
  await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await payWith['new card'](page);
  await gatewayPage(page).getByRole('button', { name: 'Decline' }).click();
  const sheet = page.getByRole('dialog', { name: 'Your bank has not approved this payment.' });
  await expect(sheet).toContainText('If money was taken all the same, just wait.');
});

test('each way to pay that is switched off says so, and why if the restaurant does', async ({
  page,
  openApp,
  phone,
}) => {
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

test('UPI apps are on offer where no UPI id can be typed', async ({ page, openApp, phone }) => {
  const standIn = await openApp(guestWithCart);
  const { paymentMethods } = await standIn.state();
  await standIn.change({ paymentMethods: paymentMethods.filter(({ payment_method }) => payment_method !== 'UPI') });
  await openPaymentOptions(page, phone);
  await payWith['UPI app'](page);
  await payButton(upiApp(page)).waitFor();
});

const openPay = (_: Page, phone: Phone) => phone.send('url', 'grubvella://payment-option-screen?');
const goBack = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).last().click();
const detours: Record<string, { way: 'saved UPI id' | 'new card'; comeBack: typeof openPay | typeof goBack }> = {
  'the way back': { way: 'saved UPI id', comeBack: goBack },
  'a link': { way: 'saved UPI id', comeBack: openPay },
  'the way back to the card': { way: 'new card', comeBack: goBack },
};
for (const [name, { way, comeBack }] of Object.entries(detours))
  test(`a dish that is added on a detour is paid for and ordered, too: ${name}`, async ({ page, openApp, phone }) => {
    const standIn = await openApp({ ...guestWithCart, time: lunchtime });
    await openPaymentOptions(page, phone);
    if (way === 'new card') await page.getByRole('button', { name: 'Add a new card' }).click();
    await phone.send('url', 'grubvella://category-detail-screen?category_id=14');
    await addButton(page, 'Kutchi Dabeli').click();
    await comeBack(page, phone);
    if (way === 'new card') await typeCard(page, '4000000000003220');
    else await payWith[way](page);
    await payButton(gatewayPage(page)).click();
    await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
    expect((await standIn.state()).guest.orders[0]?.cart?.cart_items).toMatchObject([{ quantity: 2 }, { quantity: 1 }]);
    expect((await standIn.books()).complaints).toEqual([]);
  });

test('a cart that the restaurant no longer takes leads back to it, with the reason', async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp({ ...guestWithCart, time: lunchtime });
  await openPaymentOptions(page, phone);
  await phone.send('url', 'grubvella://category-detail-screen?category_id=14');
  await addButton(page, 'Kutchi Dabeli').click();
  await standIn.on('update_cart', { status: 400, refuse: 'Only two of these are left' });
  await goBack(page);
  await answerAlert(page, 'could not be updated');
  await expect(page.getByRole('heading', { name: 'Cart' })).toBeVisible();
});

test('who closes the page of the bank can try again', async ({ page, openApp, phone }) => {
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

test('a card that was confirmed in the app of the bank is not charged again', async ({ page, openApp, phone }) => {
  const standIn = await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await payWith['saved card'](page);
  await gatewayPage(page).getByRole('button', { name: 'Decline' }).waitFor();
  await confirmElsewhere(page, standIn);
  await page.getByRole('button', { name: 'Close' }).click();
  await answerAlert(page);
  await expectOrder(page, standIn);
});

for (const way of ['saved card', 'new card'] as const)
  test(`nobody pays for nothing: ${way}`, async ({ page, openApp, phone }) => {
    await openApp({ isReturning: true, isLoggedIn: true });
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await phone.send('url', 'grubvella://payment-option-screen?');
    const failed = page.getByText('Transaction failed', { exact: true });
    const others = page.getByRole('button', { name: 'TRY OTHERS' });
    await others.click();
    await payWith[way](page);
    await expect(failed).toBeVisible();
    await others.click();
    await expect(page.getByRole('button', { name: 'Add a new card' })).toBeVisible();
  });

test('who goes back while a UPI id is checked pays in another way only', async ({ page, openApp, phone }) => {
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

for (const [sign, give] of Object.entries<(page: Page, phone: Phone) => Promise<unknown>>({
  'stay at the page': async (page) => {
    await page.getByRole('button', { name: 'Close' }).click();
    await answerAlert(page, '', 'Cancel');
  },
  'come back to it': async (_, phone) => {
    await phone.set({ appState: 'background' });
    await phone.set({ appState: 'active' });
  },
}))
  test(`who has paid in the app of the bank has paid, though its page here hangs, once they ${sign}`, async ({
    page,
    openApp,
    phone,
  }) => {
    const standIn = await openApp(guestWithCart);
    await openPaymentOptions(page, phone);
    await payWith['saved UPI id'](page);
    await payButton(gatewayPage(page)).waitFor();
    await confirmElsewhere(page, standIn);
    await give(page, phone);
    await expectOrder(page, standIn);
  });

test('a UPI id whose bank declines is called declined, and kept', async ({ page, openApp, phone }) => {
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

test('a card that was paid with is kept until the guest deletes it', async ({ page, openApp, phone }) => {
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

test('who looks at their saved cards needs no outlet that names its ways to pay', async ({ page, openApp, phone }) => {
  await openApp({ ...guestWithCart, faults: { fetch_outlet_payment_configurations: { refuse: 'Not here' } } });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://manage-payment-screen?');
  await expect(page.getByRole('button', { name: '5454' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Try again' })).toBeHidden();
});

test('a payment that goes through while the guest is asked about leaving it is none that failed', async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp({
    ...guestWithCart,
    time: lunchtime,
    change: { payments: { manners: { pending: 1 } } },
  });
  await openPaymentOptions(page, phone);
  await payWith['net banking'](page);
  const pay = payButton(gatewayPage(page));
  await pay.waitFor();
  await page.getByRole('button', { name: 'Close' }).click();
  // The bank's page goes on by itself.
  await pay.evaluate((button: HTMLButtonElement) => button.form?.submit());
  await expect(pay).toBeHidden();
  await answerAlert(page);
  await expect(page.getByText('One moment, please…')).toBeVisible();
  await page.clock.runFor('00:15');
  await expectOrder(page, standIn);
});

test('a card that is charged at once shows its receipt first', async ({ page, openApp, phone }) => {
  const standIn = await openApp(guestWithCart);
  await openPaymentOptions(page, phone);
  await page.getByRole('button', { name: 'Add a new card' }).click();
  await typeCard(page, '4242424242424242');
  await expect(gatewayPage(page).getByText('Your card was charged')).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expectOrder(page, standIn);
});

for (const [way, ending] of [
  ['saved card', 'the line then drops'],
  ['net banking', 'the page then says that it has failed'],
] as const)
  test(`who has paid by ${way} pays no second time when ${ending}`, async ({ page, openApp, phone }) => {
    const standIn = await openApp({ ...guestWithCart, change: { payments: { manners: { pending: 1 } } } });
    await openPaymentOptions(page, phone);
    await payWith[way](page);
    await gatewayPage(page).getByText('Other ways this can end').click();
    await gatewayPage(page)
      .getByRole('button', { name: `Pay; ${ending}` })
      .click();
    await expectOrder(page, standIn);
  });

test('an order whose answer got lost is not placed twice', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...guestWithCart, faults: { create_order: { loseReply: true, times: 1 } } });
  await openPaymentOptions(page, phone);
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await page.getByRole('button', { name: 'Place order' }).click();
  await expectOrder(page, standIn, { isCash: true });
});

test('six minutes in a UPI app lose no payment', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...guestWithCart, time: lunchtime });
  await openPaymentOptions(page, phone);
  await payWith['UPI app'](page);
  const pay = payButton(upiApp(page));
  await pay.waitFor();
  await page.clock.fastForward('06:00');
  await pay.click();
  await expectOrder(page, standIn);
});

test('a paid cart whose order is late can be left, and is recognised at home', async ({ page, openApp, phone }) => {
  const change = { payments: { manners: { unmade: 1000 } } };
  const standIn = await openApp({ ...guestWithCart, time: lunchtime, change });
  await openPaymentOptions(page, phone);
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByText('Creating your order')).toBeVisible();
  await page.clock.runFor('01:05');
  await expect(page.getByText('We have no confirmation of your order yet.')).toBeVisible();

  await page.getByRole('button', { name: 'Go home' }).click();
  await standIn.catchUp();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await expect(page.getByText('View Cart')).toBeHidden();
  expect(await standIn.books()).toEqual(cart([514.9]));
});
