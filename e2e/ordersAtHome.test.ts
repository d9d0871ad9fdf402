import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { cartOf } from './cart.ts';
import { expect, test } from './guest.ts';
import { modeTab } from './home.ts';
import { cartBar } from './menu.ts';
import { hungryGuest, tableOrder } from './table.ts';

const guest = { isReturning: true, isLoggedIn: true } as const;
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

const lunch = [{ day_of_week: 1, start_time: '12:00:00', end_time: '15:00:00' }];
const afterLunch = '2027-03-05T15:10:00+05:30';
const bopal = { latitude: 23.0225, longitude: 72.4689 };
const bandra = { latitude: 19.0596, longitude: 72.8295 };
const atCounter = { mode: 'self_serve', outletId: 3, paymentMethod: 'UPI' } as const;
const atPaidTable = { mode: 'qsr', outletId: 2, tableCode: 'BOPAL1', paymentMethod: 'UPI' } as const;

for (const [what, start] of Object.entries({
  'to collect at the counter': { phone: { position: bandra }, ordered: [atCounter] },
  'for a table where guests pay first': { phone: { position: bopal }, ordered: [atPaidTable] },
  'from another outlet with different ordering modes': { ordered: [atPaidTable] },
  'placed before closing time': {
    ordered: [{}],
    time: afterLunch,
    change: { outlets: { 1: { timeslots: lunch } } },
    stored: cartOf({ 'Kutchi Dabeli': 1 }),
  },
}))
  test(`at launch, home shows a live order ${what}`, async ({ page, openApp }) => {
    const standIn = await openApp({ ...hungryGuest, ...start });
    await expect(page.getByText('Order placed')).toBeVisible();
    await expect(cartBar(page)).toBeHidden();
    // The app must know all ordering modes before it requests live orders. Otherwise, it would have to ask again.
    const asked = await standIn.requests('fetch_user_live_orders');
    expect(new Set(asked.map(({ query }) => String(query.ordering_mode_ids))).size).toBe(1);
  });

test("a table's bill can be paid even after the outlet has closed", async ({ page, openApp }) => {
  const standIn = await openApp({ ...hungryGuest, ordered: [tableOrder] });
  const bill = page.getByRole('link', { name: /View\s+orders/ });
  await expect(bill).toBeVisible();
  await modeTab(page, 'Delivery').click();
  await expect(modeTab(page, 'Delivery')).toHaveAttribute('aria-selected', 'true');
  await expect(bill).toBeVisible();

  await standIn.change({ outlets: { 1: { timeslots: lunch } } });
  await page.clock.setSystemTime(afterLunch);
  await page.reload();
  await expect(page.getByText('STORE IS OFF')).toBeVisible();
  await bill.click();
  await page.getByRole('button', { name: 'Make payment' }).click();
  await expect(page.getByText('Payment options', { exact: true })).toBeVisible();
});

test('home keeps an unfinished rating until it has been sent', async ({ page, phone, openApp }) => {
  const standIn = await openApp({ ...guest, ordered: [{ mode: 'takeaway' }, {}] });
  await expect(button(page, 'View order')).toBeVisible();
  await page.getByRole('button', { name: /^drinks/i }).click();
  const [delivery, takeaway] = (await standIn.state()).guest.orders;
  await standIn.advanceOrder(takeaway!, 'restaurant_cancelled');
  await standIn.advanceOrder(delivery!, 'rider_delivered');
  await button(page, 'Back').click();

  await button(page, 'Rate').click();
  const sheet = page.getByRole('dialog', { name: 'How was it?' });
  await sheet.getByRole('radiogroup', { name: 'Rate the food' }).getByLabel('5 / 5').click();
  await sheet.getByRole('radiogroup', { name: 'Rate the delivery' }).getByLabel('4 / 5').click();
  await sheet.getByRole('textbox', { name: /food/ }).fill('Still warm');
  await phone.send('open', { id: 'm1', notification: { title: 'How was your food?' }, data: { link: 'home' } });
  await expect(sheet).toBeHidden();

  await button(page, 'Rate').click();
  await standIn.on('create_feedback', { drop: true, times: 1 });
  await button(page, 'Save').click();
  await answerAlert(page, 'could not be sent');
  await button(page, 'Save').click();
  await answerAlert(page, 'Thank you');
  await expect(sheet).toBeHidden();
  expect((await standIn.state()).guest.orders[0]!.feedback).toMatchObject({ comment: 'Still warm', delivery_star: 4 });

  await expect(button(page, 'Rate')).toBeHidden();
  await expect(page.getByText('Order cancelled')).toBeVisible();
});

test('home hides a live order once the login is no longer valid', async ({ page, openApp }) => {
  const standIn = await openApp({ ...guest, ordered: [{}] });
  await expect(button(page, 'View order')).toBeVisible();
  await standIn.change({ guest: { token: null } });
  await expect(button(page, 'View order')).toBeHidden();
});
