import { type Answer, simulateServer } from '@/api/server.fixture';
import type { OutletTable } from '@/constants/records/table';
import { returnToTable } from '@/features/checkout/actions/tableChange';
import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { onOrderPlaced } from '@/features/orders/actions/onOrderPlaced';
import { usersDineInSession } from '@/shell/launchRefs';
import { fetchOutletDetail } from '@/features/outlets/actions/fetchOutletDetail';
import { startOutletRun } from '@/features/outlets/actions/outletRuns';
import { outletWith } from '@/features/outlets/rules/hours.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectOutletId, selectTableDetail } from '@/store/slices/applicationState';
import { store } from '@/store/store';
import { checkForFineDineOrders } from './checkForFineDineOrders';
import { debounceFetchTableDetail } from './debounceFetchTableDetail';
import { applySessionEnd } from './applySessionEnd';
import { fetchBillPaymentOffers } from './fetchBillPaymentOffers';
import { fetchDineTableRequestStatus } from './fetchDineTableRequestStatus';
import { fetchPastBillPayments } from './fetchPastBillPayments';
import { fetchSessions } from './fetchSessions';
import { loadTable } from './loadTable';
import { pollTableOrders, stopPollingTableOrders } from './pollTableOrders';
import { onReadScanner } from './scanTable';
import { bookDineInTable } from './tableBooking';
import { selectBillOffer } from '../selectors/selectBillFigures';

const { dispatch, getState } = store;
const table = (code: string, more: Partial<OutletTable> = {}): OutletTable => ({
  id: 1,
  code,
  outlet_id: 1,
  current_session: { id: 7 },
  ordering_mode: { outlet_id: 1, restaurant_ordering_mode_id: 3, restaurant_ordering_mode: 'fine_dine' },
  ...more,
});
const attach = (next: OutletTable | null) => dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', next));
const haveOrderedIn = (sessions: object) =>
  dispatch(actionDispatcher('UPDATE_CURRENT_USERS_DINE_ORDERS', { ...sessions }));
const attached = () => selectTableDetail(getState())?.code;
const logIn = () => dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { authToken: 'guest' } });

let server: ReturnType<typeof simulateServer>;
beforeEach(() => {
  jest.useFakeTimers();
  server = simulateServer({ '': 'held' });
  attach(table('A'));
  haveOrderedIn({ 7: {} });
});

test.each([
  ['a guest keeps their table if the server does not answer', undefined, 'offline' as const, 'A'],
  ['a guest keeps their table if a proxy sends an error page', undefined, 'page' as const, 'A'],
  ['a guest keeps their table if their login has expired', undefined, 401, 'A'],
  ['a guest loses their table if the server refuses it', undefined, { success: false }, undefined],
  [
    'a guest loses their table once the staff has settled it',
    undefined,
    { outlets: table('A', { current_session: null }) },
    undefined,
  ],
  [
    'a guest loses a settled table that has a new session',
    undefined,
    { outlets: table('A', { current_session: { id: 8 } }) },
    undefined,
  ],
  ['a guest keeps their table if another one does not load', 'B', 'offline' as const, 'A'],
  ['a guest keeps their table after scanning some other QR code', 'WIFI:S:Guests;;', { success: false }, 'A'],
  ['a scanned table replaces the current one', 'B', { outlets: table('B') }, 'B'],
  [
    'a scanned table without an ordering mode does not replace the current one',
    'B',
    { outlets: table('B', { ordering_mode: undefined }) },
    'A',
  ],
])('%s', async (_, qrData, answer, expected) => {
  const asked = dispatch(loadTable({ qrData }));
  await server.answerNext(answer);
  await asked;
  expect(attached()).toBe(expected);
  expect(getState().applicationState.isLoadingTableDetail).toBe(false);
});

test.each([
  ['has no new bill yet', null],
  ['already has a new bill', { id: 8 }],
])('a guest who has not ordered yet keeps a settled table that %s', async (_, current_session) => {
  haveOrderedIn({});
  const asked = dispatch(debounceFetchTableDetail());
  await server.answerNext({ outlets: table('A', { current_session }) });
  await asked;
  const seat = selectTableDetail(getState());
  expect([seat?.code, seat?.current_session?.id]).toEqual(['A', current_session?.id]);
});

