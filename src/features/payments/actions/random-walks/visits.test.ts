import { act, cleanup } from '@testing-library/react';
import type { FlowName } from '@/constants/records/purchase';
import { inTurn } from '@/features/cart/actions/inTurn';
import { noteServerTime, serverNow } from '@/platform/serverClock';
import { systemAlert } from '@/platform/systemAlert';
import { navigationRef } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setBillPaymentAmount } from '@/store/setters/payments';
import { selectMayHaveBeenPaid } from '@/store/slices/cartState';
import { selectPayment } from '@/store/slices/ledgerState';
import { store } from '@/store/store';
import type { AppThunk } from '@/store/thunk';
import { booksOf } from '../../../../../stand-in/payments/books';
import { pay, refuse } from '../../../../../stand-in/payments/transactions';
import type { World } from '../../../../../stand-in/worlds';
import { selectIsDeclined, selectUnconfirmed } from '../../selectors/openPayments';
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
  goPaying,
  later,
  logInAs,
  methods,
  openApp,
  restart,
  route,
  setOnline,
  sitDown,
} from './app.fixture';
import { connectPlatform, type Fate, openWorld, type Reply } from './platform.fixture';
import { latestTransaction, settlePlatform } from './walk.fixture';

// Orders of events that walks seldom take.

const { dispatch, getState } = store;
const isAsked = () => getState().uiModalsState.isShowTransactionFailedModal && selectIsOutcomeUnknown(getState());

// One clock for all: the app remembers when it has last asked the gateway.
beforeAll(() => jest.useFakeTimers({ now: new Date('2027-03-05T13:00:00+05:30') }));
afterEach(() => {
  cleanup();
  noteServerTime(new Date());
});
afterAll(() => jest.useRealTimers());

const hour = 60 * 60_000;
/** The phone's clock is set. That of the server goes on. */
const setClock = (hours: number) => {
  const time = serverNow();
  jest.setSystemTime(Date.now() + hours * hour);
  noteServerTime(new Date(time));
};

const visit = async (flow: FlowName) => {
  const world = openWorld();
  const platform = { world, silentUntil: 0 };
  const fates: { [part: string]: Fate } = {};
  const asked: string[] = [];
  const connect = () =>
    connectPlatform(world, (path) => {
      asked.push(path);
      settlePlatform(platform);
      return Object.entries(fates).find(([part]) => path.includes(part))?.[1] ?? { reply: 'answer' };
    });
  const run = async (action: AppThunk<unknown>, time = 1000) => {
    await act(async () => void Promise.resolve(dispatch(action)).catch(() => {}));
    await later(time);
  };
  const payAgain = async () => {
    await act(async () => void goPaying(world, flow));
    await later(2000);
  };
  connect();
  openApp(world, flow);
  await later(3000);
  return {
    world,
    fates,
    asked,
    run,
    payAgain,
    /** The platform makes nothing of what is paid until then. */
    keepSilent: (time: number) => {
      platform.silentUntil = Date.now() + time;
      settlePlatform(platform);
    },
    follow: async (time: number) => {
      for (let passed = 0; passed < time; passed += 4000) await run(checkOpenCartPayments(), 4000);
    },
    /** In a new run of the app. */
    comeBack: async () => {
      await act(async () => void restart(connect));
      await payAgain();
    },
  };
};

test('a card with a receipt is paid, however late its order is', async () => {
  const { run, keepSilent, follow } = await visit('cart');
  keepSilent(200_000);
  await run(methods['new card'].start());
  await run(leavePayment());
  await follow(72_000);
  const { cartState, ledgerState } = getState();
  expect([cartState.cartId, ledgerState.payments]).toMatchObject([null, [{ money: 'taken' }]]);
});

test('a receipt that is left open keeps the phone no busier', async () => {
  const { run } = await visit('cart');
  await run(methods['new card'].start(), 5000);
  const before = jest.getTimerCount();
  await later(20_000);
  expect([getState().uiModalsState.isShowPaymentWebViewModal, jest.getTimerCount()]).toEqual([true, before]);
  await run(completePage(), 100);
  expect(route()).toBe('order-placed-screen');
});

