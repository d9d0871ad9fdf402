import { getAskedAhead } from '@/api/askAhead';
import { currentReply } from '@/api/currentReply';
import { ApiEndpoints } from '@/api/endpoints';
import type { RestaurantSettings } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

/** Branding and switches of the restaurant. Those that are held stay when the server does not answer. */
export const fetchRestaurantSettings = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_START'));
  const { data } = await currentReply(getState, () =>
    getAskedAhead<{ restaurant?: RestaurantSettings }>(ApiEndpoints.fetch_restaurant_settings),
  );
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', data?.restaurant));
};
