import { ApiEndpoints } from '@/api/endpoints';
import { getPrefetched } from '@/api/prefetch';
import { keepAsking } from '@/api/untilAnswered';
import type { RestaurantSettings } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

const askForSettings = keepAsking();

/** Branding and switches of the restaurant. Those that are held stay until the server answers. */
export const fetchRestaurantSettings = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_START'));
  const ask = () => getPrefetched<{ restaurant?: RestaurantSettings }>(ApiEndpoints.fetch_restaurant_settings);
  await askForSettings(ask, ({ data }) =>
    dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', data?.restaurant)),
  );
};
