import { isSameId } from '@/constants/serverValues';
import { pressedFieldsOf, thingOf } from '@/features/payments/rules/openPayment';
import type { Outcome } from '@/features/payments/rules/outcome';
import { longestWait, pressedState } from '@/features/payments/rules/startedPayment';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import type { OpenPayment, OutcomeSource } from '@/store/slices/paymentState';
import { selectUserData } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const setOpenPayments = (payments: OpenPayment[]) => actionDispatcher(ActionTypes.SET_OPEN_PAYMENTS, payments);

const isFor = (pressed: RootState) => {
  const [thing, guest] = [thingOf(pressed), selectUserData(pressed)?.id];
  return (payment: OpenPayment) => payment.thing === thing && isSameId(payment.guestId, guest);
};

export const recordOf = (pressed: RootState, { orderState }: RootState) => orderState.openPayments.find(isFor(pressed));

/** From here on money may move. The payment stays on record until somebody has said how it went. */
export const openPayment =
  (whoKnows: OutcomeSource): AppThunk =>
  (dispatch, getState) => {
    const pressed = pressedState(getState());
    const { openPayments } = getState().orderState;
    const { payment } = getState().paymentState.paymentMethodData;
    const opened: OpenPayment = {
      guestId: selectUserData(pressed)?.id,
      thing: thingOf(pressed),
      whoKnows,
      isTaken: false,
      chargedAt: Date.now(),
      hostedToken: payment?.hostedToken,
      pressed: pressedFieldsOf(pressed),
    };
    dispatch(setOpenPayments([...openPayments.filter((each) => !isFor(pressed)(each)), opened]));
  };

/** Notes what has become known of it. */
export const noteOpenPayment =
  (pressed: RootState, news: Partial<OpenPayment>): AppThunk =>
  (dispatch, getState) => {
    const { openPayments } = getState().orderState;
    if (!openPayments.some(isFor(pressed))) return;
    dispatch(setOpenPayments(openPayments.map((each) => (isFor(pressed)(each) ? { ...each, ...news } : each))));
  };

/** Somebody has said how it went. */
export const settlePayment =
  (pressed: RootState): AppThunk =>
  (dispatch, getState) => {
    const { openPayments } = getState().orderState;
    const others = openPayments.filter((each) => !isFor(pressed)(each));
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
