import { act, cleanup } from '@testing-library/react';
import { cloneDeep } from 'es-toolkit/object/cloneDeep';
import { Provider } from 'react-redux';
import type { CartItems } from '@/constants/records/cart';
import type { FlowName } from '@/constants/records/purchase';
import { fetchActiveOrders } from '@/features/orders/actions/fetchActiveOrders';
import { navigationRef, resetNavigationStack } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import type { RouteName } from '@/shell/routes';
import { actionDispatcher } from '@/store/actionDispatcher';
import { togglePaymentWebViewModal, toggleTransactionFailedModal } from '@/store/setters/modals';
import {
  setBillPaymentAmount,
  setIsClubMembershipFlow,
  setIsDineInBillPaymentFlow,
  setIsDineInTablePayment,
  setIsVoucherPaymentAmount,
  setIsVoucherPaymentFlow,
  setMembershipIdTierAndPrice,
} from '@/store/setters/payments';
import { store } from '@/store/store';
import type { AppThunk } from '@/store/thunk';
import { fillCart, newCart, serverCartOf } from '../../../../stand-in/carts/carts';
import { placeOrder } from '../../../../stand-in/orders/placeOrder';
import { booksOf } from '../../../../stand-in/payments/books';
import { catchUp, pay, refuse, type Transaction } from '../../../../stand-in/payments/transactions';
import type { World } from '../../../../stand-in/worlds';
import { useOptionLoad } from '../components/useOptionLoad';
import { usePaymentEvents } from '../components/usePaymentEvents';
import { useIsPaymentLate } from '../components/usePaymentWait';
import { hasOptions } from '../rules/optionList';
import { selectIsPaying } from '../rules/paymentInProgress';
import { paymentViaNewCard, paymentViaSavedCard } from './cardPayments';
import { createOrder } from './createOrder';
import { followOpenCarts } from './followOpenCarts';
import { cancelPage, completePage, failPage, losePage } from './gatewayPage';
import { paymentViaHDFCGetway } from './hostedPayment';
import { initiatePaytmTransaction } from './initiatePaytmTransaction';
import { leavePayment } from './leavePayment';
import { onSelectBank, paymentWithUpiApp, proceedUPIPayment } from './paytmPayments';
import { connectPlatform, type Fate, openWorld, type Reply } from './platform.fixture';
import { retryPayment, tryOtherOptions } from './retryPayment';
import { showPlacedOrder } from './showPlacedOrder';
import { processPaytmWalletTransaction } from './walletPayment';

/** How many walks: some in every run, many by hand (WALKS=2000). WALK takes one again by its seed. */
const walks = Number(process.env.WALKS ?? 60);
const [firstSeed, lastSeed] = process.env.WALK
  ? [Number(process.env.WALK), Number(process.env.WALK)]
  : [Number(process.env.FROM ?? 1), walks];

type Random = () => number;
/** The same numbers for the same seed. */
const randomFrom = (seed: number): Random => {
  let state = seed * 2654435761;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
};
const oneOf = <Value,>(random: Random, values: readonly Value[]) => values[Math.floor(random() * values.length)]!;

/** The payment options without their looks. */
const Options = () => {
  useOptionLoad();
  usePaymentEvents();
  return useIsPaymentLate() ? 'late' : null;
};
const isLate = () => document.body.textContent.includes('late');
const OptionsScreen = () => (
  <Provider store={store}>
    <Options />
  </Provider>
);

const routes: RouteName[] = [
  'home',
  'cart-detail',
  'payment-option-screen',
  'order-placed-screen',
  'dine-in-orders-screen',
  'dine-in-paymentSuccess-screen',
  'club-member-success-screen',
];

const { dispatch, getState } = store;
const later = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

const items: CartItems = {
  ' 1101': {
    title: 'Smoky Paneer Burger',
    price: 219,
    membership_price: null,
    quantity: 1,
    total_quantity: 1,
    total_amount: 219,
  },
};

const cartTerms = {
  device_id: 1,
  outlet_id: 1,
  ordering_mode_id: 2,
  special_instructions: '',
  use_reward_points: false,
};

