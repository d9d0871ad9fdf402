import { expect, lunchtime, test } from './guest.ts';

/** Bopal: open from 11:00 to 15:30 and from 18:00 to 01:00, for delivery from 18:30 to 23:30. */
const phone = { position: { latitude: 23.0229, longitude: 72.4703 } };

interface Moment {
  at: string;
  notice?: string;
  outlet?: string;
  delivery?: string;
}
const day: Moment[] = [
  { at: '05T10:44', notice: 'STORE IS OFF', outlet: 'Opens next 11:00 AM, today' },
  { at: '05T10:45', delivery: 'Opens next 06:30 PM today' },
  { at: '05T15:00', notice: 'Closing in 30 min' },
  { at: '05T15:15', notice: 'Closing soon' },
  { at: '05T15:31', notice: 'STORE IS OFF', outlet: 'Opens next 06:00 PM, today' },
  { at: '05T17:45', delivery: 'Opens next 06:30 PM today' },
  { at: '05T18:15', delivery: 'Open now' },
  { at: '05T23:31', delivery: 'Opens next' },
  { at: '06T00:30', notice: 'Closing in 30 min' },
  { at: '06T01:01', notice: 'STORE IS OFF', outlet: 'Opens next 11:00 AM, today' },
];

test('through a whole day the app tells what is open, what closes soon, and what opens next', async ({
  page,
  openApp,
}) => {
  await openApp({ isReturning: true, phone, time: '2027-03-05T10:30:00+05:30' });
  await expect(page.getByRole('button', { name: 'Ahmedabad Bopal' })).toBeVisible();
  for (const { at, notice, outlet = 'Open now', delivery } of day)
    await test.step(at, async () => {
      await page.clock.pauseAt(`2027-03-${at}:00+05:30`);
      await page.clock.runFor(3000);
      await expect(page.getByRole('status')).toContainText(notice ? [notice] : []);
      await expect(page.getByText(outlet).first()).toBeVisible();
      if (delivery) await expect(page.getByRole('radio', { name: `Delivery ${delivery}` })).toBeVisible();
    });
});

test('a way of ordering that is off says so, and takeaway reminds the guest until they know', async ({
  page,
  openApp,
}) => {
  await openApp({ isReturning: true, phone, time: lunchtime });
  const delivery = page.getByRole('radio', { name: 'Delivery' });
  const takeaway = page.getByRole('radio', { name: 'Takeaway' });
  const reminder = page.getByRole('dialog', { name: 'You have to collect the order from the Grubvella, Bopal.' });
  await delivery.click();
  await expect(page.getByRole('status')).toContainText('Delivery is currently off');
  await expect(page.getByRole('status')).toContainText('Opens next 06:30 PM today');

  await takeaway.click();
  await reminder.getByRole('button', { name: 'Get delivery instead' }).click();
  await expect(delivery).toBeChecked();
  await takeaway.click();
  await reminder.getByRole('checkbox').click();
  await reminder.getByRole('button', { name: 'Proceed with takeaway' }).click();
  await expect(page.getByRole('status')).toBeHidden();

  await delivery.click();
  await takeaway.click();
  await expect(takeaway).toBeChecked();
  await expect(reminder).toBeHidden();
});
