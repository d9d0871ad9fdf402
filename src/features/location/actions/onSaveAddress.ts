import { appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import type { AddressForm } from '../rules/addressSaveRequest';
import type { AddressChangeResult } from './addressChangeResult';
import { sendAddress } from './sendAddress';

interface NewAddress {
  requestData: AddressForm;
  isUserExceededApiRateLimit?: boolean;
}

/**
 * Saves a new address at the guest's location. If the guest is choosing a delivery address, the new one is selected.
 */
export const onSaveAddress =
  ({ requestData, isUserExceededApiRateLimit }: NewAddress): AppThunk<Promise<AddressChangeResult | undefined>> =>
  (dispatch, getState) =>
    dispatch(
      sendAddress({
        reportTag: 'onSaveAddress',
        form: requestData,
        isUserExceededApiRateLimit,
        send: (request) =>
          appPostRequest(ApiEndpoints.add_address, { device_id: selectUserDeviceId(getState()), ...request }),
        isForDelivery: ({ isSetToDeliveryAddress }) => isSetToDeliveryAddress,
      }),
    );
