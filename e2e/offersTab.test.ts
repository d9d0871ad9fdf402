import { openCart } from './cart.ts';
import { expect, lunchtime, test } from './guest.ts';
import { pill } from './home.ts';
import { logIn } from './logIn.ts';
import { gatewayPage, guestWithCart, payButton, payWith } from './paying.ts';

test('a guest browses the offers of each ordering mode', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true });
  await page.getByRole('tab', { name: 'Offers' }).click();
  await page.getByRole('tab', { name: 'Store offers' }).click();
  await expect(page.getByText('Free delivery')).toBeVisible();
  await expect(page.getByText('10% off when you pick up')).toBeHidden();

  await page.getByRole('tab', { name: 'Takeaway' }).click();
  await expect(page.getByText('10% off when you pick up')).toBeVisible();
  await expect(page.getByText('Free delivery')).toBeHidden();
  await page.getByRole('button', { name: /10% off when you pick up/ }).click();
  const sheet = page.getByRole('dialog');
  await expect(sheet).toContainText('PICKUP10');
  await expect(sheet).toContainText("Can't be combined with other offers");
  await sheet.getByRole('button', { name: 'Close' }).click();

  // The chosen ordering mode only filters the list, so the next visit starts with the delivery offers again.
  await page.getByRole('tab', { name: 'Home' }).click();
  await standIn.on('fetch_offer_list', { status: 500, times: 1 });
  await page.getByRole('tab', { name: 'Offers' }).click();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('Free delivery')).toBeVisible();

  // The guest can choose another ordering mode while the list is loading, but only for this visit.
  await page.getByRole('tab', { name: 'Home' }).click();
  await standIn.on('fetch_offer_list', { hold: true, times: 1 });
  await page.getByRole('tab', { name: 'Offers' }).click();
  await page.getByRole('tab', { name: 'Takeaway' }).click();
  await standIn.release('fetch_offer_list');
  await expect(page.getByText('10% off when you pick up')).toBeVisible();
  await expect(page.getByText('Free delivery')).toBeHidden();
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('tab', { name: 'Offers' }).click();
  await expect(page.getByText('Free delivery')).toBeVisible();
});

test('a guest copies the code of an offer', async ({ page, context, openApp, phone }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openApp({ isReturning: true });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://offers-tab?');
  await page.getByRole('button', { name: /₹75 off burgers and pizza/ }).click();
  const card = page.getByRole('dialog');
  await card.getByRole('button', { name: 'Copy code' }).click();
  await expect(card).toBeHidden();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('BITE75');
  await page.getByRole('button', { name: /₹75 off burgers and pizza/ }).click();
  await expect(card.getByRole('button', { name: 'Copied' })).toBeVisible();

  // Opening a link closes the offer's sheet.
  await phone.send('url', 'grubvella://help-screen?');
  await page.getByRole('link', { name: 'About us' }).click();
});

test('a guest buys a voucher pass and uses a voucher in the cart', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true, time: lunchtime, stored: guestWithCart.stored });
  await page.getByRole('tab', { name: 'Offers' }).click();
  await page.getByRole('button', { name: 'See all vouchers' }).click();
  await expect(page.getByText('However small the order')).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();

  await page.getByRole('button', { name: /Log in to buy/ }).click();
  await logIn(page, standIn);
  await page.getByRole('button', { name: 'Buy the pass @ ₹199' }).click();
  await expect(page.getByText('₹199', { exact: true })).toBeVisible();
  await payWith['net banking'](page);
  await payButton(gatewayPage(page)).click();
  await expect(gatewayPage(page).getByRole('button')).toHaveCount(0);
  await expect.poll(async () => (await standIn.state()).guest.hasVoucherPass).toBe(true);

  await expect(page.getByText('Payment options', { exact: true })).toBeHidden();

  // On a slow connection, each response takes longer than the time between two requests.
  await standIn.on('get_voucher_customer_detail', { hold: true });
  await phone.send('url', 'grubvella://offers?');
  const pass = page.getByText('4072 8150 0501 0026');
  await expect(async () => {
    if (await pass.isVisible()) return;
    await page.clock.runFor(6000);
    await standIn.release('get_voucher_customer_detail');
    await expect(pass).toBeVisible({ timeout: 5000 });
  }).toPass();
  await expect(page.getByText('Vouchers x4')).toBeVisible();

  await page.getByRole('tab', { name: 'Home' }).click();
  await openCart(page);
  await page.getByRole('button', { name: /Apply Discount/ }).click();
  await page.getByRole('button', { name: 'Apply PASS100' }).click();
  await expect(page.getByRole('dialog', { name: 'Discount applied' })).toContainText('₹100');
});

test("a pass can't be bought until the app knows whether the guest already has one", async ({ page, openApp }) => {
  const standIn = await openApp({
    isReturning: true,
    isLoggedIn: true,
    stored: { userState: { membership: true } },
    faults: { get_voucher_customer_detail: { drop: true } },
  });
  const offers = page.getByRole('tab', { name: 'Offers' });
  const home = page.getByRole('tab', { name: 'Home' });
  const buy = page.getByRole('button', { name: 'Buy the pass @ ₹199' });
  await offers.click();
  await expect(buy).toBeDisabled();

  // The stored pass has expired, so the server no longer returns it.
  await standIn.on('get_voucher_customer_detail', {});
  await home.click();
  await offers.click();
  await expect(buy).toBeEnabled();

  // The guest has bought a new pass, but the app never found out that the payment went through.
  await standIn.change({ guest: { hasVoucherPass: true } });
  await page.reload();
  await offers.click();
  await expect(page.getByText('4072 8150 0501 0026')).toBeVisible();
  await expect(page.getByText('Vouchers x4')).toBeVisible();
  await expect(buy).toBeHidden();
});

test('a guest can still pay for a pass after losing the connection', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true, isLoggedIn: true });
  await page.getByRole('tab', { name: 'Offers' }).click();
  await page.getByRole('button', { name: 'Buy the pass @ ₹199' }).click();
  await expect(page.getByText('₹199', { exact: true })).toBeVisible();
  const asked = (await standIn.requests('get_membership')).length;
  await standIn.on('get_membership', { drop: true });
  await phone.set({ isConnected: false });
  await phone.set({ isConnected: true });
  await expect.poll(async () => (await standIn.requests('get_membership')).length).toBeGreaterThan(asked);
  await payWith['net banking'](page);
  await payButton(gatewayPage(page)).click();
  await expect(page.getByText('Payment completed')).toBeVisible();
  expect((await standIn.books()).complaints).toEqual([]);
});
