import { answerAlert } from './alertDialog.ts';
import { expect, test } from './guest.ts';
import { openOwnPage } from './home.ts';

test('a guest can e-mail the restaurant from the privacy policy', async ({ page, openApp, phone }) => {
  await openApp({ isReturning: true });
  await openOwnPage(page, 'Help');
  await page.getByRole('link', { name: 'Privacy Policy' }).click();
  await expect(page.getByRole('heading', { name: 'Privacy Policy' })).toBeVisible();
  await page.getByText('privacy@grubvella.example').click();
  await expect.poll(phone.state).toMatchObject({ openedUrls: ['mailto:privacy@grubvella.example'] });
});

test("home shows the restaurant's name if there is no logo", async ({ page, openApp }) => {
  const without = { logo_intro_image_url: null, logo_footer_image_url: null, enquiry_banner_url: null };
  await openApp({
    isReturning: true,
    change: { restaurant: without },
    faults: { fetch_restaurant_legal: { reply: { legal: null } } },
  });
  await expect(page.getByRole('heading', { name: 'Grubvella', exact: true })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Newly launched stores' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Run your own Grubvella' })).toBeHidden();
  await openOwnPage(page, 'Help');
  await expect(page.getByText('Nothing to read yet')).toBeVisible();
});

test('a guest sends an enquiry about running an outlet', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true });
  await page.getByRole('button', { name: 'Run your own Grubvella' }).click();
  const form = page.getByRole('dialog', { name: 'Franchise Inquiry' });
  const send = form.getByRole('button', { name: 'Send Message' });
  await form.getByPlaceholder('FullName').fill('Meera Shah');
  await form.getByPlaceholder('email').fill('meera@example.com');
  await form.getByPlaceholder('city').fill('Surat');
  await expect(send).toBeDisabled();
  await form.getByPlaceholder('10 - digit number').fill('98765');
  await send.click();

  await answerAlert(page, 'Please enter a complete phone number');
  await form.getByPlaceholder('10 - digit number').fill('9876543210');
  await send.click();
  await answerAlert(page, 'Message sent Succesfully');
  await expect(form).toBeHidden();

  const enquiries = await standIn.requests('franchise_enquiries');
  expect(enquiries.map(({ body }) => body)).toMatchObject([
    { number: '+91 98765' },
    { name: 'Meera Shah', email: 'meera@example.com', city: 'Surat', number: '+91 9876543210', message: '' },
  ]);
});
