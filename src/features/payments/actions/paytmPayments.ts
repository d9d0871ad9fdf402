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
import { paymentMethod } from './startPayment';

/** Opens a transaction and pays it. Whatever fails has been told by then, so it never rejects. */
const processPaytmPayment =
  (method: MethodFields, payment: Payment): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    // A paid copy of the cart is never changed: the next send creates another. Who pays a bill keeps the cart as it is.
    if (payment.flow === 'cart') dispatch(setCartIdForTransactionInitiated({ cartId: payment.cartId }));
    try {
      await dispatch(initiatePaytmTransaction(method, payment)).catch((reason) => {
        // Nothing can be paid by it, so the cart keeps its copy.
        dispatch(markPaymentSettled(payment));
        throw reason;
      });
      return await dispatch(processTransaction(method, payment));
    } catch (reason) {
      return reason;
    }
  };

/** Asks for the money in the app that belongs to a UPI id. */
export const proceedUPIPayment = paymentMethod('gateway', (payment, data: UPIPayment) =>
  processPaytmPayment(methodFields.upiId(data), payment),
);

/** Opens a UPI app of this phone. */
export const paymentWithUpiApp = paymentMethod('gateway', (payment, data: UPIAppPayment) =>
  processPaytmPayment(methodFields.upiApp(data, payment.flow), payment),
);

/** Pays on the page of a bank. */
export const onSelectBank = paymentMethod('gateway', (payment, data: BankPayment) =>
  processPaytmPayment(methodFields.bank(data, payment.flow), payment),
);

/** Pays with a card that was typed. The payment has begun by then. */
export const paytmPaymentViaNewCard = (card: CardPayment, payment: Payment) =>
  processPaytmPayment(methodFields.card(card), payment);
