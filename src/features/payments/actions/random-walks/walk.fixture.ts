import { act, cleanup } from '@testing-library/react';
import { isEqual } from 'es-toolkit/predicate/isEqual';
import type { FlowName } from '@/constants/records/purchase';
import { isSameId } from '@/constants/serverValues';
import { refreshTable } from '@/features/dine-in/actions/refreshTable';
import { fetchActiveOrders } from '@/features/orders/actions/fetchActiveOrders';
import { systemAlert } from '@/platform/systemAlert';
import { resetNavigationStack } from '@/shell/navigationRef';
import { selectHasCartItems, selectMayHaveBeenPaid } from '@/store/slices/cartState';
import { selectPayment } from '@/store/slices/ledgerState';
import { store } from '@/store/store';
import type { AppThunk } from '@/store/thunk';
import { cartWith } from '../../../../../stand-in/carts/carts';
import { clearTable } from '../../../../../stand-in/orders/sessions';
import { booksOf } from '../../../../../stand-in/payments/books';
import { owedFor } from '../../../../../stand-in/payments/things';
import { catchUp, openTransaction, pay, refuse, type Transaction } from '../../../../../stand-in/payments/transactions';
import type { World } from '../../../../../stand-in/worlds';
import { hasOptions } from '../../rules/optionList';
import { selectUnconfirmed } from '../../selectors/openPayments';
import { selectMustSyncBeforePaying } from '../../selectors/selectMustSyncBeforePaying';
import { selectIsOutcomeUnknown, selectIsPaymentBusy } from '../../selectors/paymentInProgress';
import { checkOpenCartPayments } from '../checkOpenCartPayments';
import { askBehindPage, cancelPage, completePage, failPage, losePage } from '../gatewayPage';
import { leavePayment } from '../leavePayment';
import { retryPayment, tryOtherOptions } from '../retryPayment';
import {
  changeCart,
  changeCartLate,
  goPaying,
  isLate,
  later,
  logInAs,
  methodsFor,
  openApp,
  restart,
  route,
  setOnline,
} from './app.fixture';
import { connectPlatform, openWorld, type Reply } from './platform.fixture';

// A guest, a network and a gateway that do whatever they can. The guest is honest: they know whether they have approved a
// payment, and never approve a second one for the same thing unless the app has said that the first was refused.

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
const oneOf = <Value>(random: Random, values: readonly Value[]) => values[Math.floor(random() * values.length)]!;

const { dispatch, getState } = store;
const state = () => getState().paymentState;
const modals = () => getState().uiModalsState;

/** Up to so long after a payment gateway and platform don't know of it, in milliseconds. */
const slowest = 40_000;
/** The same for a charge that asks nothing. */
const slowestCharge = 8000;

export interface Walk {
  world: World;
  random: Random;
  log: string[];
  /** Until when gateway and platform say "not yet". */
  silentUntil: number;
  hasApproved: boolean;
  /** The last press may have charged a card at once. */
  hasCharged: boolean;
  /** Until when a charge hangs on the phone. */
  hangsUntil: number;
  /** The guest doesn't know of it. */
  hasFriendPaid: boolean;
  /** The cart is for a table where the last party's bill is open. */
  isAtTable: boolean;
  /** Something was charged for a bill that had been closed by then. */
  hasPaidClosedBill: boolean;
}

export const settlePlatform = ({ world, silentUntil }: Pick<Walk, 'world' | 'silentUntil'>) => {
  const isSilent = Date.now() < silentUntil;
  const times = isSilent ? null : 0;
  world.state.payments.manners = { pending: times, hostedPending: times, unmade: times };
  if (!isSilent) catchUp(world);
};

export const latestTransaction = ({ world }: Pick<Walk, 'world'>) => world.state.payments.transactions.at(-1);

const approve = (walk: Walk, transaction: Transaction) => {
  walk.silentUntil = Date.now() + walk.random() * slowest;
  settlePlatform(walk);
  walk.hasApproved = true;
  pay(walk.world, transaction);
};

