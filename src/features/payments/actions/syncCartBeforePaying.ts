import { isEqual } from 'es-toolkit/predicate/isEqual';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { cartSnapshotOf } from '@/features/cart/selectors/cartSync';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { openAboveHome } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { togglePaytmLoginModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';

/**
 * Sends the cart, and sends it again if it has changed during the request, for example because the guest's membership
 * has loaded.
 */
const sendUntilUnchanged = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const sent = cartSnapshotOf(getState());
  await dispatch(sendLocalCartToServer());
  const hasChanged = !isEqual(sent, cartSnapshotOf(getState()));
  if (hasChanged && selectMustSyncBeforePaying(getState())) await dispatch(sendUntilUnchanged());
};

/**
 * Sends a changed cart to the server before the guest pays for it. If that fails, resolves to false and opens the cart,
 * which shows why.
 */
export const syncCartBeforePaying = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (!selectMustSyncBeforePaying(getState())) return true;
  // A linked wallet belongs to a transaction for the old amount, so the guest has to link it again.
  dispatch(togglePaytmLoginModal(false));
  dispatch(actionDispatcher('INITIATE_PAYTM_TRANSACTION_SUCCESS', { transactionId: null }));
  await dispatch(sendUntilUnchanged());
  if (!selectMustSyncBeforePaying(getState())) return true;
  if (isOnPaymentRoute()) openAboveHome('cart-detail');
  return false;
};
