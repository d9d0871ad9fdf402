import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleTransactionFailedModal } from '@/store/setters/modals';
import { webViewPaymentFailed } from '@/store/setters/payments';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { isUnderWay } from '../selectors/paymentInProgress';

/** Nobody has said how the payment, or the order, went. The questions go on behind the sheet, and nothing says so below. */
export const showUnconfirmed =
  (payment: Payment): AppThunk =>
  (dispatch, getState) => {
    if (!isUnderWay(getState(), payment)) return;
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
    dispatch(webViewPaymentFailed());
    dispatch(toggleTransactionFailedModal({ isVisible: true, message: '', showTwoButtons: true }));
  };