/** The guest decides at the gateway, which then tells the platform in its own time. */
const decide = (walk: Walk) => {
  const transaction = latestTransaction(walk);
  const choice = oneOf(walk.random, ['pays', 'pays', 'declines', 'does nothing'] as const);
  if (!transaction || (choice === 'pays' && walk.hasApproved)) return 'does nothing';
  if (transaction.state !== 'open') return transaction.state === 'paid' ? 'pays' : 'declines';
  if (choice === 'pays') approve(walk, transaction);
  if (choice === 'declines') refuse(walk.world, transaction);
  return choice;
};

const onPage = (walk: Walk): [string, AppThunk<unknown>] => {
  const { isReceipt } = state().processTransactionSuccessData ?? {};
  if (isReceipt) return ['receipt read', oneOf(walk.random, [completePage, failPage, losePage])()];
  const choice = decide(walk);
  if (choice === 'does nothing') return ['page closed', oneOf(walk.random, [cancelPage, losePage])()];
  const [word, ending] =
    choice === 'pays'
      ? oneOf(walk.random, [
          ['says so', completePage],
          ['hangs', askBehindPage],
          ['says that it has failed', failPage],
          ['lost', losePage],
          ['closed', cancelPage],
        ] as const)
      : oneOf(walk.random, [
          ['says so', failPage],
          ['lost', losePage],
          ['closed', cancelPage],
        ] as const);
  return [`guest ${choice}, page ${word}`, ending()];
};

const returnFromUpiApp = (walk: Walk) => {
  const choice = decide(walk);
  const app = document.querySelector<HTMLIFrameElement>('iframe[title="UPI app"]');
  window.dispatchEvent(new MessageEvent('message', { data: 'upi-app-left', source: app?.contentWindow }));
  return `guest ${choice} in the UPI app`;
};

/** The request still waits in the guest's UPI app, whatever they do here. */
const approveLate = (walk: Walk) => {
  const isWaiting = ({ method, state: decision }: Transaction) => method === 'UPI' && decision === 'open';
  const request = walk.world.state.payments.transactions.find(isWaiting);
  if (!request || walk.hasFriendPaid || walk.hasApproved || walk.hasCharged || walk.random() > 0.1) return undefined;
  approve(walk, request);
  return 'approves an old UPI request';
};

/** Somebody else settles the table while the guest chooses how to pay, and before any money of theirs has moved. */
const friendPays = (walk: Walk) => {
  const { world, silentUntil, hangsUntil } = walk;
  const { taken } = world.state.payments;
  const orders = world.state.guest.orders.filter(({ session }) => session);
  if (taken.length > 0 || Date.now() < Math.max(silentUntil, hangsUntil)) return undefined;
  settlePlatform(walk);
  pay(
    world,
    openTransaction(
      world,
      orders.map(({ order_id: id }) => ({ kind: 'order', id })),
    ),
  );
  walk.hasFriendPaid = true;
  return 'a friend pays';
};

/** The next party may be there at once. */
const closeBill = ({ world, random }: Walk) => {
  clearTable(world, 'RIVER1');
  if (random() < 0.5) return 'the staff closes the bill';
  world.state.tables.RIVER1!.current_session = { id: Date.now() };
  return 'the staff closes the bill, and others order at the table';
};

/** Whether the server thinks that the cart which is being paid for belongs to a party that has left. */
const isForClosedBill = ({ world }: Walk) => {
  const { cartId } = selectPayment(getState()) ?? {};
  const { session_id: session } = cartId ? cartWith(world, cartId) : {};
  return Boolean(session) && !isSameId(session, world.state.tables.RIVER1!.current_session?.id);
};

const reconnect = () => {
  setOnline(false);
  setTimeout(setOnline, 200, true);
  return 'the connection comes back';
};

type Alert = Parameters<typeof systemAlert.show>[0];
const alerts: Alert[] = [];

const answerAlert = (walk: Walk) => {
  const answer = oneOf(walk.random, alerts.shift()?.buttons ?? []);
  answer.onPress?.();
  return `answers "${answer.text}"`;
};

const isFree = () =>
  !selectIsPaymentBusy(getState()) &&
  !state().isInitiatingTransaction &&
  !selectMustSyncBeforePaying(getState()) &&
  hasOptions(state().paymentOptions);

