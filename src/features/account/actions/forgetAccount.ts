import { setOrderIdToBeRated } from '@/features/orders/actions/setOrderIdToBeRated';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { setIsCashBackApplied, setUseRewardsPoints } from '@/store/setters/cart';
import { setDeliveryAddress } from '@/store/setters/location';
import type { AppThunk } from '@/store/thunk';
import { clearLoginState } from './clearLoginState';

/** Ends the login on the phone and removes what belonged to the guest, but for the table. */
export const forgetAccount = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(clearLoginState());
  dispatch(actionDispatcher(ActionTypes.FETCH_SAVED_ADDRESS_LIST_COMPLETE, []));
  dispatch(setDeliveryAddress());
  dispatch(setIsCashBackApplied(false));
  dispatch(setUseRewardsPoints(false));
  await dispatch(setOrderIdToBeRated({ orderId: null, orderingMode: null, order: null }));
};
