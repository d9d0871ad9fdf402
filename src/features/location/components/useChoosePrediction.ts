import type { AddressPrediction } from '@/constants/records/address';
import { useLabel } from '@/shell/label';
import { navigationRef, routeInFront, watchPage } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { useAppDispatch } from '@/store/hooks';
import { getPlaceLatitudeLongitudeFromPlaceId } from '../actions/getPlaceLatitudeLongitudeFromPlaceId';
import { setLocationData } from '../actions/setLocationData';
import { useOpenCheck } from './useOpenCheck';

/**
 * Returns a function that selects a search result and shows it on the map. If the map is already open below the search,
 * `onClose` reveals it.
 */
export const useChoosePrediction = (onClose?: () => void) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isOpen = useOpenCheck();

  return async ({ place_id, description, structured_formatting }: AddressPrediction) => {
    const isHere = watchPage();
    const place = await dispatch(getPlaceLatitudeLongitudeFromPlaceId({ place_id }));
    // The guest may have closed the search during the request, or opened another page on top of it.
    if (!isOpen() || !isHere()) return;
    if (!place) {
      showAppAlert({
        title: label('lat_long_internal_error', 'internal location error'),
        message: label('lat_long_error_message', 'error while getting data of selected address.'),
      });
      return;
    }
    const { lat: latitude, lng: longitude } = place.geometry;
    const region = structured_formatting?.main_text;
    dispatch(setLocationData({ latitude, longitude, location_name: description, region }));
    if (onClose) return onClose();
    const params = routeInFront()?.params;
    const viewType = params ? params.viewType : 'deliveryAddressView';
    navigationRef.navigate('location-screen', { viewType, animateToCurrentLocation: false });
  };
};
