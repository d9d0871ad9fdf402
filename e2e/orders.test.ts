import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { cartOf, deliverTo, openCart } from './cart.ts';
import { expect, type StandIn, test } from './guest.ts';
import { modeTab, openOwnPage } from './home.ts';

/** Makes `openApp` install a fake clock, so that `nextPoll` can skip the time between two polls. */
const time = new Date().toISOString();
const guest = { isReturning: true, isLoggedIn: true, time } as const;
const nextPoll = (page: Page) => page.clock.runFor(5000);

const newestOrder = async (standIn: StandIn) => {
  const [order] = (await standIn.state()).guest.orders;
  if (!order) throw new Error('Nothing was ordered');
  return order;
};

const status = (page: Page) => page.getByRole('status');
const openRibbon = (page: Page) => page.getByRole('button', { name: 'View order' }).click();

const countPolls = async (standIn: StandIn) => (await standIn.requests('fetch_order_detail_by_order_id')).length;

test('a guest places an order, follows it to the door and rates it', async ({ page, openApp }) => {
  const standIn = await openApp({ ...guest, stored: cartOf({ 'Prawn Tempura': 1 }) });
  await openCart(page);
  await deliverTo(page, 'home');
  await page.getByRole('button', { name: 'Make payment' }).click();
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await page.getByRole('button', { name: 'Place order' }).click();
  await expect(status(page)).toHaveText('Order placed');
  await expect(page.getByText('No rider yet')).toBeVisible();

  const order = await newestOrder(standIn);
  await standIn.advanceOrder(order, 'restaurant_accepted');
  await nextPoll(page);
  await expect(page.getByRole('progressbar', { name: /^Arriving in 2\d minutes$/ })).toBeVisible();

  await standIn.advanceOrder(order, 'rider_picked_up');
  await nextPoll(page);
  await expect(status(page)).toHaveText('Food on the way');
  await expect(page.getByText('On the way to you')).toBeVisible();
  const rider = page.getByRole('img', { name: 'Rider' });
  const start = await rider.boundingBox();
  await standIn.advanceOrder(order, 'rider_moved');
  await nextPoll(page);
  await expect.poll(() => rider.boundingBox()).not.toEqual(start);

  // A refund for a missing dish doesn't end the order.
  await standIn.advanceOrder(order, 'refund_initiated');
  for (let part = 0; part < 10; part += 1) await standIn.advanceOrder(order, 'rider_moved');
  await nextPoll(page);
  await standIn.advanceOrder(order, 'rider_reached_to_location');
  await nextPoll(page);
  await expect(page.getByText('At your door')).toBeVisible();
  await expect(status(page)).toHaveText('Food on the way');
  const door = page.getByRole('img', { name: 'Your address' });
  const gap = async () => {
    const [dot, pin] = [await rider.boundingBox(), await door.boundingBox()];
    return Math.abs(dot!.y + dot!.height / 2 - pin!.y - pin!.height);
  };
  await expect.poll(gap).toBeLessThan(25);

  await standIn.advanceOrder(order, 'rider_delivered');
  await nextPoll(page);
  await expect(status(page)).toHaveText('Order delivered');
  await expect(rider).toBeHidden();
  const asked = await countPolls(standIn);
  await nextPoll(page);
  await nextPoll(page);
  expect(await countPolls(standIn)).toBe(asked);

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByRole('button', { name: 'Rate', exact: true }).click();
  const save = page.getByRole('button', { name: 'Save' });
  await page.getByRole('radiogroup', { name: 'Rate the food' }).getByLabel('5 / 5').click();
  await expect(save).toBeDisabled();
  await page.getByRole('radiogroup', { name: 'Rate the delivery' }).getByLabel('4 / 5').click();
  await save.click();
  await answerAlert(page);
  await expect(page.getByText('How was it?')).toBeHidden();
  await expect(page.getByText('Order delivered')).toBeHidden();
  const { feedback } = await newestOrder(standIn);
  expect(feedback).toEqual({ star: 5, delivery_star: 4, comment: '', delivery_comment: '' });
});

test('a refused order can be retried even if another order is in progress', async ({ page, phone, openApp }) => {
  const standIn = await openApp({ ...guest, ordered: [{}], stored: cartOf({ 'Prawn Tempura': 1 }) });
  await openRibbon(page);
  await expect(status(page)).toHaveText('Order placed');
  await phone.send('url', 'grubvella://cart-detail?');
  await deliverTo(page, 'home');
  await page.getByRole('button', { name: 'Make payment' }).click();
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await standIn.on('create_order', { refuse: 'The kitchen is full', times: 1 });
  await page.getByRole('button', { name: 'Place order' }).click();
  await expect(page.getByText('The kitchen is full')).toBeVisible();
  await expect(page.getByText('Payment options', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'RETRY' }).click();
  await expect(status(page)).toHaveText('Order placed');
});

