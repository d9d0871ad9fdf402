import { appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { AppThunk } from '@/store/thunk';
import type { AddressForm } from '../rules/addressSaveRequest';
import type { AddressChangeResult } from './addressChangeResult';
import { sendAddress } from './sendAddress';

interface EditedAddress extends AddressForm {
  addressId: number;
  isUserExceededApiRateLimit?: boolean;
}

/** Updates a saved address and moves it to the guest's current location. */
export const onEditAddress = ({
  addressId,
  isUserExceededApiRateLimit,
  ...form
}: EditedAddress): AppThunk<Promise<AddressChangeResult | undefined>> =>
  sendAddress({
    reportTag: 'onEditAddress',
    form,
    isUserExceededApiRateLimit,
    send: (request) => appPutRequest(ApiEndpoints.edit_address(addressId), request),
    isForDelivery: ({ deliveryAddress }) => deliveryAddress?.customer_address_id === addressId,
  });
