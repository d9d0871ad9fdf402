import { act, cleanup } from '@testing-library/react';
import type { FlowName } from '@/constants/records/purchase';
import { queueCartRequest } from '@/features/cart/actions/queueCartRequest';
import { applyServerTime, serverNow } from '@/platform/serverClock';
import { systemAlert } from '@/platform/systemAlert';
import { navigationRef } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setBillPaymentAmount } from '@/store/setters/payments';
import { selectMayHaveBeenPaid } from '@/store/slices/cartState';
import { selectCurrentPayment } from '@/store/slices/ledgerState';
import { store } from '@/store/store';
import type { AppThunk } from '@/store/thunk';
import { booksOf } from '../../../../../stand-in/payments/books';
import { pay, refuse } from '../../../../../stand-in/payments/transactions';
import type { World } from '../../../../../stand-in/worlds';
import { selectIsDeclined, selectUnconfirmedPayment } from '../../selectors/openPayments';
import { selectIsOutcomeUnknown, selectIsPaymentBusy } from '../../selectors/paymentInProgress';
import { selectMustSyncBeforePaying } from '../../selectors/selectMustSyncBeforePaying';
import { checkOpenCartPayments } from '../checkOpenCartPayments';
import { cancelPage, completePage, failPage } from '../gatewayPage';
import { initiatePaytmTransaction } from '../initiatePaytmTransaction';
import { leavePayment } from '../leavePayment';
import { retryPayment, tryOtherOptions } from '../retryPayment';
import { fetchPaytmBalance } from '../walletPayment';
import {
  changeCart,
  changeCartLate,
  later,
  logInAs,
  methods,
  openApp,
  openPaymentScreen,
  restart,
  route,
  setOnline,
  sitDown,
} from './app.fixture';
import { connectPlatform, type Fate, openWorld, type Reply } from './platform.fixture';
import { latestTransaction, updatePlatformSilence } from './runRandomWalks.fixture';

// Sequences of events that the random walks rarely produce.

const { dispatch, getState } = store;
const isUnconfirmedSheetOpen = () =>
  getState().uiModalsState.isShowTransactionFailedModal && selectIsOutcomeUnknown(getState());

// All tests share one clock, because the app remembers when it last asked the gateway.
beforeAll(() => jest.useFakeTimers({ now: new Date('2027-03-05T13:00:00+05:30') }));
afterEach(() => {
  cleanup();
  applyServerTime(new Date());
});
afterAll(() => jest.useRealTimers());

const hour = 60 * 60_000;
/** Changes the phone's clock, but not the server's. */
const setClock = (hours: number) => {
  const time = serverNow();
  jest.setSystemTime(Date.now() + hours * hour);
  applyServerTime(new Date(time));
};

const startPaying = async (flow: FlowName) => {
  const world = openWorld();
  const platform = { world, silentUntil: 0 };
  const fates: { [part: string]: Fate } = {};
  const requested: string[] = [];
  const connect = () =>
    connectPlatform(world, (path) => {
      requested.push(path);
      updatePlatformSilence(platform);
      return Object.entries(fates).find(([part]) => path.includes(part))?.[1] ?? { reply: 'answer' };
    });
  const run = async (action: AppThunk<unknown>, time = 1000) => {
    await act(async () => void Promise.resolve(dispatch(action)).catch(() => {}));
    await later(time);
  };
  const payAgain = async () => {
    await act(async () => void openPaymentScreen(world, flow));
    await later(2000);
  };
  connect();
  openApp(world, flow);
  await later(3000);
  return {
    world,
    fates,
    requested,
    run,
    payAgain,
    /** Keeps the gateway and the platform from confirming any payment for this long, in milliseconds. */
    keepSilent: (time: number) => {
      platform.silentUntil = Date.now() + time;
      updatePlatformSilence(platform);
    },
    pollCarts: async (time: number) => {
      for (let passed = 0; passed < time; passed += 4000) await run(checkOpenCartPayments(), 4000);
    },
    /** Restarts the app and opens the payment methods again. */
    restartApp: async () => {
      await act(async () => void restart(connect));
      await payAgain();
    },
  };
};

test('a card payment with a receipt counts as paid before its order exists', async () => {
  const { run, keepSilent, pollCarts } = await startPaying('cart');
  keepSilent(200_000);
  await run(methods['new card'].start());
  await run(leavePayment());
  await pollCarts(72_000);
  const { cartState, ledgerState } = getState();
  expect([cartState.cartId, ledgerState.payments]).toMatchObject([null, [{ money: 'taken' }]]);
});

