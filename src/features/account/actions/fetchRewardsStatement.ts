import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { newestRun } from '@/api/newestRun';
import type { RewardsStatement } from '@/constants/records/customer';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

interface Period {
  /** Both "YYYY-MM-DD". */
  start_date: string;
  end_date: string;
}

const startRun = newestRun();

/**
 * What the guest earned and spent in a period. When another one is asked for meanwhile, only that one counts. Resolves
 * to whether the server has answered.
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
