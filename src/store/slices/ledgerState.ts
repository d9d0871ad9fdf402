import type { FlowName, Purchase } from '@/constants/records/purchase';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { serverNow } from '@/platform/serverClock';
import type { RootState } from '../state';
import type { OfferPayloads } from './offerState';
import { reducerOf } from './reducerOf';
import { selectUserData, type UserPayloads } from './userState';

/**
 * A payment, from pressing the pay button until the guest has what they paid for. It is stored on the phone, so it only
 * contains plain data, and never a card number.
 *
 * The usual course of an online payment for a cart:
 * 1. The guest presses the pay button. Nothing has been charged yet: `money: 'settled'`, `isHeld: true`.
 * 2. From now on, the guest may be charged: `money: 'asked for'`.
 * 3. The payment is confirmed, and the phone's cart is cleared: `money: 'taken'`, `isHeld: false`.
 * 4. The cart has become an order: `money: 'settled'`.
 *
 * If the payment fails, `money` goes from "asked for" back to "settled".
 */
export interface Payment extends Purchase {
  id: string;
  /** Goes up whenever the guest resumes the payment. Steps that began before that must not continue. */
  visit: number;
  guestId?: ServerId;
  /** When the guest pressed the pay button, in milliseconds since 1970 by the server's clock. */
  pressedAt: number;
  /** "settled" means that nothing is open: not charged yet, failed, or paid and delivered. It doesn't mean "paid". */
  money: 'settled' | 'asked for' | 'taken';
  /**
   * Who can tell whether the guest has paid: the payment gateway, or the platform's server ("flow" and "order").
   * "order" means that the cart was ordered without paying online.
   */
  whoKnows: 'gateway' | 'flow' | 'order';
  /** True if the guest didn't have to approve the payment, so they can't know whether it went through. */
  isUnasked?: boolean;
  /**
   * When the request for a charge without approval ended, by the server's clock. `null` while it is running.
   * `undefined` if there was no such request, or if the app was closed during it.
   */
  endedAt?: number | null;
  /** True if the gateway's page reported a failure. The bank may still accept the payment after that. */
  isDeclined?: boolean;
  /** True if the guest says that they haven't paid. */
  isGivenUp?: boolean;
  /** True if the server refuses to turn the paid cart into an order. */
  isOrderRefused?: boolean;
  /**
   * True if the payment is for the cart on this phone, even if that has changed since. False once the cart has been
   * paid for or ordered.
   */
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

const flowNames: readonly FlowName[] = ['table', 'bill', 'club', 'voucher', 'cart'];

const initialState: LedgerState = { payments: [] };

export const storedKeys = ['payments'] as const satisfies readonly (keyof LedgerState)[];

/** Gateways settle every payment within this time, in milliseconds. */
const maxOpenTime = 24 * 60 * 60_000;

/** If no payment matches, the list stays the same, so that it isn't stored again. */
const changePayments = (
  { payments }: LedgerState,
  isMatch: (payment: Payment) => boolean,
  changes: Partial<Payment>,
): Partial<LedgerState> =>
  payments.some(isMatch)
    ? { payments: payments.map((payment) => (isMatch(payment) ? { ...payment, ...changes } : payment)) }
    : {};

/** Called when the server shows that the guest has the pass, so that they can buy another one after it has expired. */
const markPassSettled = (state: LedgerState, pass: 'club' | 'voucher') =>
  changePayments(state, ({ flow, money }) => flow === pass && money !== 'settled', { money: 'settled' });

/** Restores the payments that were stored on the phone, except invalid ones. */
const restorePayments = (state: LedgerState, key: string, stored?: Partial<LedgerState>): LedgerState => {
  if (key !== 'ledgerState' || !stored) return state;
  const validPayments = (stored.payments ?? []).filter((payment) => payment?.id && flowNames.includes(payment.flow));
  return {
    payments: validPayments.map((payment) =>
      // A request that was running when the app was closed has ended, but nobody knows when.
      payment.endedAt === null ? { ...payment, endedAt: undefined } : payment,
    ),
  };
};

export const ledgerState = reducerOf<LedgerState, LedgerPayloads>(
  initialState,
  {
    // Settled payments stay for a day, too, so that an old receipt isn't mistaken for that of the next bill.
    PAYMENT_STARTED: ({ payments }, payment) => ({
      payments: [...payments.filter(({ pressedAt }) => payment.pressedAt - pressedAt < maxOpenTime), payment],
    }),
    PAYMENT_NOTED: (state, { id, ...changes }) => changePayments(state, (payment) => payment.id === id, changes),
    CART_HAS_BECOME_ORDER: (state) => changePayments(state, ({ isHeld }) => isHeld, { isHeld: false }),
    FETCH_VOUCHER_CUSTOMER_DETAIL_COMPLETED: (state, owned) =>
      owned?.membership ? markPassSettled(state, 'voucher') : {},
    FETCH_MEMBERSHIP_DATA_COMPLETE: (state, { days_until_expiry }) =>
      Number(days_until_expiry) > 0 ? markPassSettled(state, 'club') : {},
  },
  restorePayments,
);

const isOpen = ({ money, pressedAt }: Payment) => money !== 'settled' && serverNow() - pressedAt < maxOpenTime;

/**
 * Payments that may have gone through although the guest doesn't have what they paid for yet. Payments for passes and
 * paid carts are only included for the guest who made them. Payments for the cart on this phone, tables and bills are
 * included for everyone who uses the phone.
 */
export const selectOpenPayments = (state: RootState) => {
  const guestId = selectUserData(state)?.id;
  const concernsGuest = (payment: Payment) =>
    payment.isHeld || payment.flow === 'table' || payment.flow === 'bill' || isSameId(payment.guestId, guestId);
  return state.ledgerState.payments.filter((payment) => isOpen(payment) && concernsGuest(payment));
};

/** True if the guest has paid, but the server doesn't show what they bought yet. */
export const selectIsAwaitingPaidPurchase = (state: RootState, boughtFlow: FlowName) =>
  selectOpenPayments(state).some(({ flow, money }) => flow === boughtFlow && money === 'taken');

/** Carts that were paid for online, but aren't orders yet. Returns a new array each time. */
export const selectPaidCartPayments = (state: RootState) =>
  selectOpenPayments(state).filter(
    ({ flow, money, whoKnows }) => flow === 'cart' && money === 'taken' && whoKnows !== 'order',
  );

/** Bills whose receipts the guest has seen. Returns a new array each time. */
export const selectShownBills = ({ ledgerState }: RootState) =>
  ledgerState.payments.flatMap(({ customerBillPaymentDetail: bill }) => (bill?.paid_at ? bill : []));

/** The current payment. Resetting `paymentState` ends it. */
export const selectCurrentPayment = ({ ledgerState, paymentState }: RootState) =>
  ledgerState.payments.find(({ id }) => id === paymentState.paymentMethodData.paymentId);
