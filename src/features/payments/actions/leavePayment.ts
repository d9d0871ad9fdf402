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
 * Ends a payment whose outcome is open, with all that lies above the screen for it. Its checks end with its state. It
 * stays on record: home asks for the cart, and whoever pays for the same thing again is told.
 */
export const dropPayment = (): AppThunk => (dispatch) => {
  clearInterval(TransactionStatusRef.current);
  dispatch(toggleTransactionFailedModal({ isVisible: false, message: '', showTwoButtons: true }));
  dispatch(togglePaymentWebViewModal(false));
  dispatch(toggleCreateOrderLoaderModal(false));
  dispatch(clearPaymentState());
  dispatch(clearCheckOrderStatusState());
  dispatch(clearOrderDetailLoadingState());
};

/** The guest's way out of it. */
export const leavePayment = (): AppThunk => (dispatch) => {
  dispatch(dropPayment());
  resetNavigationStack({ screenName: 'home' });
};
