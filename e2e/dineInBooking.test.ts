import { answerAlert } from './alertDialog.ts';
import { expect, lunchtime, test } from './guest.ts';
import { pill } from './home.ts';

const guest = { isReturning: true, isLoggedIn: true, time: lunchtime };

test('a guest books, changes and cancels a table at another outlet', async ({ page, openApp, phone }) => {
  const standIn = await openApp(guest);
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://dine-in-table-booking-screen?');
  await page.getByRole('button', { name: 'BOOK', exact: true }).waitFor();
  await page.getByRole('button', { name: /Riverfront/ }).click();
  await page.getByRole('dialog').getByText('Bopal', { exact: true }).click();
  await page.getByRole('button', { name: 'Increase quantity' }).click();
  await page.getByRole('button', { name: 'Next month' }).click();
  await page.getByRole('radio', { name: '17 April 2027' }).click();
  await page.getByRole('button', { name: 'Hour +' }).click();
  await page.getByRole('radio', { name: 'am' }).click();
  await page.getByRole('radio', { name: 'pm' }).click();
  await page.getByRole('button', { name: 'BOOK' }).click();
  await answerAlert(page);
  await expect(pill(page, 'Riverfront')).toBeVisible();
  expect((await standIn.state()).guest.booking).toMatchObject({
    outlet_id: 2,
    date: '2027-04-17',
    time: '14:00',
    number_of_persons: 2,
  });

  await standIn.change({ guest: { booking: { status: 'approved' } } });
  await phone.send('url', 'grubvella://edit-table-booking-request-view?');
  await answerAlert(page, 'Your table booking request is approved.');
  await expect(page.getByText('02:00 PM')).toBeVisible();

  await page.getByRole('button', { name: 'MODIFY' }).click();
  const sheet = page.getByRole('dialog', { name: 'Change your booking' });
  await sheet.getByRole('button', { name: 'Increase quantity' }).click();
  await standIn.on('edit_table_booking_request', { refuse: 'We are full that day', times: 1 });
  await sheet.getByRole('button', { name: 'MODIFY' }).click();
  await answerAlert(page, 'We are full that day');
  await expect(sheet.getByText('3 Persons')).toBeVisible();
  await sheet.getByRole('button', { name: 'MODIFY' }).click();
  await answerAlert(page);
  await expect(sheet).toBeHidden();
  expect((await standIn.state()).guest.booking).toMatchObject({
    outlet_id: 2,
    number_of_persons: 3,
    status: 'pending',
  });

  await phone.send('url', 'grubvella://edit-table-booking-request-view?');
  await page.getByRole('button', { name: 'DELETE' }).click();
  await answerAlert(page);
  await answerAlert(page, 'Your table booking is cancelled.');
  expect((await standIn.state()).guest.booking).toBeUndefined();
});

test('a table is booked for the hour that the wheel shows, even on a slow phone', async ({ page, openApp, phone }) => {
  const standIn = await openApp(guest);
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://dine-in-table-booking-screen?');
  const hours = page.getByRole('group', { name: 'Hour' }).getByRole('radiogroup');
  const chosen = hours.getByRole('radio', { checked: true }).first();
  await expect(chosen).toBeInViewport();
  // Scroll the wheel quickly and stop it abruptly, as a finger can.
  await hours.evaluate(async (wheel) => {
    for (const points of [30, 30, 30, 30, 30, 30, 22]) {
      wheel.scrollTop += points;
      await new Promise(requestAnimationFrame);
    }
  });
  await page.clock.runFor(1000);
  await expect(chosen).toHaveText('08');

  // Make smooth scrolling pause partway, as it does on a slow phone.
  await page.evaluate(() => {
    const jump = Element.prototype.scroll as (this: Element, options: ScrollToOptions) => void;
    let rest: ReturnType<typeof setTimeout>;
    const glide = function (this: Element, { top = 0 }: ScrollToOptions) {
      clearTimeout(rest);
      jump.call(this, { top: this.scrollTop + (top - this.scrollTop) / 4 });
      rest = setTimeout(() => jump.call(this, { top }), 500);
    };
    Object.assign(Element.prototype, { scroll: glide, scrollTo: glide });
  });
  await page.getByRole('button', { name: 'Hour +' }).click();
  await page.clock.runFor(2000);
  await expect(chosen).toHaveText('09');
  await page.getByRole('button', { name: 'BOOK', exact: true }).click();
  await answerAlert(page);
  expect((await standIn.state()).guest.booking).toMatchObject({ time: '21:00' });
});