test.each([{}, []])('a table whose session is sent as %j has no open session', async (current_session) => {
  const asked = dispatch(loadTable({ qrData: 'B' }));
  await server.answerNext({ outlets: { ...table('B'), current_session } });
  await asked;
  expect(selectTableDetail(getState())).toMatchObject({ code: 'B', current_session: null });
});

test.each([
  ['their own order opened the session', { undefined: {} }, table('A', { current_session: null })],
  ["a friend's order opened the session", {}, table('A', { current_session: null })],
  ['they have restarted the app since they ordered', { 7: {} }, null],
  ['they have switched phones since they ordered', { undefined: {} }, null],
])('a guest loses their table at the end of the session if %s', async (_, orders, seat) => {
  haveOrderedIn(orders);
  attach(seat);
  for (const current_session of [{ id: 7 }, null]) {
    const asked = dispatch(loadTable({ qrData: 'A' }));
    await server.answerNext({ outlets: table('A', { current_session }) });
    await asked;
  }
  expect(attached()).toBeUndefined();
});

test('an order at a table without a session is not attributed to the next table', async () => {
  haveOrderedIn({ undefined: {} });
  const free = { current_session: null };
  attach(table('B', free));
  for (const next of [table('B', free), table('A'), table('A', free)]) {
    const asked = dispatch(loadTable({ qrData: next.code }));
    await server.answerNext({ outlets: next });
    await asked;
  }
  expect(attached()).toBe('A');
});

test('an order whose session id never loaded is not attributed to the next table', async () => {
  haveOrderedIn({ undefined: {} });
  attach(table('A', { current_session: null }));
  await dispatch(applySessionEnd());
  for (const current_session of [{ id: 8 }, null]) {
    const asked = dispatch(loadTable({ qrData: 'B' }));
    await server.answerNext({ outlets: table('B', { current_session }) });
    await asked;
  }
  expect(attached()).toBe('B');
});

test.each([
  ['orders for the first time', {}],
  ['orders again', { 7: {} }],
])('a guest who %s just after a bill was closed keeps the table', async (_, sessions) => {
  haveOrderedIn(sessions);
  await dispatch(
    onOrderPlaced({ order_id: 5, status: {}, ordering_mode: { id: 3, tab: 'dine_in', type: 'fine_dine' } }),
  );
  await server.answerNext({ outlets: table('A', { current_session: { id: 8 } }) });
  expect(selectTableDetail(getState())?.current_session?.id).toBe(8);
});

test.each(['.', '..'])('the table code "%s" is not sent to the server', async (qrData) => {
  await expect(dispatch(loadTable({ qrData }))).resolves.toBeNull();
  expect(await server.waiting()).toBe(0);
});

test('loading a table from a link returns null if the server does not answer', async () => {
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'B', isDeeplinkTable: true }));
  const asked = dispatch(loadTable({ qrData: 'B', isDeeplinkTable: true }));
  await server.answerNext('offline');
  await expect(asked).resolves.toBeNull();
});

test('a table stays marked as opened from a link until another one replaces it', async () => {
  attach(table('A', { isDeeplinkTable: true }));
  const own = dispatch(loadTable());
  await server.answerNext({ outlets: table('A') });
  expect((await own)?.isDeeplinkTable).toBe(true);
  const other = dispatch(loadTable({ qrData: 'B' }));
  await server.answerNext({ outlets: table('B') });
  expect((await other)?.isDeeplinkTable).toBeUndefined();
});

test('a table stays marked as opened from a link if an earlier reload is answered last', async () => {
  const poll = dispatch(loadTable());
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'A', isDeeplinkTable: true }));
  const link = dispatch(loadTable({ qrData: 'A', isDeeplinkTable: true }));
  const [reply, linkReply] = [await server.next(), await server.next()];
  await linkReply.answer({ outlets: table('A') });
  await reply.answer({ outlets: table('A') });
  await Promise.all([poll, link]);
  expect(selectTableDetail(getState())?.isDeeplinkTable).toBe(true);
});

test('a table from a link is still shown as loading after a late response about another table', async () => {
  const scan = dispatch(loadTable({ qrData: 'B' }));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'C', isDeeplinkTable: true }));
  const link = dispatch(loadTable({ qrData: 'C', isDeeplinkTable: true }));
  await server.answerNext({ outlets: table('B') });
  expect(getState().applicationState.isLoadingTableDetail).toBe(true);
  await server.answerNext({ outlets: table('C') });
  await Promise.all([scan, link]);
});

