import { simulateServer } from '@/api/server.fixture';
import type { OrderingModeKey, Outlet } from '@/constants/records/outlet';
import type { OutletTable } from '@/constants/records/table';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { locationRef } from '@/shell/launchRefs';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { initialState } from '@/store/slices/userState';
import { store } from '@/store/store';
import { checkIsOutletOff } from '../rules/checkIsOff';
import { outletWith, timing } from '../rules/hours.fixture';
import { checkLocationPermissionStatusAndFetchOutletList } from './checkLocationPermissionStatusAndFetchOutletList';
import { fetchOutletDetail } from './fetchOutletDetail';
import { openCachedOutlet } from './openCachedOutlet';
import { startOutletRun } from './outletRuns';
import { refreshPausedOutlet } from './refreshPausedOutlet';
import { restoreOutletSettings } from './restoreOutletSettings';
import { setSelectedOutLet } from './setSelectedOutLet';

const { dispatch, getState } = store;
const table = { id: 4, code: 'T4', outlet_id: 8, ordering_mode: { outlet_id: 8, ordering_mode: 'fine_dine' } };

test('an open session at a table does not replace the outlet that the guest has picked', async () => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'x' } });
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', { outlets_count: 3 }));
  const server = simulateServer({
    'customer/sessions': 'held',
    'outlet-tables/T4?session_id=': { outlets: table },
    '/outlets/8': { outlets: outletWith({ outlet_id: 8 }) },
    'cached-menu': { menu: { offers: [] } },
  });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  await dispatch(setSelectedOutLet({ outlet: outletWith({ outlet_id: 2 }) }));
  await server.answerNext({ sessions: [{ id: 5, outlet_table: table }] });
  await (
    await choice
  ).menuLoaded;
  expect(getState().applicationState.selectedOutLet?.outlet_id).toBe(2);
});

const begin = () => {
  const soup = { title: 'Soup', price: 1, membership_price: null, quantity: 1, total_quantity: 1, total_amount: 1 };
  dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', { ' 1': soup }));
};
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

beforeEach(() => {
  dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', {}));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', null));
});

test('a late table session at the selected outlet is restored, even during an order', async () => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'x' } });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', null));
  const here = { ...table, outlet_id: 2, ordering_mode: { ...table.ordering_mode, outlet_id: 2 } };
  const server = simulateServer({
    'customer/sessions': 'held',
    'outlet-tables/T4?session_id=': { outlets: here },
    '/outlets': { outlets: [outletWith({ outlet_id: 2 })] },
    'cached-menu': { menu: { offers: [] } },
  });
  const { menuLoaded } = await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  await menuLoaded;
  begin();
  await server.answerNext({ sessions: [{ id: 5, outlet_table: here }] });
  await settled();
  expect(getState().applicationState.tableDetail?.code).toBe('T4');
});

test('a late table session does not follow a guest who picks another outlet while its table is loading', async () => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'x' } });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', null));
  const here = { ...table, outlet_id: 2, ordering_mode: { ...table.ordering_mode, outlet_id: 2 } };
  const server = simulateServer({
    'customer/sessions': 'held',
    'outlet-tables/T4?session_id=': 'held',
    '/outlets': { outlets: [outletWith({ outlet_id: 2 })] },
    'cached-menu': { menu: { offers: [] } },
  });
  const { menuLoaded } = await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  await menuLoaded;
  await server.answerNext({ sessions: [{ id: 5, outlet_table: here }] });
  const detail = await server.next();
  await dispatch(setSelectedOutLet({ outlet: outletWith({ outlet_id: 8 }) }));
  await detail.answer({ outlets: here });
  while (await server.waiting()) await server.answerNext({ outlets: here, sessions: [{ id: 5, outlet_table: here }] });
  expect(getState().applicationState).toMatchObject({ selectedOutLet: { outlet_id: 8 }, tableDetail: null });
  expect(server.received.filter(({ call }) => call.includes('outlet-tables/T4'))).toHaveLength(1);
});