test('no timers pile up while a receipt stays open', async () => {
  const { run } = await startPaying('cart');
  await run(methods['new card'].start(), 5000);
  const before = jest.getTimerCount();
  await later(20_000);
  expect([getState().uiModalsState.isShowPaymentWebViewModal, jest.getTimerCount()]).toEqual([true, before]);
  await run(completePage(), 100);
  expect(route()).toBe('order-placed-screen');
});

test.each(['new card', 'cash'] as const)(
  'one request finds the order if the response to the payment was lost (%s)',
  async (method) => {
    const { run, fates, requested } = await startPaying('cart');
    const lost: Fate = { reply: 'network error', isProcessed: true };
    Object.assign(fates, { 'create-payment': lost, 'outlets/1/orders': lost });
    await run(methods[method].start(), 5000);
    expect(route()).toBe('order-placed-screen');
    expect(requested.filter((path) => path.endsWith('/order'))).toHaveLength(1);
  },
);

test('the cart is cleared even if the card is charged after the guest has left', async () => {
  const { run, fates, keepSilent, pollCarts } = await startPaying('cart');
  fates['create-payment'] = { reply: 'answer', delay: 70_000 };
  keepSilent(200_000);
  await run(methods['new card'].start(), 61_000);
  await run(leavePayment());
  await pollCarts(100_000);
  expect(getState().cartState.cartId).toBeNull();
});

test.each(['new card', 'cash'] as const)(
  'a guest who pays again after a payment hangs for a minute gets only one order (%s)',
  async (method) => {
    const { world, run, fates } = await startPaying('cart');
    const hangs: Fate = { reply: 'answer', delay: 90_000 };
    Object.assign(fates, { 'create-payment': hangs, 'outlets/1/orders': hangs });
    await run(methods[method].start(), 61_000);
    if (method === 'new card') await run(leavePayment());
    await run(methods.cash.start(), 10_000);
    await later(100_000);
    await run(checkOpenCartPayments());
    expect(booksOf(world)).toMatchObject({ lines: [{ orders: [expect.any(Number)] }], complaints: [] });
  },
);

test('a late refusal of one payment is not applied to the next one', async () => {
  const { world, run, fates, keepSilent, payAgain, restartApp } = await startPaying('cart');
  fates['process-transaction'] = { reply: 'refusal', delay: 75_000 };
  await run(methods['UPI id'].start(), 61_000);
  delete fates['process-transaction'];
  await run(leavePayment());
  refuse(world, latestTransaction({ world })!);
  await run(checkOpenCartPayments());
  await payAgain();
  await run(methods['UPI id'].start());
  keepSilent(60_000);
  pay(world, latestTransaction({ world })!);
  await later(12_000);
  await restartApp();
  expect(isUnconfirmedSheetOpen()).toBe(true);
});

test('a slow request for the payment methods does not end a payment that started later', async () => {
  const { run, fates, restartApp } = await startPaying('club');
  fates['payment-configurations'] = { reply: 'network error' };
  await restartApp();
  fates['payment-configurations'] = { reply: 'timeout' };
  await run(tryOtherOptions(), 5000);
  delete fates['payment-configurations'];
  setOnline(false);
  setTimeout(setOnline, 200, true);
  await later(25_000);
  await run(methods['UPI app'].start(), 40_000);
  expect(selectCurrentPayment(getState())).toBeDefined();
});

const correctAmount = () =>
  dispatch(setBillPaymentAmount({ billAmount: '360', grandTotal: '360.00', netAmount: '360.00' }));

test.each<[string, (world: World) => unknown]>([
  ['another attempt to pay', () => undefined],
  ['correcting the amount', correctAmount],
  ['another guest logs in', (world) => logInAs(world, 4711)],
  ["the phone's clock jumps ahead", () => setClock(25)],
])('if the response to a bill payment was lost, the guest still gets the receipt after %s', async (_, event) => {
  const { world, run, fates, restartApp } = await startPaying('bill');
  fates['create-payment'] = { reply: 'network error', isProcessed: true };
  fates['bill-payments'] = { reply: 'network error' };
  await run(methods['new card'].start());
  await restartApp();
  event(world);
  await run(methods['new card'].start());
  expect(isUnconfirmedSheetOpen()).toBe(true);
  delete fates['bill-payments'];
  await run(checkOpenCartPayments(), 10_000);
  expect([route(), world.state.payments.taken]).toMatchObject(['dine-in-paymentSuccess-screen', [{ amount: 350 }]]);
});

