import type { Locator, Page } from '@playwright/test';
import { cartOf, openCart } from './cart.ts';
import { expect, type Phone, test } from './guest.ts';
import { chooseTakeaway } from './home.ts';
import { addButton, cartBar, openCategory } from './menu.ts';
import { openPaymentOptions, guestWithCart } from './paying.ts';

interface Case {
  start: (page: Page, phone: Phone) => Promise<unknown>;
  pressed: (page: Page) => ReturnType<Page['getByRole']>;
  /** The second tap would lead on from here. */
  opened: (page: Page) => ReturnType<Page['getByRole']>;
  minimumToPayOnline?: number;
  isLoggedIn?: boolean;
}

const placeOrder = (page: Page) => page.getByRole('button', { name: 'Place order' });
const proceed = (page: Page) => page.getByRole('button', { name: 'Proceed with phone number' });
const cash = (page: Page, state = {}) => page.getByRole('radio', { name: 'Cash on delivery', ...state });

/** The bill is known from now on, and there at once. */
const seeCart = async (page: Page, next: Case['opened']) => {
  await chooseTakeaway(page);
  await openCategory(page, 'Street Bites');
  await cartBar(page).click();
  await next(page).waitFor();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
};

const cases: Record<string, Case> = {
  'a cart that can be ordered at once': {
    start: (page) => seeCart(page, placeOrder),
    pressed: cartBar,
    opened: placeOrder,
    minimumToPayOnline: 1000,
  },
  'a cart that asks for the login': {
    start: (page) => seeCart(page, proceed),
    pressed: cartBar,
    opened: proceed,
    isLoggedIn: false,
  },
  'the plans of the club': {
    start: (page) => page.getByRole('button', { name: 'Pro', exact: true }).click(),
    pressed: (page) => page.getByRole('button', { name: 'Become Pro' }),
    opened: (page) => page.getByRole('radio', { name: '12 months' }),
  },
  'a way to pay, which moves up where the one above it closes': {
    start: async (page, phone) => {
      await openPaymentOptions(page, phone);
      await page.getByRole('radio', { name: 'Online payment' }).click();
    },
    pressed: cash,
    opened: (page) => cash(page, { checked: true }),
  },
};

/** Timed by the phone itself: on a busy machine the second tap would come too late to be one of two. */
const tapTwice = async (page: Page, target: Locator, pause = 400) => {
  // It has come to rest when the guest presses it.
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
  test(`two taps open ${what}, and order nothing`, async ({ page, openApp, phone }) => {
    const standIn = await openApp({ ...guestWithCart, isLoggedIn, change: { charges: { minimumToPayOnline } } });
    await start(page, phone);
    await tapTwice(page, pressed(page));
    await expect(opened(page)).toBeVisible();
    expect(await standIn.requests('create_order')).toEqual([]);
  });

test('two taps in the cart take out one dish, and add none', async ({ page, openApp }) => {
  const stored = cartOf({ 'Kutchi Dabeli': 1, 'Prawn Tempura': 2 });
  await openApp({ isReturning: true, isLoggedIn: true, stored });
  await chooseTakeaway(page);
  await openCart(page);
  const quantities = page.getByRole('group', { name: 'Quantity' });
  for (const code of ['COOLER', 'WELCOME20']) {
    await page.getByRole('button', { name: /Apply Discount/ }).click();
    await page.getByRole('button', { name: `Apply ${code}`, exact: true }).click();
    // Dishes to add lie behind it.
    await tapTwice(page, page.getByRole('dialog', { name: 'Discount applied' }).getByRole('button'), 200);
  }
  await tapTwice(page, page.getByRole('button', { name: 'Remove COOLER' }));
  await expect(page.getByRole('button', { name: 'Remove WELCOME20' })).toBeVisible();
  await expect(quantities).toHaveText(['1', '2']);
  await tapTwice(page, page.getByRole('button', { name: 'Decrease quantity' }).first());
  await expect(quantities).toHaveText(['2']);
});

test('who presses "−" once more than there are units of a dish has none of it', async ({ page, openApp }) => {
  await openApp({ isReturning: true, stored: cartOf({ 'Kutchi Dabeli': 1 }) });
  await openCategory(page, 'Street Bites');
  await tapTwice(page, page.getByRole('button', { name: 'Decrease quantity' }));
  await expect(addButton(page, 'Kutchi Dabeli')).toBeVisible();
});
