import type { Page } from '@playwright/test';
import type { StandIn } from './guest.ts';

/** The number of the guest whom the restaurant knows. Any other one is a new guest, who is asked for a name. */
export const knownNumber = '9876543210';

/** The one-time password that the guest finds in their messages. */
export const sentCode = async (standIn: StandIn) => (await standIn.state()).sentCode?.code ?? '';

/** Goes through the login sheet, which is open. */
export const logIn = async (page: Page, standIn: StandIn, number = knownNumber) => {
  await page.getByPlaceholder('Enter phone number').fill(number);
  await page.getByRole('button', { name: 'Continue' }).click();
  const code = page.getByRole('textbox', { name: 'OTP verification' });
  await code.waitFor();
  await code.fill(await sentCode(standIn));
  await code.waitFor({ state: 'hidden' });
};
