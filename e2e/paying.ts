import type { FrameLocator, Page } from '@playwright/test';
import { expect, type Phone, type StandIn } from './guest.ts';
import { pill } from './home.ts';
import { sentCode } from './logIn.ts';

const burgers = {
  title: 'Smoky Paneer Burger',
  price: 219,
  membership_price: null,
  quantity: 2,
  total_quantity: 2,
  total_amount: 438,
  food_type: 'vegetarian',
};

/** A guest who is logged in and has two burgers in the cart. */
export const guestWithCart = {
  isReturning: true,
  isLoggedIn: true,
  stored: { cartState: { cartItems: { ' 1101': burgers } } },
};

/** Visits the cart first, because that creates it on the server. */
export const openPaymentOptions = async (page: Page, phone: Phone) => {
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://cart-detail?');
  await expect(page.getByText('₹514.90')).toBeVisible();
  await phone.send('url', 'grubvella://payment-option-screen?');
  await expect(page.getByText('Cash on delivery')).toBeVisible();
};

export const gatewayPage = (page: Page) => page.frameLocator('iframe[title="Payment page"]');
export const upiApp = (page: Page) => page.frameLocator('iframe[title="UPI app"]');

export const payButton = (container: Page | FrameLocator) =>
  container.getByRole('button', { name: 'Pay', exact: true });

/** Starts a payment by each method and stops at the gateway, where the test can pay, decline or leave. */
export const payWith = {
  'UPI app': async (page: Page) => {
    await page.getByRole('button', { name: 'MangoMoney' }).click();
  },
  'saved UPI id': async (page: Page) => {
    await page.getByRole('radio', { name: 'meera@sabarmati' }).click();
    await payButton(page).click();
  },
  'new UPI id': async (page: Page) => {
    await page.getByRole('button', { name: 'Add a new UPI' }).click();
    await page.getByPlaceholder('Enter your UPI ID').fill(' meera@konkan ');
    await page.getByRole('button', { name: 'SAVE AND PROCEED' }).click();
  },
  'new card': async (page: Page) => {
    await page.getByRole('button', { name: 'Add a new card' }).click();
    await typeCard(page, '4000000000003220');
  },
  'saved card': async (page: Page) => {
    await page.getByRole('radio', { name: 'XXXX - XXXXXXXX - 5454' }).click();
    await page.getByPlaceholder('CVV').fill('123');
    await payButton(page).click();
  },
  'net banking': async (page: Page) => {
    await page.getByRole('link', { name: 'Choose your bank' }).click();
    // A double tap must start only one payment.
    await page.getByRole('button', { name: 'Ganga Savings Bank' }).dblclick();
  },
  wallet: async (page: Page, standIn: StandIn) => {
    await page.getByRole('radio', { name: 'Wallet' }).click();
    await page.getByRole('dialog', { name: 'Wallet' }).getByRole('textbox').fill('9876543210');
    await page.getByRole('button', { name: 'Get code' }).click();
    const code = page.getByRole('textbox', { name: 'Enter the code' });
    await code.waitFor();
    await code.fill(await sentCode(standIn));
    await page.getByRole('button', { name: 'Proceed' }).click();
    await page.getByRole('button', { name: 'Pay from wallet' }).click();
  },
  'hosted page': async (page: Page) => {
    await page.getByRole('radio', { name: 'Online payment' }).click();
    await page.getByRole('button', { name: 'Proceed' }).click();
  },
};

export const typeCard = async (page: Page, number: string, pastedExpiry?: string) => {
  const expiry = page.getByPlaceholder('MM/YY');
  await page.getByPlaceholder('Card number').pressSequentially(number);
  await (pastedExpiry ? expiry.fill(pastedExpiry) : expiry.pressSequentially('1240'));
  await expect(expiry).toHaveValue('12/40');
  await page.getByPlaceholder('CVV').fill('123');
  await page.getByPlaceholder('Name on the card').fill('Meera Shah');
  await payButton(page).click();
};

/** Where the guest approves the payment: in their UPI app, or on the gateway's page. */
export const gatewayOf = (page: Page, method: string) => (method === 'UPI app' ? upiApp(page) : gatewayPage(page));
