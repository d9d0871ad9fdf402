import { setCartIdForTransactionInitiated } from '@/store/setters/cart';
import type { StartedPayment } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { flowOf, type MethodFields } from '../rules/flows';
import {
  type BankPayment,
  type CardPayment,
  methodFields,
  type UPIAppPayment,
  type UPIPayment,
} from '../rules/methods';
import { isUnderWay } from '../rules/startedPayment';
import { initiatePaytmTransaction } from './initiatePaytmTransaction';
import { processTransaction } from './processTransaction';
import { startPayment } from './startPayment';

/** Opens a transaction and pays it. Whatever fails has been told by then, so it never rejects. */
const processPaytmPayment =
  (method: MethodFields, payment: StartedPayment): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    // A paid copy of the cart is never changed: the next send creates another.
    dispatch(setCartIdForTransactionInitiated({ cartId: payment.state.cartState.cartId }));
    try {
      await dispatch(initiatePaytmTransaction(method));
      if (!isUnderWay(getState(), payment)) return undefined;
      return await dispatch(processTransaction(method, payment));
    } catch (reason) {
      return reason;
    }
  };

const flowIn = ({ state }: StartedPayment) => flowOf(state.paymentState);

/** Asks for the money in the app that belongs to a UPI id. */
export const proceedUPIPayment =
  (data: UPIPayment, earlier?: StartedPayment): AppThunk<Promise<unknown>> =>
  (dispatch) => {
    const payment = dispatch(startPayment({ actionName: proceedUPIPayment, data }, earlier));
    return dispatch(processPaytmPayment(methodFields.upiId(data), payment));
  };

/** Opens a UPI app of this phone. */
export const paymentWithUpiApp =
  (data: UPIAppPayment, earlier?: StartedPayment): AppThunk<Promise<unknown>> =>
  (dispatch) => {
    const payment = dispatch(startPayment({ actionName: paymentWithUpiApp, data }, earlier));
    return dispatch(processPaytmPayment(methodFields.upiApp(data, flowIn(payment)), payment));
  };

/** Pays on the page of a bank. */
export const onSelectBank =
  (data: BankPayment, earlier?: StartedPayment): AppThunk<Promise<unknown>> =>
  (dispatch) => {
    const payment = dispatch(startPayment({ actionName: onSelectBank, data }, earlier));
    return dispatch(processPaytmPayment(methodFields.bank(data, flowIn(payment)), payment));
  };

/** Pays with a card that was typed. The payment has begun by then. */
export const paytmPaymentViaNewCard = (card: CardPayment, payment: StartedPayment) =>
  processPaytmPayment(methodFields.card(card), payment);
