import { pick } from 'es-toolkit/object/pick';
import { AppHttpClient } from '@/api/client';
import { simulateServer } from '@/api/server.fixture';
import type { LatLong } from '@/constants/records/address';
import { setDineInSessionOutlet } from '@/features/dine-in/actions/setDineInSessionOutlet';
import type { LocationPermission } from '@/platform/position.types';
import { fbDeepLinkTable, locationRef, notificationPermissionRef } from '@/shell/launchRefs';
import { navigationRef } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setUserEnteredBillValue } from '@/store/setters/dineIn';
import { toggleDeliveryAddressListModal } from '@/store/setters/modals';
import { initialState } from '@/store/slices/userState';
import { store } from '@/store/store';
import { outletWith } from '../rules/hours.fixture';
import { checkLocationPermissionStatusAndFetchOutletList } from './checkLocationPermissionStatusAndFetchOutletList';
import { fetchOutLet } from './fetchOutLet';
import { goToOutletNear } from './goToOutletNear';
import { isOutletChosen } from './outletRuns';
import { restoreOutletSettings } from './restoreOutletSettings';
import { setSelectedOutLet } from './setSelectedOutLet';

jest.mock('@/features/dine-in/actions/setDineInSessionOutlet', () => ({ setDineInSessionOutlet: jest.fn() }));
jest.mock('./outletRuns', () => ({ ...jest.requireActual<object>('./outletRuns'), isOutletChosen: jest.fn() }));

const { dispatch, getState } = store;
jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue(undefined);
jest.spyOn(navigationRef, 'navigate').mockReturnValue(undefined);
const home = { latitude: 23, longitude: 72 };
const here = { latitude: 19, longitude: 73 };
const menu = { menu: { offers: [] } };

const setPosition = (permissionStatus: LocationPermission, hasFix = false) => {
  locationRef.current = {
    permissionStatus,
    latLong: hasFix ? { coords: { ...here, accuracy: 10 }, timestamp: 0 } : null,
    isLocationPermissionCheckDone: true,
    // Without permission, the phone doesn't look for its position.
    isLocationFetchingDone: permissionStatus === 'granted',
  };
};

const returnAs = ({ outlets_count = 3, authToken = '' }) => {
  const tracking = { appLaunchScreen: true, languageScreen: true, notificationScreen: true, locationScreen: true };
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', { outlets_count }));
  dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', { ...tracking, registrationComplete: true }));
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken } });
  dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', home));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', null));
  dispatch(toggleDeliveryAddressListModal(false));
};

const requests = jest.spyOn(AppHttpClient, 'request');
/** The requests for outlets, in order. Each one is an id, or the location to search near. */
const asked = () =>
  requests.mock.calls.flatMap(([{ url = '', params }]): unknown[] => {
    const [, path, id] = /(outlets)(?:\/(\d+))?$/.exec(url) ?? [];
    return id ? [Number(id)] : path ? [pick(params as LatLong, ['latitude', 'longitude'])] : [];
  });

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(isOutletChosen).mockReturnValue(false);
  notificationPermissionRef.current = 'authorized';
  jest.mocked(setDineInSessionOutlet).mockReturnValue(async () => ({}));
});

const table = { id: 4, code: 'T4', outlet_id: 7, ordering_mode: { outlet_id: 7 } };

interface Guest {
  link?: string;
  session?: number;
  count?: number;
  permission?: LocationPermission;
  hasFix?: boolean;
}

