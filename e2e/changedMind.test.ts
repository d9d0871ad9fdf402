import type { Page } from '@playwright/test';
import type { EndpointKey } from '../stand-in/endpointPaths.ts';
import { cartOf, deliverTo, openCart } from './cart.ts';
import { expect, lunchtime, type Phone, test } from './guest.ts';
import { chooseTakeaway, goToBopal, modeTab, openOwnPage, openStores, pill } from './home.ts';
import { addButton, cartBar, openCategory } from './menu.ts';

const guest = {
  isReturning: true,
  isLoggedIn: true,
  time: lunchtime,
  stored: cartOf({ 'Kutchi Dabeli': 3 }),
} as const;

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const goBack = (page: Page) => button(page, 'Back').click();
const units = (page: Page) => page.getByRole('group', { name: 'Quantity' });
const expectPriced = (page: Page) => expect(page.getByRole('heading', { name: 'Bill details' })).toBeVisible();
const chooseSize = async (page: Page, size: string) => {
  await page.getByRole('button', { name: /^Customise/ }).click();
  await page.getByRole('radio', { name: size }).click();
  await button(page, 'Update Item').click();
};

interface Case {
  /** The request that is still running when the guest does something else. */
  slow: EndpointKey;
  /** Steps before the slow request. */
  start?: (page: Page) => Promise<unknown>;
  begin: (page: Page) => Promise<unknown>;
  goOn: (page: Page, phone: Phone) => Promise<unknown>;
  /** What must be true after the late response. */
  ends: (page: Page) => Promise<unknown>;
}

const cases: Record<string, Case> = {
  'add another dish from the menu while the cart is being updated': {
    slow: 'update_cart',
    start: openCart,
    begin: (page) => button(page, 'Increase quantity').click(),
    goOn: async (page) => {
      await goBack(page);
      await openCategory(page, 'Bowls & Salads');
      await addButton(page, 'Rainbow Slaw').click();
    },
    ends: async (page) => {
      await expect(cartBar(page)).toContainText('5 in your cart');
      await cartBar(page).click();
      await expectPriced(page);
      await expect(units(page)).toHaveText(['4', '1']);
    },
  },
  'leave the cart before it is priced': {
    slow: 'create_cart',
    begin: (page) => page.getByRole('button', { name: /View Cart/i }).click(),
    goOn: async (page) => {
      await goBack(page);
      await openCategory(page, 'Drinks');
    },
    ends: async (page) => {
      await goBack(page);
      await openCart(page);
    },
  },
  'return to delivery while the cart is being priced for takeaway': {
    slow: 'update_cart',
    start: openCart,
    begin: chooseTakeaway,
    goOn: (page) => modeTab(page, 'Delivery').click(),
    ends: async (page) => {
      await expectPriced(page);
      await expect(modeTab(page, 'Delivery')).toHaveAttribute('aria-selected', 'true');
      await expect(button(page, 'Select location')).toBeVisible();
    },
  },
  'choose another size while the first is being priced': {
    slow: 'update_cart',
    start: async (page) => {
      await openCategory(page, 'Wood-Fired Pizza');
      await addButton(page, 'Margherita').click();
      await button(page, 'Add Item').click();
      await cartBar(page).click();
      await expectPriced(page);
    },
    begin: (page) => chooseSize(page, 'Medium'),
    goOn: (page) => chooseSize(page, 'Large'),
    ends: async (page) => {
      await expect(page.getByText('Margherita (Large)')).toBeVisible();
      await expect(page.getByText('Margherita (Medium)')).toBeHidden();
    },
  },
  'leave the cart while a coupon is being applied': {
    slow: 'apply_offer',
    start: async (page) => {
      await openCart(page);
      await page.getByRole('button', { name: /Apply Discount/ }).click();
    },
    begin: (page) => button(page, 'Apply FREEBIRD').click(),
    goOn: async (page) => {
      await goBack(page);
      await goBack(page);
      await openCategory(page, 'Drinks');
    },
    ends: async (page) => {
      await cartBar(page).click();
      await page.getByRole('dialog', { name: 'DISCOUNT APPLIED' }).getByRole('button').click();
      await expect(button(page, 'Remove FREEBIRD')).toBeVisible();
    },
  },
  'leave the cart while cashback is being redeemed, and then add a dish': {
    slow: 'update_cart',
    start: openCart,
    begin: async (page) => {
      await page.getByRole('button', { name: /Apply cashback/ }).click();
      await button(page, 'USE LOYALTY BALANCE').click();
    },
    goOn: async (page) => {
      await goBack(page);
      await openCategory(page, 'Bowls & Salads');
    },
    ends: async (page) => {
      await addButton(page, 'Rainbow Slaw').click();
      await cartBar(page).click();
      await expect(page.getByRole('dialog', { name: 'CASHBACK REDEEMED' })).toBeVisible();
    },
  },
  'choose another address while the first is being checked': {
    slow: 'address_validation',
    start: openCart,
    begin: (page) => deliverTo(page, 'home'),
    goOn: async (page) => {
      await button(page, 'Change').click();
      await page.getByRole('dialog').getByText('work').click();
    },
    ends: async (page) => {
      await expect(page.getByText('We deliver here')).toBeVisible();
      await expect(page.getByText('Old Mill Studios').last()).toBeVisible();
    },
  },
  'return to the previous outlet while the delivery address is being checked for the new one': {
    slow: 'address_validation',
    start: async (page) => {
      await openCart(page);
      await deliverTo(page, 'home');
      await expect(page.getByText('We deliver here')).toBeVisible();
      await goBack(page);
    },
    begin: goToBopal,
    goOn: async (page) => {
      await openStores(page);
      await page.getByRole('link', { name: 'Riverfront' }).click();
    },
    ends: (page) => expect(pill(page, 'Riverfront')).toBeVisible(),
  },
  'choose another language while the first is being applied': {
    slow: 'change_language',
    start: (page) => openOwnPage(page, 'Select a language'),
    begin: async (page) => {
      await page.getByRole('radio', { name: 'ગુજરાતી' }).click();
      await button(page, 'Continue').click();
    },
    goOn: async (page) => {
      await page.getByRole('radio', { name: 'हिन्दी' }).click();
      await button(page, 'Continue').click();
    },
    ends: (page) => expect(page.getByRole('heading', { name: 'प्रोफ़ाइल' })).toBeVisible(),
  },
  'open a category while the logout is still running': {
    slow: 'logout',
    start: (page) => page.getByTestId('profile').click(),
    begin: async (page) => {
      await button(page, 'Logout').click();
      await button(page, 'OK').click();
    },
    goOn: async (page, phone) => {
      await phone.send('back', undefined);
      await openCategory(page, 'Drinks');
    },
    ends: (page) => expect(page.getByRole('heading', { name: 'Drinks' })).toBeVisible(),
  },
};

for (const [act, { slow, start, begin, goOn, ends }] of Object.entries(cases))
  test(`a guest can ${act}`, async ({ page, openApp, phone }) => {
    const standIn = await openApp({ ...guest, addresses: 2 });
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await start?.(page);
    await standIn.on(slow, { hold: true, times: 1 });
    await begin(page);
    await expect.poll(async () => (await standIn.requests(slow)).at(-1)?.status).toBeNull();
    await goOn(page, phone);
    await standIn.release(slow);
    await ends(page);
  });
