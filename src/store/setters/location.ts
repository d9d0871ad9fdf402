import { actionDispatcher } from '../actionDispatcher';
import type { DeliveryAddress } from '../slices/locationState';
import type { AppThunk } from '../thunk';

export const setHasLocationPermission = (isGranted: boolean) =>
  actionDispatcher('CHECK_HAS_LOCATION_PERMISSION', isGranted);

export const setHasLocationServiceOff = (isOff: boolean) => actionDispatcher('LOCATION_SERVICE_OFF', isOff);

/** Without an address there is nothing to deliver to. One that is set counts only once the outlet's check accepts it. */
export const setDeliveryAddress =
  (address?: DeliveryAddress | null): AppThunk =>
  (dispatch, getState) => {
    const held = getState().locationState.deliveryAddress;
    const isHeld = address && address.customer_address_id === held?.customer_address_id;
    dispatch(actionDispatcher('SET_DELIVERY_ADDRESS', address ?? null));
    if (!isHeld) dispatch(actionDispatcher('IS_INVALID_DELIVERY_LOCATION', true));
  };

/** Also ends the choice of another one. */
export const clearDeliveryAddress = () => setDeliveryAddress(null);

/** While it is set, the next address that the guest picks or saves becomes the delivery address. */
export const setIsSetToSetDeliveryAddress = (isChoosing: boolean) =>
  actionDispatcher('IS_SET_TO_DELIVERY_ADDRESS', isChoosing);

export const setConfirmDeliveryLocationTitle = (isConfirmed: boolean) =>
  actionDispatcher('SET_CONFIRM_DELIVERY_LOCATION_TITLE', isConfirmed);
