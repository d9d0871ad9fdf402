import { report } from '@/api/report';
import type { ApiResult } from '@/api/results';
import type { AddressSaveRequest, SavedAddress } from '@/constants/records/address';
import { label } from '@/shell/label';
import { locationRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setDeliveryAddress, setIsSetToSetDeliveryAddress } from '@/store/setters/location';
import type { LocationState } from '@/store/slices/locationState';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { type AddressForm, addressSaveRequest } from '../rules/addressSaveRequest';
import { addressChangeFailure, type AddressChangeResult } from './addressChangeResult';
import { fetchSavedAddressList } from './fetchSavedAddressList';
import { setGuestLocation } from './guestLocation';
import { validateAddress } from './validateAddress';

interface AddressSubmission {
  /** Name of the caller in crash reports. */
  reportTag: string;
  form: AddressForm;
  isUserExceededApiRateLimit?: boolean;
  send: (request: AddressSaveRequest) => Promise<ApiResult<{ customer_address?: SavedAddress }>>;
  /** Called once the address is saved, because the guest may change their choice until then. */
  isForDelivery: (state: LocationState) => boolean;
}

/**
 * Makes the saved address the delivery address. Sets the guest's location to the coordinates that were sent, because
 * the server may round them in its response.
 */
const deliverToSaved =
  (saved: SavedAddress | undefined, location: LocationState): AppThunk<Promise<unknown>> =>
  (dispatch) => {
    // The response may contain an empty address. The cart then has no delivery address.
    const address = saved?.customer_address_id ? saved : undefined;
    dispatch(setGuestLocation(location));
    dispatch(setDeliveryAddress(address));
    return dispatch(validateAddress({ deliveryAddress: address }));
  };

const endFailedSave = (): AppThunk => (dispatch, getState) => {
  const { isSetToDeliveryAddress } = getState().locationState;
  dispatch(actionDispatcher('UPDATING_ADDRESS_ERROR'));
  // The error has reset this flag, but if the guest tries again, the address must still be saved for the cart.
  dispatch(setIsSetToSetDeliveryAddress(isSetToDeliveryAddress));
};

/** Saves a new or edited address. Resolves to `undefined` if another one is still being saved. */
export const sendAddress =
  ({
    reportTag,
    form,
    isUserExceededApiRateLimit,
    send,
    isForDelivery,
  }: AddressSubmission): AppThunk<Promise<AddressChangeResult | undefined>> =>
  async (dispatch, getState) => {
    const locationBefore = getState().locationState;
    if (locationBefore.isUpdatingAddress) return undefined;
    const { userLatLong: point } = locationBefore;
    if (!point) {
      return { isDone: false, message: label('select_a_location', 'Select a location'), isPointMissing: true };
    }
    if (!point.latitude) report(reportTag, 'Latitude 0', { permissionStatus: locationRef.current?.permissionStatus });

    const authToken = selectAuthToken(getState());
    const isSameGuest = () => selectAuthToken(getState()) === authToken;
    dispatch(actionDispatcher('UPDATING_ADDRESS_START'));
    const reply = await send(addressSaveRequest(form, { ...locationBefore, point, isUserExceededApiRateLimit }));
    if (!reply.success) {
      dispatch(endFailedSave());
      return addressChangeFailure(reply);
    }
    if (isSameGuest() && isForDelivery(getState().locationState)) {
      await dispatch(deliverToSaved(reply.data.customer_address, locationBefore));
    }
    void dispatch(fetchSavedAddressList());
    // Clears the errors of the address lookup, so that the next location shows its address again.
    const noError = { isLocationError: false, isUserExceededApiRateLimit: false };
    dispatch(actionDispatcher('FETCH_USER_ADDRESS_ERROR', noError));
    // Don't add the address to another guest's list.
    dispatch(actionDispatcher('UPDATING_ADDRESS_COMPLETE', isSameGuest() ? reply.data : {}));
    return { isDone: true };
  };