test('a takeaway order shows when and where to collect it', async ({ page, phone, openApp }) => {
  const offers = [{ offer_type: 'free_items', offer_discount_amount: 119 }];
  const reply = { order: { discount_amount: 50, cart: { discount_amount: 50, offers } } };
  const faults = { fetch_order_detail_by_order_id: { reply } };
  const standIn = await openApp({ ...guest, ordered: [{ mode: 'takeaway' }], faults });
  const order = await newestOrder(standIn);
  await openRibbon(page);
  // The discount comes from the order itself, not from the offers in its cart.
  await expect(page.getByText('- ₹50', { exact: true })).toBeVisible();
  await standIn.advanceOrder(order, 'restaurant_accepted');
  await nextPoll(page);
  await expect(page.getByRole('progressbar', { name: /^Ready in/ })).toBeVisible();

  await standIn.advanceOrder(order, 'restaurant_ready');
  await nextPoll(page);
  await expect(status(page)).toHaveText('Ready: come and get it');
  await expect(page.getByRole('progressbar')).toBeHidden();
  await page.getByRole('button', { name: 'Get directions' }).click();
  await page.getByRole('button', { name: 'Call the outlet' }).click();
  await expect
    .poll(phone.state)
    .toMatchObject({ openedUrls: [expect.stringContaining('q=23.0363,72.5611'), 'tel:+9179 5550 0101'] });

  await standIn.advanceOrder(order);
  await nextPoll(page);
  await expect(status(page)).toHaveText('Order picked up');
});

test('a guest follows an order at a table until it is served', async ({ page, openApp }) => {
  const standIn = await openApp({ ...guest, ordered: [{ mode: 'fine_dine', tableCode: 'RIVER1' }] });
  const order = await newestOrder(standIn);
  await openOwnPage(page, 'Past orders');
  await page.getByRole('button', { name: /Order placed/ }).click();
  await expect(status(page)).toHaveText('Order placed');
  await expect(page.getByText('Table 1')).toBeVisible();
  await standIn.advanceOrder(order, 'restaurant_ready');
  await nextPoll(page);
  await expect(status(page)).toHaveText('Ready to serve');
  await standIn.advanceOrder(order);
  await nextPoll(page);
  await expect(status(page)).toHaveText('Served');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('button', { name: /Served/ })).toBeVisible();
});

test('the tracking screen polls its order while it is visible, even after failed requests', async ({
  page,
  phone,
  openApp,
}) => {
  const standIn = await openApp({ ...guest, ordered: [{}] });
  const order = await newestOrder(standIn);
  const expectPolls = async (isPolling: boolean) => {
    // Give earlier requests time to arrive, so that they aren't counted.
    await nextPoll(page);
    const before = await countPolls(standIn);
    await nextPoll(page);
    await nextPoll(page);
    if (isPolling) await expect.poll(() => countPolls(standIn)).toBeGreaterThan(before);
    else expect(await countPolls(standIn)).toBe(before);
  };
  await openRibbon(page);
  await expect(status(page)).toHaveText('Order placed');
  await phone.set({ appState: 'background' });
  await expectPolls(false);
  await phone.set({ appState: 'active' });
  await expectPolls(true);

  for (const fault of [{ status: 502 }, { badGateway: true }, { drop: true }]) {
    await standIn.on('fetch_order_detail_by_order_id', { ...fault, times: 1 });
    await nextPoll(page);
  }
  await standIn.advanceOrder(order);
  await nextPoll(page);
  await expect(status(page)).toHaveText('Your food is being cooked');
  await standIn.on('fetch_order_detail_by_order_id', { refuse: 'No such order', times: 1 });
  await nextPoll(page);
  await expect(modeTab(page, 'Delivery')).toBeVisible();

  // If the server doesn't answer, the screen opens with what the app already knows.
  await standIn.on('fetch_order_detail_by_order_id', { never: true });
  await openRibbon(page);
  await page.clock.runFor(2000);
  await expect(status(page)).toHaveText('Your food is being cooked');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(modeTab(page, 'Delivery')).toBeVisible();
  await expectPolls(false);
});
