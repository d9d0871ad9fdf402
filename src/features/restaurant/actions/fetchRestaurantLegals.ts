import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { keepAsking } from '@/api/keepAsking';
import type { RestaurantLegals } from '@/constants/records/outlet';
import { formateHelpData } from '@/info/rules/formateHelpData';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

const requestLegals = keepAsking();

/**
 * Fetches the help pages and the warning about deleting an account. Resolves to false if the first request fails, but
 * keeps trying.
 */
export const fetchRestaurantLegals = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  dispatch(actionDispatcher('FETCH_RESTAURANT_LEGALS_START'));
  const query = () => appGetRequest<{ legal?: RestaurantLegals | null }>(ApiEndpoints.fetch_restaurant_legal);
  const { success } = await requestLegals(query, ({ data }) =>
    dispatch(
      actionDispatcher('FETCH_RESTAURANT_LEGALS_COMPLETE', {
        data: formateHelpData({ restaurantLegals: data?.legal }),
        accountDeletionWarning: data?.legal?.customer_deletion_warning,
      }),
    ),
  );
  return success;
};
