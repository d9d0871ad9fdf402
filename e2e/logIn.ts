import type { Page } from '@playwright/test';
import type { StandIn } from './guest.ts';

/** The existing guest's phone number. With another one, the login creates an account and asks for a name. */
export const knownNumber = '9876543210';

/** The latest one-time code that the server has sent. */
export const sentCode = async (standIn: StandIn) => (await standIn.state()).sentCode?.code ?? '';

/** Completes the login in the open login sheet. */
export const logIn = async (page: Page, standIn: StandIn, number = knownNumber) => {
  await page.getByPlaceholder('Enter phone number').fill(number);
  await page.getByRole('button', { name: 'Continue' }).click();
  const code = page.getByRole('textbox', { name: 'OTP verification' });
  await code.waitFor();
  await code.fill(await sentCode(standIn));
  await code.waitFor({ state: 'hidden' });
};
