import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { newestRun } from '@/api/newestRun';
import type { RewardsStatement } from '@/constants/records/customer';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

/** Both dates have the format "YYYY-MM-DD". */
interface Period {
  start_date: string;
  end_date: string;
}

const startRun = newestRun();

/**
 * Loads the reward points that the guest earned and spent in a period. Ignores the response if another period has been
 * requested since. Resolves to false if loading fails.
 */
export const fetchRewardsStatement =
  ({ start_date, end_date }: Period): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isNewest = startRun();
    dispatch(actionDispatcher('FETCH_REWARDS_STATEMENT_START'));
    const { success, data } = await appGetRequest<{ customer_points?: RewardsStatement }>(
      ApiEndpoints.fetchRewardsPointsStatement,
      { end_date, start_date },
    );
    if (!isNewest()) return true;
    dispatch(actionDispatcher('FETCH_REWARDS_STATEMENT_COMPLETE', { data: data?.customer_points ?? {} }));
    return success;
  };