test.each<[string, Guest, unknown[], boolean]>([
  ['a table link has priority over an open session', { link: 'T4', session: 8 }, [7], false],
  ['an open session has priority over the position', { session: 8 }, [], false],
  ['the outlet nearest to the phone is selected', {}, [here], false],
  ['a link to an unknown table is ignored', { link: 'X' }, [here], false],
  ['a link to a table is ignored if its outlet does not exist', { link: 'T5' }, [9, here], false],
  ['the only outlet is selected without using the position', { count: 1 }, [home], false],
  [
    'the last known place is used if the location permission is missing',
    { permission: 'denied', hasFix: false },
    [home],
    true,
  ],
  ['the last known place is used if the position cannot be found', { hasFix: false }, [home], true],
])('when the app starts, %s', async (_, guest, expected, isAskedForPlace) => {
  const { link, session, count = 3, permission = 'granted', hasFix = true } = guest;
  returnAs({ outlets_count: count, authToken: session ? 'secret' : '' });
  jest.mocked(setDineInSessionOutlet).mockReturnValue(async () => ({ selectedOutLet: session }));
  fbDeepLinkTable.current = link;
  setPosition(permission, hasFix);
  simulateServer({
    'outlet-tables/T4?session_id=': { outlets: table },
    'outlet-tables/T5?session_id=': { outlets: { ...table, ordering_mode: { outlet_id: 9 } } },
    'outlet-tables/X?session_id=': 404,
    '/outlets/9': 404,
    '/outlets/7': { outlets: outletWith({ outlet_id: 7 }) },
    '/outlets': { outlets: [outletWith({})] },
    'cached-menu': menu,
  });

  const { menuLoaded } = await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  expect(await menuLoaded).toBe(session && !link ? undefined : true);
  expect(asked()).toEqual(expected);
  expect(getState().uiModalsState.isVisibleDeliveryAddressListModal).toBe(isAskedForPlace);
  expect(fbDeepLinkTable.current).toBeUndefined();
});

test("the app still knows that a table was opened from a link after the table's details have loaded", async () => {
  returnAs({});
  fbDeepLinkTable.current = 'T4';
  const server = simulateServer({
    'outlet-tables/T4?session_id=': 'held',
    '/outlets/7': { outlets: outletWith({ outlet_id: 7 }) },
    'cached-menu': menu,
  });
  await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'T4', isDeeplinkTable: true }));
  await server.answerNext({ outlets: table });
  expect(getState().applicationState.tableDetail).toMatchObject({ id: 4, isDeeplinkTable: true });
});

test('a guest who opens a table link during the search for the position stays in dine-in', async () => {
  returnAs({});
  locationRef.current = undefined;
  const ordering_modes_tabs = (['delivery', 'dine_in'] as const).map((tab) => ({ tab, display_name: tab }));
  const outlet = outletWith({ outlet_id: 7, ordering_modes_tabs });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outlet));
  simulateServer({ '/outlets': { outlets: [outlet] }, 'cached-menu': menu });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'T4', outlet_id: 7, isDeeplinkTable: true }));
  dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', 'dine_in'));
  setPosition('granted', true);
  await (
    await choice
  ).menuLoaded;
  expect(getState().applicationState).toMatchObject({ tableDetail: { code: 'T4' }, selectedDeliveryConfig: 'dine_in' });
});

test('an outlet that the guest picks during the search for the position is not replaced', async () => {
  returnAs({});
  locationRef.current = undefined;
  simulateServer({ '/outlets': { outlets: [outletWith({})] }, 'cached-menu': menu });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  dispatch(actionDispatcher('FETCH_NEAREST_OUTLET_START'));
  await dispatch(setSelectedOutLet({ outlet: outletWith({ outlet_id: 2 }) }));
  setPosition('denied');
  expect(await choice).toEqual({});
  expect(asked()).toEqual([]);
  expect(getState().applicationState).toMatchObject({
    selectedOutLet: { outlet_id: 2 },
    isLoadingNearestOutLet: false,
  });
  expect(getState().uiModalsState.isVisibleDeliveryAddressListModal).toBe(false);
});

test('the loading state stays until the outlet near a chosen place is found', async () => {
  returnAs({});
  locationRef.current = undefined;
  const server = simulateServer({ '/outlets': 'held' });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  const search = dispatch(goToOutletNear(home));
  setPosition('denied');
  await choice;
  expect(getState().applicationState.isLoadingNearestOutLet).toBe(true);
  await server.answerNext({ outlets: [outletWith({})] });
  await search;
  expect(getState().applicationState.isLoadingNearestOutLet).toBe(false);
});