test('an unpaid bill does not get the receipt of the previous bill', async () => {
  const { run, fates, payAgain } = await startPaying('bill');
  await run(methods['new card'].start());
  await run(completePage(), 5000);
  expect(route()).toBe('dine-in-paymentSuccess-screen');
  fates['create-payment'] = { reply: 'network error' };
  await payAgain();
  await run(methods['new card'].start(), 15_000);
  expect(isUnconfirmedSheetOpen()).toBe(true);
});

test("yesterday's unfinished payment does not affect today's bill", async () => {
  const { run, payAgain } = await startPaying('bill');
  await run(methods['UPI id'].start());
  await run(leavePayment());
  jest.setSystemTime(Date.now() + 23 * hour);
  await payAgain();
  expect(isUnconfirmedSheetOpen()).toBe(false);
});

test.each(['new card', 'cash'] as const)(
  'the payment-failed sheet stays closed if the payment methods reload during a payment (%s)',
  async (method) => {
    const { run, fates } = await startPaying('cart');
    fates['payment-configurations'] = { reply: 'answer', lag: 8000 };
    await act(async () => setOnline(false));
    await act(async () => setOnline(true));
    await run(methods[method].start(), 10_000);
    expect(getState().uiModalsState.isShowTransactionFailedModal).toBe(false);
  },
);

test('pressing a payment method opens home if the cart has already become an order', async () => {
  const { run, fates, keepSilent } = await startPaying('cart');
  fates['create-payment'] = { reply: 'network error', isProcessed: true };
  keepSilent(5000);
  await run(methods['new card'].start());
  await run(tryOtherOptions(), 5000);
  await run(checkOpenCartPayments());
  await run(methods['UPI id'].start());
  expect([route(), getState().uiModalsState.isShowTransactionFailedModal]).toEqual(['home', false]);
});

test('after cancelling three payments, the guest can start another one within 2.5 seconds', async () => {
  const { world, run } = await startPaying('cart');
  for (let count = 0; count < 3; count += 1) {
    await run(methods['UPI id'].start(), 3000);
    await run(cancelPage());
    await run(tryOtherOptions());
  }
  await run(methods['UPI id'].start(), 2500);
  expect(world.state.payments.transactions).toHaveLength(4);
  pay(world, latestTransaction({ world })!);
  await run(completePage(), 5000);
  expect(route()).toBe('order-placed-screen');
});

test('the payment-failed sheet does not blame the bank if an earlier card charge may have gone through', async () => {
  const { run, fates } = await startPaying('cart');
  const refused = { 'process-transaction': { reply: 'refusal' } } as const;
  await run(methods['UPI id'].start());
  await run(tryOtherOptions());
  Object.assign(fates, refused);
  await run(methods['UPI id'].start(), 3000);
  expect(selectIsDeclined(getState())).toBe(true);
  await run(tryOtherOptions());
  fates['create-payment'] = { reply: 'network error' };
  await run(methods['new card'].start(), 15_000);
  await run(tryOtherOptions());
  await run(methods['UPI id'].start(), 5000);
  expect([selectIsDeclined(getState()), selectUnconfirmedPayment(getState())]).toMatchObject([
    false,
    { isUnasked: true },
  ]);
});

test.each([
  ['a payment that never reached the gateway', 'bank', { 'initiate-transaction': { reply: 'network error' } }],
  ['a refused cash order', 'cash', { 'outlets/1/orders': { reply: 'refusal' } }],
] as const)('%s does not count as refused by the bank', async (_, method, lost) => {
  const { run, fates } = await startPaying('cart');
  await run(methods['UPI id'].start());
  await run(tryOtherOptions());
  Object.assign(fates, lost);
  await run(methods[method].start(), 3000);
  expect([selectIsDeclined(getState()), selectUnconfirmedPayment(getState())]).toMatchObject([
    false,
    { isGivenUp: true },
  ]);
});

