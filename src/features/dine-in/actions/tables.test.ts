import { type Answer, playServer } from '@/api/server.fixture';
import type { OutletTable } from '@/constants/records/table';
import { fetchDineInOrders } from '@/features/orders/actions/fetchDineInOrders';
import { onOrderPlaced } from '@/features/orders/actions/onOrderPlaced';
import { usersDineInSession } from '@/shell/launchRefs';
import { startOutletRun } from '@/features/outlets/actions/outletRuns';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectTableDetail } from '@/store/slices/applicationState';
import { store } from '@/store/store';
import { checkForFineDineOrders } from './checkForFineDineOrders';
import { debounceFetchTableDetail } from './debounceFetchTableDetail';
import { endSession } from './endSession';
import { fetchBillPaymentOffers } from './fetchBillPaymentOffers';
import { fetchDineTableRequestStatus } from './fetchDineTableRequestStatus';
import { fetchPastBillPayments } from './fetchPastBillPayments';
import { fetchSessions } from './fetchSessions';
import { refreshTable } from './refreshTable';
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

let server: ReturnType<typeof playServer>;
beforeEach(() => {
  jest.useFakeTimers();
  server = playServer({ '': 'held' });
  attach(table('A'));
  haveOrderedIn({ 7: {} });
});

test.each([
  ['no answer about the own table keeps it', undefined, 'offline' as const, 'A'],
  ['neither does an error page of something on the way', undefined, 'page' as const, 'A'],
  ['a refusal ends the stay', undefined, { success: false }, undefined],
  ['so does the staff who settles the table', undefined, { outlets: table('A', { current_session: null }) }, undefined],
  ['also if strangers sit there by now', undefined, { outlets: table('A', { current_session: { id: 8 } }) }, undefined],
  ['no answer about another table leaves the guest at theirs', 'B', 'offline' as const, 'A'],
  ['a code that is no table’s does, too', 'WIFI:S:Guests;;', { success: false }, 'A'],
  ['another table takes its place', 'B', { outlets: table('B') }, 'B'],
  ['a table that serves nothing does not', 'B', { outlets: table('B', { ordering_mode: undefined }) }, 'A'],
])('%s', async (_, qrData, answer, expected) => {
  const asked = dispatch(refreshTable({ qrData }));
  await server.answerNext(answer);
  await asked;
  expect(attached()).toBe(expected);
  expect(getState().applicationState.isLoadingTableDetail).toBe(false);
});

test.each([
  ['is free', null],
  ['has another bill', { id: 8 }],
])('who has sat down before the last bill was closed keeps a table that %s', async (_, current_session) => {
  haveOrderedIn({});
  const asked = dispatch(debounceFetchTableDetail());
  await server.answerNext({ outlets: table('A', { current_session }) });
  await asked;
  const seat = selectTableDetail(getState());
  expect([seat?.code, seat?.current_session?.id]).toEqual(['A', current_session?.id]);
});

test.each([{}, []])(
  'a table whose session is told as %j has none: the next order opens it',
  async (current_session) => {
    const asked = dispatch(refreshTable({ qrData: 'B' }));
    await server.answerNext({ outlets: { ...table('B'), current_session } });
    await asked;
    expect(selectTableDetail(getState())).toMatchObject({ code: 'B', current_session: null });
  },
);

test.each([
  ['opens it with their first order', { undefined: {} }, table('A', { current_session: null })],
  ['has a friend who did so for both', {}, table('A', { current_session: null })],
  ['has started the app anew since', { 7: {} }, null],
  ['has logged in on another phone', { undefined: {} }, null],
])('who has ordered leaves with the session, also who %s', async (_, orders, seat) => {
  haveOrderedIn(orders);
  attach(seat);
  for (const current_session of [{ id: 7 }, null]) {
    const asked = dispatch(refreshTable({ qrData: 'A' }));
    await server.answerNext({ outlets: table('A', { current_session }) });
    await asked;
  }
  expect(attached()).toBeUndefined();
});

test('an order at a table without a bill binds nobody to the bill of the next one', async () => {
  haveOrderedIn({ undefined: {} });
  const free = { current_session: null };
  attach(table('B', free));
  for (const next of [table('B', free), table('A'), table('A', free)]) {
    const asked = dispatch(refreshTable({ qrData: next.code }));
    await server.answerNext({ outlets: next });
    await asked;
  }
  expect(attached()).toBe('A');
});

test('an order binds nobody to the bill of the next table, also where its own session was never known', async () => {
  haveOrderedIn({ undefined: {} });
  attach(table('A', { current_session: null }));
  await dispatch(endSession());
  for (const current_session of [{ id: 8 }, null]) {
    const asked = dispatch(refreshTable({ qrData: 'B' }));
    await server.answerNext({ outlets: table('B', { current_session }) });
    await asked;
  }
  expect(attached()).toBe('B');
});

test.each([{}, { 7: {} }])('who orders just after a bill was closed stays for the next one: %o', async (sessions) => {
  haveOrderedIn(sessions);
  await dispatch(
    onOrderPlaced({ order_id: 5, status: {}, ordering_mode: { id: 3, tab: 'dine_in', type: 'fine_dine' } }),
  );
  await server.answerNext({ outlets: table('A', { current_session: { id: 8 } }) });
  expect(selectTableDetail(getState())?.current_session?.id).toBe(8);
});

