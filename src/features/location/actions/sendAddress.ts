import type { ApiResult } from '@/api/client';
import { report } from '@/api/report';
import type { AddressSaveRequest, SavedAddress } from '@/constants/records/address';
import { label } from '@/shell/label';
import { locationRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setDeliveryAddress, setIsSetToSetDeliveryAddress } from '@/store/setters/location';
import type { LocationState } from '@/store/slices/locationState';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { type AddressForm, addressSaveRequest } from '../rules/addressSaveRequest';
import { type AddressOutcome, failedOutcome } from './addressOutcome';
import { fetchSavedAddressList } from './fetchSavedAddressList';
import { setGuestLocation } from './guestLocation';
import { validateAddress } from './validateAddress';

interface Sending {
  /** Names the caller in crash reports. */
  tag: string;
  form: AddressForm;
  isUserExceededApiRateLimit?: boolean;
  send: (request: AddressSaveRequest) => Promise<ApiResult<{ customer_address?: SavedAddress }>>;
  isForDelivery: (state: LocationState) => boolean;
}

/** The cart tells the server where its address is: that is the point which was sent, however the reply writes it. */
const adopt =
  (saved: SavedAddress | undefined, place: LocationState): AppThunk<Promise<unknown>> =>
  (dispatch) => {
    const address = saved?.customer_address_id ? saved : undefined;
    dispatch(setGuestLocation(place));
    dispatch(setDeliveryAddress(address));
    return dispatch(validateAddress({ deliveryAddress: address }));
  };

/** The guest stays in the form, and the next try still means the address for the cart. */
const endForNow = (): AppThunk => (dispatch, getState) => {
  const { isSetToDeliveryAddress } = getState().locationState;
  dispatch(actionDispatcher('UPDATING_ADDRESS_ERROR'));
  dispatch(setIsSetToSetDeliveryAddress(isSetToDeliveryAddress));
};

/** What saving and editing have in common. Nothing comes back while another address is being sent. */
export const sendAddress =
  ({
    tag,
    form,
    isUserExceededApiRateLimit,
    send,
    isForDelivery,
  }: Sending): AppThunk<Promise<AddressOutcome | undefined>> =>
  async (dispatch, getState) => {
    const { locationState } = getState();
    const authToken = selectAuthToken(getState());
    const { userLatLong: point } = locationState;
    if (locationState.isUpdatingAddress) return undefined;
    if (!point) {
      return { isDone: false, message: label('select_a_location', 'Select a location'), isPointMissing: true };
    }
    if (!point.latitude) report(tag, 'Latitude 0', { permissionStatus: locationRef.current?.permissionStatus });

    dispatch(actionDispatcher('UPDATING_ADDRESS_START'));
    const reply = await send(addressSaveRequest(form, { ...locationState, point, isUserExceededApiRateLimit }));
    if (!reply.success) {
      dispatch(endForNow());
      return failedOutcome(reply);
    }
    const isSameGuest = () => selectAuthToken(getState()) === authToken;
    if (isSameGuest() && isForDelivery(getState().locationState)) {
      await dispatch(adopt(reply.data.customer_address, locationState));
    }
    void dispatch(fetchSavedAddressList());
    const noError = { isLocationError: false, isUserExceededApiRateLimit: false };
    dispatch(actionDispatcher('FETCH_USER_ADDRESS_ERROR', noError));
    dispatch(actionDispatcher('UPDATING_ADDRESS_COMPLETE', isSameGuest() ? reply.data : {}));
    return { isDone: true };
  };
