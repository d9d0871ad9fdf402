import { findBarriers } from './accessibility.ts';
import { expect, test } from './guest.ts';
import { pill } from './home.ts';

test('home and the UI kit have no accessibility problems', async ({ page, openApp, phone }) => {
  // Each check scans the whole page.
  test.slow();
  await openApp({ isReturning: true });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);

  await phone.send('url', 'grubvella://kit-gallery?');
  // In the gallery's order, because it renders only the sections near the visible ones.
  const sections = 'Texts,Buttons and shapes,Fields,Sheets and modals,Headers,Items,Icons,Empty states,Loaders,Colours';
  for (const section of sections.split(',')) {
    await page.getByRole('heading', { name: section, exact: true }).scrollIntoViewIfNeeded();
    expect(await findBarriers(page), section).toEqual([]);
  }
});
