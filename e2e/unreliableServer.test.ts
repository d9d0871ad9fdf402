import type { Locator, Page } from '@playwright/test';
import type { EndpointKey } from '../stand-in/endpointPaths.ts';
import type { Fault } from '../stand-in/faults.ts';
import { sampleMethods } from '../stand-in/payments/savedMethods.ts';
import { cartOf, deliverTo, openCart } from './cart.ts';
import { expect, lunchtime, test } from './guest.ts';
import { openOwnPage, pill } from './home.ts';
import { openCategory } from './menu.ts';
import { gatewayPage, guestWithCart, openPaymentOptions, payButton, payWith } from './paying.ts';
import { hungryGuest, openTableOrders, tableOrder } from './table.ts';

const guest = { ...hungryGuest, stored: cartOf({ 'Kutchi Dabeli': 2 }) };

const openPaymentMethods = async (page: Page) => {
  await openCart(page);
  await deliverTo(page, 'home');
  await page.getByRole('button', { name: 'Make payment' }).click();
};

interface Case {
  /** Requests that never get a response. Keep this list short, because browsers open at most six connections. */
  hanging: EndpointKey[];
  /** Opens the page that sends these requests. Not needed if home sends them. */
  begin?: (page: Page) => Promise<unknown>;
  goOn: (page: Page) => Promise<unknown>;
}

/** The app waits at most two seconds for data that isn't essential. */
const cases: Record<string, Case> = {
  'open a category': {
    hanging: ['fetch_offer_banners', 'fetch_restaurant_settings', 'check_user_has_session', 'get_offers_count'],
    goOn: (page) => openCategory(page, 'Drinks'),
  },
  'open the cart': {
    hanging: ['fetch_offer_banners', 'fetch_user_live_orders', 'getMemershipDetails', 'fetch_user_reward_points'],
    goOn: openCart,
  },
  'see what the cart costs': {
    hanging: ['fetch_outlet_detail', 'offer_suggestion_list'],
    goOn: openCart,
  },
  'enter a new UPI id': {
    hanging: ['fetch_saved_upi_ids'],
    begin: openPaymentMethods,
    goOn: (page) => page.getByRole('button', { name: 'Add a new UPI' }).click(),
  },
  'pay in cash': {
    hanging: ['fetch_stripe_saved_payment_cards', 'fetch_paytm_payment_options', 'fetch_upi_apps_list'],
    begin: openPaymentMethods,
    goOn: async (page) => {
      await page.getByRole('radio', { name: 'Cash on delivery' }).click();
      await page.getByRole('button', { name: 'Place order' }).click();
      await expect(page.getByRole('status')).toHaveText('Order placed');
    },
  },
};
for (const [act, { hanging, begin, goOn }] of Object.entries(cases))
  test(`a guest can ${act} while these requests hang: ${hanging.join(', ')}`, async ({ page, openApp }) => {
    await openApp({ ...guest, faults: Object.fromEntries(hanging.map((key) => [key, { never: true }])) });
    await begin?.(page);
    await page.clock.runFor(2000);
    await goOn(page);
  });

test('content that loads late does not move the buttons below it', async ({ page, openApp, phone }) => {
  // Outlet 9 no longer exists.
  const booking = { status: 'pending', outlet_id: 9, date: '2027-03-06', time: '20:00', number_of_persons: 4 } as const;
  const late: EndpointKey[] = [
    'fetch_offer_banners',
    'fetch_stripe_saved_payment_cards',
    'fetch_paytm_payment_options',
    'get_table_booking_requests_status',
  ];
  const faults = Object.fromEntries(late.map((key) => [key, { hold: true }]));
  const savedMethods = { cards: sampleMethods.cards.slice(1) };
  const standIn = await openApp({ ...guest, faults, change: { guest: { booking, savedMethods } } });
  const expectNoShift = async (target: Locator, key: EndpointKey, lateContent: Locator) => {
    await page.clock.runFor(2000);
    await target.click({ trial: true });
    const before = await target.boundingBox();
    await standIn.release(key);
    await expect(lateContent).toBeVisible();
    expect(await target.boundingBox()).toEqual(before);
  };

  await expect(pill(page, 'Riverfront')).toBeVisible();
  const dishes = page.getByRole('heading', { name: 'Bestsellers' });
  await expectNoShift(dishes, 'fetch_offer_banners', page.getByRole('link', { name: 'Burgers & Subs' }));
  await openPaymentMethods(page);
  const cash = page.getByRole('radio', { name: 'Cash on delivery' });
  // Payment methods are listed in the order set by the outlet, even while some are still loading.
  await page.clock.runFor(2000);
  await expect(page.getByRole('main')).toContainText(/UPI apps.*Add a new UPI.*Add a new card.*Net banking.*Cash/s);
  await expectNoShift(cash, 'fetch_stripe_saved_payment_cards', page.getByText('XXXX - XXXXXXXX - 5454'));
  await expectNoShift(cash, 'fetch_paytm_payment_options', page.getByRole('button', { name: 'MangoMoney' }));
  await phone.send('url', 'grubvella://dine-in-table-booking-screen?');
  const more = page.getByRole('button', { name: 'Increase quantity' });
  await expectNoShift(more, 'get_table_booking_requests_status', page.getByText('4 Persons'));
});

