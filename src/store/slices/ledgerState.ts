import type { Purchase } from '@/constants/records/purchase';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { serverNow } from '@/platform/serverClock';
import type { RootState } from '../state';
import type { OfferPayloads } from './offerState';
import { reducerOf } from './reducerOf';
import { selectUserData, type UserPayloads } from './userState';

/**
 * A payment, from the press until what was bought is there. Requests, questions, sheet, receipt, "Retry", a restart and
 * home read it, so it is plain data. A card's number never gets here.
 */
export interface Payment extends Purchase {
  id: string;
  /** Counts how often the guest has taken it up: whoever followed it before they left must not go on for them. */
  visit: number;
  guestId?: ServerId;
  /** By the server's clock, in milliseconds since 1970. */
  pressedAt: number;
  /** "asked for": it may have moved. "taken": somebody who knows has said so, and only what was bought is missing. */
  money: 'settled' | 'asked for' | 'taken';
  /** Who is asked for it: the gateway, the check of what is bought, or the server for the order of a cart. */
  whoKnows: 'gateway' | 'flow' | 'order';
  /** The guest had nothing to approve after the press, so they can't know whether it went through. */
  isUnasked?: boolean;
  /** When the phone's own request for such a charge has ended, by the server's clock; null until then. */
  endedAt?: number | null;
  /** The gateway's page has said no. It may say so as well while the gateway still waits for the bank. */
  isDeclined?: boolean;
  /** The guest has said that they have not paid. */
  isGivenUp?: boolean;
  /** The server has said that the paid cart becomes no order. */
  isOrderRefused?: boolean;
  /** It is for the cart on this phone, whatever was changed in it: only an order ends that. */
  isHeld: boolean;
}

export interface LedgerState {
  payments: Payment[];
}

export interface LedgerPayloads
  extends
    Pick<OfferPayloads, 'FETCH_VOUCHER_CUSTOMER_DETAIL_COMPLETED'>,
    Pick<UserPayloads, 'FETCH_MEMBERSHIP_DATA_COMPLETE'> {
  PAYMENT_STARTED: Payment;
  PAYMENT_NOTED: Partial<Payment> & Pick<Payment, 'id'>;
  CART_HAS_BECOME_ORDER: undefined;
}

const flowNames: readonly Purchase['flow'][] = ['table', 'bill', 'club', 'voucher', 'cart'];

const initialState: LedgerState = { payments: [] };

export const storedKeys = ['payments'] as const satisfies readonly (keyof LedgerState)[];

/** By then every gateway has settled what it has taken, in milliseconds. */
const longestOpen = 24 * 60 * 60_000;

const change = (payments: Payment[], isMeant: (payment: Payment) => boolean, news: Partial<Payment>) => ({
  payments: payments.some(isMeant) ? payments.map((each) => (isMeant(each) ? { ...each, ...news } : each)) : payments,
});

/** A pass that the platform shows is delivered: once it has ended, the guest may buy the next one. */
const deliver = ({ payments }: LedgerState, pass: Purchase['flow']) =>
  change(payments, ({ flow, money }) => flow === pass && money !== 'settled', { money: 'settled' });

export const ledgerState = reducerOf<LedgerState, LedgerPayloads>(
  initialState,
  {
    // Settled ones stay as long: a receipt that was shown must not be taken for that of the next bill.
    PAYMENT_STARTED: ({ payments }, payment) => ({
      payments: [...payments.filter(({ pressedAt }) => payment.pressedAt - pressedAt < longestOpen), payment],
    }),
    PAYMENT_NOTED: ({ payments }, { id, ...news }) => change(payments, (each) => each.id === id, news),
    CART_HAS_BECOME_ORDER: ({ payments }) => change(payments, ({ isHeld }) => isHeld, { isHeld: false }),
    FETCH_VOUCHER_CUSTOMER_DETAIL_COMPLETED: (state, owned) => (owned?.membership ? deliver(state, 'voucher') : {}),
    FETCH_MEMBERSHIP_DATA_COMPLETE: (state, { days_until_expiry: days }) =>
      Number(days) > 0 ? deliver(state, 'club') : {},
  },
  (state, key, stored) => {
    if (key !== 'ledgerState' || !stored) return state;
    const { payments = [] } = stored as Partial<LedgerState>;
    const known = payments.filter((each) => each?.id && flowNames.includes(each.flow));
    // No request outlives the app that has sent it.
    return { payments: known.map((each) => (each.endedAt === null ? { ...each, endedAt: undefined } : each)) };
  },
);

const isOpen = ({ money, pressedAt }: Payment) => money !== 'settled' && serverNow() - pressedAt < longestOpen;

/**
 * Money may have moved, or has, while what was bought is not there yet. The cart on this phone, tables and bills are
 * anybody's who is logged in; paid carts and passes are their guest's.
 */
export const selectOpenPayments = (state: RootState) => {
  const guestId = selectUserData(state)?.id;
  const isOwn = ({ isHeld, flow, guestId: payer }: Payment) =>
    isHeld || flow === 'table' || flow === 'bill' || isSameId(payer, guestId);
  return state.ledgerState.payments.filter((each) => isOpen(each) && isOwn(each));
};

const isTaken = (flow: Purchase['flow']) => (each: Payment) => each.flow === flow && each.money === 'taken';

/** Paid for, while the platform has not written it down yet. */
export const selectIsAwaited = (state: RootState, flow: Purchase['flow']) =>
  selectOpenPayments(state).some(isTaken(flow));
/** Paid online, and not yet an order. The list is a new one each time. */
export const selectPaidCartPayments = (state: RootState) =>
  selectOpenPayments(state).filter((each) => isTaken('cart')(each) && each.whoKnows !== 'order');

/** Bills whose receipts the guest has seen. The list is a new one each time. */
export const selectShownBills = ({ ledgerState }: RootState) =>
  ledgerState.payments.flatMap(({ customerBillPaymentDetail: bill }) => (bill?.paid_at ? bill : []));

/** The one that is under way; every reset of the payment state ends it. */
export const selectPayment = ({ ledgerState, paymentState }: RootState) =>
  ledgerState.payments.find(({ id }) => id === paymentState.paymentMethodData.paymentId);
