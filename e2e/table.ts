import type { Page } from '@playwright/test';
import { lunchtime, type Phone } from './guest.ts';
import { modeTab } from './home.ts';

/** A logged-in guest who has allowed the camera. */
export const hungryGuest = {
  isReturning: true,
  isLoggedIn: true,
  time: lunchtime,
  phone: { cameraPermission: 'granted' },
} as const;

/** Opens the scanner from home and scans a code. */
export const scan = async (page: Page, phone: Phone, text: string) => {
  await modeTab(page, 'Dine in').click();
  await page.getByTestId('camera').waitFor();
  await phone.send('code', text);
};

/** An order at table 1, for the `ordered` option of `openApp`. The app then starts at that table. */
export const tableOrder = { mode: 'fine_dine', tableCode: 'RIVER1' } as const;

export const openTableOrders = (page: Page) => page.getByRole('link', { name: /View\s+orders/ }).click();