const putCart = (world: World) => {
  const cart = newCart(world, cartTerms);
  fillCart(world, cart, items, 'en');
  dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', items));
  dispatch(actionDispatcher('SET_CART_ID', cart.cart_id));
  dispatch(actionDispatcher('SET_CART_UUID', cart.token));
  const netTotal = Number(serverCartOf(world, cart).net_total);
  dispatch(actionDispatcher('SET_CART_CHARGES_AND_AMOUNT', { netTotal, MinimumAmountToPayOnline: 1 }));
};

/** What each flow's own screen does before it opens the payment. */
const begin: Record<FlowName, (world: World) => void> = {
  cart: () => dispatch(setIsDineInTablePayment(false)),
  table: (world) => {
    const orders = [1, 2].map(() => {
      const cart = newCart(world, cartTerms);
      fillCart(world, cart, items, 'en');
      return placeOrder(world, { cartId: cart.cart_id, paymentMethod: 'PAY_LATTER', isPaid: false });
    });
    const summary = {
      dineInOrders: cloneDeep(orders),
      dineInToPayAmount: 1,
      dineInOrdersBillTotal: 1,
      totalDineInOrders: 2,
    };
    dispatch(actionDispatcher('FETCH_DINE_IN_ORDERS_COMPLETE', { ...summary, dineInPrepaidAmount: 0 }));
    dispatch(setIsVoucherPaymentFlow(false));
    dispatch(setIsDineInTablePayment(true));
  },
  bill: () => {
    dispatch(setIsDineInBillPaymentFlow(true));
    dispatch(setBillPaymentAmount({ billAmount: '350', grandTotal: '350.00', netAmount: '350.00' }));
  },
  club: () => {
    dispatch(setIsDineInBillPaymentFlow(false));
    dispatch(setIsClubMembershipFlow(true));
    dispatch(
      setMembershipIdTierAndPrice({ club_membership_tier_id: 1, club_membership_id: 1, club_membership_price: 149 }),
    );
  },
  voucher: (world) => {
    world.state.voucherPasses = [{ id: 7, price: 499 }];
    dispatch(actionDispatcher('GET_VOUCHER_CUSTOMER_DETAIL_COMPLETED', { membership: { id: 7, price: 499 } }));
    dispatch(setIsVoucherPaymentFlow(true));
    dispatch(setIsVoucherPaymentAmount('499'));
  },
};

/** Up to so long after a payment gateway and platform don't know of it, in milliseconds. */
const slowest = 40_000;

interface Walk {
  world: World;
  random: Random;
  log: string[];
  /** Until when gateway and platform say "not yet". */
  silentUntil: number;
}

const settlePlatform = ({ world, silentUntil }: Walk) => {
  const isSilent = Date.now() < silentUntil;
  const times = isSilent ? null : 0;
  world.state.payments.manners = { pending: times, hostedPending: times, unmade: times };
};

const latestTransaction = ({ world }: Walk) => world.state.payments.transactions.at(-1);

/** The guest decides at the gateway, which then tells the platform in its own time. */
const decide = (walk: Walk, transaction: Transaction | undefined) => {
  const choice = oneOf(walk.random, ['pays', 'pays', 'declines', 'does nothing'] as const);
  if (!transaction) return choice;
  walk.silentUntil = Date.now() + walk.random() * slowest;
  settlePlatform(walk);
  if (choice === 'pays') pay(walk.world, transaction);
  if (choice === 'declines') refuse(walk.world, transaction);
  return choice;
};

const state = () => getState().paymentState;
const modals = () => getState().uiModalsState;
const route = () => navigationRef.getCurrentRoute()?.name;

