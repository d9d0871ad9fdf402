import type { Page } from '@playwright/test';

export const alertDialog = (page: Page) => page.getByRole('alertdialog');

/** Presses the button `answer` in the alert that contains `text`. */
export const answerAlert = (page: Page, text = '', answer = 'OK') =>
  alertDialog(page).filter({ hasText: text }).getByRole('button', { name: answer, exact: true }).click();
