import type { Page } from '@playwright/test';
import { expect, type Phone, test } from './guest.ts';
import { chooseTakeaway } from './home.ts';
import { cartBar, openCategory } from './menu.ts';
import { openPaymentOptions, withCart } from './paying.ts';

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

for (const [what, { start, pressed, opened, minimumToPayOnline = 1, isLoggedIn = true }] of Object.entries(cases))
  test(`two taps open ${what}, and order nothing`, async ({ page, openApp, phone }) => {
    const standIn = await openApp({ ...withCart, isLoggedIn, change: { charges: { minimumToPayOnline } } });
    await start(page, phone);
    // It has come to rest when the guest presses it.
    await pressed(page).click({ trial: true });
    const { x, y, width, height } = (await pressed(page).boundingBox())!;
    const tap = () => page.mouse.click(x + width / 2, y + height / 2);
    await tap();
    await page.waitForTimeout(200);
    await tap();
    await page.waitForTimeout(1500);
    await expect(opened(page)).toBeVisible();
    expect(await standIn.requests('create_order')).toEqual([]);
  });
