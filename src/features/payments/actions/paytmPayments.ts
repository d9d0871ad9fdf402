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
import { markPaymentSettled } from './markPayment';
import { processTransaction } from './processTransaction';
import { createPaymentAction } from './startPayment';

/**
 * Opens a transaction and pays it. Resolves to the gateway's page. If a step fails, resolves to the error instead of
 * rejecting, because the guest has already seen it.
 */
const processPaytmPayment =
  (method: MethodFields, payment: Payment): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    // From now on, a changed cart must be sent as a new one, because the server's copy may get paid.
    if (payment.flow === 'cart') dispatch(setCartIdForTransactionInitiated({ cartId: payment.cartId }));
    try {
      await dispatch(initiatePaytmTransaction(method, payment));
    } catch (error) {
      // Nothing can be charged without a transaction, so the server's copy of the cart may change again.
      dispatch(markPaymentSettled(payment));
      return error;
    }
    return dispatch(processTransaction(method, payment)).catch((error: unknown) => error);
  };

/** Sends a payment request to the guest's UPI id. They approve the request in their UPI app. */
export const proceedUPIPayment = createPaymentAction('gateway', (payment, data: UPIPayment) =>
  processPaytmPayment(methodFields.upiId(data), payment),
);

export const paymentWithUpiApp = createPaymentAction('gateway', (payment, data: UPIAppPayment) =>
  processPaytmPayment(methodFields.upiApp(data, payment.flow), payment),
);

/** Opens the bank's page for net banking. */
export const onSelectBank = createPaymentAction('gateway', (payment, data: BankPayment) =>
  processPaytmPayment(methodFields.bank(data, payment.flow), payment),
);

/** Unlike the other methods, this continues a payment that has already started. */
export const paytmPaymentViaNewCard = (card: CardPayment, payment: Payment) =>
  processPaytmPayment(methodFields.card(card), payment);
