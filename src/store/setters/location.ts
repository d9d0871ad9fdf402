import { actionDispatcher } from '../actionDispatcher';
import type { DeliveryAddress } from '../slices/locationState';
import type { AppThunk } from '../thunk';

export const setHasLocationPermission = (isGranted: boolean) =>
  actionDispatcher('CHECK_HAS_LOCATION_PERMISSION', isGranted);

export const setHasLocationServiceOff = (isOff: boolean) => actionDispatcher('LOCATION_SERVICE_OFF', isOff);

/** A new address is treated as invalid until the server has confirmed that the outlet delivers there. */
export const setDeliveryAddress =
  (address?: DeliveryAddress | null): AppThunk =>
  (dispatch, getState) => {
    const current = getState().locationState.deliveryAddress;
    const isSame = address && address.customer_address_id === current?.customer_address_id;
    dispatch(actionDispatcher('SET_DELIVERY_ADDRESS', address ?? null));
    if (!isSame) dispatch(actionDispatcher('IS_INVALID_DELIVERY_LOCATION', true));
  };

/** Also ends the selection of a delivery address. */
export const clearDeliveryAddress = () => setDeliveryAddress(null);

/** While this is set, the next address that the guest selects or saves becomes the delivery address. */
export const setIsSetToSetDeliveryAddress = (isChoosing: boolean) =>
  actionDispatcher('IS_SET_TO_DELIVERY_ADDRESS', isChoosing);

/** Has no effect on what guests see, because no screen reads this flag. */
export const setConfirmDeliveryLocationTitle = (isConfirmed: boolean) =>
  actionDispatcher('SET_CONFIRM_DELIVERY_LOCATION_TITLE', isConfirmed);
