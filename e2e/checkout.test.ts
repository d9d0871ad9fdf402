import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { busyOverlay, cartOf, deliverTo, openCart } from './cart.ts';
import { expect, lunchtime, test } from './guest.ts';
import { chooseTakeaway, modeTab, pill } from './home.ts';
import { logIn } from './logIn.ts';
import { addButton, cartBar, openCategory, scrollTo } from './menu.ts';
import { guestWithCart } from './paying.ts';
import { stopClock, waitOnSlowClock } from './clock.ts';
import { hungryGuest, scan } from './table.ts';

const checkoutButton = (page: Page) => page.getByRole('button', { name: 'Make payment' });

test('a guest who logs in at checkout places only one order with a double tap', async ({ page, openApp }) => {
  const standIn = await openApp({
    isReturning: true,
    addresses: 2,
    stored: cartOf({ 'Prawn Tempura': 1 }),
    change: { charges: { minimumToPayOnline: 1000 } },
  });
  await openCart(page);
  await page.getByRole('button', { name: 'Increase quantity' }).click();
  await expect(page.getByText('₹698').first()).toBeVisible();

  await page.getByRole('button', { name: 'Proceed with phone number' }).click();
  await logIn(page, standIn);
  await standIn.on('address_validation', { hold: true, times: 1 });
  await deliverTo(page, 'work');
  await expect(page.getByText('Checking the address…')).toBeVisible();
  await standIn.release('address_validation');
  await expect(page.getByText('We deliver here')).toBeVisible();

  await page.getByPlaceholder('Anything the kitchen should know?').fill('Ring twice');
  await page.getByRole('button', { name: 'Place order' }).dblclick();
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  expect(await standIn.requests('create_order')).toHaveLength(1);
  const { carts } = await standIn.state();
  expect(carts.find(({ order_id }) => order_id)).toMatchObject({ special_instructions: 'Ring twice' });
});

test("switching the ordering mode updates the cart's charges", async ({ page, openApp }) => {
  await openApp({ isReturning: true, isLoggedIn: true, stored: cartOf({ 'Prawn Tempura': 1 }) });
  await openCart(page);
  await page.getByRole('button', { name: 'Taxes and charges' }).click();
  await expect(page.getByRole('dialog')).toContainText('Delivery Charge₹33.90');
  await page.getByRole('button', { name: 'Close' }).click();

  await chooseTakeaway(page);
  await expect(page.getByText('7 Kite Makers Street')).toBeVisible();
  await expect(checkoutButton(page)).toBeVisible();
  await page.getByRole('button', { name: 'Taxes and charges' }).click();
  await expect(page.getByRole('dialog')).not.toContainText('Delivery');
  await page.getByRole('button', { name: 'Close' }).click();

  await modeTab(page, 'Dine in').click();
  await expect(page.getByRole('button', { name: 'Select table' })).toBeVisible();
});

test('a guest who declines takeaway stays with delivery', async ({ page, openApp }) => {
  await openApp({ isReturning: true, stored: cartOf({ 'Prawn Tempura': 1 }) });
  await openCart(page);
  await modeTab(page, 'Takeaway').click();
  await page.getByRole('button', { name: 'Get delivery instead' }).click();
  await expect(modeTab(page, 'Delivery')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('heading', { name: 'Bill details' })).toBeVisible();
  await expect(busyOverlay(page)).toBeHidden();
});

