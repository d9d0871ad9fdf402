import { navigationRef, resetNavigationStack } from '@/shell/navigationRef';
import { TransactionStatusRef } from '@/shell/sharedRefs';
import {
  hidePaymentFailedSheet,
  toggleCreateOrderLoaderModal,
  togglePaymentWebViewModal,
} from '@/store/setters/modals';
import { clearCheckOrderStatusState, clearOrderDetailLoadingState } from '@/store/setters/orders';
import { clearPaymentState } from '@/store/setters/payments';
import type { AppThunk } from '@/store/thunk';

/**
 * Ends the current payment, stops its checks and closes its overlays. If its outcome is unknown, it stays on record, so
 * that home and the next payment for the same thing can check it.
 */
export const clearCurrentPayment = (): AppThunk => (dispatch) => {
  clearInterval(TransactionStatusRef.current);
  dispatch(hidePaymentFailedSheet());
  dispatch(togglePaymentWebViewModal(false));
  dispatch(toggleCreateOrderLoaderModal(false));
  dispatch(clearPaymentState());
  dispatch(clearCheckOrderStatusState());
  dispatch(clearOrderDetailLoadingState());
};

/** Ends the current payment and opens home. */
export const leavePayment = (): AppThunk => (dispatch) => {
  dispatch(clearCurrentPayment());
  resetNavigationStack({ screenName: 'home' });
};

/** Ends the current payment and opens the cart, where the guest can fix what was refused or log in again. */
export const backToCart = (): AppThunk => (dispatch) => {
  dispatch(clearCurrentPayment());
  if (navigationRef.isReady()) navigationRef.navigate('cart-detail');
};