test.each(['new card', 'cash'] as const)('an answer that names the order of a %s payment is enough', async (way) => {
  const { run, fates, asked } = await visit('cart');
  const lost: Fate = { reply: 'nothing', hasArrived: true };
  Object.assign(fates, { 'create-payment': lost, 'outlets/1/orders': lost });
  await run(methods[way].start(), 5000);
  expect(route()).toBe('order-placed-screen');
  expect(asked.filter((path) => path.endsWith('/order'))).toHaveLength(1);
});

test('a card that is charged after the guest has gone home is paid', async () => {
  const { run, fates, keepSilent, follow } = await visit('cart');
  fates['create-payment'] = { reply: 'answer', delay: 70_000 };
  keepSilent(200_000);
  await run(methods['new card'].start(), 61_000);
  await run(leavePayment());
  await follow(100_000);
  expect(getState().cartState.cartId).toBeNull();
});

test.each(['new card', 'cash'] as const)(
  'a cart is paid by %s and ordered once, though the request hangs for more than a minute',
  async (way) => {
    const { world, run, fates } = await visit('cart');
    const hangs: Fate = { reply: 'answer', delay: 90_000 };
    Object.assign(fates, { 'create-payment': hangs, 'outlets/1/orders': hangs });
    await run(methods[way].start(), 61_000);
    if (way === 'new card') await run(leavePayment());
    await run(methods.cash.start(), 10_000);
    await later(100_000);
    await run(checkOpenCartPayments());
    expect(booksOf(world)).toMatchObject({ lines: [{ orders: [expect.any(Number)] }], complaints: [] });
  },
);

test('the late refusal of one charge says nothing of the next', async () => {
  const { world, run, fates, keepSilent, payAgain, comeBack } = await visit('cart');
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
  await comeBack();
  expect(isAsked()).toBe(true);
});

test('a load of the methods that hangs ends no payment that has begun since', async () => {
  const { run, fates, comeBack } = await visit('club');
  fates['payment-configurations'] = { reply: 'nothing' };
  await comeBack();
  fates['payment-configurations'] = { reply: 'nothing, and the line stays open' };
  await run(tryOtherOptions(), 5000);
  delete fates['payment-configurations'];
  setOnline(false);
  setTimeout(setOnline, 200, true);
  await later(25_000);
  await run(methods['UPI app'].start(), 40_000);
  expect(selectPayment(getState())).toBeDefined();
});

const correctSum = () =>
  dispatch(setBillPaymentAmount({ billAmount: '360', grandTotal: '360.00', netAmount: '360.00' }));

test.each<[string, (world: World) => unknown]>([
  ['presses again', () => undefined],
  ['corrects its sum', correctSum],
  ['gives the phone to a friend, who logs in', (world) => logInAs(world, 4711)],
  ['has a clock that jumps', () => setClock(25)],
])('a guest whose bill was charged, though the answer was lost, and who %s gets the receipt', async (_, meanwhile) => {
  const { world, run, fates, comeBack } = await visit('bill');
  fates['create-payment'] = { reply: 'nothing', hasArrived: true };
  fates['bill-payments'] = { reply: 'nothing' };
  await run(methods['new card'].start());
  await comeBack();
  meanwhile(world);
  await run(methods['new card'].start());
  expect(isAsked()).toBe(true);
  delete fates['bill-payments'];
  await run(checkOpenCartPayments(), 10_000);
  expect([route(), world.state.payments.taken]).toMatchObject(['dine-in-paymentSuccess-screen', [{ amount: 350 }]]);
});

test('a receipt that was shown is not that of the next bill, which was not paid', async () => {
  const { run, fates, payAgain } = await visit('bill');
  await run(methods['new card'].start());
  await run(completePage(), 5000);
  expect(route()).toBe('dine-in-paymentSuccess-screen');
  fates['create-payment'] = { reply: 'nothing' };
  await payAgain();
  await run(methods['new card'].start(), 15_000);
  expect(isAsked()).toBe(true);
});