test('after an order for takeaway, home does not offer delivery instead', async ({ page, openApp }) => {
  await openApp({ ...guestWithCart, change: { charges: { minimumToPayOnline: 5000 } } });
  await openCart(page);
  await chooseTakeaway(page);
  await page.getByRole('button', { name: 'Place order' }).click();
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(modeTab(page, 'Takeaway')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a guest who has chosen takeaway in the cart is not reminded again once the menu has loaded', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp({ ...guestWithCart, faults: { fetch_menu: { hold: true } } });
  await openCart(page);
  await chooseTakeaway(page);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await standIn.release('fetch_menu');
  await openCategory(page, 'Drinks');
  await expect(page.getByRole('heading', { name: 'Drinks' })).toBeVisible();
});

test("the cart explains why an order can't be placed", async ({ page, openApp }) => {
  const standIn = await openApp({
    isReturning: true,
    isLoggedIn: true,
    addresses: 2,
    time: lunchtime,
    stored: cartOf({ 'Kutchi Dabeli': 1 }),
  });
  await openCart(page);
  await deliverTo(page, 'work');
  const minimum = page.getByText('We are not accepting orders below ₹149');
  await expect(minimum).toBeVisible();
  await page.getByRole('button', { name: 'Increase quantity' }).click();
  await expect(minimum).toBeHidden();

  // The outlet stops delivering to this address while the cart is open.
  await standIn.change({ reach: { 1: 0 } });
  await checkoutButton(page).click();
  await expect(page.getByText('We do not deliver here')).toBeVisible();
  await checkoutButton(page).click();
  await answerAlert(page, 'We cannot deliver to this address');
  await page.getByRole('button', { name: 'Remove address' }).click();
  await expect(page.getByRole('button', { name: 'Select location' })).toBeVisible();

  await standIn.change({ outlets: { 1: { settings: { is_open: false } } } });
  await chooseTakeaway(page);
  await checkoutButton(page).click();
  await answerAlert(page, 'We are closed');
  await standIn.change({ outlets: { 1: { settings: { is_open: true } } } });
  // The app gives the server only two seconds to report that the outlet has reopened.
  await stopClock(page);
  await checkoutButton(page).click();
  await waitOnSlowClock(page, page.getByRole('heading', { name: 'Payment options' }));
});

test('the cart stays unchanged and usable if the connection drops', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, stored: cartOf({ 'Prawn Tempura': 1 }) });
  await openCart(page);
  await standIn.on('update_cart', { drop: true });
  await page.getByRole('button', { name: 'Increase quantity' }).click();
  await expect(page.getByText('No connection', { exact: true })).toBeVisible();
  await expect(busyOverlay(page)).toBeHidden();
  await expect(page.getByRole('group', { name: 'Quantity' })).toHaveText('1');

  await standIn.on('update_cart', {});
  await page.getByRole('button', { name: 'Decrease quantity' }).click();
  await expect(page.getByText('Your cart is empty')).toBeVisible();
});

test("a guest can retry if the cart can't be priced", async ({ page, openApp }) => {
  const faults = { create_cart: { drop: true, times: 1 } };
  const standIn = await openApp({ isReturning: true, stored: cartOf({ 'Prawn Tempura': 1 }), faults });
  await page.getByRole('button', { name: /View Cart/i }).click();
  await page.getByRole('button', { name: 'Try again' }).dblclick();
  await expect(page.getByRole('heading', { name: 'Bill details' })).toBeVisible();
  expect((await standIn.state()).carts).toHaveLength(1);
});

test('tapping "Place order" during a cart update never places an outdated order', async ({ page, openApp }) => {
  const standIn = await openApp({
    isReturning: true,
    isLoggedIn: true,
    addresses: 2,
    stored: cartOf({ 'Kutchi Dabeli': 2 }),
    change: { charges: { minimumToPayOnline: 1000 } },
  });
  await openCart(page);
  await deliverTo(page, 'work');
  await expect(page.getByText('We deliver here')).toBeVisible();

  await standIn.on('update_cart', { hold: true, times: 1 });
  await page.getByRole('button', { name: 'Increase quantity' }).click();
  const placeOrder = page.getByRole('button', { name: 'Place order' });
  // Simulates a second finger that presses the button before the overlay blocks the cart.
  await placeOrder.dispatchEvent('click');
  await standIn.release('update_cart');
  await expect(page.getByRole('group', { name: 'Quantity' })).toHaveText('3');

  // The response is lost and the order's details load slowly. The guest must not see an empty cart in the meantime.
  await standIn.on('create_order', { loseReply: true, times: 1 });
  await standIn.on('check_order_status', { hold: true, times: 1 });
  await standIn.on('fetch_order_detail_by_order_id', { hold: true, times: 1 });
  await placeOrder.click();
  const sheet = page.getByRole('dialog', { name: 'We have no confirmation of your order yet.' });
  await expect(sheet).toBeVisible();
  await standIn.release('check_order_status');
  await expect(sheet).toBeHidden();
  expect(await page.getByText('Your cart is empty').count()).toBe(0);
  await standIn.release('fetch_order_detail_by_order_id');
  await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
  const { carts } = await standIn.state();
  expect(carts).toMatchObject([{ cart_items: [{ quantity: 3 }] }]);
});

