import type { SavedAddress } from '@/constants/records/address';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setDeliveryAddress } from '@/store/setters/location';
import { toggleAddressSelectionModal } from '@/store/setters/modals';
import { setLocationData } from '../actions/setLocationData';
import { validateAddress } from '../actions/validateAddress';
import { addressDetails } from '../rules/addressDetails';
import { AddressTagIcon } from './AddressTagIcon';
import { PlaceCard } from './PlaceCard';

/** A saved address that the guest can have the cart delivered to. */
export const AddressSelectionItem = ({ item }: { item: SavedAddress }) => {
  const dispatch = useAppDispatch();
  const isSetToDeliveryAddress = useAppSelector((state) => state.locationState.isSetToDeliveryAddress);

  /** The sheet closes at once: the cart shows by itself that the address is being checked. */
  const onSelectAddress = async () => {
    dispatch(setLocationData(item));
    dispatch(toggleAddressSelectionModal(false));
    if (!isSetToDeliveryAddress) return;
    dispatch(setDeliveryAddress(item));
    await dispatch(validateAddress({ deliveryAddress: item }));
    void dispatch(sendLocalCartToServer('AddressSelectionItem'));
  };
  return (
    <PlaceCard
      icon={<AddressTagIcon tag={item.tag} />}
      title={item.tag}
      titleType="medium"
      details={addressDetails(item)}
      onPress={onSelectAddress}
    />
  );
};
