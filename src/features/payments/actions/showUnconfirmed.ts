import { label } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleTransactionFailedModal } from '@/store/setters/modals';
import { webViewPaymentFailed } from '@/store/setters/payments';
import { type Payment, selectPayment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { earlierPayments, isFollowed, isUnderWay } from '../rules/openPayments';
import { purchaseOf } from '../rules/purchase';

const noConfirmation = () => label('no_payment_confirmation', 'We have no confirmation of your payment yet.');

/** Nobody has said how the payment, or the order, went. The questions go on behind the sheet, and nothing says so below. */
export const showUnconfirmed =
  (payment: Payment): AppThunk =>
  (dispatch, getState) => {
    if (!isUnderWay(getState(), payment)) return;
    const message =
      payment.whoKnows === 'order'
        ? label('no_order_confirmation', 'We have no confirmation of your order yet.')
        : noConfirmation();
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
    dispatch(webViewPaymentFailed());
    dispatch(toggleTransactionFailedModal({ isVisible: true, message, showTwoButtons: true }));
  };

/**
 * The payment has failed, for a reason that the guest may be told. As long as an earlier one for the same thing may have
 * gone through, nobody may read that they have not paid.
 */
export const showFailure =
  ({ message = '', hasRetry = true } = {}): AppThunk =>
  (dispatch, getState) => {
    const bought = selectPayment(getState()) ?? purchaseOf(getState());
    const isOpen = earlierPayments(getState(), bought).some(isFollowed);
    const text = message || (isOpen ? noConfirmation() : '');
    dispatch(toggleTransactionFailedModal({ isVisible: true, message: text, showTwoButtons: hasRetry }));
  };