/** Data that a page can't do without. */
const requiredData: {
  missing: EndpointKey;
  fault?: Fault;
  open: (page: Page) => Promise<unknown>;
  expected: string;
}[] = [
  { missing: 'fetch_outlet_payment_configurations', open: openPaymentMethods, expected: 'Cash On Delivery' },
  { missing: 'fetch_paytm_payment_options', open: openPaymentMethods, expected: 'UPI apps' },
  { missing: 'fetch_upi_apps_list', open: openPaymentMethods, expected: 'UPI apps' },
  {
    missing: 'fetch_stripe_saved_payment_cards',
    open: (page) => openOwnPage(page, 'Payment methods'),
    expected: 'XXXX - XXXXXXXX - 5454',
  },
  {
    missing: 'fetch_saved_upi_ids',
    fault: { status: 401, refuse: 'Who are you?' },
    open: (page) => openOwnPage(page, 'Payment methods'),
    expected: 'meera@sabarmati',
  },
];
for (const { missing, fault = { badGateway: true }, open, expected } of requiredData)
  test(`a guest can retry if a page fails to load its data: ${missing}`, async ({ page, openApp }) => {
    const standIn = await openApp({ ...guest, faults: { [missing]: fault } });
    await open(page);
    const tryAgain = page.getByRole('button', { name: 'Try again' });
    await expect(tryAgain).toBeVisible();
    await standIn.on(missing, {});
    await tryAgain.click();
    await expect(page.getByText(expected)).toBeVisible();
    await expect(tryAgain).toBeHidden();
  });

/** Data that is only loaded at launch. Without a retry, the guest would miss it for the whole visit. */
const startData: { lost: EndpointKey; start?: object; check: (page: Page) => Promise<unknown> }[] = [
  {
    lost: 'fetch_restaurant_settings',
    check: async (page) => {
      await openCart(page);
      await expect(page.getByRole('button', { name: /Apply cashback/ })).toBeVisible();
    },
  },
  { lost: 'fetch_user_reward_points', check: (page) => expect(page.getByText('₹282')).toBeVisible() },
  { lost: 'fetch_outlet_detail', start: { stored: {}, ordered: [tableOrder] }, check: openTableOrders },
];
for (const { lost, start, check } of startData)
  test(`the app retries a request that failed at launch: ${lost}`, async ({ page, openApp }) => {
    await openApp({ ...guest, ...start, faults: { [lost]: { badGateway: true, times: 1 } } });
    await check(page);
  });

test("a guest can't pay a table's bill while it may be out of date", async ({ page, openApp }) => {
  const standIn = await openApp({ ...hungryGuest, ordered: [tableOrder] });
  await openTableOrders(page);
  const pay = page.getByRole('button', { name: 'Make payment' });
  await expect(pay).toBeVisible();
  await standIn.on('fetch_dine_in_orders', { badGateway: true });
  await page.clock.runFor(5000);
  await expect(pay).toBeHidden();
  await standIn.on('fetch_dine_in_orders', {});
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(pay).toBeVisible();
});

test('a guest who has paid sees their order even if it fails to load at first', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ ...guestWithCart, faults: { fetch_order_detail_by_order_id: { badGateway: true } } });
  await openPaymentOptions(page, phone);
  await payWith['saved UPI id'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByText('Your order is with the restaurant.')).toBeVisible();
  await standIn.on('fetch_order_detail_by_order_id', {});
  await expect(page.getByRole('status')).toHaveText('Order placed');
});

test('a menu that takes longer than 20 seconds still appears', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, time: lunchtime, faults: { fetch_menu: { hold: true } } });
  await expect.poll(() => standIn.requests('fetch_menu')).not.toEqual([]);
  await page.clock.runFor(20_000);
  await expect(page.getByText('The menu could not be loaded')).toBeVisible();
  await standIn.release('fetch_menu');
  await openCategory(page, 'Drinks');
});
