import type { Page } from '@playwright/test';
import { answerAlert } from './alertDialog.ts';
import { expect, test } from './guest.ts';
import { pill } from './home.ts';
import { logIn } from './logIn.ts';

const editProfile = async (page: Page) => {
  await page.getByTestId('profile').click();
  await page.getByRole('button', { name: 'EDIT', exact: true }).click();
};

test('a new guest is asked for their name after logging in', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true });
  await page.getByTestId('profile').click();
  await page.getByRole('button', { name: 'Login' }).click();
  await logIn(page, standIn, '9000000007');

  const signUp = page.getByRole('dialog', { name: 'Sign up' });
  await signUp.getByRole('button', { name: 'Sign up' }).click();
  // Without a name, the button focuses the name field instead of sending the form.
  await expect(signUp.getByPlaceholder('Full name *')).toBeFocused();
  await page.keyboard.type('Kabir Rao');
  await signUp.getByRole('button', { name: 'Date of birth' }).click();
  await page.getByRole('textbox', { name: 'Date of birth' }).fill('1991-02-28');
  await page.getByRole('button', { name: 'OK' }).click();
  // If the connection drops, the form keeps its input.
  await standIn.on('update_user_info', { drop: true, times: 1 });
  await signUp.getByRole('button', { name: 'Sign up' }).click();
  await answerAlert(page, 'could not be saved');
  await signUp.getByRole('button', { name: 'Sign up' }).click();

  await expect(signUp).toBeHidden();
  expect((await standIn.state()).guest.customer.name).toBe('Kabir Rao');
  const sent = { email: null, customer_name: 'Kabir Rao', date_of_birth: '1991-02-28' };
  expect((await standIn.requests('update_user_info')).map(({ body }) => body)).toEqual([sent, sent]);
  expect(JSON.stringify(await standIn.analytics())).toContain('otpVerifiedUser');
});

test('the profile stays unchanged if the server refuses an edit', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, isLoggedIn: true });
  await editProfile(page);
  await page.getByPlaceholder('E-mail').fill('meera@nowhere');
  await page.getByRole('button', { name: 'Save' }).click();
  await answerAlert(page, 'Please enter a valid e-mail address.');
  await expect(page.getByRole('heading', { name: 'Meera Shah' })).toBeHidden();

  await editProfile(page);
  await expect(page.getByPlaceholder('E-mail')).toHaveValue('meera@example.com');
  await page.getByPlaceholder('Full name').fill('Meera S. Shah');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('heading', { name: 'Meera S. Shah' })).toBeVisible();
  await expect(page.getByRole('main').getByText('+919876543210')).toBeVisible();
  expect((await standIn.state()).guest.customer.name).toBe('Meera S. Shah');
});

test('a guest changes their phone number by logging in with the new one', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, isLoggedIn: true });
  await editProfile(page);
  await page.getByRole('button', { name: 'EDIT NUMBER' }).click();
  await expect(page.getByPlaceholder('Enter phone number')).toHaveValue('9876543210');
  await logIn(page, standIn, '9812345678');
  await expect(page.getByRole('main').getByText('+919812345678')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Meera Shah' })).toBeVisible();
});

const editScreen = {
  notification: { title: 'Your profile', body: 'Is it up to date?' },
  data: { link: 'signup-screen', param: JSON.stringify({ isEditProfile: true }) },
};

test('a guest is offered a login if their new phone number already has an account', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, isLoggedIn: true, phone: { launchNotification: editScreen } });
  const save = page.getByRole('button', { name: 'Save' });
  await page.getByRole('button', { name: /\+91$/ }).click();
  await page.getByPlaceholder('Search by country name').fill('Singapore');
  await page.getByRole('button', { name: /Singapore/ }).click();
  await page.getByRole('textbox', { name: 'Phone number' }).fill('8123456');
  await expect(save).toBeDisabled();
  await page.getByRole('textbox', { name: 'Phone number' }).fill('81234567');
  await standIn.on('update_user_info', { status: 406, refuse: 'This number has an account of its own.', times: 1 });
  await save.click();
  await answerAlert(page, 'This number has an account of its own.', 'Login');
  await expect(page.getByPlaceholder('Enter phone number')).toHaveValue('9876543210');
  await logIn(page, standIn);
  await expect(page.getByRole('heading', { name: 'Meera Shah' })).toBeVisible();
  expect((await standIn.requests('update_user_info'))[0]?.body).toEqual({
    email: 'meera@example.com',
    mobile_number: '81234567',
    country_code: '+65',
  });
});

test('a guest can change their name even if their phone number is too long for its country', async ({
  page,
  openApp,
}) => {
  const standIn = await openApp({
    isReturning: true,
    isLoggedIn: true,
    phone: { launchNotification: editScreen },
    change: { guest: { customer: { country_code: '+65' } } },
  });
  await page.getByRole('textbox', { name: 'Full name' }).fill('Meera S. Shah');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect.poll(async () => (await standIn.state()).guest.customer.name).toBe('Meera S. Shah');
  expect((await standIn.state()).guest.customer.mobile_number).toBe('9876543210');
});

test('a guest stays logged in if the server refuses to delete their account', async ({ page, openApp }) => {
  const refuse = 'You have an order on its way.';
  await openApp({
    isReturning: true,
    isLoggedIn: true,
    faults: { delete_customer: { refuse } },
    change: { legal: { en: { customer_deletion_warning: null } } },
  });
  await editProfile(page);
  await page.getByRole('button', { name: 'Delete account' }).click();
  const terms = page.getByRole('dialog', { name: 'Terms for account deletion' });
  // The restaurant has no warning of its own, so the app shows its default.
  await expect(terms).toContainText('gone for good');
  await terms.getByRole('button', { name: 'Continue' }).click();
  await answerAlert(page, refuse);
  await page.getByTestId('profile').click();
  await expect(page.getByRole('heading', { name: 'Meera Shah' })).toBeVisible();
});

test('an account is deleted only after the guest has confirmed the deletion', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true, isLoggedIn: true });
  await editProfile(page);
  await page.getByRole('button', { name: 'Delete account' }).click();
  const terms = page.getByRole('dialog', { name: 'Terms for account deletion' });
  await expect(terms).toContainText('This cannot be undone.');
  await terms.getByRole('button', { name: 'Cancel' }).click();
  await expect(terms).toBeHidden();
  expect(await standIn.requests('delete_customer')).toEqual([]);

  await page.getByRole('button', { name: 'EDIT', exact: true }).click();
  await page.getByRole('button', { name: 'Delete account' }).click();
  await terms.getByRole('button', { name: 'Continue' }).click();
  await answerAlert(page);
  await expect(terms).toBeHidden();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  expect((await standIn.state()).guest.token).toBeUndefined();
});
