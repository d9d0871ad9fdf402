import { resetNavigationStack } from '@/shell/navigationRef';
import { TransactionStatusRef } from '@/shell/sharedRefs';
import {
  toggleCreateOrderLoaderModal,
  togglePaymentWebViewModal,
  toggleTransactionFailedModal,
} from '@/store/setters/modals';
import { clearCheckOrderStatusState, clearOrderDetailLoadingState } from '@/store/setters/orders';
import { clearPaymentState } from '@/store/setters/payments';
import type { AppThunk } from '@/store/thunk';

/**
 * The way out of a payment whose outcome is open. Its checks end with its state. The cart stays: should it have become
 * an order, the live orders tell.
 */
export const leavePayment = (): AppThunk => (dispatch) => {
  clearInterval(TransactionStatusRef.current);
  dispatch(toggleTransactionFailedModal({ isVisible: false, message: '', showTwoButtons: true }));
  dispatch(togglePaymentWebViewModal(false));
  dispatch(toggleCreateOrderLoaderModal(false));
  dispatch(clearPaymentState());
  dispatch(clearCheckOrderStatusState());
  dispatch(clearOrderDetailLoadingState());
  resetNavigationStack({ screenName: 'home' });
};
