import { FINE_DINE, QSR } from '@/constants/appConstants';
import { resetDineInTableState } from '@/features/dine-in/actions/resetDineInTableState';
import { setOrderIdToBeRated } from '@/features/orders/actions/setOrderIdToBeRated';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { setIsCashBackApplied, setUseRewardsPoints } from '@/store/setters/cart';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { setDeliveryAddress } from '@/store/setters/location';
import { selectSelectedOrderingMode } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { clearLoginState } from './clearLoginState';

/** Ends the login on the phone and removes what belonged to the guest. */
export const forgetGuest = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const service = selectSelectedOrderingMode(getState())?.restaurantOrderingMode;
  dispatch(clearLoginState());
  dispatch(actionDispatcher(ActionTypes.FETCH_SAVED_ADDRESS_LIST_COMPLETE, []));
  dispatch(setDeliveryAddress());
  if (service === FINE_DINE || service === QSR) await dispatch(resetDineInTableState('logout'));
  else dispatch(setUsersSessionDetail({ data: null }));
  dispatch(setIsCashBackApplied(false));
  dispatch(setUseRewardsPoints(false));
  await dispatch(setOrderIdToBeRated({ orderId: null, orderingMode: null, order: null }));
};