test.each([
  ['moves to the nearest outlet if the position is found after five seconds', true, [here], 1],
  ['stays at their last outlet if the position is never found', false, [], 2],
])('a returning guest %s', async (_, hasFix, searches, expected) => {
  jest.useFakeTimers();
  returnAs({});
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletWith({ outlet_id: 2 })));
  setPosition('granted');
  locationRef.current = { ...locationRef.current!, isLocationFetchingDone: false };
  simulateServer({ '/outlets': { outlets: [outletWith({ outlet_id: 1 })] }, 'cached-menu': menu });
  void dispatch(checkLocationPermissionStatusAndFetchOutletList());
  await jest.advanceTimersByTimeAsync(5000);
  if (hasFix) setPosition('granted', true);
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  expect(asked().filter((question) => typeof question === 'object')).toEqual(searches);
  expect(getState().applicationState.selectedOutLet?.outlet_id).toBe(expected);
  expect(getState().uiModalsState.isVisibleDeliveryAddressListModal).toBe(false);
  expect(getState().locationState.hasLocationServiceOff).toBe(false);
});

test.each([
  ['the server responds', true],
  ['the position is found', false],
])('the nearest outlet is selected even if the language changes before %s', async (_, hasFix) => {
  jest.useFakeTimers();
  returnAs({});
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletWith({ outlet_id: 2 })));
  dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode: 'en', languageId: 1 }));
  setPosition('granted', hasFix);
  locationRef.current = { ...locationRef.current!, isLocationFetchingDone: hasFix };
  const server = simulateServer({ '/outlets': 'held', 'cached-menu': menu });
  const answerAll = async () => {
    while (await server.waiting()) {
      const { params, answer } = await server.next();
      const ids = (params as { limit?: number }).limit ? [1] : [1, 2];
      await answer({ outlets: ids.map((outlet_id) => outletWith({ outlet_id })) });
    }
  };
  void dispatch(checkLocationPermissionStatusAndFetchOutletList());
  await jest.advanceTimersByTimeAsync(5000);
  dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode: 'hi', languageId: 2 }));
  void dispatch(fetchOutLet());
  await answerAll();
  setPosition('granted', true);
  await jest.advanceTimersByTimeAsync(1000);
  await answerAll();
  jest.useRealTimers();
  expect(getState().applicationState.selectedOutLet?.outlet_id).toBe(1);
});

const hour = 60 * 60_000;
test.each([
  ['dishes in the cart keeps their last ordering mode', 'takeaway', 1, 24 * hour, 'takeaway'],
  ['an order from an hour ago keeps their last ordering mode', 'takeaway', 0, hour, 'takeaway'],
  ['an order from last night starts in the first ordering mode', 'takeaway', 0, 14 * hour, 'delivery'],
  ['an order at a table starts in the first ordering mode', 'dine_in', 0, hour, 'delivery'],
] as const)('a returning guest with %s', (_, last, quantity, age, expected) => {
  const modes = ['delivery', 'takeaway', 'dine_in'] as const;
  const outlet = outletWith({
    ordering_modes_tabs: modes.map((tab) => ({ tab, display_name: tab })),
    ordering_modes: modes.map((tab, id) => ({
      tab,
      restaurant_ordering_mode: tab === 'dine_in' ? 'fine_dine' : tab,
      restaurant_ordering_mode_id: id,
      is_enabled: true,
      is_available: true,
    })),
  });
  const soup = { title: 'Soup', price: 9, membership_price: null, quantity, total_quantity: 1, total_amount: 9 };
  const order = { id: 'a', flow: 'cart', isHeld: false, pressedAt: Date.now() - age };
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outlet));
  dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', last));
  dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', quantity ? { ' 1': soup } : {}));
  dispatch({ type: 'persist/REHYDRATE', key: 'ledgerState', payload: { payments: [order] } });
  dispatch(restoreOutletSettings());
  expect(getState().applicationState.selectedDeliveryConfig).toBe(expected);
  dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', {}));
});

