import type { SavedAddress } from '@/constants/records/address';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { setDeliveryAddress } from '@/store/setters/location';
import type { AppThunk } from '@/store/thunk';
import { validateAddress } from './validateAddress';

/**
 * Changes the delivery address, checks that the outlet delivers there, and updates the price of the cart. Meanwhile,
 * the guest can choose another address, but can't pay.
 */
export const deliverTo =
  (deliveryAddress: SavedAddress): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setDeliveryAddress(deliveryAddress));
    const change = async () => {
      await dispatch(validateAddress({ deliveryAddress }));
      // Send the cart even if the address was refused, because its price still includes delivery to the old address.
      await dispatch(sendLocalCartToServer('AddressSelectionItem'));
    };
    await dispatch(whileCartIsBusy('update-delivery-address', change, { isBlocking: false }));
  };
