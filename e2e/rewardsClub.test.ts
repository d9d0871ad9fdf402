import { expect, test } from './guest.ts';
import { pill } from './home.ts';
import { logIn } from './logIn.ts';
import { addButton, openCategory, scrollTo } from './menu.ts';
import { gatewayOf, payButton, payWith } from './paying.ts';

test('a guest who joins the club gets the membership price for a dish', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true });
  await page.getByRole('button', { name: 'Pro', exact: true }).click();
  await page.getByRole('button', { name: 'Become Pro' }).click();
  await page.getByRole('radio', { name: '12 months' }).click();
  await page.getByRole('button', { name: 'Log in to purchase' }).click();
  await logIn(page, standIn);

  await page.getByRole('button', { name: 'BUY @ ₹ 399.00' }).click();
  await payWith['UPI app'](page);
  await payButton(gatewayOf(page, 'UPI app')).click();
  await expect(page.getByText('₹399.00')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText(/Valid till \d\d \w{3}, 20\d\d/)).toBeVisible();
  expect(await standIn.books()).toEqual({
    lines: [{ purchase: 'tier 2', owed: 399, taken: [399], orders: [] }],
    complaints: [],
  });

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await openCategory(page, 'Curries & Biryani');
  await scrollTo(page, 'Eighteen-Hour Dal');
  await addButton(page, 'Eighteen-Hour Dal').click();
  await expect(page.getByText('₹199').last()).toBeVisible();
});

test('reopening the club page shows a new membership', async ({ page, openApp }) => {
  const clubPlan = { months: 12, boughtAt: Date.now() };
  const standIn = await openApp({ isReturning: true, isLoggedIn: true });
  await page.getByRole('button', { name: 'Pro', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Become Pro' })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await standIn.change({ guest: { isClubMember: true, clubPlan } });
  await page.getByRole('button', { name: 'Pro', exact: true }).click();
  await expect(page.getByText('Membership active')).toBeVisible();
});

test("a guest who has just joined the club on another phone isn't charged again", async ({ page, openApp }) => {
  const clubPlan = { months: 12, boughtAt: Date.now() };
  const standIn = await openApp({ isReturning: true, isLoggedIn: true });
  await page.getByRole('button', { name: 'Pro', exact: true }).click();
  await page.getByRole('button', { name: 'Become Pro' }).click();
  await page.getByRole('button', { name: /^BUY/ }).click();
  await standIn.change({ guest: { isClubMember: true, clubPlan } });
  await payWith['saved UPI id'](page);
  await expect(page.getByText('You have not been charged again.')).toBeVisible();
});

test('a renewed membership is active even before the server has recorded the payment', async ({
  page,
  openApp,
  phone,
}) => {
  const stored = { userState: { isclubMembership: true } };
  const lastYear = { months: 12, boughtAt: Date.now() - 400 * 86_400_000 };
  const change = { payments: { confirmAfter: { platform: null } }, guest: { clubPlan: lastYear } };
  await openApp({ isReturning: true, isLoggedIn: true, stored, change });
  await page.getByRole('button', { name: 'Pro', exact: true }).click();
  await page.getByRole('button', { name: 'Become Pro' }).click();
  await page.getByRole('button', { name: /^BUY/ }).click();
  await payWith['saved UPI id'](page);
  await payButton(gatewayOf(page, 'saved UPI id')).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('Membership active')).toBeVisible();
  await page.reload();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://membership?');
  await expect(page.getByText('Membership active')).toBeVisible();
});

test('the club page shows an expiry date only if the server has sent one', async ({ page, openApp, phone }) => {
  const standIn = await openApp({
    isReturning: true,
    isLoggedIn: true,
    stored: { userState: { isclubMembership: true } },
    faults: { getMemershipDetails: { reply: { days_until_expiry: 30, total_savings: 250, used_days: '12 days' } } },
  });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://membership?');
  await expect(page.getByText('Saved in 12 days')).toBeVisible();
  await expect(page.getByText('Valid till')).toBeVisible();

  await standIn.on('getMemershipDetails', { status: 500 });
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await phone.send('url', 'grubvella://membership?');
  await expect(page.getByText('Membership active')).toBeVisible();
  await expect(page.getByText('Valid till')).toBeHidden();
});