test('a reconnect loads the missing menu of the outlet that the guest has picked', async () => {
  returnAs({});
  simulateServer({ 'cached-menu': 500 });
  await dispatch(setSelectedOutLet({ outlet: outletWith({ outlet_id: 2 }) }));
  jest.mocked(isOutletChosen).mockReturnValue(true);
  simulateServer({ '/outlets': { outlets: [outletWith({})] }, '/2/cached-menu': menu });
  const { menuLoaded } = await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  expect(await menuLoaded).toBe(true);
  expect(asked()).toEqual([]);
  expect(getState().applicationState.selectedOutLet?.outlet_id).toBe(2);
});

test('a position that is found late does not replace the place that the guest has chosen', async () => {
  returnAs({});
  locationRef.current = undefined;
  simulateServer({ '/outlets': { outlets: [] } });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  const chosen = { latitude: 12, longitude: 77 };
  dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', chosen));
  setPosition('granted', true);
  await (
    await choice
  ).menuLoaded;
  expect(asked()).toEqual([chosen]);
});

test("the phone's position does not replace a place chosen while the guest's table session loads", async () => {
  returnAs({ authToken: 'secret' });
  setPosition('granted', true);
  const sessions = Promise.withResolvers<object>();
  jest.mocked(setDineInSessionOutlet).mockReturnValue(() => sessions.promise);
  simulateServer({ '/outlets': { outlets: [outletWith({})] }, 'cached-menu': menu });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  const chosen = { latitude: 12, longitude: 77 };
  dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', chosen));
  await dispatch(goToOutletNear(chosen));
  sessions.resolve({});
  await choice;
  expect(getState().locationState.userLatLong).toEqual(chosen);
});

test('guests who have not allowed notifications see the notification screen first', async () => {
  returnAs({});
  notificationPermissionRef.current = 'denied';
  setPosition('denied');
  simulateServer({ '/outlets': { outlets: [] } });
  await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  expect(navigationRef.navigate).toHaveBeenCalledWith('ios-notification-permission', {
    location_permission_status: 'denied',
  });
  expect(getState().uiModalsState.isVisibleDeliveryAddressListModal).toBe(false);
});

test.each([
  [
    'has sat down at a table stays at their last outlet',
    actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'T4' }),
    2,
  ],
  ['has entered a bill amount stays at their last outlet', setUserEnteredBillValue('1000'), 2],
  ['has not begun an order moves there', actionDispatcher('FETCH_OUTLET_LIST_COMPLETE'), 1],
])('once the nearest outlet is found, a guest who %s', async (_, begin, expected) => {
  returnAs({});
  setPosition('granted');
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletWith({ outlet_id: 2 })));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', null));
  dispatch(setUserEnteredBillValue(0));
  const server = simulateServer({ '/outlets': 'held', 'cached-menu': menu });
  const { menuLoaded } = await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  dispatch(begin);
  await server.answerNext({ outlets: [outletWith({ outlet_id: 1 })] });
  await menuLoaded;
  expect(getState().applicationState.selectedOutLet?.outlet_id).toBe(expected);
});

test('if there is only one outlet, a late table session does not restart a failed search for it', async () => {
  returnAs({ outlets_count: 1, authToken: 'secret' });
  const sessions = Promise.withResolvers<object>();
  jest.mocked(setDineInSessionOutlet).mockReturnValue(() => sessions.promise);
  simulateServer({ '/outlets': 500 });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  await dispatch(goToOutletNear(home));
  sessions.resolve({});
  await (
    await choice
  ).menuLoaded;
  expect(getState().applicationState.isLoadingNearestOutLet).toBe(false);
});
