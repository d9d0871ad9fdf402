import { outlets } from '../stand-in/restaurant/outlets.ts';
import { alertDialog } from './alertDialog.ts';
import { cartOf, deliverTo, openCart } from './cart.ts';
import { expect, lunchtime, test } from './guest.ts';
import { acceptTakeaway, modeTab, openStores, pill } from './home.ts';
import { addButton, openCategory } from './menu.ts';

/** Near the Bopal outlet, which is open from 11:00 to 15:30 and 18:00 to 01:00, and delivers from 18:30 to 23:30. */
const phone = { position: { latitude: 23.0229, longitude: 72.4703 } };

interface Moment {
  at: string;
  /** What home shows above the dishes. Defaults to nothing. */
  notice?: string;
}
const day: Moment[] = [
  { at: '05T10:44', notice: 'STORE IS OFF' },
  { at: '05T10:45' },
  { at: '05T15:00', notice: 'Closing in 30 min' },
  { at: '05T15:15', notice: 'Closing soon' },
  { at: '05T15:31', notice: 'STORE IS OFF' },
  { at: '05T17:45' },
  { at: '06T00:30', notice: 'Closing in 30 min' },
  { at: '06T01:01', notice: 'STORE IS OFF' },
];

test('home shows throughout the day whether the outlet is open, closed or about to close', async ({
  page,
  openApp,
}) => {
  await openApp({ isReturning: true, phone, time: '2027-03-05T10:30:00+05:30' });
  await expect(pill(page, 'Bopal')).toBeVisible();
  // Wait for the menu, because its request would time out when the clock jumps.
  await page.getByText('Browse from these categories').waitFor();
  for (const { at, notice } of day)
    await test.step(at, async () => {
      await page.clock.pauseAt(`2027-03-${at}:00+05:30`);
      await page.clock.runFor(3000);
      if (at === '05T10:45') await acceptTakeaway(page);
      await expect(page.getByRole('status')).toHaveText(notice ? [new RegExp(notice)] : []);
    });
});

test('home shows that the outlet has closed if the guest was in a category at that time', async ({ page, openApp }) => {
  await openApp({ isReturning: true, phone, time: '2027-03-05T15:28:00+05:30' });
  await acceptTakeaway(page);
  await openCategory(page, 'Drinks');
  await page.clock.runFor('04:00');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  // Home was scrolled down to the category, and doesn't scroll while the outlet is closed.
  await expect(page.getByText('STORE IS OFF')).toBeInViewport();
});

test('the takeaway reminder doesn\'t return after the guest has ticked "Don\'t ask again"', async ({
  page,
  openApp,
}) => {
  await openApp({ isReturning: true, phone, time: lunchtime });
  const takeaway = modeTab(page, 'Takeaway');
  const reminder = page.getByRole('dialog', { name: 'You have to collect the order from the Grubvella, Bopal.' });
  await expect(reminder).toBeVisible();
  await reminder.getByRole('checkbox').click();
  await reminder.getByRole('button', { name: 'Proceed with takeaway' }).click();
  await expect(takeaway).toHaveAttribute('aria-selected', 'true');
  await expect(modeTab(page, 'Delivery')).toBeDisabled();

  await modeTab(page, 'Dine in').click();
  await expect(modeTab(page, 'Dine in')).toHaveAttribute('aria-selected', 'true');
  await takeaway.click();
  await expect(takeaway).toHaveAttribute('aria-selected', 'true');
  await expect(reminder).toBeHidden();
});

test('home notices when a paused ordering mode or outlet is available again', async ({ page, openApp }) => {
  const modes = outlets[0]?.ordering_modes ?? [];
  const ordering_modes = modes.map((mode) => (mode.tab === 'delivery' ? { ...mode, is_available: false } : mode));
  const standIn = await openApp({ isReturning: true, time: lunchtime, change: { outlets: { 1: { ordering_modes } } } });
  await acceptTakeaway(page);
  await expect(modeTab(page, 'Delivery')).toBeDisabled();
  const club = await standIn.requests('getMemershipDetails');
  await standIn.change({ outlets: { 1: { ordering_modes: modes, settings: { is_open: false } } } });
  // Don't run every second, because a request would time out before a busy machine has answered it.
  await page.clock.fastForward('01:00');
  await expect(page.getByRole('status')).toContainText('STORE IS OFF');
  await standIn.change({ outlets: { 1: { settings: { is_open: true } } } });
  await page.clock.fastForward('01:00');
  await expect(modeTab(page, 'Delivery')).toBeEnabled();
  expect(await standIn.requests('getMemershipDetails')).toHaveLength(club.length);

  // Home only polls the outlet while the outlet or one of its ordering modes is paused.
  const asked = (await standIn.requests('fetch_outlet_detail')).length;
  await page.clock.runFor('02:00');
  expect(await standIn.requests('fetch_outlet_detail')).toHaveLength(asked);
});

