import type { Purchase } from '@/constants/records/purchase';
import { type Payment, selectOpenPayments, selectPayment } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import { isSameThing } from './purchase';

/** Nobody waits longer than this for an outcome without a way out, in milliseconds. */
export const longestWait = 60_000;

const minute = 60_000;

/** Somebody may still be waiting for what they have paid for. */
export const isFollowed = ({ pressedAt, isGivenUp }: Payment) => Date.now() - pressedAt < (isGivenUp ? 5 : 60) * minute;

/** False once the guest has left it, also when they have come back since: then it must start nothing more. */
export const isUnderWay = (state: RootState, { id, visit }: Payment) => {
  const payment = selectPayment(state);
  return payment?.id === id && payment.visit === visit;
};

/** Earlier payments for the same thing that may have gone through, or have: of the cart on the phone, whatever is in it. */
export const earlierPayments = (state: RootState, purchase: Purchase & { id?: string }) =>
  selectOpenPayments(state).filter(
    (each) => each.id !== purchase.id && isSameThing(each, purchase) && (each.flow !== 'cart' || each.isHeld),
  );
