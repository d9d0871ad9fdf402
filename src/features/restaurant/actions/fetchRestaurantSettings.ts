import { ApiEndpoints } from '@/api/endpoints';
import { keepAsking } from '@/api/keepAsking';
import { getPrefetched } from '@/api/prefetch';
import type { RestaurantSettings } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

const requestSettings = keepAsking();

/** Fetches the restaurant's branding and feature switches. The current ones stay until the server answers. */
export const fetchRestaurantSettings = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_START'));
  const query = () => getPrefetched<{ restaurant?: RestaurantSettings }>(ApiEndpoints.fetch_restaurant_settings);
  await requestSettings(query, ({ data }) =>
    dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', data?.restaurant)),
  );
};
