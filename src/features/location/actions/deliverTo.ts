import type { SavedAddress } from '@/constants/records/address';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { setDeliveryAddress } from '@/store/setters/location';
import type { AppThunk } from '@/store/thunk';
import { validateAddress } from './validateAddress';

/**
 * Has the cart delivered to another address: the outlet is asked whether it gets there, and then for the price. The guest
 * may choose again meanwhile, but not pay.
 */
export const deliverTo =
  (deliveryAddress: SavedAddress): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setDeliveryAddress(deliveryAddress));
    const change = async () => {
      await dispatch(validateAddress({ deliveryAddress }));
      // Refused, it is no address for the bill, and neither is the one before.
      await dispatch(sendLocalCartToServer('AddressSelectionItem'));
    };
    await dispatch(whileCartIsBusy('update-delivery-address', change, { isBlocking: false }));
  };