/** What a guest could do now; nothing while all they can do is wait. */
const nextMove = (walk: Walk, flow: FlowName): string | undefined => {
  const run = (name: string, action: AppThunk<unknown>) => {
    void Promise.resolve(dispatch(action)).catch(() => {});
    return name;
  };
  if (alerts.length > 0) return answerAlert(walk);
  if (route() !== 'payment-option-screen') return undefined;
  if (walk.random() < 0.05) return reconnect();
  if (walk.random() < 0.03) {
    resetNavigationStack({ screenName: 'cart-detail' });
    return 'a message leads the guest away';
  }
  if (walk.random() < 0.05 && !modals().isShowPaymentWebViewModal)
    return run('a page that has closed says something', oneOf(walk.random, [completePage, failPage, losePage])());
  const isChoosing = !selectIsPaymentBusy(getState()) && !modals().isShowPaymentWebViewModal;
  if (flow === 'table' && isChoosing && walk.random() < 0.1) {
    const move = friendPays(walk);
    if (move) return move;
  }
  if (walk.isAtTable && isChoosing && !state().isInitiatingTransaction && walk.random() < 0.3) return closeBill(walk);
  const mayChange = isChoosing && !state().isInitiatingTransaction && !selectIsOutcomeUnknown(getState());
  if (flow === 'cart' && mayChange && !walk.hasApproved && selectHasCartItems(getState()) && walk.random() < 0.1)
    return changeCartLate(oneOf(walk.random, [1, 2, 3]));
  if (modals().isShowTransactionFailedModal) {
    const isRetrying = modals().showTwoButtons && walk.random() < 0.6;
    return isRetrying ? run('RETRY', retryPayment()) : run('TRY OTHERS', tryOtherOptions());
  }
  if (modals().isShowPaymentWebViewModal) return run(...onPage(walk));
  if (state().isCheckingUpiIntentPaymentState) return returnFromUpiApp(walk);
  if (isLate()) return walk.random() < 0.3 ? run('leaves', leavePayment()) : undefined;
  if (!isFree()) return undefined;
  const ways = methodsFor(flow).filter(([, { isUnasked }]) => !(isUnasked && walk.hasApproved));
  const [name, { start, isUnasked }] = oneOf(walk.random, ways);
  // Whatever was paid before has become known by now.
  settlePlatform(walk);
  walk.hasCharged = Boolean(isUnasked);
  if (isUnasked) walk.silentUntil = Date.now() + walk.random() * slowestCharge;
  return run(`pays by ${name}`, start());
};

const isAboutMoney = (path: string) => /(orders|\/order|process-transaction|status|-payment)(\?.*)?$/.test(path);
/** To refuse these is to say that nothing is paid. */
const isQuestion = (path: string) => /ccavenue|status|\/order|bill-payments/.test(path);
/** Their requests have no limit. */
const isCharge = (path: string) => /(orders|process-transaction|-payment)$/.test(path);
/** From then on the cart is paid for as it is: the hosted page charges without the phone. */
const bindsCart = (path: string) => isCharge(path) || path.endsWith('encrypt-request');
/** Up to so long they hang, in milliseconds. */
const slowestRequest = 150_000;
/** Up to so long an answer takes before the phone gives up, in milliseconds. */
const slowestAnswer = 19_000;
const replies: Reply[] = ['nothing', 'nothing, and the line stays open', 'page of a proxy', 'breakdown', 'refusal'];

/** The sheet says "failed", and not that nobody knows. */
const isToldOfFailure = () => {
  const { isShowTransactionFailedModal, transactionFailedMessage } = modals();
  return isShowTransactionFailedModal && !transactionFailedMessage && !selectUnconfirmed(getState());
};

/** The guest is asked for the money of an older cart than the one they hold. */
const isForOtherCart = () => {
  const { isHeld, cartId } = selectPayment(getState()) ?? {};
  const isAsked = modals().isShowPaymentWebViewModal || state().isCheckingUpiIntentPaymentState;
  return isAsked && isHeld && cartId !== getState().cartState.cartId;
};

/** What the guest is being charged for, or how much, is not what they saw at the press. */
const isOtherBill = ({ world }: Walk) => {
  const payment = selectPayment(getState());
  const isAtGateway = payment?.flow === 'cart' && payment.money === 'asked for' && payment.whoKnows !== 'order';
  if (!isAtGateway || !payment.isHeld || payment.isGivenUp) return false;
  const { cart_id: id, cart_items } = cartWith(world, payment.cartId ?? '');
  const [charged, wanted] = [cart_items, Object.values(payment.cart.items)].map((lines) =>
    lines.map(({ quantity }) => quantity),
  );
  return !isEqual(charged, wanted) || Number(payment.amount) !== owedFor(world, { kind: 'cart', id });
};

