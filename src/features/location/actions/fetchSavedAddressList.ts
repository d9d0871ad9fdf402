import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { SavedAddress } from '@/constants/records/address';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectAuthToken, selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/** Loads the guest's saved addresses. If that fails, keeps the known ones and resolves to false. */
export const fetchSavedAddressList = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const authToken = selectAuthToken(getState());
  if (!authToken) {
    dispatch(actionDispatcher('FETCH_SAVED_ADDRESS_LIST_COMPLETE', []));
    return true;
  }
  dispatch(actionDispatcher('FETCH_SAVED_ADDRESS_LIST_START'));
  const { data } = await appGetRequest<{ customer_addresses?: SavedAddress[] }>(ApiEndpoints.fetch_saved_address_list, {
    device_id: selectUserDeviceId(getState()),
  });
  // Ignore the response if the guest has logged out in the meantime.
  const isSameGuest = selectAuthToken(getState()) === authToken;
  const addresses = data && isSameGuest ? (data.customer_addresses ?? []) : undefined;
  // Without a new list, this only ends the loading state.
  dispatch(actionDispatcher('FETCH_SAVED_ADDRESS_LIST_COMPLETE', addresses));
  return Boolean(data);
};
