import { appDeleteRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { SavedAddress } from '@/constants/records/address';
import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDeliveryAddress } from '@/store/setters/location';
import { selectDeliveryAddress, selectSavedAddresses } from '@/store/slices/locationState';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { type AddressOutcome, failedOutcome } from './addressOutcome';

/** The list may have changed since the address left it. */
const putBack = (addresses: SavedAddress[], before: SavedAddress[], addressId: number) => {
  const isWanted = ({ customer_address_id }: SavedAddress) => customer_address_id === addressId;
  const place = before.findIndex(isWanted);
  return addresses.some(isWanted)
    ? addresses
    : [...addresses.slice(0, place), ...before.filter(isWanted), ...addresses.slice(place)];
};

/** Takes the address out of the list at once, and puts it back when the server keeps it. */
export const deleteAddress =
  (addressId: number): AppThunk<Promise<AddressOutcome>> =>
  async (dispatch, getState) => {
    const before = selectSavedAddresses(getState());
    const authToken = selectAuthToken(getState());
    dispatch(actionDispatcher('DELETE_ADDRESS_SUCCESS', addressId));
    dispatch(actionDispatcher('DELETE_ADDRESS_START'));
    const reply = await appDeleteRequest(ApiEndpoints.delete_address(addressId));
    if (!reply.success) {
      if (selectAuthToken(getState()) === authToken) {
        const addresses = putBack(selectSavedAddresses(getState()), before, addressId);
        dispatch(actionDispatcher('DELETE_ADDRESS_FAILURE', addresses));
      }
      return failedOutcome(reply);
    }
    if (selectDeliveryAddress(getState())?.customer_address_id === addressId) dispatch(clearDeliveryAddress());
    dispatch(actionDispatcher('DELETE_ADDRESS_SUCCESS', addressId));
    return { isDone: true };
  };