test("the cart doesn't suggest members-only dishes to non-members", async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, stored: cartOf({ 'Prawn Tempura': 1 }) });
  const items = (await standIn.state()).menus[1]?.items?.map((item) => ({
    ...item,
    is_exclusive: JSON.stringify(item.item_translations).includes('Peri-Peri Fries') ? 1 : 0,
  }));
  await standIn.change({ menus: { 1: { items } } });
  await page.reload();
  await openCart(page);
  await expect(page.getByRole('checkbox', { name: 'Alphonso Lassi' })).toBeVisible();
  await expect(page.getByRole('checkbox', { name: 'Peri-Peri Fries' })).toBeHidden();
});

test('a guest can add and remove suggested dishes and instructions in the cart', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, stored: cartOf({ 'Prawn Tempura': 1 }) });
  await openCart(page);
  const lassi = page.getByRole('checkbox', { name: 'Alphonso Lassi' });
  await lassi.click();
  await expect(page.getByText('Alphonso Lassi (Small)')).toBeVisible();
  await expect(lassi).toBeChecked();
  await lassi.click();
  await expect(page.getByText('Alphonso Lassi (Small)')).toBeHidden();
  await expect(busyOverlay(page)).toBeHidden();

  const instructions = page.getByPlaceholder('Anything the kitchen should know?');
  const savedInstructions = async () => (await standIn.state()).carts[0]?.special_instructions;
  await instructions.fill('No onion');
  await instructions.press('Enter');
  await expect.poll(savedInstructions).toBe('No onion');
  await instructions.fill('');
  await instructions.blur();
  await expect.poll(savedInstructions).toBe('');
});

test('the second dish of a pair can be customised in the cart', async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await openCategory(page, 'Sweet Endings');
  await scrollTo(page, 'Cookie for Your Cup');
  await addButton(page, 'Cookie for Your Cup').click();
  await addButton(page, 'Alphonso Lassi').click();
  await page.getByRole('button', { name: 'Add Item' }).click();
  await page.getByRole('dialog', { name: 'Second dish here' }).getByRole('button', { name: 'Add' }).click();
  await cartBar(page).click();

  await page.getByRole('button', { name: 'Increase quantity' }).click();
  await expect(page.getByRole('group', { name: 'Quantity' })).toHaveText('2');
  await page.getByRole('button', { name: 'Customise: Alphonso Lassi' }).click();
  await page.getByRole('radio', { name: 'Medium' }).click();
  await page.getByRole('button', { name: 'Update Item' }).click();
  await expect(page.getByText('Alphonso Lassi (Medium)')).toBeVisible();
  // The total for both dishes appears next to them and in the bill details.
  await expect(page.getByText('₹456', { exact: true })).toHaveCount(2);
});

