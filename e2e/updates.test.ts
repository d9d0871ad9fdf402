import type { OfferedUpdate } from '../stand-in/state.ts';
import { expect, type StandIn, test } from './guest.ts';
import { openOwnPage, pill } from './home.ts';

const update: OfferedUpdate = { label: '59', isMandatory: true, packageSize: 6e6, duration: 0, outcome: 'good' };
/** Downloads so slowly that the tests can see it, until they call `finishDownload`. */
const slowUpdate = { ...update, duration: 60_000 };
const finishDownload = (standIn: StandIn) => standIn.change({ phone: { update: { duration: 0 } } });

test('an optional update is installed without asking the guest or restarting the app', async ({
  page,
  openApp,
  phone,
}) => {
  await openApp({ isReturning: true, change: { phone: { update: { ...update, isMandatory: false } } } });
  await expect.poll(phone.state).toMatchObject({ updateLabel: '59', restarts: 0 });
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a mandatory update shows its progress and then restarts the app', async ({ page, openApp, phone }) => {
  const standIn = await openApp({ isReturning: true, change: { phone: { update: slowUpdate } } });
  const sheet = page.getByRole('dialog', { name: 'New Update Available!' });
  await sheet.getByRole('button', { name: 'Update now' }).click();
  await expect(sheet.getByText(/^[1-9]\d?% \(\d MB\/6 MB\)/)).toBeVisible();
  await phone.set({ isConnected: false });
  await phone.set({ isConnected: true });
  await expect(sheet).toBeVisible();

  await finishDownload(standIn);
  await expect.poll(phone.state).toMatchObject({ updateLabel: '59', restarts: 1 });
  await expect(pill(page, 'Riverfront')).toBeVisible();
  await expect(sheet).toBeHidden();
});

for (const [reason, outcome] of [
  ['the download breaks off', 'broken line'],
  ['the download is corrupt', 'wrong bytes'],
] as const)
  test(`a guest can carry on if a mandatory update fails because ${reason}`, async ({ page, openApp, phone }) => {
    const standIn = await openApp({ isReturning: true, change: { phone: { update: { ...update, outcome } } } });
    const sheet = page.getByRole('dialog', { name: 'New Update Available!' });
    await sheet.getByRole('button', { name: 'Update now' }).click();
    await expect(sheet).toBeHidden();
    await openOwnPage(page, 'Help');
    expect(await phone.state()).toMatchObject({ updateLabel: null, restarts: 0 });
    await expect
      .poll(standIn.crashes)
      .toContainEqual(expect.objectContaining({ tag: 'appCodePushUpdateModal:exception' }));
  });

const firstVisits = [
  { result: 'has been installed', outcome: 'good', end: { updateLabel: '59', restarts: 1 } },
  { result: 'has failed to install', outcome: 'wrong bytes', end: { updateLabel: null, restarts: 0 } },
] as const;
for (const { result, outcome, end } of firstVisits)
  test(`the first run waits until an available update ${result}`, async ({ page, openApp, phone }) => {
    const change = { phone: { update: { ...slowUpdate, outcome } } };
    const standIn = await openApp({ phone: { notificationPrompt: 'allow' }, change });
    await expect(page.getByText('Initializing app...')).toBeVisible();
    await finishDownload(standIn);
    await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible();
    expect(await phone.state()).toMatchObject(end);
  });

test('a mandatory update that is found late still interrupts the first run', async ({ page, openApp }) => {
  const answer = Promise.withResolvers<void>();
  await page.route('**/updates?*', (route) => answer.promise.then(() => route.continue()));
  await openApp({ phone: { notificationPrompt: 'allow' }, change: { phone: { update } } });
  const goOn = page.getByRole('button', { name: 'Continue' });
  await goOn.click();
  await expect(goOn).toBeHidden();
  answer.resolve();
  await expect(page.getByRole('dialog', { name: 'New Update Available!' })).toBeVisible();
});

test('a first run that starts offline installs the update once the phone is connected', async ({ openApp, phone }) => {
  await openApp({ phone: { isConnected: false, notificationPrompt: 'allow' }, change: { phone: { update } } });
  await phone.set({ isConnected: true });
  await expect.poll(phone.state).toMatchObject({ updateLabel: '59', restarts: 1 });
});

test('an app that has been updated from the app store opens even offline', async ({ page, openApp }) => {
  const stored = { uiModalsState: { isNativeForceUpdate: true, storeVersion: '1.0.7' } };
  await openApp({ isReturning: true, phone: { isConnected: false }, stored });
  await expect(pill(page, 'Riverfront')).toBeVisible();
});

test('the update notice closes once the app store confirms that the app is new enough', async ({
  page,
  openApp,
  phone,
}) => {
  const stored = { uiModalsState: { isNativeForceUpdate: true } };
  await openApp({ isReturning: true, phone: { isConnected: false }, stored });
  const notice = page.getByRole('dialog', { name: 'New Update Available!' });
  await expect(notice).toBeVisible();
  await phone.set({ isConnected: true });
  await expect(notice).toBeHidden();
  await expect(pill(page, 'Riverfront')).toBeVisible();
});

test('an outdated app sends the guest to the app store', async ({ page, openApp, phone }) => {
  const answer = Promise.withResolvers<void>();
  await page.route('**/store-listing*', (route) => answer.promise.then(() => route.continue()));
  const standIn = await openApp({ isReturning: true, change: { phone: { storeVersion: '1.1.0' } } });
  await expect(page.getByText('Browse from these categories')).toBeVisible();
  answer.resolve();
  const notice = page.getByRole('dialog', { name: 'New Update Available!' });
  await notice.getByRole('button', { name: 'Update now' }).click();
  await expect.poll(phone.state).toMatchObject({ openedUrls: [expect.stringContaining('com.grubvella.app')] });

  // Until the app is new enough, the notice returns at each launch, even if the app store can't be reached.
  await page.route('**/store-listing*', (route) => route.abort(), { times: 1 });
  await page.reload();
  await expect(notice).toBeVisible();
  await expect(pill(page, '.*')).toHaveCount(0);
  await standIn.change({ phone: { storeVersion: '1.0.7' } });
  await page.reload();
  await expect(notice).toBeHidden();
  await expect(pill(page, 'Riverfront')).toBeVisible();
});