const onPage = (walk: Walk): [string, AppThunk<unknown>] => {
  const { isReceipt } = state().processTransactionSuccessData ?? {};
  if (isReceipt) return ['receipt read', oneOf(walk.random, [completePage, failPage, losePage])()];
  const choice = decide(walk, latestTransaction(walk));
  // Whoever has paid or declined is at the gateway's last page, which can't be closed.
  if (choice === 'does nothing') return ['page closed', oneOf(walk.random, [cancelPage, losePage])()];
  const ending =
    choice === 'pays' ? oneOf(walk.random, [completePage, losePage]) : oneOf(walk.random, [failPage, losePage]);
  return [`guest ${choice}, ${ending === losePage ? 'page lost' : 'page says so'}`, ending()];
};

const cash = (): AppThunk<Promise<void>> => async () => {
  await dispatch(createOrder({ paymentMethodId: 1 })).then(
    () => dispatch(showPlacedOrder()),
    () => undefined,
  );
};

const hostedPage = (): AppThunk<Promise<void>> => () => {
  dispatch(actionDispatcher('SET_SELECTED_PAYMENT_OPTION', 41));
  return dispatch(paymentViaHDFCGetway({ token: null }));
};

/** Linking the wallet has opened the transaction that it pays. */
const wallet = (): AppThunk<Promise<void>> => async () => {
  const payment_method_id = 25;
  await dispatch(initiatePaytmTransaction({ payment_method_id }));
  await dispatch(processPaytmWalletTransaction({ payment_method_id }));
};

const methods: { [name: string]: { isFor: FlowName[]; start: () => AppThunk<unknown> } } = {
  'UPI id': {
    isFor: ['cart', 'table', 'bill', 'club', 'voucher'],
    start: () => proceedUPIPayment({ payer_account: 'a@b', payment_method_id: 22 }),
  },
  'UPI app': {
    isFor: ['cart', 'table', 'bill', 'club', 'voucher'],
    start: () => paymentWithUpiApp({ paymentMethodId: 21, pspApp: 'MangoMoney', osType: 'android' }),
  },
  bank: {
    isFor: ['cart', 'table', 'bill', 'club', 'voucher'],
    start: () => onSelectBank({ channelName: 'Bank', channelCode: 'B', paymentMethodId: 26 }),
  },
  'new card': {
    isFor: ['cart', 'table', 'bill'],
    start: () =>
      paymentViaNewCard({
        cardNo: '4242 4242 4242 4242',
        expMonth: '12',
        expYear: '40',
        cvc: '123',
        paymentMethodId: 31,
      }),
  },
  'saved card': {
    isFor: ['cart', 'table', 'bill'],
    start: () => paymentViaSavedCard({ id: 72, payment_method_id: 'pm_mastercard', paymentMethodId: 31 }),
  },
  'hosted page': { isFor: ['cart'], start: () => hostedPage() },
  wallet: { isFor: ['cart'], start: wallet },
  cash: { isFor: ['cart'], start: cash },
};

const returnFromUpiApp = (walk: Walk) => {
  const choice = decide(walk, latestTransaction(walk));
  const app = document.querySelector<HTMLIFrameElement>('iframe[title="UPI app"]');
  window.dispatchEvent(new MessageEvent('message', { data: 'upi-app-left', source: app?.contentWindow }));
  return `guest ${choice} in the UPI app`;
};

const isIdle = () =>
  !state().paymentMethodData.payment ||
  (!modals().isShowTransactionFailedModal && !state().isProcessingTransaction && !state().isInitiatingTransaction);

const setOnline = (isOnline: boolean) => {
  dispatch(actionDispatcher('SET_APP_INTERNET_STATUS', isOnline));
  dispatch(actionDispatcher('SET_IS_INTERNET_REACHABLE', isOnline));
};

const goAway = () => {
  resetNavigationStack({ screenName: 'cart-detail' });
  return 'a message leads the guest away';
};

const reconnect = () => {
  setOnline(false);
  setTimeout(setOnline, 200, true);
  return 'the connection comes back';
};