test.each([
  ['club', { isClubMember: true, clubPlan: { months: 12, boughtAt: Date.now() } }],
  ['voucher', { hasVoucherPass: true }],
] as const)('a pass that was bought on another phone is not charged again (%s)', async (flow, bought) => {
  const { world, run } = await startPaying(flow);
  Object.assign(world.state.guest, bought);
  await run(methods['UPI id'].start());
  expect([route(), world.state.payments.transactions]).toEqual(['home', []]);
});

test.each([
  ['club', 'club-membership'],
  ['voucher', 'membership-details'],
] as const)('a pass can be bought even if the check for an existing one times out (%s)', async (flow, question) => {
  const { world, run, fates } = await startPaying(flow);
  fates[question] = { reply: 'timeout' };
  await run(methods['UPI id'].start(), 8000);
  expect(world.state.payments.transactions).toHaveLength(1);
});

test('a club payment is shown as unconfirmed if the request for its status times out', async () => {
  const { world, run, fates } = await startPaying('club');
  fates['club-membership'] = { reply: 'network error' };
  await run(methods['UPI id'].start(), 5000);
  delete fates['club-membership'];
  fates['status'] = { reply: 'timeout' };
  pay(world, latestTransaction({ world })!);
  await run(completePage(), 15_000);
  expect(getState().uiModalsState.isShowTransactionFailedModal).toBe(true);
  expect(selectUnconfirmedPayment(getState())).toMatchObject({ flow: 'club' });
});

test('a payment refused while the app was closed is settled without showing the payment-failed sheet', async () => {
  const { world, run, restartApp } = await startPaying('table');
  await run(methods['UPI id'].start());
  refuse(world, latestTransaction({ world })!);
  await restartApp();
  const { ledgerState, uiModalsState } = getState();
  expect([ledgerState.payments, uiModalsState.isShowTransactionFailedModal]).toMatchObject([
    [{ money: 'settled' }],
    false,
  ]);
});

test('a guest who keeps waiting for an earlier payment sees that it was refused', async () => {
  const { world, run, restartApp } = await startPaying('table');
  await run(methods['UPI id'].start());
  await restartApp();
  // The guest is asked whether to cancel the payment, and keeps it.
  jest.spyOn(systemAlert, 'show').mockImplementationOnce(({ buttons }) => buttons?.[0]?.onPress?.());
  await run(retryPayment());
  expect(isUnconfirmedSheetOpen()).toBe(false);
  refuse(world, latestTransaction({ world })!);
  await later(10_000);
  expect(getState().uiModalsState.isShowTransactionFailedModal).toBe(true);
});

test('a refused payment is shown as unconfirmed while an older one may have been approved', async () => {
  const { run, fates } = await startPaying('club');
  await run(methods['UPI id'].start());
  await run(tryOtherOptions(), 10 * 60_000);
  Object.assign(fates, { status: { reply: 'network error' }, 'process-transaction': { reply: 'refusal' } });
  await run(methods['UPI id'].start(), 3000);
  expect(getState().uiModalsState.isShowTransactionFailedModal).toBe(true);
  expect(selectUnconfirmedPayment(getState())).toBeDefined();
});

test('RETRY pays for the current cart, not for an earlier version', async () => {
  const { world, run, fates, payAgain } = await startPaying('cart');
  fates['create-payment'] = { reply: 'network error' };
  await run(methods['new card'].start());
  await run(tryOtherOptions());
  changeCart(world, 2);
  await payAgain();
  fates['/order'] = { reply: 'network error' };
  await run(methods['UPI id'].start(), 10_000);
  expect(isUnconfirmedSheetOpen()).toBe(true);
  delete fates['/order'];
  await run(retryPayment());
  expect(latestTransaction({ world })?.purchases).toEqual([{ kind: 'cart', id: getState().cartState.cartId }]);
});

test('swapping the only dish of a charged cart does not charge the guest again', async () => {
  const { world, run, fates, keepSilent, payAgain } = await startPaying('cart');
  fates['create-payment'] = { reply: 'network error', isProcessed: true };
  keepSilent(5000);
  await run(methods['new card'].start());
  await run(tryOtherOptions(), 5000);
  changeCart(world, 1);
  await payAgain();
  await run(methods['new card'].start());
  expect([route(), world.state.payments.taken.length]).toEqual(['order-placed-screen', 1]);
});

test("a lost charge does not block the next payment if the phone's clock was a day ahead", async () => {
  const { world, run, fates } = await startPaying('cart');
  setClock(24);
  fates['create-payment'] = { reply: 'network error' };
  await run(methods['new card'].start());
  await run(tryOtherOptions(), 10_000);
  setClock(-24);
  await run(methods['UPI id'].start());
  expect(latestTransaction({ world })?.method).toBe('UPI');
});

