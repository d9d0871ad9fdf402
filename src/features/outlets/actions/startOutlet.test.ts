import { pick } from 'es-toolkit/object/pick';
import { AppHttpClient } from '@/api/client';
import { playServer } from '@/api/server.fixture';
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
import { endOutletSearch, isOutletChosen } from './outletRuns';
import { restoreOutlet } from './restoreOutlet';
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
    // A refusal is an answer by itself.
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
/** The outlets that were asked for, in order: by id, or by the point they should be near to. */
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
  ['a link to a table goes before a session', { link: 'T4', session: 8 }, [7], false],
  ['an open session goes before the position', { session: 8 }, [], false],
  ['else the nearest to the phone', {}, [here], false],
  ['a link to an unknown table leads to the usual choice', { link: 'X' }, [here], false],
  ['a link to a table whose outlet is gone does as well', { link: 'T5' }, [9, here], false],
  ['the only outlet needs no position', { count: 1 }, [home], false],
  ['without permission the last point counts', { permission: 'denied', hasFix: false }, [home], true],
  ['without a position as well', { hasFix: false }, [home], true],
])('first outlet: %s', async (_, guest, expected, isAskedForPlace) => {
  const { link, session, count = 3, permission = 'granted', hasFix = true } = guest;
  returnAs({ outlets_count: count, authToken: session ? 'secret' : '' });
  jest.mocked(setDineInSessionOutlet).mockReturnValue(async () => ({ selectedOutLet: session }));
  fbDeepLinkTable.current = link;
  setPosition(permission, hasFix);
  playServer({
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

test('a link that seats the guest before the start knows its table leaves its mark on it', async () => {
  returnAs({});
  fbDeepLinkTable.current = 'T4';
  const server = playServer({
    'outlet-tables/T4?session_id=': 'held',
    '/outlets/7': { outlets: outletWith({ outlet_id: 7 }) },
    'cached-menu': menu,
  });
  await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'T4', isDeeplinkTable: true }));
  await server.answerNext({ outlets: table });
  expect(getState().applicationState.tableDetail).toMatchObject({ id: 4, isDeeplinkTable: true });
});

test('a link that seats the guest while the position is searched keeps them in the mode of their table', async () => {
  returnAs({});
  locationRef.current = undefined;
  const ordering_modes_tabs = (['delivery', 'dine_in'] as const).map((tab) => ({ tab, display_name: tab }));
  const outlet = outletWith({ outlet_id: 7, ordering_modes_tabs });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outlet));
  playServer({ '/outlets': { outlets: [outlet] }, 'cached-menu': menu });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'T4', outlet_id: 7, isDeeplinkTable: true }));
  dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', 'dine_in'));
  setPosition('granted', true);
  await (
    await choice
  ).menuLoaded;
  expect(getState().applicationState).toMatchObject({ tableDetail: { code: 'T4' }, selectedDeliveryConfig: 'dine_in' });
});

test('a guest who picks an outlet while the position is searched is not moved', async () => {
  returnAs({});
  locationRef.current = undefined;
  playServer({ '/outlets': { outlets: [outletWith({})] }, 'cached-menu': menu });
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

test('the outlet search stays visible when the guest names a place during the start', async () => {
  returnAs({});
  locationRef.current = undefined;
  const server = playServer({ '/outlets': 'held' });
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
  ['comes after five seconds leads them to the nearest', true, [here], 1],
  ['never comes leaves them there', false, [], 2],
])('who has been here before goes on where they were; a position that %s', async (_, hasFix, searches, expected) => {
  jest.useFakeTimers();
  returnAs({});
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletWith({ outlet_id: 2 })));
  setPosition('granted');
  locationRef.current = { ...locationRef.current!, isLocationFetchingDone: false };
  playServer({ '/outlets': { outlets: [outletWith({ outlet_id: 1 })] }, 'cached-menu': menu });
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
  ['the answer', true],
  ['the position', false],
])('who takes another language before %s comes is still led to the nearest outlet', async (_, hasFix) => {
  jest.useFakeTimers();
  returnAs({});
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletWith({ outlet_id: 2 })));
  dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode: 'en', languageId: 1 }));
  setPosition('granted', hasFix);
  locationRef.current = { ...locationRef.current!, isLocationFetchingDone: hasFix };
  const server = playServer({ '/outlets': 'held', 'cached-menu': menu });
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
  ['dishes in the cart', 'takeaway', 1, 24 * hour, 'takeaway'],
  ['an order that may be on its way', 'takeaway', 0, hour, 'takeaway'],
  ['nothing but the order of last night', 'takeaway', 0, 14 * hour, 'delivery'],
  ['an order at a table, of which the server tells', 'dine_in', 0, hour, 'delivery'],
] as const)('a start with %s, last time in %s', (_, last, quantity, age, expected) => {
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
  dispatch(restoreOutlet());
  expect(getState().applicationState.selectedDeliveryConfig).toBe(expected);
  dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', {}));
});

