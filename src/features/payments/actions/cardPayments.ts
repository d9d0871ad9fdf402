import { STRIPE_OPTION } from '@/constants/appConstants';
import type { SavedPaymentCard } from '@/constants/records/payment';
import type { CustomerBillPayment } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import type { PaymentOperation } from '../rules/getApiUrl';
import type { CardPayment } from '../rules/methods';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { callGateway } from './callGateway';
import { chargeWithoutApproval } from './chargeWithoutApproval';
import { goToGateway } from './goToGateway';
import { markPayment, markPaymentTaken } from './markPayment';
import { paytmPaymentViaNewCard } from './paytmPayments';
import { onPaymentConfirmed } from './pollPaymentOutcome';
import { onChargeError } from './processTransaction';
import { startOnlinePayment } from './startPayment';

interface Reply {
  paymentInstanceResponse?: {
    /** Set if the bank wants the guest to approve the payment first. */
    next_action?: { redirect_to_url?: { url?: string | null } | null } | null;
    charges?: { data?: { receipt_url?: string | null }[] };
  };
  customer_bill_payment_details?: CustomerBillPayment | null;
}

const urlsOf = ({ paymentInstanceResponse: payment }: Reply) => ({
  approvalUrl: payment?.next_action?.redirect_to_url?.url,
  receiptUrl: payment?.charges?.data?.[0]?.receipt_url,
});

const charge =
  (operation: PaymentOperation, card: object, started: Payment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const send = (payment: Payment) => callGateway<Reply>(operation, payment, { ...card, ...payment.cart });
    const { payment, reply } = dispatch(chargeWithoutApproval(started, send));
    const result = await reply;
    if (!result.success) {
      if (isCurrentPayment(getState(), payment)) await dispatch(onChargeError(result, payment));
      return;
    }

    const { approvalUrl, receiptUrl } = urlsOf(result.data);
    const isCharged = !approvalUrl && Boolean(receiptUrl);
    const { customer_bill_payment_details: customerBillPaymentDetail = null } = result.data;
    dispatch(actionDispatcher('SET_CUSTOMER_BILL_PAYMENT_DETAIL', customerBillPaymentDetail));
    const updated = dispatch(markPayment(payment, { customerBillPaymentDetail, isUnasked: !approvalUrl }));
    // Mark the payment as taken even if the guest has left it, so that they aren't charged twice.
    if (isCharged) dispatch(markPaymentTaken(updated));
    if (!isCurrentPayment(getState(), payment)) return;
    const webUrl = approvalUrl || receiptUrl;
    // If the server sent no URL, this asks it whether the card has been charged.
    dispatch(goToGateway(updated, { webUrl, isPaytmPayment: false, isHdfcPayment: false, isReceipt: isCharged }));
    if (isCharged) dispatch(onPaymentConfirmed(updated));
  };

/** Pays with a newly entered card: through Stripe if the outlet has it, otherwise through Paytm. */
export const paymentViaNewCard =
  (data: CardPayment): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    const payment = await dispatch(startOnlinePayment({ actionName: paymentViaNewCard, data, whoKnows: 'flow' }));
    if (!payment) return undefined;
    dispatch(actionDispatcher('TRANSACTION_PROCESS_START'));
    const card = { ...data, cardNo: data.cardNo.replace(/\s/g, '') };
    if (!payment.providers.includes(STRIPE_OPTION)) {
      // Paytm itself knows whether the guest has paid. For Stripe, the app asks the platform.
      const paytmPayment = dispatch(markPayment(payment, { whoKnows: 'gateway' }));
      return dispatch(paytmPaymentViaNewCard(card, paytmPayment));
    }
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

export const paymentViaSavedCard =
  (data: SavedCardPayment): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const payment = await dispatch(startOnlinePayment({ actionName: paymentViaSavedCard, data, whoKnows: 'flow' }));
    if (!payment) return;
    dispatch(actionDispatcher('TRANSACTION_PROCESS_START'));
    if (!payment.providers.includes(STRIPE_OPTION)) return;
    const fields = { payment_method_id: data.paymentMethodId, stripe_payment_method_id: data.payment_method_id };
    await dispatch(charge('stripe_pay_with_saved_payment_card', fields, payment));
  };
