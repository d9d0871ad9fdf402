import { act, cleanup } from '@testing-library/react';
import { isEqual } from 'es-toolkit/predicate/isEqual';
import type { FlowName } from '@/constants/records/purchase';
import { isSameId } from '@/constants/serverValues';
import { loadTable } from '@/features/dine-in/actions/loadTable';
import { fetchActiveOrders } from '@/features/orders/actions/fetchActiveOrders';
import { systemAlert } from '@/platform/systemAlert';
import { resetNavigationStack } from '@/shell/navigationRef';
import { selectHasCartItems, selectMayHaveBeenPaid } from '@/store/slices/cartState';
import { selectCurrentPayment } from '@/store/slices/ledgerState';
import { store } from '@/store/store';
import type { AppThunk } from '@/store/thunk';
import { cartWith } from '../../../../../stand-in/carts/carts';
import { clearTable } from '../../../../../stand-in/orders/sessions';
import { booksOf } from '../../../../../stand-in/payments/books';
import { owedFor } from '../../../../../stand-in/payments/purchases';
import { catchUp, openTransaction, pay, refuse, type Transaction } from '../../../../../stand-in/payments/transactions';
import type { World } from '../../../../../stand-in/worlds';
import { hasOptions } from '../../rules/optionList';
import { selectUnconfirmedPayment } from '../../selectors/openPayments';
import { selectIsOutcomeUnknown, selectIsPaymentBusy } from '../../selectors/paymentInProgress';
import { selectMustSyncBeforePaying } from '../../selectors/selectMustSyncBeforePaying';
import { checkOpenCartPayments } from '../checkOpenCartPayments';
import { cancelPage, closeBrokenPage, completePage, completePageIfPaid, failPage } from '../gatewayPage';
import { leavePayment } from '../leavePayment';
import { retryPayment, tryOtherOptions } from '../retryPayment';
import {
  changeCart,
  changeCartLate,
  isLate,
  later,
  logInAs,
  methodsFor,
  openApp,
  openPaymentScreen,
  restart,
  route,
  setOnline,
} from './app.fixture';
import { connectPlatform, openWorld, type Reply } from './platform.fixture';

// Simulates a guest, a network and a gateway that behave at random. The guest is honest: they know whether they have
// approved a payment, and never approve a second one for the same thing unless the app has said that the first was
// refused.

type Random = () => number;
/** Returns the same sequence of numbers for the same seed. */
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

/** The longest time until the gateway and the platform confirm an approved payment, in milliseconds. */
const slowestConfirmation = 40_000;
/** The longest time until the gateway and the platform confirm a charge that needs no approval, in milliseconds. */
const slowestChargeConfirmation = 8000;

export interface Walk {
  world: World;
  random: Random;
  log: string[];
  /** Until this time, the gateway and the platform answer "not yet". */
  silentUntil: number;
  hasApproved: boolean;
  /** The last press may have charged the guest without any approval. */
  hasCharged: boolean;
  /** The guest has paid, but pressed a method that charges at once. Only the app's last check can prevent that. */
  needsLastCheck: boolean;
  /** Until this time, a charge may still be on its way to the platform. */
  hangsUntil: number;
  /** A friend has paid for the table, and the guest doesn't know. */
  hasFriendPaid: boolean;
  /** The cart is for a table where the previous party's bill is still open. */
  isAtTable: boolean;
  /** A cart was charged for a bill that staff had already closed. */
  hasPaidClosedBill: boolean;
  /** Payment methods or a wallet failed to load after the last press. The payment-failed sheet may be about that. */
  hasMethodFailed: boolean;
}

export const updatePlatformSilence = ({ world, silentUntil }: Pick<Walk, 'world' | 'silentUntil'>) => {
  const isSilent = Date.now() < silentUntil;
  const times = isSilent ? Infinity : 0;
  world.state.payments.confirmAfter = { gateway: times, hostedGateway: times, platform: times };
  if (!isSilent) catchUp(world);
};

export const latestTransaction = ({ world }: Pick<Walk, 'world'>) => world.state.payments.transactions.at(-1);

const approve = (walk: Walk, transaction: Transaction) => {
  walk.silentUntil = Date.now() + walk.random() * slowestConfirmation;
  updatePlatformSilence(walk);
  walk.hasApproved = true;
  pay(walk.world, transaction);
};

