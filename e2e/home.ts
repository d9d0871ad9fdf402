import type { Page } from '@playwright/test';

/** What the home screen says about where the guest orders from. */
export const pill = (page: Page, outlet: string) => page.getByRole('button', { name: new RegExp(`^${outlet} • `) });

export const openStores = async (page: Page) => {
  await pill(page, '.*').click();
  await page.getByRole('button', { name: 'Select another store' }).click();
};

/** Opens a row of the guest's own pages. */
export const openOwnPage = async (page: Page, title: string) => {
  await page.getByTestId('profile').click();
  await page.getByRole('link', { name: title }).click();
};

export const modeTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/** On home or in the cart. The app reminds the guest that nobody will bring the order. */
export const chooseTakeaway = async (page: Page) => {
  await modeTab(page, 'Takeaway').click();
  await page.getByRole('button', { name: 'Proceed with takeaway' }).click();
};
