import { setCartIdForTransactionInitiated } from '@/store/setters/cart';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import type { MethodFields } from '../rules/flows';
import {
  type BankPayment,
  type CardPayment,
  methodFields,
  type UPIAppPayment,
  type UPIPayment,
} from '../rules/methods';
import { initiatePaytmTransaction } from './initiatePaytmTransaction';
import { processTransaction } from './processTransaction';
import { startOnlinePayment } from './startPayment';

/**
 * Opens a transaction and pays it. Resolves to the gateway's page. If there is an error, resolves to that instead of
 * rejecting, because the guest has already seen the error.
 */
const processPaytmPayment =
  (method: MethodFields, payment: Payment): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    // From now on, a changed cart must be sent as a new one, because the guest may pay for the server's copy.
    if (payment.flow === 'cart') dispatch(setCartIdForTransactionInitiated({ cartId: payment.cartId }));
    try {
      await dispatch(initiatePaytmTransaction(method, payment));
      return await dispatch(processTransaction(method, payment));
    } catch (error) {
      return error;
    }
  };

/** Sends a payment request to the guest's UPI id. They approve the request in their UPI app. */
export const proceedUPIPayment =
  (data: UPIPayment): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    const payment = await dispatch(startOnlinePayment({ actionName: proceedUPIPayment, data, whoKnows: 'gateway' }));
    return payment && dispatch(processPaytmPayment(methodFields.upiId(data), payment));
  };

export const paymentWithUpiApp =
  (data: UPIAppPayment): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    const payment = await dispatch(startOnlinePayment({ actionName: paymentWithUpiApp, data, whoKnows: 'gateway' }));
    return payment && dispatch(processPaytmPayment(methodFields.upiApp(data, payment.flow), payment));
  };

/** Opens the bank's page for net banking. */
export const onSelectBank =
  (data: BankPayment): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    const payment = await dispatch(startOnlinePayment({ actionName: onSelectBank, data, whoKnows: 'gateway' }));
    return payment && dispatch(processPaytmPayment(methodFields.bank(data, payment.flow), payment));
  };

/** Unlike the other methods, this continues a payment that has already started. */
export const paytmPaymentViaNewCard = (card: CardPayment, payment: Payment) =>
  processPaytmPayment(methodFields.card(card), payment);
