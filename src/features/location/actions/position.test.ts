import { simulateServer } from '@/api/server.fixture';
import { position } from '@/platform/position';
import type { LocationPermission, PositionFix } from '@/platform/position.types';
import { systemAlert } from '@/platform/systemAlert';
import { locationRef } from '@/shell/launchRefs';
import { navigationRef } from '@/shell/navigationRef';
import { setHasLocationServiceOff } from '@/store/setters/location';
import { store } from '@/store/store';
import { checkLocationPermissionStatus } from './checkLocationPermissionStatus';
import { onPressCurrentLocation } from './onPressCurrentLocation';
import { requestLocationPermissionAndGetLatLong } from './requestLocationPermissionAndGetLatLong';
import { requestLocationPermissionAndGetLocationName } from './requestLocationPermissionAndGetLocationName';
import { setLocationData } from './setLocationData';

jest.mock('@/api/report');
jest.mock('@/platform/position', () => ({
  position: { permission: jest.fn(), requestPermission: jest.fn(), read: jest.fn(), watch: jest.fn() },
}));

const { dispatch } = store;
const location = () => store.getState().locationState;
const home = { latitude: 1, longitude: 70 };
const phone = { latitude: 2, longitude: 70 };
const fix: PositionFix = { coords: { ...phone, accuracy: 10 }, timestamp: 0 };

const allow = (permission: LocationPermission) => {
  jest.mocked(position.permission).mockResolvedValue(permission);
  jest.mocked(position.requestPermission).mockResolvedValue(permission);
};
/** Keeps the search for the position running until the test resolves or rejects it. */
const holdSearch = () => {
  const search = Promise.withResolvers<PositionFix>();
  jest.mocked(position.read).mockReturnValue(search.promise);
  return search;
};

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  simulateServer({ '': 'held' });
  allow('granted');
  dispatch(setHasLocationServiceOff(false));
  dispatch(setLocationData({ ...home, location_name: 'Home street', region: 'Home' }));
});

test.each([
  // outcome; permission, is service off before, is position found; result, point, region, is service off after
  ['updates the location if the position is found', 'granted', false, true, fix.coords, phone, '', false],
  ['keeps the location if the position is not found', 'granted', false, false, null, home, 'Home', true],
  ['keeps the location if the last attempt failed', 'granted', true, true, undefined, home, 'Home', true],
  ['keeps the location if the permission is denied', 'denied', false, true, undefined, home, 'Home', false],
] as const)('a request for the position %s', async (_, permission, isOff, isFound, result, point, name, off) => {
  allow(permission);
  dispatch(setHasLocationServiceOff(isOff));
  const search = holdSearch();
  const answer = dispatch(requestLocationPermissionAndGetLatLong());
  if (isFound) search.resolve(fix);
  else search.reject(new Error('No position'));

  expect(await answer).toEqual(result);
  expect(location()).toMatchObject({
    userLatLong: point,
    region: name,
    hasLocationPermission: permission === 'granted',
    hasLocationServiceOff: off,
    isFetchingUserLatLong: false,
  });
  expect(locationRef.current).toMatchObject({ permissionStatus: permission, latLong: result ? fix : null });
});

test('simultaneous requests for the position read it only once', async () => {
  const search = holdSearch();
  const answers = [
    dispatch(requestLocationPermissionAndGetLatLong()),
    dispatch(requestLocationPermissionAndGetLocationName()),
    dispatch(checkLocationPermissionStatus()),
  ];
  await jest.advanceTimersByTimeAsync(0);
  search.resolve(fix);
  expect(await Promise.all(answers)).toEqual([fix.coords, fix.coords, null]);
  expect(position.requestPermission).toHaveBeenCalledTimes(1);
  expect(position.read).toHaveBeenCalledTimes(1);
  expect(position.watch).not.toHaveBeenCalled();
});

test('a background check of the position ends when the guest requests the position', async () => {
  jest.mocked(position.watch).mockReturnValue(jest.fn());
  const check = dispatch(checkLocationPermissionStatus());
  await jest.advanceTimersByTimeAsync(0);
  holdSearch().resolve(fix);
  expect(await dispatch(requestLocationPermissionAndGetLatLong())).toEqual(fix.coords);
  expect(await check).toBeNull();
  expect(location().hasLocationServiceOff).toBe(false);
});

test.each([
  ['the position', requestLocationPermissionAndGetLatLong],
  ['the position and its address', requestLocationPermissionAndGetLocationName],
])('a place that the guest chooses while the app looks for %s stays selected', async (_, request) => {
  const search = holdSearch();
  const answer = dispatch(request());
  const picked = { latitude: 3, longitude: 70 };
  dispatch(setLocationData({ ...picked, location_name: 'Picked street', region: 'Picked' }));
  search.resolve(fix);
  await answer;
  expect(location()).toMatchObject({ userLatLong: picked, region: 'Picked', isLoadingCurrentLocation: false });
});

describe('the row "Use current location"', () => {
  const navigate = jest.spyOn(navigationRef, 'navigate').mockImplementation();
  const show = jest.spyOn(systemAlert, 'show').mockImplementation();
  const setIsLocatingCurrentRegion = jest.fn();
  const onClose = jest.fn();
  const press = () =>
    onPressCurrentLocation({
      setIsLocatingCurrentRegion,
      onClose,
      route: { params: { viewType: 'addAddressView' } },
    });
  beforeEach(() => void jest.spyOn(navigationRef, 'isReady').mockReturnValue(true));
  const route = (key: string) => jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key, name: 'home' });

  test('opens the map only once when pressed twice', async () => {
    route('search');
    const search = holdSearch();
    const presses = [press(), press()];
    search.resolve(fix);
    expect(await Promise.all(presses)).toEqual([false, true]);
    expect(navigate.mock.calls).toEqual([
      ['location-screen', { viewType: 'addAddressView', animateToCurrentLocation: true }],
    ]);
    expect(onClose).toHaveBeenCalledTimes(1);
  });

  test('does nothing if the guest has left the page', async () => {
    route('search');
    const search = holdSearch();
    const answer = press();
    route('home');
    const before = location().userLatLong;
    search.resolve({ ...fix, coords: { ...fix.coords, latitude: 1 } });
    expect(await answer).toBe(false);
    expect(location().userLatLong).toEqual(before);
    expect([navigate.mock.calls.length, show.mock.calls.length]).toEqual([0, 0]);
    expect(setIsLocatingCurrentRegion).toHaveBeenLastCalledWith(false);
  });

  test('offers to open the settings if the permission is denied', async () => {
    route('search');
    allow('denied');
    expect(await press()).toBe(false);
    expect(show.mock.lastCall?.[0].title).toBe('location Setting');
  });
});
