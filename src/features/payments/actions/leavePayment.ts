import { resetNavigationStack } from '@/shell/navigationRef';
import { TransactionStatusRef } from '@/shell/sharedRefs';
import { hideFailedSheet, toggleCreateOrderLoaderModal, togglePaymentWebViewModal } from '@/store/setters/modals';
import { clearCheckOrderStatusState, clearOrderDetailLoadingState } from '@/store/setters/orders';
import { clearPaymentState } from '@/store/setters/payments';
import type { AppThunk } from '@/store/thunk';

/**
 * Ends a payment, and closes everything that covers the screen for it. Its checks end with its state. If its outcome is
 * unknown, it stays on record: home asks about the cart, and guests who pay for the same thing again are told.
 */
export const dropPayment = (): AppThunk => (dispatch) => {
  clearInterval(TransactionStatusRef.current);
  dispatch(hideFailedSheet());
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