test.each<Reply>(['network error', 'timeout'])(
  'a cart can still change after a restart if opening its transaction failed (%s)',
  async (reply) => {
    const { run, fates, restartApp } = await startPaying('cart');
    fates['initiate-transaction'] = { reply };
    await run(methods['UPI id'].start());
    await restartApp();
    expect(selectMayHaveBeenPaid(getState())).toBe(false);
  },
);

test('a table is not charged again after one of its paid orders was cancelled', async () => {
  const { world, run, keepSilent, payAgain } = await startPaying('table');
  keepSilent(300_000);
  await run(methods['UPI id'].start());
  pay(world, latestTransaction({ world })!);
  await run(leavePayment());
  const [, ...dineInOrders] = getState().orderState.dineInOrders;
  const sums = { dineInToPayAmount: 1, dineInOrdersBillTotal: 1, dineInPrepaidAmount: 0, totalDineInOrders: 1 };
  dispatch(actionDispatcher('FETCH_DINE_IN_ORDERS_COMPLETE', { ...sums, dineInOrders }));
  await payAgain();
  expect(isUnconfirmedSheetOpen()).toBe(true);
});

test('the next guest on the phone is warned that the cart may already be paid for', async () => {
  const { world, run, keepSilent, payAgain } = await startPaying('cart');
  keepSilent(300_000);
  await run(methods['UPI id'].start());
  pay(world, latestTransaction({ world })!);
  await run(leavePayment());
  logInAs(world, 4711);
  await payAgain();
  expect(isUnconfirmedSheetOpen()).toBe(true);
});

test.each<[string, () => unknown]>([
  ['reopens the payment methods', () => (navigationRef.goBack(), navigationRef.navigate('payment-option-screen'))],
  ['adds a dish', () => changeCartLate(2)],
  ['switches to another payment method', () => dispatch(initiatePaytmTransaction({ payment_method_id: 22 }))],
])('a linked wallet is forgotten when the guest %s', async (_, event) => {
  const { world, run, fates } = await startPaying('cart');
  world.state.guest.savedMethods.hasWallet = true;
  await run(initiatePaytmTransaction({ payment_method_id: 25 }));
  await run(fetchPaytmBalance());
  // The guest acts while another balance request is running.
  fates.balance = { reply: 'answer', lag: 500 };
  await run(fetchPaytmBalance(), 100);
  await act(async () => void event());
  await later(1000);
  expect(getState().paymentState.paytmBalance).toEqual({});
});

test('pressing a payment method does not charge a cart that the server has not received yet', async () => {
  const { world, run, fates } = await startPaying('cart');
  await run(methods['UPI id'].start());
  await run(leavePayment());
  logInAs(world, 4711);
  fates['/carts'] = { reply: 'network error' };
  await act(async () => void openPaymentScreen(world, 'cart'));
  await later(500);
  delete fates['/carts'];
  await run(methods.bank.start(), 10_000);
  expect([latestTransaction({ world })?.method, selectMustSyncBeforePaying(getState())]).toEqual(['UPI', false]);
});

test('a dish added while the transaction opens does not change the cart being paid for', async () => {
  const { run, fates } = await startPaying('cart');
  fates['initiate-transaction'] = { reply: 'answer', lag: 3000 };
  await run(methods['UPI id'].start());
  await act(async () => void changeCartLate(2));
  await later(5000);
  expect(getState().cartState.cartId).toBe(selectCurrentPayment(getState())?.cartId);
});

test('a guest who becomes a member during a cart update can continue to pay', async () => {
  const { fates } = await startPaying('cart');
  fates['/carts/'] = { reply: 'answer', lag: 2000 };
  await act(async () => void changeCartLate(2));
  await later(1000);
  await act(async () => void dispatch(actionDispatcher('SET_USER_HAS_CLUB_MEMBERSHIP', true)));
  await later(10_000);
  expect([route(), selectMustSyncBeforePaying(getState())]).toEqual(['payment-option-screen', false]);
});