test('a late response about the previous table does not bring it back', async () => {
  const poll = dispatch(loadTable());
  const scan = dispatch(loadTable({ qrData: 'B' }));
  const [about, aboutNext] = [await server.next(), await server.next()];
  await aboutNext.answer({ outlets: table('B') });
  await about.answer({ outlets: table('A') });
  await Promise.all([poll, scan]);
  expect(attached()).toBe('B');
});

test('a late response about a scanned table does not replace the table that a link has opened since', async () => {
  const scan = dispatch(loadTable({ qrData: 'B' }));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'C', isDeeplinkTable: true }));
  const link = dispatch(loadTable({ qrData: 'C', isDeeplinkTable: true }));
  await server.answerNext({ outlets: table('B') });
  await server.answerNext({ outlets: table('C') });
  await Promise.all([scan, link]);
  expect(attached()).toBe('C');
});

test('a scanned table that is still loading is dropped if the guest chooses another outlet', async () => {
  const scan = dispatch(loadTable({ qrData: 'B' }));
  startOutletRun().overtakeEarlier();
  attach(null);
  await server.answerNext({ outlets: table('B') });
  await expect(scan).resolves.toBeNull();
});

test('sessions that were requested while the app was loading are only used at launch', async () => {
  for (const isStart of [true, false]) {
    usersDineInSession.current = Promise.resolve({ success: true, data: { success: true, sessions: [] }, msg: '' });
    void dispatch(fetchSessions({ isStart }));
    expect(await server.waiting()).toBe(isStart ? 0 : 1);
  }
  await server.answerNext({ sessions: [] });
});

test.each([
  ['forgotten once the staff has settled it', { sessions: [] }, null],
  ['remembered if the request fails', { success: false }, 'A'],
])('the table of the last visit is %s', async (_, answer, expected) => {
  dispatch(setUsersSessionDetail({ data: 'A' }));
  const asked = dispatch(fetchSessions());
  await server.answerNext(answer);
  await asked;
  expect(getState().applicationState.usersCurrentSessionDetail).toBe(expected);
});

test('guests who are not logged in are not asked to move an order to the scanned table', async () => {
  attach(null);
  dispatch(setUsersSessionDetail({ data: 'A' }));
  const read = dispatch(onReadScanner('B'));
  await server.answerNext({ outlets: table('B') });
  await Promise.race([read, server.waiting()]);
  expect(attached()).toBe('B');
});

test.each([
  ['the amount that the server sends', { to_pay_amount: 250 }, 250],
  ['the unpaid part of the bill if the server sends no amount', {}, 294.3],
])('the table owes %s', async (_, sums, owed) => {
  logIn();
  const asked = dispatch(fetchDineInOrders({ pageNumberToFetch: 1 }));
  const session_details = { total_bill: 594.3, paid_amount: 300, ...sums };
  await server.answerNext({ session_details });
  await asked;
  expect(getState().orderState.dineInToPayAmount).toBe(owed);
});

test("a guest keeps their table if the response with its orders can't be read", async () => {
  logIn();
  void dispatch(pollTableOrders());
  await server.answerNext({ session_details: { orders: { data: {} } } });
  await jest.advanceTimersByTimeAsync(100);
  stopPollingTableOrders();
  expect(attached()).toBe('A');
});

test('all orders of a table load even if somebody orders at the same time', async () => {
  logIn();
  const asked = dispatch(fetchDineInOrders({ pageNumberToFetch: 1 }));
  for (const ids of [
    [3, 2],
    [2, 1],
    [4, 3],
    [2, 1],
  ]) {
    const data = ids.map((order_id) => ({ order_id }));
    await server.answerNext({ session_details: { orders: { data, last_page: 2 } } });
  }
  await asked;
  expect(getState().orderState.dineInOrders.map(({ order_id }) => order_id)).toEqual([4, 3, 2, 1]);
});

test('the search for an open bill does not replace a table that a link has opened since', async () => {
  logIn();
  const search = dispatch(checkForFineDineOrders());
  const sessions = await server.next();
  attach({ ...table('B', { current_session: null }), isDeeplinkTable: true });
  const bill = { code: 'A', outlet_id: undefined, ordering_mode: { ordering_mode: 'fine_dine' } };
  await sessions.answer({ sessions: [{ outlet_table: bill }] });
  await Promise.race([search, server.answerNext({ outlets: table('A') })]);
  expect(attached()).toBe('B');
});

