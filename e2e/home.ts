import type { Page } from '@playwright/test';

/** The button on home that shows the selected outlet. */
export const pill = (page: Page, outlet: string) => page.getByRole('button', { name: new RegExp(`^${outlet} • `) });

export const openStores = async (page: Page) => {
  await pill(page, '.*').click();
  await page.getByRole('button', { name: 'Select another store' }).click();
};

export const openOwnPage = async (page: Page, title: string) => {
  await page.getByTestId('profile').click();
  await page.getByRole('link', { name: title }).click();
};

export const modeTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/** Confirms the reminder that guests have to collect takeaway orders. */
export const acceptTakeaway = (page: Page) => page.getByRole('button', { name: 'Proceed with takeaway' }).click();

/** Works on home and in the cart. */
export const chooseTakeaway = async (page: Page) => {
  await modeTab(page, 'Takeaway').click();
  await acceptTakeaway(page);
};

/** Switches from Riverfront to Bopal, which offers takeaway but no delivery at `lunchtime`. */
export const goToBopal = async (page: Page) => {
  await openStores(page);
  await page.getByRole('link', { name: 'Bopal' }).click();
  await acceptTakeaway(page);
  await pill(page, 'Bopal').waitFor();
};
