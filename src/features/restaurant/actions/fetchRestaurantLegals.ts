import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { keepAsking } from '@/api/untilAnswered';
import type { RestaurantLegals } from '@/constants/records/outlet';
import { formateHelpData } from '@/info/rules/formateHelpData';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

const askForLegals = keepAsking();

/** The help pages, and what a guest reads before deleting the account. Resolves to whether the server has answered. */
export const fetchRestaurantLegals = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  dispatch(actionDispatcher('FETCH_RESTAURANT_LEGALS_START'));
  const ask = () => appGetRequest<{ legal?: RestaurantLegals | null }>(ApiEndpoints.fetch_restaurant_legal);
  const { success } = await askForLegals(ask, ({ data }) =>
    dispatch(
      actionDispatcher('FETCH_RESTAURANT_LEGALS_COMPLETE', {
        data: formateHelpData({ restaurantLegals: data?.legal }),
        accountDeletionWarning: data?.legal?.customer_deletion_warning,
      }),
    ),
  );
  return success;
};