test('a failed payment is shown as unconfirmed if an earlier one has turned the cart into an order', async () => {
  const { world, run, fates } = await startPaying('cart');
  await run(methods['UPI id'].start());
  await run(tryOtherOptions(), 5000);
  fates['initiate-transaction'] = { reply: 'refusal' };
  await run(methods.wallet.start());
  pay(world, latestTransaction({ world })!);
  await run(checkOpenCartPayments());
  expect(getState().uiModalsState.isShowTransactionFailedModal).toBe(true);
  expect(selectUnconfirmedPayment(getState())).toBeDefined();
});

test('a payment that only the gateway confirms is not charged again', async () => {
  const { world, run, fates, keepSilent } = await startPaying('cart');
  keepSilent(10_000);
  await run(methods['UPI id'].start());
  pay(world, latestTransaction({ world })!);
  await run(cancelPage());
  await run(tryOtherOptions(), 12_000);
  fates['/order'] = { reply: 'timeout' };
  await run(methods['UPI id'].start(), 10_000);
  expect(world.state.payments.transactions).toHaveLength(1);
});

test.each([
  ['first', 0],
  ['second', 1],
])('with two unconfirmed payments for a bill, the guest is not charged again if the %s was paid', async (_, paid) => {
  const { world, run, keepSilent } = await startPaying('bill');
  keepSilent(20_000);
  for (let count = 0; count < 2; count += 1) {
    await run(methods['UPI id'].start(), 6000);
    await run(cancelPage());
    await run(tryOtherOptions(), 6000);
  }
  pay(world, world.state.payments.transactions[paid]!);
  await later(20_000);
  await run(methods['new card'].start(), 10_000);
  expect([route(), world.state.payments.taken.length]).toEqual(['dine-in-paymentSuccess-screen', 1]);
});

test('a card is not charged if the gateway has just confirmed an earlier payment', async () => {
  const { world, run, keepSilent } = await startPaying('bill');
  await run(methods['UPI id'].start(), 6000);
  keepSilent(2000);
  pay(world, latestTransaction({ world })!);
  await run(cancelPage());
  await run(tryOtherOptions(), 1500);
  await run(methods['new card'].start(), 10_000);
  expect([route(), world.state.payments.taken.length]).toEqual(['dine-in-paymentSuccess-screen', 1]);
});

const slow: Fate = { reply: 'answer', lag: 3000 };

test.each<[string, number, Fate]>([
  ['before the press', 8000, slow],
  ['after the press', 1000, slow],
  ['after the press, and the gateway refuses another request', 1000, { reply: 'server error' }],
])('a card is not charged if a slow "paid" arrives %s', async (_, pause, nextFate) => {
  const { world, run, fates } = await startPaying('bill');
  await run(methods['UPI id'].start(), 6000);
  pay(world, latestTransaction({ world })!);
  fates['transaction-status'] = slow;
  await run(cancelPage(), 1600);
  await run(tryOtherOptions(), pause);
  fates['transaction-status'] = nextFate;
  await run(methods['new card'].start(), 10_000);
  expect([route(), world.state.payments.taken.length]).toEqual(['dine-in-paymentSuccess-screen', 1]);
});

test('a card is not charged if a slow "paid" for another card arrives after the guest has left', async () => {
  const { world, run, fates } = await startPaying('bill');
  await run(methods['saved card'].start(), 6000);
  pay(world, latestTransaction({ world })!);
  fates['check-payment'] = slow;
  await run(cancelPage(), 1600);
  await run(tryOtherOptions(), 8000);
  await run(methods['new card'].start(), 10_000);
  expect([route(), world.state.payments.taken.length]).toEqual(['dine-in-paymentSuccess-screen', 1]);
});

test('a card is not charged again because of an answer that was given too early to be reliable', async () => {
  const { world, run, fates, keepSilent } = await startPaying('cart');
  fates['create-payment'] = { reply: 'network error', isProcessed: true };
  keepSilent(8000);
  await run(methods['new card'].start());
  await run(tryOtherOptions(), 5000);
  delete fates['create-payment'];
  // The platform answers after six seconds, but the answer arrives after more than ten.
  fates['/order'] = { reply: 'answer', lag: 4500 };
  await run(methods['new card'].start(), 20_000);
  expect([route(), world.state.payments.taken.length]).toEqual(['order-placed-screen', 1]);
});

test('RETRY asks the guest to link the wallet again after the amount has changed', async () => {
  const { world, run } = await startPaying('cart');
  await run(methods.wallet.start(), 6000);
  refuse(world, latestTransaction({ world })!);
  await run(failPage(), 10_000);
  await act(async () => void changeCartLate(2));
  await later(3000);
  await run(retryPayment(), 5000);
  expect(route()).toBe('payment-option-screen');
  expect(getState().uiModalsState).toMatchObject({ isShowTransactionFailedModal: false, isShowPaytmLoginModal: true });
});

