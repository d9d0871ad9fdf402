import { navigationRef, watchPage } from '@/shell/navigationRef';
import { setIsSetToSetDeliveryAddress } from '@/store/setters/location';
import { selectHasLocationPermission } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { requestLocationPermissionAndGetLatLong } from './requestLocationPermissionAndGetLatLong';

/**
 * Opens the map for a new address. Guests whose position could not be had are asked for it once more first; without it
 * the map opens where it is. One for the cart has the order sent there as soon as it is saved.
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
    // The position can take half a minute. Who has moved on by then is not called back.
    if (!isHere()) return;
    dispatch(setIsSetToSetDeliveryAddress(isForCart));
    navigationRef.navigate('location-screen', { viewType: 'addAddressView', animateToCurrentLocation });
  };
