import { fetchSavedAddressList } from '@/features/location/actions/fetchSavedAddressList';
import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDeliveryAddress } from '@/store/setters/location';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { fetchOutLet } from './fetchOutLet';

/** Clears the outlet and the addresses and loads them again, because the stored ones may have made a screen crash. */
export const resetOutletAndAddresses = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', null));
  dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', {}));
  dispatch(actionDispatcher('FETCH_SAVED_ADDRESS_LIST_COMPLETE', []));
  dispatch(clearDeliveryAddress());
  void dispatch(fetchSavedAddressList());
  await dispatch(fetchOutLet({ limit: 1, isSetNearestOutlet: true, userLatLong: selectUserLatLong(getState()) }));
};
