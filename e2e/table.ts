import type { Page } from '@playwright/test';
import { lunchtime, type Phone } from './guest.ts';
import { modeTab } from './home.ts';

/** A guest who is logged in and lets the app use the camera. */
export const hungryGuest = {
  isReturning: true,
  isLoggedIn: true,
  time: lunchtime,
  phone: { cameraPermission: 'granted' },
} as const;

/** From home, without a table: holds a code up to the camera. */
export const scan = async (page: Page, phone: Phone, text: string) => {
  await modeTab(page, 'Dine in').click();
  await page.getByTestId('camera').waitFor();
  await phone.send('code', text);
};

/** For `ordered`: the guest has ordered at table 1, where the app starts then. */
export const tableOrder = { mode: 'fine_dine', tableCode: 'RIVER1' } as const;

export const openTableOrders = (page: Page) => page.getByRole('link', { name: /View\s+orders/ }).click();
