import { cartOf } from './cart.ts';
import { expect, lunchtime, test } from './guest.ts';
import { pill } from './home.ts';
import { findUnderBars } from './underBars.ts';

// Every browser test ends with this check, but nearly all of them simulate an Android phone.
test("an iPhone's home indicator doesn't cover buttons at the bottom of a page", async ({ page, openApp, phone }) => {
  await openApp({
    isReturning: true,
    isLoggedIn: true,
    time: lunchtime,
    stored: cartOf({ 'Kutchi Dabeli': 1 }),
    phone: { system: 'ios' },
  });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  const pages = {
    'cart-detail': 'Select location',
    'dine-in-billing-screen': 'Pay Now',
    'past-orders-screen': 'Order delivered',
    'store-location-list-screen': 'Select nearest store',
    membership: 'Become Pro',
    'dine-in-table-booking-screen': 'Book',
  };
  for (const [name, text] of Object.entries(pages)) {
    await phone.send('url', `grubvella://${name}?`);
    await page.getByText(text).last().waitFor();
    expect.soft(await findUnderBars(page), name).toEqual([]);
  }
});