/** The guest approves or declines the latest transaction, or ignores it. */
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
  if (isReceipt) return ['receipt read', oneOf(walk.random, [completePage, failPage, closeBrokenPage])()];
  const choice = decide(walk);
  if (choice === 'does nothing') return ['page closed', oneOf(walk.random, [cancelPage, closeBrokenPage])()];
  const [word, ending] =
    choice === 'pays'
      ? oneOf(walk.random, [
          ['says so', completePage],
          ['hangs', completePageIfPaid],
          ['says that it has failed', failPage],
          ['lost', closeBrokenPage],
          ['closed', cancelPage],
        ] as const)
      : oneOf(walk.random, [
          ['says so', failPage],
          ['lost', closeBrokenPage],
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

/** An old request stays open in the guest's UPI app, so they can approve it at any time. */
const approveLate = (walk: Walk) => {
  const isWaiting = ({ method, state: decision }: Transaction) => method === 'UPI' && decision === 'open';
  const request = walk.world.state.payments.transactions.find(isWaiting);
  if (!request || walk.hasFriendPaid || walk.hasApproved || walk.hasCharged || walk.random() > 0.1) return undefined;
  approve(walk, request);
  return 'approves an old UPI request';
};

/**
 * A friend pays for the table while the guest is choosing a payment method. Skipped if a payment has gone through or
 * still may.
 */
const friendPays = (walk: Walk) => {
  const { world, silentUntil, hangsUntil } = walk;
  const { taken } = world.state.payments;
  const orders = world.state.guest.orders.filter(({ session }) => session);
  if (taken.length > 0 || Date.now() < Math.max(silentUntil, hangsUntil)) return undefined;
  updatePlatformSilence(walk);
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

/** Staff close the table's bill. Half of the time, the next party orders at once. */
const closeBill = ({ world, random }: Walk) => {
  clearTable(world, 'RIVER1');
  if (random() < 0.5) return 'the staff closes the bill';
  world.state.tables.RIVER1!.current_session = { id: Date.now() };
  return 'the staff closes the bill, and others order at the table';
};

/** True if the cart that the guest is paying for still belongs to a closed bill on the server. */
const isForClosedBill = ({ world }: Walk) => {
  const { cartId } = selectCurrentPayment(getState()) ?? {};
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

const canStartPayment = () =>
  !selectIsPaymentBusy(getState()) &&
  !state().isInitiatingTransaction &&
  !selectMustSyncBeforePaying(getState()) &&
  hasOptions(state().paymentOptions);

/** Lets the guest do something that is possible now. Returns `undefined` if they can only wait. */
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
    return 'a push message opens the cart';
  }
  if (walk.random() < 0.05 && !modals().isShowPaymentWebViewModal)
    return run('a closed page sends a message', oneOf(walk.random, [completePage, failPage, closeBrokenPage])());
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
  if (!canStartPayment()) return undefined;
  const isUnconfirmed = walk.hasApproved && Date.now() < walk.silentUntil;
  const methods = methodsFor(flow).filter(([, { isUnasked }]) => !(isUnasked && isUnconfirmed));
  const [name, { start, isUnasked }] = oneOf(walk.random, methods);
  // Let the platform confirm earlier payments first, if it is no longer silent.
  updatePlatformSilence(walk);
  walk.hasCharged = Boolean(isUnasked);
  walk.needsLastCheck = walk.hasCharged && walk.hasApproved;
  walk.hasMethodFailed = false;
  if (isUnasked && !walk.hasApproved) walk.silentUntil = Date.now() + walk.random() * slowestChargeConfirmation;
  return run(`pays by ${name}`, start());
};

const isAboutMoney = (path: string) => /(orders|\/order|process-transaction|status|-payment)(\?.*)?$/.test(path);
/** Requests that check a payment. A refusal would wrongly mean that nothing was paid, so these never get one. */
const isQuestion = (path: string) => /ccavenue|status|\/order|bill-payments/.test(path);
/** Requests that load the gateway's methods or open a transaction, which is also necessary for linking a wallet. */
const isAboutMethods = (path: string) => /fetch-payment-option|initiate-transaction/.test(path);
/** Requests that charge the guest. These may hang for longer than others. */
const isCharge = (path: string) => /(orders|process-transaction|-payment)$/.test(path);
/** Requests after which the cart can be charged. The gateway's own page only needs `encrypt-request`. */
const bindsCart = (path: string) => isCharge(path) || path.endsWith('encrypt-request');
/** The longest time that a charge takes to reach the platform, in milliseconds. */
const slowestRequest = 150_000;
/** The longest time that a response takes, in milliseconds. Just below the app's timeout. */
const slowestAnswer = 19_000;
const replies: Reply[] = ['network error', 'timeout', 'proxy page', 'server error', 'refusal'];

/** True if the sheet says that the payment has failed, not just that it is unconfirmed. */
const isToldOfFailure = () => {
  const { isShowTransactionFailedModal, transactionFailedMessage } = modals();
  return isShowTransactionFailedModal && !transactionFailedMessage && !selectUnconfirmedPayment(getState());
};

/** True if the guest is asked to pay for an older cart than the one on the phone. */
const isForOtherCart = () => {
  const { isHeld, cartId } = selectCurrentPayment(getState()) ?? {};
  const isAsked = modals().isShowPaymentWebViewModal || state().isCheckingUpiIntentPaymentState;
  return isAsked && isHeld && cartId !== getState().cartState.cartId;
};

/** True if the dishes or the amount being charged differ from what the guest saw when pressing the button. */
const isOtherBill = ({ world }: Walk) => {
  const payment = selectCurrentPayment(getState());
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
  // If a friend has paid, the guest's own payment may really have failed.
  const isPaid = !walk.hasFriendPaid && lines.some(({ taken }) => taken.length > 0);
  const dinners = lines.filter(({ purchase }) => purchase.startsWith('cart')).flatMap(({ orders }) => orders);
  return [
    ...complaints,
    ...walk.world.requests.flatMap(({ refusal }) => refusal ?? []),
    ...(dinners.length > 1 ? [`${dinners.length} orders for one dinner`] : []),
    ...(isForOtherCart() ? ['the guest is asked to pay for an old cart'] : []),
    ...(isOtherBill(walk) ? ['the charge differs from the amount or dishes on screen'] : []),
    ...(walk.hasPaidClosedBill ? ['a cart is charged for a closed bill'] : []),
    ...(isPaid && isToldOfFailure() ? ['"failed" is shown for something that is paid'] : []),
  ];
};

/** Passes belong to the guest, not to the phone, so walks that buy one don't switch to another guest. */
const passes: FlowName[] = ['club', 'voucher'];

/** True if the guest doesn't have what they want to buy yet. A bill can be paid any number of times. */
const wantsToPay = ({ world }: Walk, flow: FlowName) => {
  const { guest } = world.state;
  if (flow === 'cart') return selectHasCartItems(getState());
  if (flow === 'table') return getState().orderState.dineInOrders.some(({ paid_at }) => !paid_at);
  if (flow === 'voucher') return !guest.hasVoucherPass;
  return flow === 'bill' || !guest.isClubMember;
};

const runWalk = async (seed: number, flow: FlowName) => {
  const random = randomFrom(seed);
  const walk: Walk = {
    world: openWorld(),
    random,
    log: [],
    silentUntil: 0,
    hasApproved: false,
    hasCharged: false,
    needsLastCheck: false,
    hangsUntil: 0,
    hasFriendPaid: false,
    isAtTable: flow === 'cart' && seed % 2 === 1,
    hasPaidClosedBill: false,
    hasMethodFailed: false,
  };
  const failureRate = oneOf(random, [0.1, 0.3, 0.6]);
  let isOver = false;
  const connect = () =>
    connectPlatform(walk.world, (path) => {
      updatePlatformSilence(walk);
      if (isOver || (walk.needsLastCheck && isQuestion(path))) return { reply: 'answer' };
      // These requests always succeed, because nothing else tells the app that a friend has paid or the bill is closed.
      if (walk.hasFriendPaid && path.includes('session-details')) return { reply: 'answer' };
      if (walk.isAtTable && path.includes('outlet-tables')) return { reply: 'answer' };
      if (walk.isAtTable && bindsCart(path) && isForClosedBill(walk)) walk.hasPaidClosedBill = true;
      if (isCharge(path) && random() < failureRate / 5) {
        const delay = random() * slowestRequest;
        walk.hangsUntil = Date.now() + delay;
        return { reply: 'answer', delay };
      }
      const lag = random() < failureRate / 3 ? random() * slowestAnswer : 0;
      if (random() > (isAboutMoney(path) ? failureRate : failureRate / 5)) return { reply: 'answer', lag };
      const reply = oneOf(random, replies);
      if (isAboutMethods(path) && !selectCurrentPayment(getState())) walk.hasMethodFailed = true;
      if (reply === 'refusal') return { reply: isQuestion(path) ? 'network error' : reply, lag };
      return { reply, lag, isProcessed: random() < 0.6 };
    });
  alerts.length = 0;
  connect();
  openApp(walk.world, flow, walk.isAtTable);
  walk.log.push(`${flow}${walk.isAtTable ? ' at a table' : ''}, ${failureRate * 100} % of the requests fail`);

  const fail = (...faults: string[]) => {
    const { taken, transactions } = walk.world.state.payments;
    const money = process.env.WALK
      ? [JSON.stringify({ taken, transactions, ledger: getState().ledgerState }, null, 1)]
      : [];
    throw new Error([`Seed ${seed}:`, ...walk.log, ...faults, ...money].join('\n'));
  };
  const checkForFaults = () => {
    const faults = faultsOf(walk);
    if (faults.length > 0) fail(...faults);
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
      move = 'restarts the app';
    } else if (isPaying()) await act(async () => void (move = nextMove(walk, flow)));
    else if (walk.isAtTable && random() < 0.4) {
      await act(async () => void dispatch(loadTable()));
      move = 'home refreshes the table';
    } else if (random() < 0.5) await act(async () => void dispatch(checkOpenCartPayments()));
    else {
      // After an approval, only change the cart if the app knows that it may have been paid for. Only then does the app
      // leave the server's copy as it is.
      const mayChange = flow === 'cart' && (!walk.hasApproved || selectMayHaveBeenPaid(getState()));
      if (mayChange && random() < 0.4) walk.log.push(changeCart(walk.world, oneOf(random, [1, 2, 3])));
      if (!passes.includes(flow) && random() < 0.2) walk.log.push(logInAs(walk.world, oneOf(random, [501, 4711])));
      openPaymentScreen(walk.world, flow);
      move = 'goes to pay again';
    }
    if (move) walk.log.push(move);
    checkForFaults();
    await later(oneOf(random, [500, 3500, 9000, 30_000]));
    checkForFaults();
  }

  // The network works again. Wait until every hanging request and every timeout has ended.
  isOver = true;
  await later(slowestRequest + 120_000);
  const { isShowTransactionFailedModal, isShowPaymentWebViewModal } = modals();
  if (isShowTransactionFailedModal && !selectCurrentPayment(getState()) && !walk.hasMethodFailed)
    fail('the failed sheet is open without a payment');
  if (isShowPaymentWebViewModal && !isPaying()) fail('a gateway page covers another screen');
  const hasWayOut = isShowTransactionFailedModal || isShowPaymentWebViewModal || isLate() || alerts.length > 0;
  if (selectIsPaymentBusy(getState()) && !hasWayOut) fail('the guest is stuck in a loading state');
  catchUp(walk.world);
  await act(async () => void dispatch(fetchActiveOrders()));
  await act(async () => void dispatch(checkOpenCartPayments()));
  await later(10_000);
  checkForFaults();
  for (const { purchase, taken, orders } of booksOf(walk.world).lines.filter((line) =>
    line.purchase.startsWith('cart'),
  )) {
    if (taken.length > 0 && orders.length === 0) fail(`${purchase} is paid without an order`);
    if (orders.length > 0 && getState().cartState.cartId)
      fail(`${purchase} has become an order, but is still on the phone`);
  }
  if (process.env.WALK) process.stdout.write(`${walk.log.join('\n')}\n${JSON.stringify(booksOf(walk.world))}\n`);
};

/** WALKS=2000 runs more walks than the default, FROM skips the first seeds, and WALK repeats a single seed. */
const walks = Number(process.env.WALKS ?? 60);
const [first, last] = process.env.WALK
  ? [Number(process.env.WALK), Number(process.env.WALK)]
  : [Number(process.env.FROM ?? 1), walks];

/** Runs the walks that `isMine` selects. Each flow has a test file of its own, so that they run in parallel. */
export const runRandomWalks = (flow: FlowName, isMine: (seed: number) => boolean) => {
  beforeEach(() => {
    jest.useFakeTimers({ now: new Date('2027-03-05T13:00:00+05:30') });
    jest.spyOn(systemAlert, 'show').mockImplementation((alert) => void alerts.push(alert));
  });
  afterEach(() => {
    cleanup();
    jest.useRealTimers();
  });
  test(`random payments (${flow}) charge the guest once, and the guest gets what they paid for`, async () => {
    const faults: string[] = [];
    for (let seed = first; seed <= last; seed += 1) {
      if (isMine(seed)) await runWalk(seed, flow).catch((error: Error) => faults.push(error.message));
      cleanup();
    }
    if (faults.length > 0) throw new Error(faults.join('\n\n'));
  }, 3_600_000);
};