test('a table session at another outlet does not interrupt an order that the guest has begun', async () => {
  locationRef.current = {
    permissionStatus: 'denied',
    latLong: null,
    isLocationPermissionCheckDone: true,
    isLocationFetchingDone: true,
  };
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'x' } });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', null));
  const server = simulateServer({
    'customer/sessions': 'held',
    'outlet-tables/T4?session_id=': { outlets: table },
    '/outlets/8': 'held',
    '/outlets': { outlets: [outletWith({ outlet_id: 2 })] },
    'cached-menu': { menu: { offers: [] } },
  });
  const { menuLoaded } = await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  await menuLoaded;
  await server.answerNext({ sessions: [{ id: 5, outlet_table: table }] });
  const detail = await server.next();
  begin();
  await detail.answer({ outlets: outletWith({ outlet_id: 8 }) });
  expect(getState().applicationState).toMatchObject({ selectedOutLet: { outlet_id: 2 }, tableDetail: null });
});

const outletTaking = (tab: OrderingModeKey) =>
  outletWith({ outlet_id: 8, ...timing('00:00-23:59'), ordering_modes_tabs: [{ tab, display_name: tab }] });

test.each([
  ['the outlet does not load', 'dine_in', 'held'],
  ['the outlet did not offer dine-in at the last visit', 'takeaway', { outlets: outletTaking('dine_in') }],
] as const)('the guest returns to their table when the app starts, even if %s', async (_, tab, details) => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'x' } });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletTaking(tab)));
  dispatch(restoreOutletSettings());
  const server = simulateServer({
    'customer/sessions': { sessions: [{ id: 5, outlet_table: table }] },
    'outlet-tables/T4?session_id=': { outlets: table },
    '/outlets/8': details,
    'cached-menu': { menu: { offers: [] } },
  });
  const { menuLoaded } = await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  expect(await menuLoaded).toBe(true);
  expect(getState().applicationState).toMatchObject({
    selectedOutLet: { outlet_id: 8 },
    tableDetail: { code: 'T4' },
    selectedDeliveryConfig: 'dine_in',
  });
  // End open requests, so that they don't reach the server of the next test.
  while (await server.waiting()) await server.answerNext('offline');
});

test('the guest keeps their table if dine-in is paused and the outlet does not load', async () => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'x' } });
  const kitchen = { restaurant_ordering_mode: 'fine_dine', restaurant_ordering_mode_id: 1, is_enabled: true } as const;
  const ordering_modes = [{ ...kitchen, tab: 'dine_in' as const, is_available: false }];
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', { ...outletTaking('dine_in'), ordering_modes }));
  dispatch(restoreOutletSettings());
  jest.useFakeTimers();
  simulateServer({
    'customer/sessions': { sessions: [{ id: 5, outlet_table: table }] },
    'outlet-tables/T4?session_id=': { outlets: table },
    '/outlets/8': 'offline',
    'cached-menu': { menu: { offers: [] } },
  });
  void dispatch(checkLocationPermissionStatusAndFetchOutletList());
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  expect(getState().applicationState.tableDetail?.code).toBe('T4');
});

