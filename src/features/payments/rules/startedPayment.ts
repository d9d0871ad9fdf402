import { pick } from 'es-toolkit/object/pick';
import type { StartedPayment } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';

/** Nobody waits longer than this for an outcome without a way out, in milliseconds. */
export const longestWait = 60_000;

/** False once its outcome is known or the guest has left it: then it must start nothing more. */
export const isUnderWay = ({ paymentState }: RootState, { state }: StartedPayment) =>
  paymentState.paymentMethodData.payment?.state === state;

/** What the requests of a payment are made of: all as it was at the press, but for the transaction. */
export const pressedState = (now: RootState): RootState => {
  const pressed = now.paymentState.paymentMethodData.payment?.state;
  if (!pressed) return now;
  const transaction = pick(now.paymentState, ['transactionId', 'cart_token', 'customerBillPaymentDetail']);
  return { ...pressed, paymentState: { ...pressed.paymentState, ...transaction } };
};