test('a bill amount typed on home is kept while the guest checks out a delivery', async ({ page, openApp }) => {
  const ordering_modes_tabs = [{ tab: 'delivery', display_name: 'Delivery' } as const];
  const change = { outlets: { 1: { ordering_modes_tabs } } };
  await openApp({ ...hungryGuest, addresses: 2, stored: cartOf({ 'Kutchi Dabeli': 2 }), change });
  await modeTab(page, 'Dine in').click();
  const bill = page.getByRole('textbox', { name: 'Total bill amount' });
  await bill.fill('600');
  await openCart(page);
  await deliverTo(page, 'work');
  await expect(page.getByText('We deliver here')).toBeVisible();
  await page.getByRole('button', { name: 'Make payment' }).click();
  await expect(page.getByRole('radio', { name: 'Cash on delivery' })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
  await expect(bill).toHaveValue('600');
});

for (const { answer, table } of [
  { answer: 'Yes, shift my table', table: 2 },
  { answer: 'Cancel', table: 1 },
])
  test(`a cart is for table ${table} if a guest at table 1 opens a link to table 2 and answers "${answer}"`, async ({
    page,
    openApp,
    phone,
  }) => {
    const standIn = await openApp({
      isReturning: true,
      isLoggedIn: true,
      stored: cartOf({ 'Prawn Tempura': 1 }),
      phone: { launchUrl: 'grubvella://tableIdRIVER1' },
    });
    await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
    await expect(page.getByRole('heading', { name: 'Browse from' })).toBeVisible();
    await openCart(page);
    await expect(page.getByText('TABLE NUMBER: TABLE 1')).toBeVisible();
    await page.getByRole('button', { name: 'Back', exact: true }).click();
    await phone.send('url', 'grubvella://tableIdRIVER2');
    // The app requests the linked table twice and opens home in between, which would close the cart. So wait for both
    // responses before opening the cart.
    const answersAboutNext = async () =>
      (await standIn.requests('fetch_table_detail')).filter(
        ({ path, status }) => path.includes('RIVER2') && status === 200,
      ).length;
    await expect.poll(answersAboutNext).toBeGreaterThan(1);
    await page.getByRole('button', { name: 'View Cart' }).click();
    await answerAlert(page, '', answer);
    await expect(page.getByText(`TABLE NUMBER: TABLE ${table}`)).toBeVisible();
    await expect.poll(async () => (await standIn.state()).carts[0]?.table_id).toBe(`10${table}`);
  });

test('a guest who opens a link to another table while in the cart is asked whether to switch tables', async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp({ ...hungryGuest, stored: cartOf({ 'Kutchi Dabeli': 1 }) });
  await scan(page, phone, 'RIVER2');
  await openCart(page);
  await phone.send('url', 'https://links.grubvella.example/app?table_id=RIVER1&navigationlink=cart-detail');
  await answerAlert(page, '', 'Yes, shift my table');
  await page.getByRole('button', { name: 'Increase quantity' }).click();
  const latestCart = async () => (await standIn.state()).carts.at(-1);
  await expect.poll(latestCart).toMatchObject({ table_id: '101', cart_items: [{ quantity: 2 }] });
  await expect(page.getByRole('button', { name: 'Make payment' })).toBeVisible();
});

const sheets = {
  'the reminder about takeaway': {
    press: (page: Page) => modeTab(page, 'Takeaway'),
    sheet: 'You have to collect the order',
  },
  'the list of addresses': {
    press: (page: Page) => page.getByText('Select location'),
    sheet: 'SELECT DELIVERY ADDRESS',
  },
};
for (const [name, { press, sheet }] of Object.entries(sheets))
  test(`a link to a table closes ${name}`, async ({ page, openApp, phone }) => {
    await openApp({ ...guestWithCart, outlets: 1, time: lunchtime });
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await phone.send('url', 'grubvella://cart-detail?');
    await expect(page.getByText('₹514.90')).toBeVisible();
    await press(page).last().click();
    await expect(page.getByText(sheet)).toBeVisible();
    await phone.send('url', 'grubvella://tableIdRIVER2');
    await page.getByText('View Cart').click();
    await expect(page.getByText('TABLE NUMBER: TABLE 2')).toBeVisible();
  });