test('a booking made while the time wheels are still moving uses the time they show', async ({
  page,
  openApp,
  phone,
}) => {
  const standIn = await openApp(guest);
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://dine-in-table-booking-screen?');
  const book = page.getByRole('button', { name: 'BOOK', exact: true });
  for (const name of ['Hour', 'Minute']) {
    const wheel = page.getByRole('group', { name }).getByRole('radiogroup');
    await expect(wheel.getByRole('radio', { checked: true }).first()).toBeInViewport();
    await wheel.evaluate((list) => {
      list.scrollTop += 90;
      // Keep moving the wheel by a pixel, so that it never settles.
      setInterval(() => (list.scrollTop ^= 1), 20);
    });
  }
  await book.click();
  await answerAlert(page);
  expect((await standIn.state()).guest.booking).toMatchObject({ time: '16:03' });
});

test('the buttons to book and cancel a table are disabled while a request is running', async ({
  page,
  openApp,
  phone,
}) => {
  const held = { hold: true, times: 1 };
  const faults = { create_table_booking_request: held, delete_table_booking_request: held };
  const standIn = await openApp({ ...guest, faults });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://dine-in-table-booking-screen?');
  await page.getByRole('button', { name: 'Next month' }).click();
  const book = page.getByRole('button', { name: 'BOOK', exact: true });
  await book.click();
  await expect(book).toBeDisabled();
  await standIn.release('create_table_booking_request');
  await answerAlert(page, 'We have your request');

  await phone.send('url', 'grubvella://edit-table-booking-request-view?');
  const cancel = page.getByRole('button', { name: 'DELETE' });
  await cancel.click();
  await answerAlert(page);
  await expect(cancel).toBeDisabled();
  await standIn.release('delete_table_booking_request');
  await answerAlert(page, 'Your table booking is cancelled.');
});

test('a guest can book and cancel a table even if both responses are lost', async ({ page, openApp, phone }) => {
  const lost = { loseReply: true, badGateway: true, times: 1 };
  const faults = { create_table_booking_request: lost, delete_table_booking_request: lost };
  await openApp({ ...guest, faults });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://dine-in-table-booking-screen?');
  await page.getByRole('button', { name: 'Next month' }).click();
  await page.getByRole('button', { name: 'BOOK', exact: true }).click();
  await answerAlert(page, 'We have your request');
  await phone.send('url', 'grubvella://edit-table-booking-request-view?');
  await page.getByRole('button', { name: 'DELETE' }).click();
  await answerAlert(page);
  await answerAlert(page, 'Your table booking is cancelled.');
});

test('a guest can book again after a booking was rejected', async ({ page, openApp, phone }) => {
  const booking = {
    status: 'rejected',
    outlet_id: 1,
    date: '2027-03-06',
    time: '20:00',
    number_of_persons: 4,
  } as const;
  await openApp({ ...guest, change: { guest: { booking } } });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await phone.send('url', 'grubvella://dine-in-table-booking-screen?');
  await answerAlert(page, 'Your table booking request is rejected.');
  await expect(page.getByRole('button', { name: 'BOOK' })).toBeVisible();
  await expect(page.getByText('1 Person')).toBeVisible();
});

for (const [result, status] of Object.entries({ loads: undefined, 'fails to load': 502 }))
  test(`a changed booking stays at its outlet when the list of outlets ${result}`, async ({ page, openApp, phone }) => {
    const booking = {
      status: 'pending',
      outlet_id: 2,
      date: '2027-03-06',
      time: '20:00',
      number_of_persons: 4,
    } as const;
    const standIn = await openApp({ ...guest, change: { guest: { booking } } });
    await expect(pill(page, 'Riverfront')).toBeVisible();
    await standIn.on('fetch_outlet_list', { status });
    await phone.send('url', 'grubvella://edit-table-booking-request-view?');
    await page.getByText('4 persons').waitFor();
    if (!status) await expect(page.getByText('Bopal')).toBeVisible();
    await page.getByRole('button', { name: 'MODIFY' }).click();
    const sheet = page.getByRole('dialog');
    await sheet.getByRole('button', { name: 'Increase quantity' }).click();
    await sheet.getByRole('button', { name: 'MODIFY' }).click();
    await answerAlert(page);
    expect((await standIn.state()).guest.booking).toMatchObject({ outlet_id: 2, number_of_persons: 5 });
  });
