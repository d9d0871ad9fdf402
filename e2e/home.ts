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

/** The app reminds the guest that nobody will bring the order. */
export const acceptTakeaway = (page: Page) => page.getByRole('button', { name: 'Proceed with takeaway' }).click();

/** On home or in the cart. */
export const chooseTakeaway = async (page: Page) => {
  await modeTab(page, 'Takeaway').click();
  await acceptTakeaway(page);
};

/** From Riverfront at lunchtime, when Bopal doesn't deliver. */
export const goToBopal = async (page: Page) => {
  await openStores(page);
  await page.getByRole('link', { name: 'Bopal' }).click();
  await acceptTakeaway(page);
  await pill(page, 'Bopal').waitFor();
};