test('a retry with the wallet can succeed after the first attempt was refused', async () => {
  const { world, run } = await startPaying('cart');
  await run(methods.wallet.start(), 6000);
  const transaction = latestTransaction({ world })!;
  refuse(world, transaction);
  await run(failPage());
  await run(retryPayment());
  pay(world, Object.assign(transaction, { state: 'open' }));
  await run(completePage(), 10_000);
  expect([route(), getState().uiModalsState.isShowTransactionFailedModal]).toEqual(['order-placed-screen', false]);
});

const stay = () => undefined;
const leave = () => navigationRef.goBack();
test.each([
  ['cash', 'continues if the guest stays', stay, 1],
  ['cash', 'ends if the guest leaves the page', leave, 0],
  ['UPI id', 'continues if the guest stays', stay, 1],
  ['UPI id', 'ends if the guest leaves the page', leave, 0],
] as const)(
  "right after the previous party's bill has been closed, a payment by %s %s",
  async (method, _, event, count) => {
    const { world, run, fates } = await startPaying('cart');
    const { RIVER1 } = world.state.tables;
    await act(async () => sitDown(RIVER1!));
    await later(5000);
    RIVER1!.current_session = null;
    fates['/carts/'] = { reply: 'answer', lag: 3000 };
    await run(methods[method].start());
    // The Back button and the other payment methods are disabled while the payment waits for the cart update.
    expect(selectIsPaymentBusy(getState())).toBe(true);
    await act(async () => void event());
    await later(10_000);
    expect([...world.state.payments.transactions, ...world.state.guest.orders]).toHaveLength(count);
  },
);

test('if a guest at a table starts two payments at once, only the later one continues', async () => {
  const { world, run } = await startPaying('cart');
  await act(async () => sitDown(world.state.tables.RIVER1!));
  await later(5000);
  void dispatch(methods['UPI id'].start());
  await run(methods.bank.start(), 5000);
  expect(world.state.payments.transactions.map(({ method }) => method)).toEqual(['NET_BANKING']);
});

test("RETRY returns to the table's orders if the bill has changed", async () => {
  const { world, run } = await startPaying('table');
  await run(methods['saved card'].start());
  await run(cancelPage(), 5000);
  const order = world.state.guest.orders[0]!;
  order.status.restaurant_cancelled_at = order.status.placed_at;
  await run(retryPayment());
  expect(route()).toBe('dine-in-orders-screen');
  expect(getState().ledgerState.payments).toMatchObject([{ isGivenUp: true }]);
});

test('a late refusal of a cancelled payment does not interrupt RETRY at a table', async () => {
  const { world, run, fates } = await startPaying('cart');
  await act(async () => sitDown(world.state.tables.RIVER1!));
  await later(5000);
  await run(methods['UPI id'].start(), 6000);
  await run(cancelPage(), 5000);
  refuse(world, latestTransaction({ world })!);
  fates['outlet-tables'] = { reply: 'answer', lag: 1900 };
  await run(retryPayment(), 5000);
  expect(getState().uiModalsState).toMatchObject({
    isShowPaymentWebViewModal: true,
    isShowTransactionFailedModal: false,
  });
});

const changeBill = (): AppThunk => (_, getCurrent) => {
  const { chargesAndAmount } = getCurrent().cartState;
  dispatch(actionDispatcher('SET_CART_CHARGES_AND_AMOUNT', { ...chargesAndAmount, netTotal: 999 }));
};
test.each([
  ['has gone home', leavePayment, 'home'],
  ['has not seen the new amount', changeBill, 'payment-option-screen'],
])('an order that waits for a cart update is not placed if the guest %s', async (_, event, screen) => {
  const { world, run } = await startPaying('cart');
  const { promise, resolve } = Promise.withResolvers<void>();
  void queueCartRequest(() => promise);
  await run(methods.cash.start(), 61_000);
  await run(event());
  resolve();
  await later(5000);
  const isOrdered = world.state.carts.some(({ order_id }) => order_id !== undefined);
  expect([route(), isOrdered, selectIsPaymentBusy(getState())]).toEqual([screen, false, false]);
});
