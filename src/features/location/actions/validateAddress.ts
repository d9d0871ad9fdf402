import { isLoginExpired, isSilence } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { showNoConnection } from '@/shell/showNoConnection';
import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDeliveryAddress } from '@/store/setters/location';
import { selectOutletId } from '@/store/slices/applicationState';
import { type DeliveryAddress, selectDeliveryAddress } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';

/** Outlet and address of the latest check. */
let latestPair = '';
/** Outlet and address that the server accepted last. Empty if it has refused an address since. */
let acceptedPair = '';

interface Delivery {
  deliveryAddress?: DeliveryAddress | null;
  /** Defaults to the selected outlet. */
  outletId?: number;
}

/**
 * Keeps the delivery address if the server has accepted it before. Otherwise clears it, so that the guest chooses
 * again.
 */
const handleNoResponse =
  (pair: string): AppThunk =>
  (dispatch) => {
    showNoConnection();
    if (pair === acceptedPair) dispatch(actionDispatcher('IS_INVALID_DELIVERY_LOCATION', false));
    else dispatch(clearDeliveryAddress());
  };

/**
 * Resolves to true if the outlet delivers to the address. Resolves to false if the server refuses or doesn't respond,
 * or if the guest has changed the outlet or the address in the meantime.
 */
export const validateAddress =
  ({ deliveryAddress, outletId: givenOutletId }: Delivery): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const outletId = givenOutletId ?? selectOutletId(getState());
    const addressId = deliveryAddress?.customer_address_id;
    const pair = `${outletId} ${addressId}`;
    latestPair = pair;
    if (!outletId || !addressId) {
      dispatch(actionDispatcher('IS_INVALID_DELIVERY_LOCATION', true));
      return false;
    }
    const check = async () => {
      const reply = await appGetRequest(ApiEndpoints.address_validation(outletId, addressId));
      const isCurrent = latestPair === pair && selectDeliveryAddress(getState())?.customer_address_id === addressId;
      if (!isCurrent) return false;
      if (isLoginExpired(reply)) {
        // The address may be fine, but the guest has to log in again.
        await dispatch(validateAuthToken());
        return false;
      }
      if (isSilence(reply)) {
        dispatch(handleNoResponse(pair));
        return false;
      }
      acceptedPair = reply.success ? pair : '';
      dispatch(actionDispatcher('IS_INVALID_DELIVERY_LOCATION', !reply.success));
      return reply.success;
    };
    return dispatch(whileCartIsBusy('update-delivery-address', check, { isBlocking: false }));
  };