const faultsOf = (walk: Walk) => {
  const { complaints, lines } = booksOf(walk.world);
  // What a friend has paid for, the guest's own payment may well have failed.
  const isPaid = !walk.hasFriendPaid && lines.some(({ taken }) => taken.length > 0);
  const dinners = lines.filter(({ thing }) => thing.startsWith('cart')).flatMap(({ orders }) => orders);
  return [
    ...complaints,
    ...walk.world.requests.flatMap(({ refusal }) => refusal ?? []),
    ...(dinners.length > 1 ? [`${dinners.length} orders for one dinner`] : []),
    ...(isForOtherCart() ? ['another cart than the one on the phone is paid for'] : []),
    ...(isOtherBill(walk) ? ['another bill than the one that was shown is charged'] : []),
    ...(walk.hasPaidClosedBill ? ['a cart is charged for a bill that is closed'] : []),
    ...(isPaid && isToldOfFailure() ? ['"failed" is shown for something that is paid'] : []),
  ];
};

/** Who logs in as somebody else buys their own. */
const passes: FlowName[] = ['club', 'voucher'];

/** Where the guest has not got what they wanted yet, as far as the app tells, they go and pay for it. */
const wantsToPay = ({ world }: Walk, flow: FlowName) => {
  const { guest } = world.state;
  if (flow === 'cart') return selectHasCartItems(getState());
  if (flow === 'table') return getState().orderState.dineInOrders.some(({ paid_at }) => !paid_at);
  if (flow === 'voucher') return !guest.hasVoucherPass;
  return flow === 'bill' || !guest.isClubMember;
};

