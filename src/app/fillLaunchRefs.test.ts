import { phone } from '@/platform/browserPhone.web';
import { fbDeepLinkTable, locationRef } from '@/shell/launchRefs';
import { fillLaunchRefs, fillLaunchRefsEarly } from './fillLaunchRefs';

jest.mock('@/constants/buildSettings', () => ({
  ...jest.requireActual<object>('@/constants/buildSettings'),
  FB_DEEP_LINK_SCHEMA: 'dine://',
}));

const riverfront = { latitude: 23.04, longitude: 72.56 };
const bandra = { latitude: 19.06, longitude: 72.83 };

beforeEach(() => {
  jest.useFakeTimers();
  phone.set({ appState: 'active', locationPermission: 'granted', position: riverfront });
});
afterEach(() => jest.useRealTimers());

test('a slow phone keeps the position that it has found before the root mounts', async () => {
  fillLaunchRefsEarly();
  await jest.advanceTimersByTimeAsync(6000);
  fillLaunchRefs();
  expect(locationRef.current?.latLong?.coords).toMatchObject(riverfront);
});

test('a guest who opens the app right after a push message gets their linked table and their position', async () => {
  phone.set({ appState: 'background', position: 'refused' });
  fillLaunchRefsEarly();
  await jest.advanceTimersByTimeAsync(1000);
  phone.set({ appState: 'active', position: bandra, launchUrl: 'dine://tableIdT7' });
  fillLaunchRefs();
  await jest.advanceTimersByTimeAsync(1000);
  expect(fbDeepLinkTable.current).toBe('T7');
  expect(locationRef.current?.latLong?.coords).toMatchObject(bandra);
});
