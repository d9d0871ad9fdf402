import type { RecentLocation, SavedAddress } from '@/constants/records/address';
import { goToOutletNear } from '@/features/outlets/actions/goToOutletNear';
import { navigationRef } from '@/shell/navigationRef';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setDeliveryAddress } from '@/store/setters/location';
import { selectSavedAddresses } from '@/store/slices/locationState';
import { capitalizeName } from '@/ui/text/textCase';
import { setLocationData } from '../actions/setLocationData';
import { addressDetails } from '../rules/addressDetails';

/** Guests can confirm a location before its address has loaded, but wouldn't recognise a location without one. */
const hasName = ({ region, location_name }: RecentLocation) => Boolean(region || location_name);

/** Returns the guest's saved addresses or, if there are none, the locations that they have confirmed on the map. */
export const useSuggestedPlaces = () => {
  const dispatch = useAppDispatch();
  const addresses = useAppSelector(selectSavedAddresses);
  const recentLocations = useAppSelector((state) => state.applicationState.deliveryAddressList);

  /** Selects the outlet nearest to the place. A saved address also becomes the delivery address. */
  const onSelectAddress = (place: SavedAddress | RecentLocation) => {
    if ('customer_address_id' in place) dispatch(setDeliveryAddress(place));
    dispatch(setLocationData(place));
    void dispatch(goToOutletNear(place));
    if (navigationRef.isReady()) navigationRef.navigate('home');
  };

  if (addresses.length > 0)
    return addresses.map((address) => ({
      tag: address.tag,
      title: capitalizeName(address.tag),
      details: addressDetails(address),
      onPress: () => onSelectAddress(address),
    }));
  return recentLocations.filter(hasName).map((location) => ({
    tag: location.tag,
    title: location.region,
    details: location.location_name,
    onPress: () => onSelectAddress(location),
  }));
};
