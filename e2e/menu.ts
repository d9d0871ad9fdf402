import type { Locator, Page } from '@playwright/test';

/** Only works on the home screen. */
export const openCategory = async (page: Page, name: string) => {
  await page.getByRole('button', { name: new RegExp(`${name}\\s*\\d+ options`, 'i') }).click();
  await page.getByRole('heading', { name, exact: true }).waitFor();
};

export const addButton = (page: Page, dish: string) => page.getByRole('button', { name: `Add ${dish}`, exact: true });

/** The bar at the bottom of the category screen. */
export const cartBar = (page: Page) => page.getByRole('button', { name: 'View cart' });

/** Clicks the middle of the button even if something covers it. Playwright's `click()` would wait. */
export const pressMiddle = async (page: Page, button: Locator) => {
  const { x, y, width, height } = (await button.boundingBox())!;
  await page.mouse.click(x + width / 2, y + height / 2);
};

/** Scrolls the list until the text is well inside the screen. */
export const scrollTo = async (page: Page, text: string) => {
  const target = page.getByText(text).first();
  const isSeen = async () => {
    const box = (await target.isVisible()) && (await target.boundingBox());
    return box && box.y > 120 && box.y < 500;
  };
  await page.mouse.move(180, 400);
  for (let turn = 0; turn < 40 && !(await isSeen()); turn += 1) {
    await page.mouse.wheel(0, 200);
    await page.waitForTimeout(50);
  }
};

/** Scrolls down first, because the Search button only appears after scrolling. */
export const openSearch = async (page: Page) => {
  await page.mouse.move(180, 400);
  await page.mouse.wheel(0, 200);
  await page.getByRole('button', { name: 'Search' }).click();
  return page.getByRole('textbox', { name: 'Search for dishes' });
};
