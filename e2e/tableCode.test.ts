import { expect, lunchtime, test } from './guest.ts';

const codes = [
  { code: 'BANDRA1', outlet: 'Bandra', mode: 'Dine in' },
  // The server knows no such table: the nearest outlet, as without a code.
  { code: 'BANDRA9', outlet: 'Riverfront', mode: 'Delivery' },
];
const links = ['grubvella://tableId', 'https://links.grubvella.example/app?table_id='];
for (const { code, outlet, mode } of codes)
  for (const link of links)
    test(`${link}${code} starts the app at ${outlet}, for ${mode}`, async ({ page, openApp }) => {
      await openApp({ isReturning: true, time: lunchtime, phone: { launchUrl: link + code } });
      await expect(page.getByText(outlet)).toBeVisible();
      await expect(page.getByRole('radio', { name: mode })).toBeChecked();
    });
