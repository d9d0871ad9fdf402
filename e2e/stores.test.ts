import { expect, test } from './guest.ts';
import { openStores, pill } from './home.ts';

test('a guest chooses an outlet in another city, then the nearest one', async ({ page, openApp, phone }) => {
  const standIn = await openApp({
    isReturning: true,
    stored: { applicationState: { selectedOutLet: null } },
    faults: { fetch_outlet_list: { status: 500, times: 1 } },
  });
  const choose = page.getByRole('button', { name: 'Choose an outlet' });
  await choose.click();
  const sheet = page.getByRole('dialog', { name: 'Choose an outlet' });
  await sheet.getByPlaceholder('Search City').fill('mum');
  await sheet.getByRole('button', { name: 'Mumbai' }).click();
  await sheet.getByRole('button', { name: 'Call store' }).click();
  await sheet.getByRole('button', { name: 'Locate store' }).click();
  const openedUrls = ['tel:+91 22 5550 0103', expect.stringContaining('19.0596,72.8295')];
  await expect.poll(phone.state).toMatchObject({ openedUrls });

  await standIn.on('fetch_menu', { status: 500 });
  await sheet.getByRole('link', { name: 'Bandra' }).click();
  await expect(page.getByText('The menu could not be loaded')).toBeVisible();
  await openStores(page);
  await page.getByRole('button', { name: 'Select nearest store' }).click();
  await expect(pill(page, 'Riverfront')).toBeVisible();
});

const directories = [
  { cities: 2, city: 'Mumbai', outlet: 'Bandra' },
  { cities: 5, city: 'Pune', outlet: 'Pune' },
];
for (const { cities, city, outlet } of directories)
  test(`a guest finds an outlet by city if the restaurant is in ${cities} cities`, async ({ page, openApp }) => {
    await openApp({ isReturning: true, cities });
    await openStores(page);
    await page
      .getByRole('button', { name: city })
      .or(page.getByRole('radio', { name: city }))
      .click();
    await page.getByRole('link', { name: outlet }).click();
    await expect(pill(page, outlet)).toBeVisible();

    await openStores(page);
    await page.getByRole('button', { name: 'Select nearest store' }).click();
    await expect(pill(page, 'Riverfront')).toBeVisible();
  });

test('the remaining outlets appear in the list while it is open', async ({ page, openApp }) => {
  const standIn = await openApp({ isReturning: true });
  await expect.poll(() => standIn.requests('fetch_outlet_list')).toHaveLength(2);
  await standIn.on('fetch_outlet_list', { hold: true });
  await page.reload();
  // The first response contains only the nearest outlet. The second one contains all outlets.
  await standIn.release('fetch_outlet_list');
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await openStores(page);
  await expect(page.getByRole('link')).toHaveCount(1);
  await standIn.release('fetch_outlet_list');
  await expect(page.getByRole('link')).toHaveCount(3);
});
