import { isRefusal } from '@/api/answers';
import type { ApiResult } from '@/api/client';
import { STRIPE_OPTION } from '@/constants/appConstants';
import type { SavedPaymentCard } from '@/constants/records/payment';
import type { CustomerBillPayment } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { OutcomeSource, StartedPayment } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { flowOf } from '../rules/flows';
import type { PaymentOperation } from '../rules/getApiUrl';
import type { CardPayment } from '../rules/methods';
import { lacksCart, purchaseOf } from '../rules/purchase';
import { isUnderWay, pressedState } from '../rules/startedPayment';
import { askGateway } from './askGateway';
import { reportEmptyCart } from './initiatePaytmTransaction';
import { openPayment, settlePayment } from './openPayments';
import { paytmPaymentViaNewCard } from './paytmPayments';
import { failCharge, goToGateway } from './processTransaction';
import { startPayment } from './startPayment';
import { webViewPaymentComplete } from './webViewPaymentComplete';

interface Reply {
  paymentInstanceResponse?: {
    /** The bank wants to ask the guest first. */
    next_action?: { redirect_to_url?: { url?: string | null } | null } | null;
    charges?: { data?: { receipt_url?: string | null }[] };
  };
  customer_bill_payment_details?: CustomerBillPayment | null;
}

const clearBillRecord = () => actionDispatcher('SET_CUSTOMER_BILL_PAYMENT_DETAIL', null);

/** A bill has a record of its own only once the answer is there. */
const whoKnows = ({ paymentState }: RootState): OutcomeSource => (flowOf(paymentState) === 'bill' ? 'history' : 'flow');

/** With a receipt the money is taken already; then the page is there to be read, whatever it does. */
const pageOf = ({ paymentInstanceResponse: payment }: Reply) => {
  const check = payment?.next_action?.redirect_to_url?.url;
  const webUrl = check || payment?.charges?.data?.[0]?.receipt_url;
  return { webUrl, isPaytmPayment: false, isHdfcPayment: false, isReceipt: !check };
};

const charge =
  (operation: PaymentOperation, card: object, payment: StartedPayment): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    dispatch(clearBillRecord());
    const state = pressedState(getState());
    const purchase = purchaseOf(state);
    if (lacksCart(purchase)) return dispatch(reportEmptyCart());
    const chargedAt = dispatch(openPayment(whoKnows(state)));
    const result: ApiResult<Reply> = await askGateway(operation, purchase, { ...card, ...purchase.cart });
    if (isRefusal(result)) dispatch(settlePayment(state, chargedAt));
    const isHere = isUnderWay(getState(), payment);
    if (!result.success) {
      if (!isHere) return undefined;
      dispatch(clearBillRecord());
      return dispatch(failCharge(result, whoKnows(state)));
    }

    const page = pageOf(result.data);
    const { customer_bill_payment_details: bill = null } = result.data;
    const pressed = { ...state, paymentState: { ...state.paymentState, customerBillPaymentDetail: bill } };
    // Also for a guest who has left meanwhile: money that is taken must not be asked for again.
    if (isHere || page.isReceipt) dispatch(openPayment('flow', { pressed, isTaken: page.isReceipt }));
    if (!isHere) return undefined;
    dispatch(actionDispatcher('SET_CUSTOMER_BILL_PAYMENT_DETAIL', bill));
    dispatch(goToGateway(page, Boolean(page.webUrl)));
    // The money is taken, and there is no receipt to read.
    return page.webUrl ? undefined : dispatch(webViewPaymentComplete());
  };

const processStarted = () => actionDispatcher('TRANSACTION_PROCESS_START');

/** Pays with a card that was typed, at the gateway that takes cards at this outlet. */
export const paymentViaNewCard =
  (data: CardPayment, earlier?: StartedPayment): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    const payment = dispatch(startPayment({ actionName: paymentViaNewCard, data }, earlier));
    const card = { ...data, cardNo: data.cardNo.replace(/\s/g, '') };
    dispatch(processStarted());
    if (!payment.state.paymentState.paymentOptions[STRIPE_OPTION])
      return dispatch(paytmPaymentViaNewCard(card, payment));
    const fields = {
      card_number: card.cardNo,
      expiry_month: card.expMonth,
      expiry_year: card.expYear,
      cvc: card.cvc,
      payment_method_id: card.paymentMethodId,
    };
    return dispatch(charge('stripe_fresh_payment', fields, payment));
  };

type SavedCardPayment = SavedPaymentCard & { paymentMethodId: ServerId | null };

/** Pays with a card that the gateway has kept. */
export const paymentViaSavedCard =
  (data: SavedCardPayment, earlier?: StartedPayment): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    const payment = dispatch(startPayment({ actionName: paymentViaSavedCard, data }, earlier));
    dispatch(processStarted());
    if (!payment.state.paymentState.paymentOptions[STRIPE_OPTION]) return undefined;
    const fields = { payment_method_id: data.paymentMethodId, stripe_payment_method_id: data.payment_method_id };
    return dispatch(charge('stripe_pay_with_saved_payment_card', fields, payment));
  };
