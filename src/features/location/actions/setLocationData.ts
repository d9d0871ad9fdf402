import type { LatLong } from '@/constants/records/address';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

interface NamedPoint extends LatLong {
  location_name?: string | null;
  region?: string | null;
  city?: string | null;
  state?: string | null;
}

/** Sets the guest's location together with its address, for example to a saved address or a search result. */
export const setLocationData =
  ({ latitude, longitude, location_name, region, city, state }: NamedPoint): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', { latitude, longitude }));
    dispatch(
      actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', {
        currentLocation: location_name ?? '',
        region: region ?? '',
        city: city ?? '',
        state: state ?? '',
      }),
    );
  };
