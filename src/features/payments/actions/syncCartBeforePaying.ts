import { isEqual } from 'es-toolkit/predicate/isEqual';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { wantedCart } from '@/features/cart/selectors/wantedCart';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { openAboveHome } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { togglePaytmLoginModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';

/** What changes on the way, such as a membership that is heard of late, goes with the next send. */
const sendUntilSettled = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const sent = wantedCart(getState());
  await dispatch(sendLocalCartToServer());
  const hasChanged = !isEqual(sent, wantedCart(getState()));
  if (hasChanged && selectMustSyncBeforePaying(getState())) await dispatch(sendUntilSettled());
};

/**
 * Has the server know the cart as it is before anything is paid. False: it does not, and the guest is led to the cart, which
 * tells them why.
 */
export const syncCartBeforePaying = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (!selectMustSyncBeforePaying(getState())) return true;
  // A wallet is linked with a transaction for the sum before: the guest sees the new one, and links it anew.
  dispatch(togglePaytmLoginModal(false));
  dispatch(actionDispatcher('INITIATE_PAYTM_TRANSACTION_SUCCESS', { transactionId: null }));
  await dispatch(sendUntilSettled());
  if (!selectMustSyncBeforePaying(getState())) return true;
  if (isOnPaymentRoute()) openAboveHome('cart-detail');
  return false;
};