test('a booking stays until the server says that there is none', async () => {
  logIn();
  const ask = async (answer: Answer) => {
    const asked = dispatch(fetchDineTableRequestStatus());
    await server.answerNext(answer);
    await asked;
    return getState().applicationState.tableBookingRequestData;
  };
  const booking = { status: 'pending', outlet_id: 2, date: '2027-03-06', time: '20:00', number_of_persons: 4 };
  expect(await ask({ outlet_table_request: booking })).toEqual(booking);
  expect(await ask('offline')).toEqual(booking);
  expect(await ask({ outlet_table_request: [] })).toBeNull();
});

test('an outdated response does not remove a new booking', async () => {
  logIn();
  dispatch(actionDispatcher('GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE', {}));
  const asked = dispatch(fetchDineTableRequestStatus());
  const question = await server.next();
  const booked = dispatch(bookDineInTable({ date: '2027-03-06', time: '20:00', number_of_persons: 4, comment: '' }));
  await server.answerNext({});
  await booked;
  await question.answer({ outlet_table_request: null });
  expect(getState().applicationState.tableBookingRequestData).toMatchObject({ time: '20:00' });
  await server.answerNext({ outlet_table_request: { status: 'approved', time: '20:00' } });
  await asked;
  expect(getState().applicationState.tableBookingRequestData?.status).toBe('approved');
});

test('the list of past bills ends after the loaded page if the server omits the number of pages', async () => {
  logIn();
  const asked = dispatch(fetchPastBillPayments({ ordersPageNumberToBeFetched: 1 }));
  await server.answerNext({ bill_payments: { data: [{ id: 1, paid_at: '2027-03-05' }] } });
  await asked;
  await dispatch(fetchPastBillPayments({ ordersPageNumberToBeFetched: 2 }));
  expect(await server.waiting()).toBe(0);
});

test('a logout while past bills are loading leaves their list empty', async () => {
  logIn();
  const bills = { data: [{ id: 1, paid_at: '2027-03-05' }], last_page: 2 };
  const first = dispatch(fetchPastBillPayments({ ordersPageNumberToBeFetched: 1 }));
  await server.answerNext({ bill_payments: bills });
  await first;
  const second = dispatch(fetchPastBillPayments({ ordersPageNumberToBeFetched: 2 }));
  dispatch(actionDispatcher('LOGOUT_COMPLETE'));
  await server.answerNext({ bill_payments: bills });
  await second;
  expect(getState().applicationState.pastBillPayments).toEqual([]);
});

test('a guest who opens a link to another table but keeps their own is taken back to its outlet', async () => {
  const dineIn = { outlet_id: 2, restaurant_ordering_mode_id: 3, restaurant_ordering_mode: 'fine_dine' } as const;
  const ordering_modes = [{ ...dineIn, tab: 'dine_in' as const, is_enabled: true, is_available: true }];
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', { outlet_id: 2, name: 'Lakeside', ordering_modes }));
  attach(table('B', { outlet_id: 2 }));
  void dispatch(returnToTable(table('A')));
  expect((await server.next()).call).toMatch(/\/outlets\/1$/);
});

test("a guest who returns to their table keeps its outlet, even if a link's outlet is still loading", async () => {
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletWith({ outlet_id: 1 })));
  const move = dispatch(fetchOutletDetail({ outletId: 2 }));
  await dispatch(returnToTable(table('A')));
  const { isLoadingNearestOutLet } = getState().applicationState;
  await server.answerNext({ outlets: outletWith({ outlet_id: 2 }) });
  await move;
  expect([selectOutletId(getState()), isLoadingNearestOutLet]).toEqual([1, false]);
});

test("an outlet's offer applies only to bills from that outlet", async () => {
  const select = (outlet_id: number) =>
    dispatch(
      actionDispatcher('SET_SELECTED_OUTLET', {
        outlet_id,
        name: 'Lakeside',
        settings: { is_bill_payment_enabled: 1 },
      }),
    );
  select(1);
  const asked = dispatch(fetchBillPaymentOffers());
  await server.answerNext({ bill_payment_offers: [{ id: 51, type: 'percentage', amount: 10 }] });
  await asked;
  const offerAt = (outletId: number) => {
    select(outletId);
    return selectBillOffer(getState()).id;
  };
  expect([1, 2].map(offerAt)).toEqual([51, undefined]);
});