test('a guest who opens the cart from the bill form sees that delivery has stopped', async ({ page, openApp }) => {
  const [riverfront] = outlets;
  const ordering_modes_tabs = riverfront?.ordering_modes_tabs?.filter(({ tab }) => tab !== 'dine_in');
  const ordering_modes = riverfront?.ordering_modes?.map((mode) => ({
    ...mode,
    is_available: mode.tab !== 'delivery',
  }));
  const standIn = await openApp({
    isReturning: true,
    isLoggedIn: true,
    time: lunchtime,
    stored: cartOf({ 'Kutchi Dabeli': 2 }),
    change: { outlets: { 1: { ordering_modes_tabs } } },
  });
  await modeTab(page, 'Dine in').click();
  await expect(page.getByRole('textbox', { name: 'Total bill amount' })).toBeVisible();
  await standIn.change({ outlets: { 1: { ordering_modes } } });
  await openCart(page);
  await expect(page.getByRole('status')).toContainText('Delivery is currently off');
  await deliverTo(page, 'home');
  await page.getByRole('button', { name: 'Make payment' }).click();
  await expect(alertDialog(page)).toContainText('Delivery is closed');
});

test('the app offers takeaway if the outlet for a chosen address is not delivering at the moment', async ({
  page,
  openApp,
}) => {
  await openApp({
    isReturning: true,
    isLoggedIn: true,
    addresses: 3,
    time: lunchtime,
    phone: { locationPermission: 'denied' },
    stored: cartOf({ 'Kutchi Dabeli': 2 }),
  });
  await page.getByRole('button', { name: 'Grandma' }).click();
  const reminder = page.getByRole('dialog', { name: 'You have to collect the order from the Grubvella, Bopal.' });
  await expect(reminder).toBeVisible();
  await expect(reminder.getByRole('button', { name: 'Get delivery instead' })).toBeHidden();
});

test('a guest keeps their cart after switching to an outlet that only delivers later in the day', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp({ isReturning: true, time: lunchtime, stored: cartOf({ 'Kutchi Dabeli': 2 }) });
  await openStores(page);
  // Home waits for the banners before it leaves a closed ordering mode. Hold them, so that the menu arrives first.
  await standIn.on('fetch_offer_banners', { hold: true });
  await page.getByRole('link', { name: 'Bopal' }).click();
  await acceptTakeaway(page);
  await expect(modeTab(page, 'Takeaway')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('button', { name: '2 In Your Cart View Cart' })).toBeVisible();
});

test('home shows the cart again shortly before the outlet opens', async ({ page, openApp }) => {
  const stored = { ...cartOf({ 'Kutchi Dabeli': 2 }), uiModalsState: { doNotShowTakeAwayInfoModal: true } };
  await openApp({ isReturning: true, phone, time: '2027-03-05T10:30:00+05:30', stored });
  const cart = page.getByRole('button', { name: '2 In Your Cart View Cart' });
  await expect(page.getByRole('status')).toContainText('STORE IS OFF');
  await page.getByText('Browse from these categories').waitFor();
  await expect(cart).toBeHidden();
  await page.clock.pauseAt('2027-03-05T10:50:00+05:30');
  await page.clock.runFor(3000);
  await expect(cart).toBeVisible();
  await page.clock.resume();
  await page.reload();
  await page.getByText('Browse from these categories').waitFor();
  await expect(cart).toBeVisible();
});

test("a guest can't pay for a dish whose serving hours have ended", async ({ page, openApp }) => {
  const stored = cartOf({ 'Kutchi Dabeli': 2 });
  await openApp({ isReturning: true, isLoggedIn: true, time: '2027-03-05T11:55:00+05:30', stored });
  await openCategory(page, 'Breakfast till Noon');
  const pancakes = 'Honey Butter Pancakes';
  await addButton(page, pancakes).click();
  await page.getByRole('button', { name: 'Add Item' }).click();
  await openCart(page);
  await deliverTo(page, 'home');
  await page.clock.setSystemTime('2027-03-05T12:05:00+05:30');
  await page.getByRole('button', { name: 'Make payment' }).click();
  const notice = page.getByText(`${pancakes} can't be ordered at the moment.`);
  await expect(notice).toBeVisible();
  await expect(page.getByRole('button', { name: 'Make payment' })).toBeVisible();
  // The notice covers the Back button, so wait until it has gone.
  await page.clock.runFor('00:10');
  await expect(notice).not.toBeInViewport();

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.clock.runFor('01:00');
  await expect(page.getByText('Next available at').last()).toBeVisible();
  await expect(addButton(page, pancakes)).toHaveCount(0);
});

test('home and categories keep their scroll position when some dishes are no longer served', async ({
  page,
  openApp,
}) => {
  await openApp({ isReturning: true, time: '2027-03-05T11:55:00+05:30' });
  // Browsers keep the visible content in place when the page changes, but phones don't.
  await page.addStyleTag({ content: '* { overflow-anchor: none !important }' });
  const last = page.getByRole('link').last();
  await page.getByText('Browse from these categories').waitFor();
  await page.mouse.move(180, 400);
  // The page grows while its images and offers load, so scroll until the end stays in view.
  let position: Awaited<ReturnType<typeof last.boundingBox>> = null;
  await expect(async () => {
    await page.mouse.wheel(0, 9999);
    await expect(last).toBeInViewport({ timeout: 500 });
    position = await last.boundingBox();
    await page.waitForTimeout(1000);
    expect(await last.boundingBox()).toEqual(position);
  }).toPass();
  await page.clock.runFor('06:00');
  expect(await last.boundingBox()).toEqual(position);

  await page.clock.setSystemTime('2027-03-06T11:55:00+05:30');
  await openCategory(page, 'Drinks');
  const hot = page.getByRole('tab', { name: 'Hot' }).last();
  await hot.click();
  await expect(hot).toHaveAttribute('aria-selected', 'true');
  await page.clock.runFor('06:00');
  await expect(hot).toHaveAttribute('aria-selected', 'true');
});
