import { playServer } from '@/api/server.fixture';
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
/** The phone searches until the test tells what it finds. */
const holdSearch = () => {
  const search = Promise.withResolvers<PositionFix>();
  jest.mocked(position.read).mockReturnValue(search.promise);
  return search;
};

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  playServer({ '': 'held' });
  allow('granted');
  dispatch(setHasLocationServiceOff(false));
  dispatch(setLocationData({ ...home, location_name: 'Home street', region: 'Home' }));
});

test.each([
  // permission, service known to be off, found; result, point, name, service off
  ['granted', false, true, fix.coords, phone, '', false],
  ['granted', false, false, null, home, 'Home', true],
  ['granted', true, true, undefined, home, 'Home', true],
  ['denied', false, true, undefined, home, 'Home', false],
] as const)(
  'permission %s, service off: %s, found: %s',
  async (permission, isOff, isFound, result, point, name, off) => {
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
  },
);

test('who asks while the phone searches gets the same answer, and the return to the app adds nothing', async () => {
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

test('a look on return to the app steps back when the guest asks', async () => {
  jest.mocked(position.watch).mockReturnValue(jest.fn());
  const look = dispatch(checkLocationPermissionStatus());
  await jest.advanceTimersByTimeAsync(0);
  holdSearch().resolve(fix);
  expect(await dispatch(requestLocationPermissionAndGetLatLong())).toEqual(fix.coords);
  expect(await look).toBeNull();
  expect(location().hasLocationServiceOff).toBe(false);
});

test.each([[requestLocationPermissionAndGetLatLong], [requestLocationPermissionAndGetLocationName]])(
  'a place chosen during the search stays',
  async (request) => {
    const search = holdSearch();
    const answer = dispatch(request());
    const picked = { latitude: 3, longitude: 70 };
    dispatch(setLocationData({ ...picked, location_name: 'Picked street', region: 'Picked' }));
    search.resolve(fix);
    await answer;
    expect(location()).toMatchObject({ userLatLong: picked, region: 'Picked', isLoadingCurrentLocation: false });
  },
);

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

  test('opens the map once, however often it is pressed', async () => {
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

  test('leaves alone who has gone elsewhere', async () => {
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

  test('offers the settings when there is no position', async () => {
    route('search');
    allow('denied');
    expect(await press()).toBe(false);
    expect(show.mock.lastCall?.[0].title).toBe('location Setting');
  });
});
