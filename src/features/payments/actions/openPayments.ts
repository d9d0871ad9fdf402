import { isSameId } from '@/constants/serverValues';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { OpenPayment, OutcomeSource } from '@/store/slices/paymentState';
import { selectUserData } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { pressedFieldsOf, thingOf } from '../rules/openPayment';
import type { Outcome } from '../rules/outcome';
import { longestWait, pressedState } from '../rules/startedPayment';

const setOpenPayments = (payments: OpenPayment[]) => actionDispatcher('SET_OPEN_PAYMENTS', payments);

const isFor = (pressed: RootState) => {
  const [thing, guest] = [thingOf(pressed), selectUserData(pressed)?.id];
  return (payment: OpenPayment) => payment.thing === thing && isSameId(payment.guestId, guest);
};

export const recordOf = (pressed: RootState, { orderState }: RootState) => orderState.openPayments.find(isFor(pressed));

interface Opening {
  /** The store at the press, where the guest may have gone on since. */
  pressed?: RootState;
  isTaken?: boolean;
}

/**
 * From here on money may move. The payment stays on record until somebody has said how it went. Returns when it began,
 * which tells this charge from a later one for the same thing.
 */
export const openPayment =
  (whoKnows: OutcomeSource, { pressed: given, isTaken = false }: Opening = {}): AppThunk<number> =>
  (dispatch, getState) => {
    const pressed = given ?? pressedState(getState());
    const { openPayments } = getState().orderState;
    const { payment } = getState().paymentState.paymentMethodData;
    const chargedAt = Date.now();
    const opened: OpenPayment = {
      guestId: selectUserData(pressed)?.id,
      thing: thingOf(pressed),
      whoKnows,
      isTaken,
      chargedAt,
      hostedToken: payment?.hostedToken,
      pressed: pressedFieldsOf(pressed),
    };
    dispatch(setOpenPayments([...openPayments.filter((each) => !isFor(pressed)(each)), opened]));
    return chargedAt;
  };

/** Notes what has become known of it. */
export const noteOpenPayment =
  (pressed: RootState, news: Partial<OpenPayment>): AppThunk =>
  (dispatch, getState) => {
    const { openPayments } = getState().orderState;
    if (!openPayments.some(isFor(pressed))) return;
    dispatch(setOpenPayments(openPayments.map((each) => (isFor(pressed)(each) ? { ...each, ...news } : each))));
  };

/** Somebody has said how it went; with `chargedAt`, of that charge alone. */
export const settlePayment =
  (pressed: RootState, chargedAt?: number): AppThunk =>
  (dispatch, getState) => {
    const { openPayments } = getState().orderState;
    const isMeant = (each: OpenPayment) =>
      isFor(pressed)(each) && (chargedAt === undefined || each.chargedAt === chargedAt);
    const others = openPayments.filter((each) => !isMeant(each));
    if (others.length < openPayments.length) dispatch(setOpenPayments(others));
  };

/**
 * Notes what somebody who knows has said, and judges it: "not yet" counts as a no once it has been said for a minute, of
 * an order at once, which is made at once or never. Money that is known to be taken is never a no.
 */
export const weighAnswer =
  (pressed: RootState, outcome: Outcome): AppThunk<Outcome> =>
  (dispatch, getState) => {
    const payment = recordOf(pressed, getState());
    // The hosted page's gateway has but one word for "no" and "not yet".
    const isNotYet = outcome === 'pending' || (outcome === 'unclear' && payment?.hostedToken !== undefined);
    if (!payment || payment.isTaken || !isNotYet) return outcome;
    const { notYetSince = Date.now(), whoKnows } = payment;
    dispatch(noteOpenPayment(pressed, { notYetSince }));
    return whoKnows === 'order' || Date.now() - notYetSince >= longestWait ? 'refused' : 'pending';
  };
