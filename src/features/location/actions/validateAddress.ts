import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { type DeliveryAddress, selectDeliveryAddress } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';

/** The outlet and the address of the latest question. */
let latestPair = '';

interface Delivery {
  deliveryAddress?: DeliveryAddress | null;
  /** Without one it is the selected outlet. */
  outletId?: number;
}

/** Whether the outlet delivers to the address. False as well when the guest has meanwhile changed one of the two. */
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
      const { success } = await appGetRequest(ApiEndpoints.address_validation(outlet, addressId));
      const isCurrent = latestPair === pair && selectDeliveryAddress(getState())?.customer_address_id === addressId;
      if (isCurrent) dispatch(actionDispatcher('IS_INVALID_DELIVERY_LOCATION', !success));
      return isCurrent && success;
    };
    return dispatch(whileCartIsBusy('update-delivery-address', ask));
  };
