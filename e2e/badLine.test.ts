import type { Locator, Page } from '@playwright/test';
import type { EndpointKey } from '../stand-in/endpointPaths.ts';
import type { Fault } from '../stand-in/faults.ts';
import { sampleMeans } from '../stand-in/payments/savedMeans.ts';
import { cartOf, deliverTo, openCart } from './cart.ts';
import { expect, lunchtime, test } from './guest.ts';
import { openOwnPage, pill } from './home.ts';
import { openCategory } from './menu.ts';
import { gatewayPage, openPaymentOptions, payButton, payWith, guestWithCart } from './paying.ts';
import { tableOrder, hungryGuest, openTableOrders } from './table.ts';

const guest = { ...hungryGuest, stored: cartOf({ 'Kutchi Dabeli': 2 }) };

const openWaysToPay = async (page: Page) => {
  await openCart(page);
  await deliverTo(page, 'home');
  await page.getByRole('button', { name: 'Make payment' }).click();
};

interface Case {
  /** What never answers. A browser keeps no more than six connections open. */
  hanging: EndpointKey[];
  /** Up to where the app waits. */
  begin?: (page: Page) => Promise<unknown>;
  goOn: (page: Page) => Promise<unknown>;
}

/** Nobody waits longer than two seconds for what they can do without. */
const cases: Record<string, Case> = {
  'opens a category': {
    hanging: ['fetch_offer_banners', 'fetch_restaurant_settings', 'check_user_has_session', 'get_offers_count'],
    goOn: (page) => openCategory(page, 'Drinks'),
  },
  'opens the cart': {
    hanging: ['fetch_offer_banners', 'fetch_user_live_orders', 'getMemershipDetails', 'fetch_user_reward_points'],
    goOn: openCart,
  },
  'sees what the cart costs': {
    hanging: ['fetch_outlet_detail', 'offer_suggestion_list'],
    goOn: openCart,
  },
  'types a new UPI id': {
    hanging: ['fetch_saved_upi_ids'],
    begin: openWaysToPay,
    goOn: (page) => page.getByRole('button', { name: 'Add a new UPI' }).click(),
  },
  'pays in cash': {
    hanging: ['fetch_stripe_saved_payment_cards', 'fetch_paytm_payment_options', 'fetch_upi_apps_list'],
    begin: openWaysToPay,
    goOn: async (page) => {
      await page.getByRole('radio', { name: 'Cash on delivery' }).click();
      await page.getByRole('button', { name: 'Place order' }).click();
      await expect(page.getByRole('status')).toHaveText('Order placed');
    },
  },
};
for (const [act, { hanging, begin, goOn }] of Object.entries(cases))
  test(`a guest ${act} while these never answer: ${hanging.join(', ')}`, async ({ page, openApp }) => {
    await openApp({ ...guest, faults: Object.fromEntries(hanging.map((key) => [key, { never: true }])) });
    await begin?.(page);
    await page.clock.runFor(2000);
    await goOn(page);
  });

test('what comes late moves nothing under the finger', async ({ page, openApp, phone }) => {
  // At an outlet that has closed since.
  const booking = { status: 'pending', outlet_id: 9, date: '2027-03-06', time: '20:00', number_of_persons: 4 } as const;
  const late: EndpointKey[] = [
    'fetch_offer_banners',
    'fetch_stripe_saved_payment_cards',
    'fetch_paytm_payment_options',
    'get_table_booking_requests_status',
  ];
  const faults = Object.fromEntries(late.map((key) => [key, { hold: true }]));
  const means = { cards: sampleMeans.cards.slice(1) };
  const standIn = await openApp({ ...guest, faults, change: { guest: { booking, means } } });
  const expectStill = async (thing: Locator, key: EndpointKey, news: Locator) => {
    await page.clock.runFor(2000);
    await thing.click({ trial: true });
    const place = await thing.boundingBox();
    await standIn.release(key);
    await expect(news).toBeVisible();
    expect(await thing.boundingBox()).toEqual(place);
  };

  await expect(pill(page, 'Riverfront')).toBeVisible();
  const dishes = page.getByRole('heading', { name: 'Bestsellers' });
  await expectStill(dishes, 'fetch_offer_banners', page.getByRole('link', { name: 'Burgers & Subs' }));
  await openWaysToPay(page);
  const cash = page.getByRole('radio', { name: 'Cash on delivery' });
  // The outlet's order holds from the start.
  await page.clock.runFor(2000);
  await expect(page.getByRole('main')).toContainText(/UPI apps.*Add a new UPI.*Add a new card.*Net banking.*Cash/s);
  await expectStill(cash, 'fetch_stripe_saved_payment_cards', page.getByText('XXXX - XXXXXXXX - 5454'));
  await expectStill(cash, 'fetch_paytm_payment_options', page.getByRole('button', { name: 'MangoMoney' }));
  await phone.send('url', 'grubvella://dine-in-table-booking-screen?');
  const more = page.getByRole('button', { name: 'Increase quantity' });
  await expectStill(more, 'get_table_booking_requests_status', page.getByText('4 Persons'));
});

/** What a page is there for. */
const needs: { missing: EndpointKey; fault?: Fault; open: (page: Page) => Promise<unknown>; comes: string }[] = [
  { missing: 'fetch_outlet_payment_configurations', open: openWaysToPay, comes: 'Cash On Delivery' },
  { missing: 'fetch_paytm_payment_options', open: openWaysToPay, comes: 'UPI apps' },
  { missing: 'fetch_upi_apps_list', open: openWaysToPay, comes: 'UPI apps' },
  {
    missing: 'fetch_stripe_saved_payment_cards',
    open: (page) => openOwnPage(page, 'Payment methods'),
    comes: 'XXXX - XXXXXXXX - 5454',
  },
  {
    missing: 'fetch_saved_upi_ids',
    fault: { status: 401, refuse: 'Who are you?' },
    open: (page) => openOwnPage(page, 'Payment methods'),
    comes: 'meera@sabarmati',
  },
];
for (const { missing, fault = { badGateway: true }, open, comes } of needs)
  test(`what the platform has not told is asked for again: ${missing}`, async ({ page, openApp }) => {
    const standIn = await openApp({ ...guest, faults: { [missing]: fault } });
    await open(page);
    const tryAgain = page.getByRole('button', { name: 'Try again' });
    await expect(tryAgain).toBeVisible();
    await standIn.on(missing, {});
    await tryAgain.click();
    await expect(page.getByText(comes)).toBeVisible();
    await expect(tryAgain).toBeHidden();
  });

/** What the start asks for only once, and what the guest would lack for the whole visit. */
const oneLostAnswer: { lost: EndpointKey; start?: object; look: (page: Page) => Promise<unknown> }[] = [
  {
    lost: 'fetch_restaurant_settings',
    look: async (page) => {
      await openCart(page);
      await expect(page.getByRole('button', { name: /Apply cashback/ })).toBeVisible();
    },
  },
  { lost: 'fetch_user_reward_points', look: (page) => expect(page.getByText('₹282')).toBeVisible() },
  { lost: 'fetch_outlet_detail', start: { stored: {}, ordered: [tableOrder] }, look: openTableOrders },
];
for (const { lost, start, look } of oneLostAnswer)
  test(`one lost answer of the start is asked for again: ${lost}`, async ({ page, openApp }) => {
    await openApp({ ...guest, ...start, faults: { [lost]: { badGateway: true, times: 1 } } });
    await look(page);
  });

test('a table shows no bill that may be out of date', async ({ page, openApp }) => {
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

test('who has paid finds their order, though the first answers about it are lost', async ({ page, openApp, phone }) => {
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
