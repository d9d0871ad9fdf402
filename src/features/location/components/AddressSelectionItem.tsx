import type { SavedAddress } from '@/constants/records/address';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleAddressSelectionModal } from '@/store/setters/modals';
import { deliverTo } from '../actions/deliverTo';
import { setLocationData } from '../actions/setLocationData';
import { capitalizeName } from '@/ui/text/textCase';
import { addressDetails } from '../rules/addressDetails';
import { AddressTagIcon } from './AddressTagIcon';
import { PlaceCard } from './PlaceCard';

/** A saved address that the guest can choose as the delivery address. */
export const AddressSelectionItem = ({ item }: { item: SavedAddress }) => {
  const dispatch = useAppDispatch();
  const isSetToDeliveryAddress = useAppSelector((state) => state.locationState.isSetToDeliveryAddress);

  /** Closes the sheet immediately, because the cart shows that the address is being checked. */
  const onSelectAddress = () => {
    dispatch(setLocationData(item));
    dispatch(toggleAddressSelectionModal(false));
    if (isSetToDeliveryAddress) void dispatch(deliverTo(item));
  };
  return (
    <PlaceCard
      icon={<AddressTagIcon tag={item.tag} />}
      title={capitalizeName(item.tag)}
      titleType="medium"
      details={addressDetails(item)}
      onPress={onSelectAddress}
    />
  );
};
