import { appDeleteRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { SavedAddress } from '@/constants/records/address';
import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDeliveryAddress } from '@/store/setters/location';
import { selectDeliveryAddress, selectSavedAddresses } from '@/store/slices/locationState';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { addressChangeFailure, type AddressChangeResult } from './addressChangeResult';

/** Puts an address back where it was, unless the list has been reloaded in the meantime and already contains it. */
const restoreAddress = (addresses: SavedAddress[], addressesBefore: SavedAddress[], addressId: number) => {
  const isThisAddress = ({ customer_address_id }: SavedAddress) => customer_address_id === addressId;
  if (addresses.some(isThisAddress)) return addresses;
  const index = addressesBefore.findIndex(isThisAddress);
  return [...addresses.slice(0, index), ...addressesBefore.filter(isThisAddress), ...addresses.slice(index)];
};

/** Removes the address from the list immediately, and restores it if the request fails. */
export const deleteAddress =
  (addressId: number): AppThunk<Promise<AddressChangeResult>> =>
  async (dispatch, getState) => {
    const addressesBefore = selectSavedAddresses(getState());
    const authToken = selectAuthToken(getState());
    // In spite of its name, this action is also dispatched before the request, because it removes the address.
    dispatch(actionDispatcher('DELETE_ADDRESS_SUCCESS', addressId));
    dispatch(actionDispatcher('DELETE_ADDRESS_START'));
    const reply = await appDeleteRequest(ApiEndpoints.delete_address(addressId));
    if (!reply.success) {
      if (selectAuthToken(getState()) === authToken) {
        const addresses = restoreAddress(selectSavedAddresses(getState()), addressesBefore, addressId);
        dispatch(actionDispatcher('DELETE_ADDRESS_FAILURE', addresses));
      }
      return addressChangeFailure(reply);
    }
    if (selectDeliveryAddress(getState())?.customer_address_id === addressId) dispatch(clearDeliveryAddress());
    // If the list has been reloaded during the request, it may contain the address again.
    dispatch(actionDispatcher('DELETE_ADDRESS_SUCCESS', addressId));
    return { isDone: true };
  };
