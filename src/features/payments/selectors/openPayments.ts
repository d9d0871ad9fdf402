import type { Purchase } from '@/constants/records/purchase';
import { type Payment, selectOpenPayments, selectPayment } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import { isPass } from '../rules/flows';
import { isSamePurchase, lacksCart } from '../rules/purchase';
import { isFollowed, isRecent } from '../rules/timeouts';
import { selectOwnsPass } from './ownsPass';
import { purchaseOf } from './purchaseOf';

/** Once it is over, the next one is for something else: a cart has become an order, a guest eats again. */
const isStillMeant = (payment: Payment) => {
  if (payment.flow === 'cart') return payment.isHeld;
  return payment.flow !== 'bill' || isRecent(payment);
};

/** Earlier payments for the same thing that may have gone through, or have. */
export const earlierPayments = (state: RootState, purchase: Purchase & { id?: string }) =>
  selectOpenPayments(state).filter(
    (each) => each.id !== purchase.id && isSamePurchase(each, purchase) && isStillMeant(each),
  );

/** Where there is no cart: the one that was to be paid not long ago. It is an order by now, or will be. */
export const selectBoughtCart = (state: RootState) =>
  lacksCart(purchaseOf(state))
    ? state.ledgerState.payments.findLast((each) => each.flow === 'cart' && isRecent(each))
    : undefined;

/** What the guest has by now. A cart that has become an order is no longer held. */
const isBought = (state: RootState, { flow, isHeld }: Payment) =>
  flow === 'cart' ? !isHeld : isPass(flow) && selectOwnsPass(state, flow);

/**
 * Nobody may read that this one has failed: it, or an earlier one for the same thing, may have gone through. Those that the
 * guest says they have not paid come last.
 */
export const selectUnconfirmed = (state: RootState) => {
  const payment = selectPayment(state);
  if (payment && (payment.money !== 'settled' || isBought(state, payment))) return payment;
  const earlier = earlierPayments(state, payment ?? purchaseOf(state));
  return earlier.findLast(({ isGivenUp }) => !isGivenUp) ?? earlier.at(-1) ?? selectBoughtCart(state);
};

/** An order that is paid later asks no bank, and neither does what was lost on its way there. */
const hasReachedBank = ({ whoKnows, transactionId, endedAt }: Payment) =>
  whoKnows !== 'order' && Boolean(transactionId ?? endedAt);

/** What was refused is this one: for an earlier one that the guest says they have not paid nobody has to wait. */
export const selectIsDeclined = (state: RootState) => {
  const payment = selectPayment(state);
  const { id, isDeclined, isGivenUp } = selectUnconfirmed(state) ?? {};
  return Boolean(isDeclined || (isGivenUp && payment && id !== payment.id && hasReachedBank(payment)));
};

/** The payment that is under way has its own questions. */
export const selectOpenCartPayments = (state: RootState) =>
  selectOpenPayments(state).filter(({ flow, id }) => flow === 'cart' && id !== selectPayment(state)?.id);

/** Carts that may have been paid for not long ago, while nobody has said whether they become orders. */
export const selectHasOpenCartPayments = (state: RootState) => selectOpenCartPayments(state).some(isFollowed);
