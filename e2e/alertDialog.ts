import type { Page } from '@playwright/test';

/** What the phone says over everything else. */
export const alertDialog = (page: Page) => page.getByRole('alertdialog');

/** The guest reads an alert, of which `text` is a part, and answers it. */
export const answerAlert = (page: Page, text = '', answer = 'OK') =>
  alertDialog(page).filter({ hasText: text }).getByRole('button', { name: answer, exact: true }).click();
