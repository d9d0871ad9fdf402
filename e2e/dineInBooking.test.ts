import { expect, lunchtime, test } from './guest.ts';
import { pill } from './home.ts';

const known = { isReturning: true, isLoggedIn: true, time: lunchtime };
const ok = { name: 'OK', exact: true };

test('a table is booked at another outlet, approved, changed and cancelled', async ({ page, openApp, phone }) => {
  const standIn = await openApp(known);
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://dine-in-table-booking-screen?');
  await page
    .getByRole('button', { name: /Riverfront/ })
    .last()
    .click();
  await page.getByRole('dialog').getByText('Bopal', { exact: true }).click();
  await page.getByRole('button', { name: 'Increase quantity' }).click();
  await page.getByRole('button', { name: 'Next month' }).click();
  await page.getByRole('radio', { name: '17 April 2027' }).click();
  await page.getByRole('button', { name: 'Hour +' }).click();
  await page.getByRole('radio', { name: 'am' }).click();
  await page.getByRole('radio', { name: 'pm' }).click();
  await page.getByRole('button', { name: 'BOOK' }).click();
  await page.getByRole('button', ok).click();
  await expect(pill(page, 'Riverfront')).toBeVisible();
  expect((await standIn.state()).guest.booking).toMatchObject({
    outlet_id: 2,
    date: '2027-04-17',
    time: '14:00',
    number_of_persons: 2,
  });

  await standIn.change({ guest: { booking: { status: 'approved' } } });
  await phone.send('url', 'grubvella://edit-table-booking-request-view?');
  await expect(page.getByText('Your table booking request is approved.')).toBeVisible();
  await page.getByRole('button', ok).click();
  await expect(page.getByText('02:00 PM')).toBeVisible();

  await page.getByRole('button', { name: 'MODIFY' }).click();
  const sheet = page.getByRole('dialog', { name: 'Change your booking' });
  await sheet.getByRole('button', { name: 'Increase quantity' }).click();
  await standIn.on('edit_table_booking_request', { refuse: 'We are full that day', times: 1 });
  await sheet.getByRole('button', { name: 'MODIFY' }).click();
  await expect(page.getByText('We are full that day')).toBeVisible();
  await page.getByRole('button', ok).click();
  await expect(sheet.getByText('3 Persons')).toBeVisible();
  await sheet.getByRole('button', { name: 'MODIFY' }).click();
  await page.getByRole('button', ok).click();
  await expect(sheet).toBeHidden();
  expect((await standIn.state()).guest.booking).toMatchObject({
    outlet_id: 2,
    number_of_persons: 3,
    status: 'pending',
  });

  await phone.send('url', 'grubvella://edit-table-booking-request-view?');
  await page.getByRole('button', { name: 'DELETE' }).click();
  await page.getByRole('button', ok).click();
  await expect(page.getByText('Your table booking is cancelled.')).toBeVisible();
  await page.getByRole('button', ok).click();
  expect((await standIn.state()).guest.booking).toBeUndefined();
});

test('a guest hears once that there is no table, and can ask for another', async ({ page, openApp, phone }) => {
  const booking = { status: 'rejected', outlet_id: 1, date: '2027-03-06', time: '20:00', number_of_persons: 4 };
  await openApp({ ...known, change: { guest: { booking } } as never });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://dine-in-table-booking-screen?');
  await expect(page.getByText('Your table booking request is rejected.')).toBeVisible();
  await page.getByRole('button', ok).click();
  await expect(page.getByRole('button', { name: 'BOOK' })).toBeVisible();
  await expect(page.getByText('1 Person')).toBeVisible();
});

test('a booking at another outlet stays there when it is changed', async ({ page, openApp, phone }) => {
  const booking = { status: 'pending', outlet_id: 2, date: '2027-03-06', time: '20:00', number_of_persons: 4 };
  const standIn = await openApp({ ...known, change: { guest: { booking } } as never });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://edit-table-booking-request-view?');
  await expect(page.getByText('Bopal')).toBeVisible();
  await page.getByRole('button', { name: 'MODIFY' }).click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: 'Increase quantity' }).click();
  await sheet.getByRole('button', { name: 'MODIFY' }).click();
  await page.getByRole('button', ok).click();
  expect((await standIn.state()).guest.booking).toMatchObject({ outlet_id: 2, number_of_persons: 5 });
});
