import type { Locator, Page } from '@playwright/test';
import { cartOf, openCart } from './cart.ts';
import { expect, type Phone, test } from './guest.ts';
import { chooseTakeaway, pill } from './home.ts';
import { addButton, cartBar, openCategory, openSearch } from './menu.ts';
import { guestWithCart, openPaymentOptions } from './paying.ts';

interface Case {
  start: (page: Page, phone: Phone) => Promise<unknown>;
  pressed: (page: Page) => ReturnType<Page['getByRole']>;
  /** What the first tap opens. A second tap must not press it. */
  opened: (page: Page) => ReturnType<Page['getByRole']>;
  minimumToPayOnline?: number;
  isLoggedIn?: boolean;
}

const placeOrder = (page: Page) => page.getByRole('button', { name: 'Place order' });
const proceed = (page: Page) => page.getByRole('button', { name: 'Proceed with phone number' });
const cash = (page: Page, state = {}) => page.getByRole('radio', { name: 'Cash on delivery', ...state });

/** Opens and leaves the cart, so that its bill appears at once the next time. */
const preloadBill = async (page: Page, next: Case['opened']) => {
  await chooseTakeaway(page);
  await openCategory(page, 'Street Bites');
  await cartBar(page).click();
  await next(page).waitFor();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
};

const cases: Record<string, Case> = {
  'opens a cart with a "Place order" button': {
    start: (page) => preloadBill(page, placeOrder),
    pressed: cartBar,
    opened: placeOrder,
    minimumToPayOnline: 1000,
  },
  'opens a cart that asks for a login': {
    start: (page) => preloadBill(page, proceed),
    pressed: cartBar,
    opened: proceed,
    isLoggedIn: false,
  },
  "opens the club's plans": {
    start: (page) => page.getByRole('button', { name: 'Pro', exact: true }).click(),
    pressed: (page) => page.getByRole('button', { name: 'Become Pro' }),
    opened: (page) => page.getByRole('radio', { name: '12 months' }),
  },
  'selects a payment method that moves up the list': {
    start: async (page, phone) => {
      await openPaymentOptions(page, phone);
      await page.getByRole('radio', { name: 'Online payment' }).click();
    },
    pressed: cash,
    opened: (page) => cash(page, { checked: true }),
  },
};

/** Taps from inside the page, because on a busy machine Playwright's second tap could come too late. */
const tapTwice = async (page: Page, target: Locator, pause = 400) => {
  // Wait until the button has stopped moving.
  await target.click({ trial: true });
  const { x, y, width, height } = (await target.boundingBox())!;
  const taps = { left: x + width / 2, top: y + height / 2, pause };
  await page.evaluate(async ({ left, top, pause }) => {
    const tap = () => document.elementFromPoint(left, top)?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    tap();
    await new Promise((resolve) => setTimeout(resolve, pause));
    tap();
  }, taps);
  await page.waitForTimeout(1500);
};

for (const [what, { start, pressed, opened, minimumToPayOnline = 1, isLoggedIn = true }] of Object.entries(cases))
  test(`a double tap that ${what} doesn't place an order`, async ({ page, openApp, phone }) => {
    const standIn = await openApp({ ...guestWithCart, isLoggedIn, change: { charges: { minimumToPayOnline } } });
    await start(page, phone);
    await tapTwice(page, pressed(page));
    await expect(opened(page)).toBeVisible();
    expect(await standIn.requests('create_order')).toEqual([]);
  });

test('a double tap in the cart removes only one coupon or dish', async ({ page, openApp }) => {
  const stored = cartOf({ 'Kutchi Dabeli': 1, 'Prawn Tempura': 2 });
  await openApp({ isReturning: true, isLoggedIn: true, stored });
  await chooseTakeaway(page);
  await openCart(page);
  const quantities = page.getByRole('group', { name: 'Quantity' });
  for (const code of ['COOLER', 'WELCOME20']) {
    await page.getByRole('button', { name: /Apply Discount/ }).click();
    await page.getByRole('button', { name: `Apply ${code}`, exact: true }).click();
    // The pop-up covers suggested dishes, which the second tap must not add.
    await tapTwice(page, page.getByRole('dialog', { name: 'Discount applied' }).getByRole('button'), 200);
  }
  await tapTwice(page, page.getByRole('button', { name: 'Remove COOLER' }));
  await expect(page.getByRole('button', { name: 'Remove WELCOME20' })).toBeVisible();
  await expect(quantities).toHaveText(['1', '2']);
  await tapTwice(page, page.getByRole('button', { name: 'Decrease quantity' }).first());
  await expect(quantities).toHaveText(['2']);
});

test('a double tap on "−" doesn\'t add the removed dish again', async ({ page, openApp }) => {
  await openApp({ isReturning: true, stored: cartOf({ 'Kutchi Dabeli': 1 }) });
  await openCategory(page, 'Street Bites');
  await tapTwice(page, page.getByRole('button', { name: 'Decrease quantity' }));
  await expect(addButton(page, 'Kutchi Dabeli')).toBeVisible();
});

test("a double tap on the outlet's name opens its details without closing them again", async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await tapTwice(page, pill(page, 'Riverfront'), 200);
  await expect(page.getByRole('button', { name: 'Select another store' })).toBeVisible();
});

test('a double tap on "Menu" opens the list of categories without choosing one', async ({ page, openApp }) => {
  await openApp({ isReturning: true });
  await openCategory(page, 'Street Bites');
  await tapTwice(page, page.getByRole('button', { name: 'Menu' }), 200);
  await expect(page.getByRole('dialog', { name: 'Menu' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Street Bites' })).toBeVisible();
});

test('a double tap on "−" in the search results doesn\'t open the dish\'s category', async ({ page, openApp }) => {
  await openApp({ isReturning: true, stored: cartOf({ 'Kutchi Dabeli': 1 }) });
  await openCategory(page, 'Street Bites');
  const box = await openSearch(page);
  await box.fill('Dabeli');
  await tapTwice(page, page.getByRole('button', { name: 'Decrease quantity' }));
  await expect(addButton(page, 'Kutchi Dabeli')).toBeVisible();
  await expect(box).toBeVisible();
});
