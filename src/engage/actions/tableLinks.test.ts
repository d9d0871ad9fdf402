import { simulateServer } from '@/api/server.fixture';
import { switchOrderingMode } from '@/features/home/actions/switchOrderingMode';
import { applyOutletSettings } from '@/features/outlets/actions/applyOutletSettings';
import { checkLocationPermissionStatusAndFetchOutletList } from '@/features/outlets/actions/checkLocationPermissionStatusAndFetchOutletList';
import { outletWith } from '@/features/outlets/rules/hours.fixture';
import { emptyProbe, locationRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOrderingModeTabs } from '@/store/slices/applicationState';
import { initialState } from '@/store/slices/userState';
import { store } from '@/store/store';
import { processFBDeepLink } from './openLinks';

jest.mock('@/constants/buildSettings', () => ({
  ...jest.requireActual<object>('@/constants/buildSettings'),
  FB_DEEP_LINK_SCHEMA: 'dine://',
}));

// Every test starts like a launch.
jest.mock('@/features/outlets/actions/outletRuns', () => ({
  ...jest.requireActual<object>('@/features/outlets/actions/outletRuns'),
  isOutletChosen: () => false,
}));

const { dispatch, getState } = store;
const fineDine = { restaurant_ordering_mode: 'fine_dine', restaurant_ordering_mode_id: 3 } as const;
const selfServe = { restaurant_ordering_mode: 'self_serve', restaurant_ordering_mode_id: 4 } as const;
const outletAt = (outlet_id: number, dineIn: typeof fineDine | typeof selfServe = fineDine) =>
  outletWith({
    outlet_id,
    ordering_modes_tabs: (['delivery', 'takeaway', 'dine_in'] as const).map((tab) => ({ tab, display_name: tab })),
    ordering_modes: [{ ...dineIn, tab: 'dine_in', is_enabled: true, is_available: true }],
  });
const table = { id: 7, code: 'T7', outlet_id: 8, ordering_mode: { ...fineDine, outlet_id: 8 } };

beforeEach(() => {
  const step = { appLaunchScreen: true, languageScreen: true, notificationScreen: true, locationScreen: true };
  dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', { ...step, registrationComplete: true }));
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', { outlets_count: 3 }));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', null));
});

test('a guest who switches to takeaway while the outlet of a linked table is loading stays in takeaway', async () => {
  const server = simulateServer({ 'outlet-tables/T7?session_id=': { outlets: table }, '/outlets/8': 'held' });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletAt(2)));
  const opened = processFBDeepLink({ url: 'dine://tableIdT7' });
  const detail = await server.next();
  const tab = selectOrderingModeTabs(getState()).takeaway;
  await dispatch(switchOrderingMode({ ...tab!, key: 'takeaway', internalName: 'takeaway' }));
  await detail.answer({ outlets: outletAt(8) });
  await opened;
  expect(getState().applicationState).toMatchObject({
    selectedOutLet: { outlet_id: 2 },
    selectedDeliveryConfig: 'takeaway',
    tableDetail: null,
  });
});

test.each(['T7', 'T9'])(
  'a guest gets to table %s if they open its link while the outlet of T7 is loading',
  async (code) => {
    dispatch(applyOutletSettings({ outlet: outletAt(2, selfServe) }));
    const server = simulateServer({
      'outlet-tables/T7?session_id=': 'held',
      'outlet-tables/T9?session_id=': 'held',
      '/outlets/8': 'held',
    });
    const first = processFBDeepLink({ url: 'dine://tableIdT7' });
    await server.answerNext({ outlets: table });
    const outlet = await server.next();
    const second = processFBDeepLink({ url: `dine://tableId${code}` });
    const secondTable = await server.next();
    await outlet.answer({ outlets: outletAt(8) });
    await secondTable.answer({ outlets: { ...table, code } });
    while (await server.waiting()) {
      const request = await server.next();
      await request.answer({ outlets: request.call.includes('outlet-tables') ? { ...table, code } : outletAt(8) });
    }
    await Promise.all([first, second]);
    expect(getState().applicationState).toMatchObject({
      selectedOutLet: { outlet_id: 8 },
      selectedDeliveryConfig: 'dine_in',
      tableDetail: { code },
    });
  },
);

test.each([
  ['a new guest at a free table', null, null],
  ['a new guest at a table with a bill', null, { id: 5 }],
  ['a returning guest at a free table', outletAt(2), null],
  ['a returning guest at a table with a bill', outletAt(2), { id: 5 }],
])("%s gets the table's outlet, even if the nearest one is found first", async (_, lastOutlet, current_session) => {
  locationRef.current = { ...emptyProbe, permissionStatus: 'denied', isLocationFetchingDone: true };
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', lastOutlet));
  const linked = { outlets: { ...table, current_session } };
  const server = simulateServer({
    'outlet-tables/T7?session_id=': linked,
    'outlet-tables/T7?session_id=5': linked,
    '/outlets/8': 'held',
    '/outlets': 'held',
  });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  const search = await server.next();
  const opened = processFBDeepLink({ url: 'dine://tableIdT7' });
  const detail = await server.next();
  await search.answer({ outlets: [outletAt(1)] });
  await detail.answer({ outlets: outletAt(8) });
  await Promise.all([choice, opened]);
  expect(getState().applicationState).toMatchObject({
    selectedOutLet: { outlet_id: 8 },
    selectedDeliveryConfig: 'dine_in',
    tableDetail: { code: 'T7' },
  });
});

test("a guest stays at a linked table if the phone reconnects while the table's outlet is loading", async () => {
  locationRef.current = { ...emptyProbe, permissionStatus: 'denied', isLocationFetchingDone: true };
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletAt(2)));
  const server = simulateServer({
    'outlet-tables/T7?session_id=': { outlets: table },
    '/outlets/8': 'held',
    '/outlets': { outlets: [outletAt(1)] },
  });
  const opened = processFBDeepLink({ url: 'dine://tableIdT7' });
  const detail = await server.next();
  await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  await server.waiting();
  await detail.answer({ outlets: outletAt(8) });
  while (await server.waiting()) await server.answerNext({ outlets: outletAt(8) });
  await opened;
  expect(getState().applicationState).toMatchObject({
    selectedOutLet: { outlet_id: 8 },
    selectedDeliveryConfig: 'dine_in',
    tableDetail: { code: 'T7' },
  });
});

test('a guest with an open bill at another outlet gets the table of a link that they tap during launch', async () => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'x' } });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletAt(1)));
  const server = simulateServer({
    'customer/sessions': 'held',
    'outlet-tables/T7?session_id=': 'held',
    '/outlets/8': { outlets: outletAt(8) },
  });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  const sessions = await server.next();
  const opened = processFBDeepLink({ url: 'dine://tableIdT7' });
  const linked = await server.next();
  await sessions.answer({ sessions: [{ id: 5, outlet_table: { code: 'T2', outlet_id: 2 } }] });
  await linked.answer({ outlets: table });
  // Answer later requests for the table, too.
  while (await server.waiting()) await server.answerNext({ outlets: table, sessions: [] });
  await Promise.all([choice, opened]);
  expect(getState().applicationState).toMatchObject({
    selectedOutLet: { outlet_id: 8 },
    selectedDeliveryConfig: 'dine_in',
    tableDetail: { code: 'T7' },
  });
});
