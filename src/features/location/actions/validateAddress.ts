import { isSilence } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { isLoginOver } from '@/features/account/rules/isLoginOver';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { showNoConnection } from '@/shell/showNoConnection';
import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDeliveryAddress } from '@/store/setters/location';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { type DeliveryAddress, selectDeliveryAddress } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';

/** The outlet and the address of the latest question, and of the latest one that was answered with yes. */
let latestPair = '';
let acceptedPair = '';

interface Delivery {
  deliveryAddress?: DeliveryAddress | null;
  /** Without one it is the selected outlet. */
  outletId?: number;
}

/** Without an answer an accepted address counts on, and the guest asks again for one that has never been checked. */
const keepAccepted =
  (pair: string): AppThunk =>
  (dispatch) => {
    showNoConnection();
    if (pair === acceptedPair) dispatch(actionDispatcher('IS_INVALID_DELIVERY_LOCATION', false));
    else dispatch(clearDeliveryAddress());
  };

/**
 * Whether the outlet delivers to the address. False as well when nobody has said so, and when the guest has meanwhile
 * changed one of the two.
 */
export const validateAddress =
  ({ deliveryAddress, outletId }: Delivery): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const outlet = outletId ?? selectSelectedOutlet(getState())?.outlet_id;
    const addressId = deliveryAddress?.customer_address_id;
    const pair = `${outlet} ${addressId}`;
    latestPair = pair;
    if (!outlet || !addressId) {
      dispatch(actionDispatcher('IS_INVALID_DELIVERY_LOCATION', true));
      return false;
    }
    const ask = async () => {
      const reply = await appGetRequest(ApiEndpoints.address_validation(outlet, addressId));
      const isCurrent = latestPair === pair && selectDeliveryAddress(getState())?.customer_address_id === addressId;
      if (!isCurrent) return false;
      // That says nothing of the address: the guest has to log in again.
      if (isLoginOver(reply)) await dispatch(validateAuthToken());
      else if (isSilence(reply)) dispatch(keepAccepted(pair));
      else {
        acceptedPair = reply.success ? pair : '';
        dispatch(actionDispatcher('IS_INVALID_DELIVERY_LOCATION', !reply.success));
      }
      return reply.success;
    };
    return dispatch(whileCartIsBusy('update-delivery-address', ask, { isBlocking: false }));
  };