/** What a guest could do now; nothing while all they can do is wait. */
const nextMove = (walk: Walk, flow: FlowName): string | undefined => {
  const run = (name: string, action: AppThunk<unknown>) => {
    void Promise.resolve(dispatch(action)).catch(() => {});
    return name;
  };
  if (route() !== 'payment-option-screen') return undefined;
  if (walk.random() < 0.05) return reconnect();
  if (walk.random() < 0.03) return goAway();
  if (walk.random() < 0.05 && !modals().isShowPaymentWebViewModal)
    return run('a page that has closed says something', oneOf(walk.random, [completePage, failPage, losePage])());
  if (modals().isShowTransactionFailedModal) {
    const hasRetry = modals().showTwoButtons;
    const isRetrying = hasRetry && walk.random() < 0.8;
    return isRetrying ? run('RETRY', retryPayment()) : run('TRY OTHERS', tryOtherOptions());
  }
  if (modals().isShowPaymentWebViewModal) return run(...onPage(walk));
  if (state().isCheckingUpiIntentPaymentState) return returnFromUpiApp(walk);
  if (isLate()) return walk.random() < 0.3 ? run('leaves', leavePayment()) : undefined;
  if (state().paymentMethodData.payment || !isIdle() || !hasOptions(state().paymentOptions)) return undefined;
  const [name, { start }] = oneOf(
    walk.random,
    Object.entries(methods).filter(([, method]) => method.isFor.includes(flow)),
  );
  return run(`pays by ${name}`, start());
};

const isAboutMoney = (path: string) => /(orders|\/order|process-transaction|status|-payment)(\?.*)?$/.test(path);
const replies: Reply[] = ['nothing', 'nothing, and the line stays open', 'page of a proxy', 'breakdown', 'refusal'];

const faultsOf = (walk: Walk) => {
  const { complaints, lines } = booksOf(walk.world);
  const { isShowTransactionFailedModal: isShown } = modals();
  const isPaid = lines.some(({ taken }) => taken.length > 0);
  const isFailed = isShown && !state().paymentMethodData.whoKnows;
  const misunderstood = walk.world.requests.flatMap(({ refusal }) => refusal ?? []);
  return [
    ...complaints,
    ...misunderstood,
    ...(isPaid && isFailed
      ? [`"failed" is shown for something that is paid: "${modals().transactionFailedMessage}"`]
      : []),
  ];
};

/** Where the guest has not got what they wanted yet, as far as the app tells, they go and pay for it. */
const wantsToPay = ({ world }: Walk, flow: FlowName) => {
  const { guest } = world.state;
  if (flow === 'cart') return Object.keys(getState().cartState.cartItems).length > 0;
  if (flow === 'table') return getState().orderState.dineInOrders.some(({ paid_at }) => !paid_at);
  if (flow === 'voucher') return !guest.hasVoucherPass;
  return flow === 'bill' || !guest.isClubMember;
};

const goPaying = (walk: Walk, flow: FlowName) => {
  dispatch(actionDispatcher('CLEAR_PAYMENT_STATE'));
  if (flow !== 'table') begin[flow](walk.world);
  else dispatch(setIsDineInTablePayment(true));
  act(() => navigationRef.navigate('payment-option-screen'));
  return 'goes paying again';
};

const openScreens = () => openNavigator(routes, { 'payment-option-screen': OptionsScreen });

/** What is not stored is gone, and so is whoever waited for an answer. */
const restart = (connect: () => void) => {
  cleanup();
  connect();
  dispatch(actionDispatcher('CLEAR_PAYMENT_STATE'));
  dispatch(actionDispatcher('CLEAR_CHECK_ORDER_STATUS_STATE'));
  dispatch(actionDispatcher('IS_PLACING_ORDER', false));
  dispatch(actionDispatcher('PLACED_ORDER_DETAIL_FAILURE'));
  dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', []));
  dispatch(toggleTransactionFailedModal({ isVisible: false, message: '', showTwoButtons: true }));
  dispatch(togglePaymentWebViewModal(false));
  openScreens();
  return 'ends the app and opens it again';
};