test('the bill of the next day is another one', async () => {
  const { run, payAgain } = await visit('bill');
  await run(methods['UPI id'].start());
  await run(leavePayment());
  jest.setSystemTime(Date.now() + 23 * hour);
  await payAgain();
  expect(isAsked()).toBe(false);
});

test.each(['new card', 'cash'] as const)(
  'a cart paid by %s has not failed, however late the ways load',
  async (way) => {
    const { run, fates } = await visit('cart');
    fates['payment-configurations'] = { reply: 'answer', lag: 8000 };
    await act(async () => setOnline(false));
    await act(async () => setOnline(true));
    await run(methods[way].start(), 10_000);
    expect(getState().uiModalsState.isShowTransactionFailedModal).toBe(false);
  },
);

test('who presses when their paid cart has become an order is led home', async () => {
  const { run, fates, keepSilent } = await visit('cart');
  fates['create-payment'] = { reply: 'nothing', hasArrived: true };
  keepSilent(5000);
  await run(methods['new card'].start());
  await run(tryOtherOptions(), 5000);
  await run(checkOpenCartPayments());
  await run(methods['UPI id'].start());
  expect([route(), getState().uiModalsState.isShowTransactionFailedModal]).toEqual(['home', false]);
});

test('who has given up three payments pays another way two seconds later, and has their order at once', async () => {
  const { world, run } = await visit('cart');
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

test('a charge that may have gone through outlasts the refusal of the next payment, one that was given up does not', async () => {
  const { run, fates } = await visit('cart');
  const refused = { 'process-transaction': { reply: 'refusal' } } as const;
  await run(methods['UPI id'].start());
  await run(tryOtherOptions());
  Object.assign(fates, refused);
  await run(methods['UPI id'].start(), 3000);
  expect(selectIsDeclined(getState())).toBe(true);
  await run(tryOtherOptions());
  fates['create-payment'] = { reply: 'nothing' };
  await run(methods['new card'].start(), 15_000);
  await run(tryOtherOptions());
  await run(methods['UPI id'].start(), 5000);
  expect([selectIsDeclined(getState()), selectUnconfirmed(getState())]).toMatchObject([false, { isUnasked: true }]);
});

test.each([
  ['a payment that was lost on its way to the gateway', 'bank', { 'initiate-transaction': { reply: 'nothing' } }],
  ['an order that is paid at the door', 'cash', { 'outlets/1/orders': { reply: 'refusal' } }],
] as const)('%s was refused by no bank', async (_, way, lost) => {
  const { run, fates } = await visit('cart');
  await run(methods['UPI id'].start());
  await run(tryOtherOptions());
  Object.assign(fates, lost);
  await run(methods[way].start(), 3000);
  expect([selectIsDeclined(getState()), selectUnconfirmed(getState())]).toMatchObject([false, { isGivenUp: true }]);
});

test.each([
  ['club', { isClubMember: true, clubPlan: { months: 12, boughtAt: Date.now() } }],
  ['voucher', { hasVoucherPass: true }],
] as const)('a pass that was bought on another phone is not paid for again: %s', async (flow, bought) => {
  const { world, run } = await visit(flow);
  Object.assign(world.state.guest, bought);
  await run(methods['UPI id'].start());
  expect([route(), world.state.payments.transactions]).toEqual(['home', []]);
});

test.each([
  ['club', 'club-membership'],
  ['voucher', 'membership-details'],
] as const)('a pass is sold also where nobody says who owns it: %s', async (flow, question) => {
  const { world, run, fates } = await visit(flow);
  fates[question] = { reply: 'nothing, and the line stays open' };
  await run(methods['UPI id'].start(), 8000);
  expect(world.state.payments.transactions).toHaveLength(1);
});

test('who has paid for the club reads no "failed" when the platform tells of it before the gateway does', async () => {
  const { world, run, fates } = await visit('club');
  fates['club-membership'] = { reply: 'nothing' };
  await run(methods['UPI id'].start(), 5000);
  delete fates['club-membership'];
  fates['status'] = { reply: 'nothing, and the line stays open' };
  pay(world, latestTransaction({ world })!);
  await run(completePage(), 15_000);
  expect(getState().uiModalsState.isShowTransactionFailedModal).toBe(true);
  expect(selectUnconfirmed(getState())).toMatchObject({ flow: 'club' });
});

test('a request that has run out since the last visit is settled without a word', async () => {
  const { world, run, comeBack } = await visit('table');
  await run(methods['UPI id'].start());
  refuse(world, latestTransaction({ world })!);
  await comeBack();
  const { ledgerState, uiModalsState } = getState();
  expect([ledgerState.payments, uiModalsState.isShowTransactionFailedModal]).toMatchObject([
    [{ money: 'settled' }],
    false,
  ]);
});

test('who waits for a payment of an earlier visit hears that it was refused', async () => {
  const { world, run, comeBack } = await visit('table');
  await run(methods['UPI id'].start());
  await comeBack();
  // They don't cancel it.
  jest.spyOn(systemAlert, 'show').mockImplementationOnce(({ buttons }) => buttons?.[0]?.onPress?.());
  await run(retryPayment());
  expect(isAsked()).toBe(false);
  refuse(world, latestTransaction({ world })!);
  await later(10_000);
  expect(getState().uiModalsState.isShowTransactionFailedModal).toBe(true);
});

test('whose payment is refused reads no "failed" while a request that they gave up long ago may have been approved', async () => {
  const { run, fates } = await visit('club');
  await run(methods['UPI id'].start());
  await run(tryOtherOptions(), 10 * 60_000);
  Object.assign(fates, { status: { reply: 'nothing' }, 'process-transaction': { reply: 'refusal' } });
  await run(methods['UPI id'].start(), 3000);
  expect(getState().uiModalsState.isShowTransactionFailedModal).toBe(true);
  expect(selectUnconfirmed(getState())).toBeDefined();
});

test('a second try pays for what is in the cart by then', async () => {
  const { world, run, fates, payAgain } = await visit('cart');
  fates['create-payment'] = { reply: 'nothing' };
  await run(methods['new card'].start());
  await run(tryOtherOptions());
  changeCart(world, 2);
  await payAgain();
  fates['/order'] = { reply: 'nothing' };
  await run(methods['UPI id'].start(), 10_000);
  expect(isAsked()).toBe(true);
  delete fates['/order'];
  await run(retryPayment());
  expect(latestTransaction({ world })?.things).toEqual([{ kind: 'cart', id: getState().cartState.cartId }]);
});

test('who swaps the only dish of a cart that was charged does not pay for two', async () => {
  const { world, run, fates, keepSilent, payAgain } = await visit('cart');
  fates['create-payment'] = { reply: 'nothing', hasArrived: true };
  keepSilent(5000);
  await run(methods['new card'].start());
  await run(tryOtherOptions(), 5000);
  changeCart(world, 1);
  await payAgain();
  await run(methods['new card'].start());
  expect([route(), world.state.payments.taken.length]).toEqual(['order-placed-screen', 1]);
});

test('a charge that never arrived blocks nobody whose clock was a day ahead', async () => {
  const { world, run, fates } = await visit('cart');
  setClock(24);
  fates['create-payment'] = { reply: 'nothing' };
  await run(methods['new card'].start());
  await run(tryOtherOptions(), 10_000);
  setClock(-24);
  await run(methods['UPI id'].start());
  expect(latestTransaction({ world })?.method).toBe('UPI');
});

test.each<Reply>(['nothing', 'nothing, and the line stays open'])(
  'a cart whose transaction was not opened keeps its copy, with its coupons, when the app has ended: %s',
  async (reply) => {
    const { run, fates, comeBack } = await visit('cart');
    fates['initiate-transaction'] = { reply };
    await run(methods['UPI id'].start());
    await comeBack();
    expect(selectMayHaveBeenPaid(getState())).toBe(false);
  },
);

test('a table is paid once, though one of its orders is cancelled meanwhile', async () => {
  const { world, run, keepSilent, payAgain } = await visit('table');
  keepSilent(300_000);
  await run(methods['UPI id'].start());
  pay(world, latestTransaction({ world })!);
  await run(leavePayment());
  const [, ...dineInOrders] = getState().orderState.dineInOrders;
  const sums = { dineInToPayAmount: 1, dineInOrdersBillTotal: 1, dineInPrepaidAmount: 0, totalDineInOrders: 1 };
  dispatch(actionDispatcher('FETCH_DINE_IN_ORDERS_COMPLETE', { ...sums, dineInOrders }));
  await payAgain();
  expect(isAsked()).toBe(true);
});

test('a cart that may be paid for is known as such to the next guest on this phone', async () => {
  const { world, run, keepSilent, payAgain } = await visit('cart');
  keepSilent(300_000);
  await run(methods['UPI id'].start());
  pay(world, latestTransaction({ world })!);
  await run(leavePayment());
  logInAs(world, 4711);
  await payAgain();
  expect(isAsked()).toBe(true);
});

test.each<[string, () => unknown]>([
  ['comes back', () => (navigationRef.goBack(), navigationRef.navigate('payment-option-screen'))],
  ['has a dish more by now', () => changeCartLate(2)],
  ['looks at another way to pay', () => dispatch(initiatePaytmTransaction({ payment_method_id: 22 }))],
])('a wallet pays for the cart that it was linked for, and not for that of a guest who %s', async (_, meanwhile) => {
  const { world, run, fates } = await visit('cart');
  world.state.guest.means.hasWallet = true;
  await run(initiatePaytmTransaction({ payment_method_id: 25 }));
  await run(fetchPaytmBalance());
  // It is asked for once more, and the answer comes late.
  fates.balance = { reply: 'answer', lag: 500 };
  await run(fetchPaytmBalance(), 100);
  await act(async () => void meanwhile());
  await later(1000);
  expect(getState().paymentState.paytmBalance).toEqual({});
});

test('a cart of which the server has not heard is not paid for after the last look', async () => {
  const { world, run, fates } = await visit('cart');
  await run(methods['UPI id'].start());
  await run(leavePayment());
  logInAs(world, 4711);
  fates['/carts'] = { reply: 'nothing' };
  await act(async () => void goPaying(world, 'cart'));
  await later(500);
  delete fates['/carts'];
  await run(methods.bank.start(), 10_000);
  expect([latestTransaction({ world })?.method, selectMustSyncBeforePaying(getState())]).toEqual(['UPI', false]);
});

test('a dish that counts late changes nothing about the cart whose transaction is being opened', async () => {
  const { run, fates } = await visit('cart');
  fates['initiate-transaction'] = { reply: 'answer', lag: 3000 };
  await run(methods['UPI id'].start());
  await act(async () => void changeCartLate(2));
  await later(5000);
  expect(getState().cartState.cartId).toBe(selectPayment(getState())?.cartId);
});

test('who becomes a member while the server works out their bill goes on paying', async () => {
  const { fates } = await visit('cart');
  fates['/carts/'] = { reply: 'answer', lag: 2000 };
  await act(async () => void changeCartLate(2));
  await later(1000);
  await act(async () => void dispatch(actionDispatcher('SET_USER_HAS_CLUB_MEMBERSHIP', true)));
  await later(10_000);
  expect([route(), selectMustSyncBeforePaying(getState())]).toEqual(['payment-option-screen', false]);
});

test('a cart that becomes an order while another payment for it fails has not failed', async () => {
  const { world, run, fates } = await visit('cart');
  await run(methods['UPI id'].start());
  await run(tryOtherOptions(), 5000);
  fates['initiate-transaction'] = { reply: 'refusal' };
  await run(methods.wallet.start());
  pay(world, latestTransaction({ world })!);
  await run(checkOpenCartPayments());
  expect(getState().uiModalsState.isShowTransactionFailedModal).toBe(true);
  expect(selectUnconfirmed(getState())).toBeDefined();
});

test('the gateway’s yes counts before the next charge, though the restaurant is silent', async () => {
  const { world, run, fates, keepSilent } = await visit('cart');
  keepSilent(10_000);
  await run(methods['UPI id'].start());
  pay(world, latestTransaction({ world })!);
  await run(cancelPage());
  await run(tryOtherOptions(), 12_000);
  fates['/order'] = { reply: 'nothing, and the line stays open' };
  await run(methods['UPI id'].start(), 10_000);
  expect(world.state.payments.transactions).toHaveLength(1);
});

test('a wallet that was linked for another sum is linked anew before the next try', async () => {
  const { world, run } = await visit('cart');
  await run(methods.wallet.start(), 6000);
  refuse(world, latestTransaction({ world })!);
  await run(failPage(), 10_000);
  await act(async () => void changeCartLate(2));
  await later(3000);
  await run(retryPayment(), 5000);
  expect(route()).toBe('payment-option-screen');
  expect(getState().uiModalsState).toMatchObject({ isShowTransactionFailedModal: false, isShowPaytmLoginModal: true });
});

test('a wallet’s second try is judged by what has become of that one', async () => {
  const { world, run } = await visit('cart');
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
  ['cash', 'stays', stay, 1],
  ['cash', 'is led away', leave, 0],
  ['UPI id', 'stays', stay, 1],
  ['UPI id', 'is led away', leave, 0],
] as const)(
  'a press on %s counts for the next bill if the last party’s is closed, for who %s',
  async (way, _, meanwhile, count) => {
    const { world, run, fates } = await visit('cart');
    const { RIVER1 } = world.state.tables;
    await act(async () => sitDown(RIVER1!));
    await later(5000);
    RIVER1!.current_session = null;
    fates['/carts/'] = { reply: 'answer', lag: 3000 };
    await run(methods[way].start());
    // Back is closed meanwhile, and so are the other ways to pay.
    expect(selectIsPaymentBusy(getState())).toBe(true);
    await act(async () => void meanwhile());
    await later(10_000);
    expect([...world.state.payments.transactions, ...world.state.guest.orders]).toHaveLength(count);
  },
);

test('of two payments that begin in one moment at a table the later one goes on', async () => {
  const { world, run } = await visit('cart');
  await act(async () => sitDown(world.state.tables.RIVER1!));
  await later(5000);
  void dispatch(methods['UPI id'].start());
  await run(methods.bank.start(), 5000);
  expect(world.state.payments.transactions.map(({ method }) => method)).toEqual(['NET_BANKING']);
});

test('who finds another bill instead of the bank’s check has not paid the old one', async () => {
  const { world, run } = await visit('table');
  await run(methods['saved card'].start());
  await run(cancelPage(), 5000);
  const order = world.state.guest.orders[0]!;
  order.status.restaurant_cancelled_at = order.status.placed_at;
  await run(retryPayment());
  expect(route()).toBe('dine-in-orders-screen');
  expect(getState().ledgerState.payments).toMatchObject([{ isGivenUp: true }]);
});

test('the refusal of a payment that was given up does not disturb the next one, while the table is asked about', async () => {
  const { world, run, fates } = await visit('cart');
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
  ['has not seen the new bill', changeBill, 'payment-option-screen'],
])('an order that had to wait for the cart is not placed for a guest who %s', async (_, meanwhile, screen) => {
  const { world, run } = await visit('cart');
  const { promise, resolve } = Promise.withResolvers<void>();
  void inTurn(() => promise);
  await run(methods.cash.start(), 61_000);
  await run(meanwhile());
  resolve();
  await later(5000);
  const isOrdered = world.state.carts.some(({ order_id }) => order_id !== undefined);
  expect([route(), isOrdered, selectIsPaymentBusy(getState())]).toEqual([screen, false, false]);
});