const walkOn = async (seed: number, flow: FlowName) => {
  const random = randomFrom(seed);
  const walk: Walk = {
    world: openWorld(),
    random,
    log: [],
    silentUntil: 0,
    hasApproved: false,
    hasCharged: false,
    hangsUntil: 0,
    hasFriendPaid: false,
    isAtTable: flow === 'cart' && seed % 2 === 1,
    hasPaidClosedBill: false,
  };
  const badness = oneOf(random, [0.1, 0.3, 0.6]);
  let isOver = false;
  const connect = () =>
    connectPlatform(walk.world, (path) => {
      settlePlatform(walk);
      if (isOver) return { reply: 'answer' };
      // Without their answers nobody can know that a friend has paid, or that the staff has closed the bill.
      if (walk.hasFriendPaid && path.includes('session-details')) return { reply: 'answer' };
      if (walk.isAtTable && path.includes('outlet-tables')) return { reply: 'answer' };
      if (walk.isAtTable && bindsCart(path) && isForClosedBill(walk)) walk.hasPaidClosedBill = true;
      if (isCharge(path) && random() < badness / 5) {
        const delay = random() * slowestRequest;
        walk.hangsUntil = Date.now() + delay;
        return { reply: 'answer', delay };
      }
      const lag = random() < badness / 3 ? random() * slowestAnswer : 0;
      if (random() > (isAboutMoney(path) ? badness : badness / 5)) return { reply: 'answer', lag };
      const reply = oneOf(random, replies);
      if (reply === 'refusal') return { reply: isQuestion(path) ? 'nothing' : reply, lag };
      return { reply, lag, hasArrived: random() < 0.6 };
    });
  alerts.length = 0;
  connect();
  openApp(walk.world, flow, walk.isAtTable);
  walk.log.push(`${flow}${walk.isAtTable ? ' at a table' : ''}, ${badness * 100} % of the requests fail`);

  const tell = (...faults: string[]) => {
    const { taken, transactions } = walk.world.state.payments;
    const money = process.env.WALK
      ? [JSON.stringify({ taken, transactions, ledger: getState().ledgerState }, null, 1)]
      : [];
    throw new Error([`Seed ${seed}:`, ...walk.log, ...faults, ...money].join('\n'));
  };
  const look = () => {
    const faults = faultsOf(walk);
    if (faults.length > 0) tell(...faults);
    if (isToldOfFailure()) walk.hasApproved = false;
  };
  const isPaying = () => route() === 'payment-option-screen';
  const isAway = () => ['home', 'cart-detail'].includes(String(route())) && wantsToPay(walk, flow);
  for (let step = 0; step < 30 && (isPaying() || isAway()); step += 1) {
    let move = approveLate(walk);
    if (move) walk.log.push(move);
    move = undefined;
    if (isPaying() && random() < 0.04) {
      restart(connect);
      move = 'ends the app and opens it again';
    } else if (isPaying()) await act(async () => void (move = nextMove(walk, flow)));
    else if (walk.isAtTable && random() < 0.4) {
      await act(async () => void dispatch(refreshTable()));
      move = 'home looks at the table';
    } else if (random() < 0.5) await act(async () => void dispatch(checkOpenCartPayments()));
    else {
      // Who knows that they have paid changes nothing any more, unless the app keeps the paid copy by itself.
      const mayChange = flow === 'cart' && (!walk.hasApproved || selectMayHaveBeenPaid(getState()));
      if (mayChange && random() < 0.4) walk.log.push(changeCart(walk.world, oneOf(random, [1, 2, 3])));
      if (!passes.includes(flow) && random() < 0.2) walk.log.push(logInAs(walk.world, oneOf(random, [501, 4711])));
      goPaying(walk.world, flow);
      move = 'goes paying again';
    }
    if (move) walk.log.push(move);
    look();
    await later(oneOf(random, [500, 3500, 9000, 30_000]));
    look();
  }

  // The network is back, and everybody has had their minute, also who was waiting for a request that hung.
  isOver = true;
  await later(slowestRequest + 120_000);
  const { isShowTransactionFailedModal, isShowPaymentWebViewModal } = modals();
  // The ways to pay are loaded, and a wallet is opened, before anything is paid: a refusal is told whenever it comes.
  const meansMoves = ['pays by wallet', 'the connection comes back'];
  const isAboutMeans = walk.log.slice(-3).some((move) => meansMoves.includes(move));
  if (isShowTransactionFailedModal && !selectPayment(getState()) && !isAboutMeans)
    tell('a sheet is about no payment any more');
  if (isShowPaymentWebViewModal && !isPaying()) tell('a page lies over another screen');
  const hasWayOut = isShowTransactionFailedModal || isShowPaymentWebViewModal || isLate() || alerts.length > 0;
  if (selectIsPaymentBusy(getState()) && !hasWayOut) tell('the guest waits for ever');
  catchUp(walk.world);
  await act(async () => void dispatch(fetchActiveOrders()));
  await act(async () => void dispatch(checkOpenCartPayments()));
  await later(10_000);
  look();
  for (const { thing, taken, orders } of booksOf(walk.world).lines.filter((line) => line.thing.startsWith('cart'))) {
    if (taken.length > 0 && orders.length === 0) tell(`${thing} is paid without an order`);
    if (orders.length > 0 && getState().cartState.cartId) tell(`${thing} has become an order, and is still in the app`);
  }
  if (process.env.WALK) process.stdout.write(`${walk.log.join('\n')}\n${JSON.stringify(booksOf(walk.world))}\n`);
};

/** How many walks: some in every run, many by hand (WALKS=2000). WALK takes one again by its seed. */
const walks = Number(process.env.WALKS ?? 60);
const [first, last] = process.env.WALK
  ? [Number(process.env.WALK), Number(process.env.WALK)]
  : [Number(process.env.FROM ?? 1), walks];

/** Takes those whose turn it is, so that they can be shared out. */
export const runRandomWalks = (flow: FlowName, isMine: (seed: number) => boolean) => {
  beforeEach(() => {
    jest.useFakeTimers({ now: new Date('2027-03-05T13:00:00+05:30') });
    jest.spyOn(systemAlert, 'show').mockImplementation((alert) => void alerts.push(alert));
  });
  afterEach(() => {
    cleanup();
    jest.useRealTimers();
  });
  test(`${flow}: charged once, never told "failed" after paying, and what was paid for is there`, async () => {
    const faults: string[] = [];
    for (let seed = first; seed <= last; seed += 1) {
      if (isMine(seed)) await walkOn(seed, flow).catch((error: Error) => faults.push(error.message));
      cleanup();
    }
    if (faults.length > 0) throw new Error(faults.join('\n\n'));
  }, 3_600_000);
};
