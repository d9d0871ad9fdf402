import { clearLocalOrderCartState } from '@/features/orders/actions/clearLocalOrderCartState';
import { resetNavigationStack } from '@/shell/navigationRef';
import { TransactionStatusRef } from '@/shell/sharedRefs';
import { setCartIdForTransactionInitiated } from '@/store/setters/cart';
import {
  toggleCreateOrderLoaderModal,
  togglePaymentWebViewModal,
  toggleTransactionFailedModal,
} from '@/store/setters/modals';
import { clearCheckOrderStatusState, clearOrderDetailLoadingState } from '@/store/setters/orders';
import { clearPaymentState } from '@/store/setters/payments';
import type { AppThunk } from '@/store/thunk';
import { flowOf } from '../rules/flows';
import { isHeldCart } from '../rules/openPayment';
import { recordOf } from './openPayments';

/**
 * What has been paid for is an order in the making, and leaves the phone. Any other cart stays, but the server's copy that
 * may have been paid for must never change again. A copy that is just being ordered is the server's own business.
 */
const leaveCart = (): AppThunk => (dispatch, getState) => {
  const { payment } = getState().paymentState.paymentMethodData;
  const open = payment && recordOf(payment.state, getState());
  if (!open || flowOf(payment.state.paymentState) !== 'cart') return;
  if (open.isTaken && isHeldCart(open, getState())) dispatch(clearLocalOrderCartState());
  else if (open.whoKnows !== 'order') dispatch(setCartIdForTransactionInitiated(open.pressed.cartState));
};

/**
 * Ends a payment whose outcome is open, with all that lies above the screen for it. Its checks end with its state. It
 * stays on record: home asks for the cart, and whoever pays for the same thing again is warned.
 */
export const dropPayment = (): AppThunk => (dispatch) => {
  dispatch(leaveCart());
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