const openApp = (walk: Walk, flow: FlowName) => {
  const { world } = walk;
  const outlet = world.state.outlets[1]!;
  const tab = { key: 'takeaway', restaurantOrderingMode: 'takeaway', orderingModeId: 2 } as never;
  dispatch(actionDispatcher('CLEAR_PAYMENT_STATE'));
  dispatch(actionDispatcher('FETCH_NEAREST_OUTLET_COMPLETE', { selectedOutLet: outlet, selectedOutletCity: null }));
  dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', { takeaway: tab }));
  dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', 'takeaway'));
  const { customer, token = null } = world.state.guest;
  const login = { userData: customer, authToken: token, isclubMembership: false, membership: false };
  dispatch(actionDispatcher('SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE', login));
  setOnline(true);
  putCart(world);
  begin[flow](world);
  dispatch(actionDispatcher('SET_OPEN_PAYMENTS', []));
  openScreens();
  act(() => navigationRef.navigate('payment-option-screen'));
};

const walkOn = async (seed: number) => {
  const random = randomFrom(seed);
  const walk: Walk = { world: openWorld(), random, log: [], silentUntil: 0 };
  const flow = oneOf(random, ['cart', 'cart', 'cart', 'table', 'bill', 'club', 'voucher'] as const);
  const badness = oneOf(random, [0.1, 0.3, 0.6]);
  let isOver = false;
  const connect = () =>
    connectPlatform(walk.world, (path) => {
      settlePlatform(walk);
      if (isOver || random() > (isAboutMoney(path) ? badness : badness / 5)) return { reply: 'answer' };
      const reply = oneOf(random, replies);
      // For these two "not paid" is a refusal, and the only one.
      if (reply === 'refusal') return { reply: /ccavenue|order-payment-status/.test(path) ? 'nothing' : reply };
      return { reply, hasArrived: random() < 0.6 };
    });
  connect();
  openApp(walk, flow);
  walk.log.push(`${flow}, ${badness * 100} % of the requests fail`);

  const tell = (...faults: string[]) => {
    throw new Error([`Seed ${seed}:`, ...walk.log, ...faults].join('\n'));
  };
  const look = () => {
    const faults = faultsOf(walk);
    if (faults.length > 0) tell(...faults);
  };
  const isPaying = () => route() === 'payment-option-screen';
  const isAway = () => ['home', 'cart-detail'].includes(String(route())) && wantsToPay(walk, flow);
  for (let step = 0; step < 30 && (isPaying() || isAway()); step += 1) {
    let move: string | undefined;
    if (isPaying() && random() < 0.04) walk.log.push(restart(connect));
    else if (isPaying()) await act(async () => void (move = nextMove(walk, flow)));
    else if (random() < 0.5) await act(async () => void dispatch(followOpenCarts()));
    else walk.log.push(goPaying(walk, flow));
    if (move) walk.log.push(move);
    look();
    await later(oneOf(random, [500, 3500, 9000, 30_000]));
    look();
  }

  // The network is back, and everybody has had their minute.
  isOver = true;
  await later(120_000);
  const { isShowTransactionFailedModal, isShowPaymentWebViewModal } = modals();
  // A wallet is opened before anything is paid with it: when that fails, it is told as well.
  const isAboutWallet = walk.log.at(-1) === 'pays by wallet';
  if (isShowTransactionFailedModal && !state().paymentMethodData.payment && !isAboutWallet)
    tell('a sheet is about no payment any more');
  if (isShowPaymentWebViewModal && route() !== 'payment-option-screen') tell('a page lies over another screen');
  const hasWayOut = isShowTransactionFailedModal || isShowPaymentWebViewModal || isLate();
  if (selectIsPaying(getState()) && !hasWayOut) tell('the guest waits for ever');
  catchUp(walk.world);
  await act(async () => void dispatch(fetchActiveOrders()));
  await act(async () => void dispatch(followOpenCarts()));
  await later(10_000);
  look();
  for (const { thing, taken, orders } of booksOf(walk.world).lines.filter((line) => line.thing.startsWith('cart'))) {
    if (taken.length > 0 && orders.length === 0) tell(`${thing} is paid without an order`);
    if (orders.length > 0 && getState().cartState.cartId) tell(`${thing} has become an order, and is still in the app`);
  }
  return walk;
};