test.each(['.', '..'])('the code %s names no table and is not asked for', async (qrData) => {
  await expect(dispatch(refreshTable({ qrData }))).resolves.toBeNull();
  expect(await server.waiting()).toBe(0);
});

test('a table from a link is none while the server does not answer', async () => {
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'B', isDeeplinkTable: true }));
  const asked = dispatch(refreshTable({ qrData: 'B', isDeeplinkTable: true }));
  await server.answerNext('offline');
  await expect(asked).resolves.toBeNull();
});

test('a table from a link stays one through every refresh, and another one is none', async () => {
  attach(table('A', { isDeeplinkTable: true }));
  const own = dispatch(refreshTable());
  await server.answerNext({ outlets: table('A') });
  expect((await own)?.isDeeplinkTable).toBe(true);
  const other = dispatch(refreshTable({ qrData: 'B' }));
  await server.answerNext({ outlets: table('B') });
  expect((await other)?.isDeeplinkTable).toBeUndefined();
});

test('a late answer about the last table does not bring it back', async () => {
  const poll = dispatch(refreshTable());
  const scan = dispatch(refreshTable({ qrData: 'B' }));
  const [about, aboutNext] = [await server.next(), await server.next()];
  await aboutNext.answer({ outlets: table('B') });
  await about.answer({ outlets: table('A') });
  await Promise.all([poll, scan]);
  expect(attached()).toBe('B');
});

test('a late answer about a scanned table does not take the one whose link was opened since', async () => {
  const scan = dispatch(refreshTable({ qrData: 'B' }));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'C', isDeeplinkTable: true }));
  const link = dispatch(refreshTable({ qrData: 'C', isDeeplinkTable: true }));
  await server.answerNext({ outlets: table('B') });
  await server.answerNext({ outlets: table('C') });
  await Promise.all([scan, link]);
  expect(attached()).toBe('C');
});

test('an answer about a scanned table is dropped once the guest has chosen another outlet', async () => {
  const scan = dispatch(refreshTable({ qrData: 'B' }));
  startOutletRun().claim();
  attach(null);
  await server.answerNext({ outlets: table('B') });
  await expect(scan).resolves.toBeNull();
});

test('what the server said of open sessions at the start counts for the start only', async () => {
  for (const isStart of [true, false]) {
    usersDineInSession.current = Promise.resolve({ success: true, data: { success: true, sessions: [] }, msg: '' });
    void dispatch(fetchSessions({ isStart }));
    expect(await server.waiting()).toBe(isStart ? 0 : 1);
  }
  await server.answerNext({ sessions: [] });
});

test.each([
  ['settled by the staff: it is forgotten', { sessions: [] }, null],
  ['unknown for now: it is remembered', { success: false }, 'A'],
])('the session of the last visit is %s', async (_, answer, expected) => {
  dispatch(setUsersSessionDetail({ data: 'A' }));
  const asked = dispatch(fetchSessions());
  await server.answerNext(answer);
  await asked;
  expect(getState().applicationState.usersCurrentSessionDetail).toBe(expected);
});

test('who is not logged in has no order that could move along to another table', async () => {
  attach(null);
  dispatch(setUsersSessionDetail({ data: 'A' }));
  const read = dispatch(onReadScanner('B'));
  await server.answerNext({ outlets: table('B') });
  await Promise.race([read, server.waiting()]);
  expect(attached()).toBe('B');
});

test.each([
  ['what the server says', { to_pay_amount: 250 }, 250],
  ['the rest of the bill, where it says nothing', {}, 294.3],
])('the table owes %s', async (_, sums, owed) => {
  logIn();
  const asked = dispatch(fetchDineInOrders({ pageNumberToFetch: 1 }));
  const session_details = { total_bill: 594.3, paid_amount: 300, ...sums };
  await server.answerNext({ session_details });
  await asked;
  expect(getState().orderState.dineInToPayAmount).toBe(owed);
});

test('a large party sees all of its orders, also when somebody orders while they are loaded', async () => {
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

test('the search for an open bill does not take the table whose link was opened meanwhile', async () => {
  logIn();
  const search = dispatch(checkForFineDineOrders());
  const sessions = await server.next();
  attach({ ...table('B', { current_session: null }), isDeeplinkTable: true });
  const bill = { code: 'A', outlet_id: undefined, ordering_mode: { ordering_mode: 'fine_dine' } };
  await sessions.answer({ sessions: [{ outlet_table: bill }] });
  await Promise.race([search, server.answerNext({ outlets: table('A') })]);
  expect(attached()).toBe('B');
});

test('a booking stays while nobody answers, and an empty list is none', async () => {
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

test('a table that was just booked stays booked when an older answer knows of none', async () => {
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

test('a list of bills that does not name its last page ends with the one that was asked for', async () => {
  logIn();
  const asked = dispatch(fetchPastBillPayments({ ordersPageNumberToBeFetched: 1 }));
  await server.answerNext({ bill_payments: { data: [{ id: 1, paid_at: '2027-03-05' }] } });
  await asked;
  await dispatch(fetchPastBillPayments({ ordersPageNumberToBeFetched: 2 }));
  expect(await server.waiting()).toBe(0);
});

test('the offer of an outlet counts for its own bills only', async () => {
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
