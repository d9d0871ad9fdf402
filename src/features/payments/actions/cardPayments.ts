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
import { createPaymentAction } from './startPayment';

interface Reply {
  paymentInstanceResponse?: {
    /** Set if the bank wants the guest to approve the payment first. */
    next_action?: { redirect_to_url?: { url?: string | null } | null } | null;
    charges?: { data?: { receipt_url?: string | null }[] };
  };
  customer_bill_payment_details?: CustomerBillPayment | null;
}

/** The bank's page for approving the payment, or a receipt if the card has already been charged. */
const pageOf = ({ paymentInstanceResponse: payment }: Reply) => {
  const approvalUrl = payment?.next_action?.redirect_to_url?.url;
  const receiptUrl = payment?.charges?.data?.[0]?.receipt_url;
  return {
    webUrl: approvalUrl || receiptUrl,
    isPaytmPayment: false,
    isHdfcPayment: false,
    isReceipt: !approvalUrl && Boolean(receiptUrl),
  };
};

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

    const page = pageOf(result.data);
    const { customer_bill_payment_details: customerBillPaymentDetail = null } = result.data;
    dispatch(actionDispatcher('SET_CUSTOMER_BILL_PAYMENT_DETAIL', customerBillPaymentDetail));
    const needsApproval = Boolean(page.webUrl) && !page.isReceipt;
    const charged = dispatch(markPayment(payment, { customerBillPaymentDetail, isUnasked: !needsApproval }));
    // Mark the payment as taken even if the guest has left it, so that they aren't charged twice.
    if (page.isReceipt) dispatch(markPaymentTaken(charged));
    if (!isCurrentPayment(getState(), payment)) return;
    dispatch(goToGateway(charged, page));
    if (page.isReceipt) dispatch(onPaymentConfirmed(charged));
  };

const processStarted = () => actionDispatcher('TRANSACTION_PROCESS_START');

/** Pays with a newly entered card: through Stripe if the outlet has it, otherwise through Paytm. */
export const paymentViaNewCard = createPaymentAction('flow', (payment, data: CardPayment) => async (dispatch) => {
  const card = { ...data, cardNo: data.cardNo.replace(/\s/g, '') };
  dispatch(processStarted());
  if (!payment.providers.includes(STRIPE_OPTION))
    return dispatch(paytmPaymentViaNewCard(card, dispatch(markPayment(payment, { whoKnows: 'gateway' }))));
  const fields = {
    card_number: card.cardNo,
    expiry_month: card.expMonth,
    expiry_year: card.expYear,
    cvc: card.cvc,
    payment_method_id: card.paymentMethodId,
  };
  return dispatch(charge('stripe_fresh_payment', fields, payment));
});

type SavedCardPayment = SavedPaymentCard & { paymentMethodId: ServerId | null };

export const paymentViaSavedCard = createPaymentAction(
  'flow',
  (payment, data: SavedCardPayment) => async (dispatch) => {
    dispatch(processStarted());
    if (!payment.providers.includes(STRIPE_OPTION)) return undefined;
    const fields = { payment_method_id: data.paymentMethodId, stripe_payment_method_id: data.payment_method_id };
    return dispatch(charge('stripe_pay_with_saved_payment_card', fields, payment));
  },
);
