import type { Purchase } from '@/constants/records/purchase';
import { type Payment, selectCurrentPayment, selectOpenPayments } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import { isPass } from '../rules/flows';
import { isSamePurchase, lacksCart } from '../rules/purchase';
import { isRecent, isWorthPolling } from '../rules/timeouts';
import { purchaseOf } from './purchaseOf';
import { selectOwnsPass } from './selectOwnsPass';

/**
 * False if the cart is no longer on the phone, or if the payment for a bill is more than an hour old, because the next
 * payment must then be for something new.
 */
const isStillRelevant = (payment: Payment) => {
  if (payment.flow === 'cart') return payment.isHeld;
  return payment.flow !== 'bill' || isRecent(payment);
};

/** Earlier payments that may have gone through, and were for the same thing as `purchase`. */
export const earlierPayments = (state: RootState, purchase: Purchase & { id?: string }) =>
  selectOpenPayments(state).filter(
    (each) => each.id !== purchase.id && isSamePurchase(each, purchase) && isStillRelevant(each),
  );

/** If there is no cart, returns the last cart payment of the past hour. That cart has probably become an order. */
export const selectBoughtCartPayment = (state: RootState) =>
  lacksCart(purchaseOf(state))
    ? state.ledgerState.payments.findLast((each) => each.flow === 'cart' && isRecent(each))
    : undefined;

/**
 * True if the guest already has what they paid for. `isHeld` becomes false once a cart has been paid for or
 * ordered. Payments for tables and bills don't matter here, because they are no longer current once they have
 * succeeded.
 */
const isDelivered = (state: RootState, { flow, isHeld }: Payment) =>
  flow === 'cart' ? !isHeld : isPass(flow) && selectOwnsPass(state, flow);

/**
 * The current payment or an earlier one for the same thing, if it may have gone through. While there is one, the
 * guest must not read "failed". Among earlier payments, those that the guest hasn't given up come first.
 */
export const selectUnconfirmedPayment = (state: RootState) => {
  const payment = selectCurrentPayment(state);
  // If a settled payment hasn't brought the guest anything, it has failed or was never charged.
  if (payment && (payment.money !== 'settled' || isDelivered(state, payment))) return payment;
  const earlier = earlierPayments(state, payment ?? purchaseOf(state));
  return earlier.findLast(({ isGivenUp }) => !isGivenUp) ?? earlier.at(-1) ?? selectBoughtCartPayment(state);
};

/** False for orders without an online payment, and for payments that failed before they reached the bank. */
const hasReachedBank = ({ whoKnows, transactionId, endedAt }: Payment) =>
  whoKnows !== 'order' && Boolean(transactionId ?? endedAt);

/**
 * True if the sheet should say that the bank hasn't approved the payment. Either the gateway's page reported a failure,
 * or the payment was refused and only an earlier one that the guest has given up is still unconfirmed.
 */
export const selectIsDeclined = (state: RootState) => {
  const unconfirmed = selectUnconfirmedPayment(state);
  if (!unconfirmed) return false;
  const current = selectCurrentPayment(state);
  // If another payment is the unconfirmed one, the current one has failed.
  const wasCurrentRefused = current !== undefined && current.id !== unconfirmed.id && hasReachedBank(current);
  return Boolean(unconfirmed.isDeclined || (unconfirmed.isGivenUp && wasCurrentRefused));
};

/** Leaves out the current payment, because the app checks that one separately. */
export const selectOpenCartPayments = (state: RootState) =>
  selectOpenPayments(state).filter(({ flow, id }) => flow === 'cart' && id !== selectCurrentPayment(state)?.id);

/** True while the home screen has to keep checking whether a cart has become an order. */
export const selectHasOpenCartPayments = (state: RootState) => selectOpenCartPayments(state).some(isWorthPolling);
