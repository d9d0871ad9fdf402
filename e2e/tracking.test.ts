import { answerAlert } from './alertDialog.ts';
import { expect, test } from './guest.ts';

/** `failing` makes the social network's library throw, as the real one does when called before it has started. */
const iPhone = { system: 'ios', systemVersion: '17.4', isSocialTrackingOn: 'failing' } as const;

const answers = [
  { answer: 'Allow', isMeasured: true },
  { answer: "Don't allow", isMeasured: false },
];
for (const { answer, isMeasured } of answers)
  test(`on iOS, analytics start only if the guest allows tracking (answer: ${answer})`, async ({ page, openApp }) => {
    const standIn = await openApp({ phone: iPhone });
    const reasons = page.getByRole('dialog', { name: "You're on iOS" });
    await reasons.getByRole('button', { name: 'Continue' }).click();
    expect(await standIn.analytics()).toEqual([]);
    await answerAlert(page, '', answer);

    await page.getByRole('button', { name: 'Continue' }).click();
    await page.getByRole('button', { name: "Don't allow" }).click();
    await expect(page.getByRole('heading', { name: 'Help us find you' })).toBeVisible();

    await page.reload();
    await page.getByRole('button', { name: 'Cancel' }).click();
    await expect(reasons).toBeHidden();
    await expect.poll(async () => (await standIn.analytics()).length > 0).toBe(isMeasured);
  });