const billed = { ...table, current_session: { id: 5 }, ordering_mode: { restaurant_ordering_mode: 'fine_dine' } };
test.each([
  ['waits for the outlet to load if dine-in was paused at the last visit', { is_available: false }, table, true],
  ['does not wait for the outlet to load if the table has a bill', { is_available: false }, billed, false],
  ['does not wait for the outlet to load outside dine-in hours', timing('05:00-05:30'), table, false],
])('a guest at a table %s', async (_, service, seat, isWaiting) => {
  const kitchen = { restaurant_ordering_mode: 'fine_dine', restaurant_ordering_mode_id: 1, is_enabled: true } as const;
  const open = { ...outletTaking('dine_in'), ordering_modes: [{ ...kitchen, tab: 'dine_in', is_available: true }] };
  const before = { ...open, ordering_modes: [{ ...open.ordering_modes[0], ...service }] } as Outlet;
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', before));
  dispatch(restoreOutletSettings());
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', seat as unknown as OutletTable));
  jest.useFakeTimers({ now: new Date('2026-03-02T12:00:00') });
  const server = simulateServer({ '/outlets/8': 'held', 'cached-menu': { menu: { offers: [] } } });
  const change = dispatch(fetchOutletDetail({ outletId: 8 }));
  await jest.advanceTimersByTimeAsync(3000);
  expect(getState().applicationState.isLoadingNearestOutLet).toBe(isWaiting);
  while (await server.waiting()) await server.answerNext({ outlets: open });
  await change;
  jest.useRealTimers();
  expect(getState().applicationState.activeOrderingModesAsKeyValues.dine_in?.isAvailable).toBe(true);
});

test('the app notices that an outlet has closed since the last visit, even if the first request fails', async () => {
  jest.useFakeTimers();
  simulateServer({ '/outlets/8': 'offline' });
  dispatch(openCachedOutlet(outletTaking('dine_in'), { run: startOutletRun() }));
  await jest.advanceTimersByTimeAsync(500);
  simulateServer({ '/outlets/8': { outlets: { ...outletTaking('dine_in'), settings: { is_open: false } } } });
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  expect(checkIsOutletOff({ outlet: getState().applicationState.selectedOutLet })).toBe(true);
});

test('a failed request for a paused outlet is not retried within a minute', async () => {
  const paused = { ...outletTaking('dine_in'), settings: { is_open: false } };
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', paused));
  openNavigator(['home']);
  jest.useFakeTimers();
  const { received } = simulateServer({ '': 'offline' });
  void dispatch(refreshPausedOutlet());
  await jest.advanceTimersByTimeAsync(59_000);
  jest.useRealTimers();
  expect(received).toHaveLength(1);
});

test('a table that the guest opens from a link is not replaced by their last table at the outlet', async () => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'x' } });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletWith({ outlet_id: 8 })));
  const server = simulateServer({
    'customer/sessions': { sessions: [{ id: 5, outlet_table: table }] },
    'outlet-tables/T4?session_id=': { outlets: table },
    '/outlets/8': 'held',
    'cached-menu': { menu: { offers: [] } },
  });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  const detail = await server.next();
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { id: 5, code: 'T5', outlet_id: 8 }));
  await detail.answer({ outlets: outletWith({ outlet_id: 8 }) });
  await choice;
  expect(getState().applicationState).toMatchObject({ selectedOutLet: { outlet_id: 8 }, tableDetail: { code: 'T5' } });
});

test.each([
  ['list of sessions', 'customer/sessions'],
  ['last table', 'outlet-tables/T4?session_id='],
] as const)('a table that the guest scans is not replaced by their last one if the %s loads late', async (_, late) => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'x' } });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', null));
  const here = { ...table, outlet_id: 2, ordering_mode: { ...table.ordering_mode, outlet_id: 2 } };
  const answers = {
    'customer/sessions': { sessions: [{ id: 5, outlet_table: here }] },
    'outlet-tables/T4?session_id=': { outlets: here },
  };
  const server = simulateServer({
    ...answers,
    [late]: 'held',
    'outlet-tables/T5?session_id=': 'held',
    '/outlets/2': { outlets: outletWith({ outlet_id: 2 }) },
    '/outlets': { outlets: [outletWith({ outlet_id: 2 })] },
    'cached-menu': { menu: { offers: [] } },
  });
  const { menuLoaded } = await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  await menuLoaded;
  const last = await server.next();
  const seated = dispatch(fetchTableDetail({ qrData: 'T5' }));
  const scanned = await server.next();
  await last.answer(answers[late]);
  await scanned.answer({ outlets: { ...here, code: 'T5' } });
  await seated;
  await settled();
  expect(getState().applicationState.tableDetail?.code).toBe('T5');
});
