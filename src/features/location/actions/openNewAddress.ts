import { navigationRef, watchPage } from '@/shell/navigationRef';
import { setIsSetToSetDeliveryAddress } from '@/store/setters/location';
import { selectHasLocationPermission } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { requestLocationPermissionAndGetLatLong } from './requestLocationPermissionAndGetLatLong';

/**
 * Opens the map for a new address. If the phone's position was unavailable before, asks for the location permission
 * again first. With `isForCart`, the address becomes the delivery address once it is saved.
 */
export const openNewAddress =
  ({ isForCart }: { isForCart: boolean }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!navigationRef.isReady()) return;
    const isHere = watchPage();
    const mayHavePosition =
      selectHasLocationPermission(getState()) !== false && !getState().locationState.hasLocationServiceOff;
    const animateToCurrentLocation =
      mayHavePosition || Boolean(await dispatch(requestLocationPermissionAndGetLatLong()));
    // Reading the position can take half a minute. Don't open the map if the guest has left the page.
    if (!isHere()) return;
    dispatch(setIsSetToSetDeliveryAddress(isForCart));
    navigationRef.navigate('location-screen', { viewType: 'addAddressView', animateToCurrentLocation });
  };