test('a reconnect loads the missing menu and leaves the guest at the outlet that they have picked', async () => {
  returnAs({});
  playServer({ 'cached-menu': 500 });
  await dispatch(setSelectedOutLet({ outlet: outletWith({ outlet_id: 2 }) }));
  jest.mocked(isOutletChosen).mockReturnValue(true);
  playServer({ '/outlets': { outlets: [outletWith({})] }, '/2/cached-menu': menu });
  const { menuLoaded } = await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  expect(await menuLoaded).toBe(true);
  expect(asked()).toEqual([]);
  expect(getState().applicationState.selectedOutLet?.outlet_id).toBe(2);
});

test('a position that comes late does not replace the place that the guest has chosen', async () => {
  returnAs({});
  locationRef.current = undefined;
  playServer({ '/outlets': { outlets: [] } });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  const chosen = { latitude: 12, longitude: 77 };
  dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', chosen));
  setPosition('granted', true);
  await (
    await choice
  ).menuLoaded;
  expect(asked()).toEqual([chosen]);
});

test('a place that the guest names before the server tells of their tables is not replaced by the position', async () => {
  returnAs({ authToken: 'secret' });
  setPosition('granted', true);
  const sessions = Promise.withResolvers<object>();
  jest.mocked(setDineInSessionOutlet).mockReturnValue(() => sessions.promise);
  playServer({ '/outlets': { outlets: [outletWith({})] }, 'cached-menu': menu });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  const chosen = { latitude: 12, longitude: 77 };
  dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', chosen));
  await dispatch(goToOutletNear(chosen));
  sessions.resolve({});
  await choice;
  expect(getState().locationState.userLatLong).toEqual(chosen);
});

test('who gets no notifications is asked about them first, and there for the place', async () => {
  returnAs({});
  notificationPermissionRef.current = 'denied';
  setPosition('denied');
  playServer({ '/outlets': { outlets: [] } });
  await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  expect(navigationRef.navigate).toHaveBeenCalledWith('ios-notification-permission', {
    location_permission_status: 'denied',
  });
  expect(getState().uiModalsState.isVisibleDeliveryAddressListModal).toBe(false);
});

test.each([
  ['sat down at a table', actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'T4' }), 2],
  ['typed a bill', setUserEnteredBillValue('1000'), 2],
  ['done nothing', endOutletSearch(), 1],
])('who has %s by the time the nearest outlet is known goes on at the right one', async (_, begin, expected) => {
  returnAs({});
  setPosition('granted');
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletWith({ outlet_id: 2 })));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', null));
  dispatch(setUserEnteredBillValue(0));
  const server = playServer({ '/outlets': 'held', 'cached-menu': menu });
  const { menuLoaded } = await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  dispatch(begin);
  await server.answerNext({ outlets: [outletWith({ outlet_id: 1 })] });
  await menuLoaded;
  expect(getState().applicationState.selectedOutLet?.outlet_id).toBe(expected);
});