beforeEach(() => jest.useFakeTimers({ now: new Date('2027-03-05T13:00:00+05:30') }));
afterEach(() => {
  cleanup();
  jest.useRealTimers();
});

test('whatever guest, network and gateway do: charged once, never told "failed" after paying, an order for each paid cart', async () => {
  for (let seed = firstSeed; seed <= lastSeed; seed += 1) {
    const walk = await walkOn(seed);
    if (process.env.WALK) process.stdout.write(`${walk.log.join('\n')}\n${JSON.stringify(booksOf(walk.world))}\n`);
    cleanup();
  }
}, 600_000);

/** A guest in an order of events that walks seldom take. */
const visit = async (flow: FlowName) => {
  const walk: Walk = { world: openWorld(), random: () => 0.5, log: [], silentUntil: 0 };
  const fates: { [part: string]: Fate } = {};
  const connect = () =>
    connectPlatform(walk.world, (path) => {
      settlePlatform(walk);
      return Object.entries(fates).find(([part]) => path.includes(part))?.[1] ?? { reply: 'answer' };
    });
  const run = async (action: AppThunk<unknown>, time = 1000) => {
    await act(async () => void Promise.resolve(dispatch(action)).catch(() => {}));
    await later(time);
  };
  const payAgain = async () => {
    await act(async () => void goPaying(walk, flow));
    await later(2000);
  };
  connect();
  openApp(walk, flow);
  await later(3000);
  return {
    ...walk,
    fates,
    run,
    /** The platform makes nothing of what is paid until then. */
    keepSilent: (time: number) => {
      settlePlatform(walk);
      walk.silentUntil = Date.now() + time;
    },
    payLatest: () => pay(walk.world, latestTransaction(walk)!),
    follow: async (time: number) => {
      for (let passed = 0; passed < time; passed += 4000) await run(followOpenCarts(), 4000);
    },
    payAgain,
    /** In a new run of the app. */
    comeBack: async () => {
      await act(async () => void restart(connect));
      await payAgain();
    },
  };
};
const isAsked = () => modals().isShowTransactionFailedModal && Boolean(state().paymentMethodData.whoKnows);

test('a card with a receipt is paid, however late its order is', async () => {
  const { run, keepSilent, follow } = await visit('cart');
  keepSilent(200_000);
  await run(methods['new card']!.start());
  await run(leavePayment());
  await follow(72_000);
  expect([getState().cartState.cartId, getState().orderState.openPayments]).toMatchObject([null, [{ isTaken: true }]]);
});

test('a card that is charged after the guest has gone home is paid', async () => {
  const { run, fates, keepSilent, follow } = await visit('cart');
  fates['create-payment'] = { reply: 'answer', delay: 70_000 };
  keepSilent(200_000);
  await run(methods['new card']!.start(), 61_000);
  await run(leavePayment());
  await follow(100_000);
  expect(getState().cartState.cartId).toBeNull();
});

test('the late refusal of one charge says nothing of the next', async () => {
  const { world, run, fates, keepSilent, payLatest, payAgain, comeBack } = await visit('cart');
  fates['process-transaction'] = { reply: 'refusal', delay: 75_000 };
  await run(methods['UPI id']!.start(), 61_000);
  delete fates['process-transaction'];
  await run(leavePayment());
  refuse(world, world.state.payments.transactions.at(-1)!);
  await run(followOpenCarts());
  await payAgain();
  await run(methods['UPI id']!.start());
  keepSilent(60_000);
  payLatest();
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
  reconnect();
  await later(25_000);
  await run(methods['UPI app']!.start(), 40_000);
  expect(state().paymentMethodData.payment).toBeDefined();
});

test('a bill that its history knows to be paid gets its receipt after a restart', async () => {
  const { run, fates, comeBack } = await visit('bill');
  fates['create-payment'] = { reply: 'nothing', hasArrived: true };
  await run(methods['new card']!.start());
  delete fates['create-payment'];
  await run(retryPayment(), 500);
  await comeBack();
  await run(retryPayment(), 10_000);
  expect(route()).toBe('dine-in-paymentSuccess-screen');
});
