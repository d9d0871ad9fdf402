import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { RewardsStatement } from '@/constants/records/customer';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

/** Both dates have the format "YYYY-MM-DD". */
interface Period {
  start_date: string;
  end_date: string;
}

/** Number of the latest request. The responses to earlier ones are ignored. */
let latestRequest = 0;

/** Loads the reward points that the guest earned and spent in a period. Resolves to false if that fails. */
export const fetchRewardsStatement =
  ({ start_date, end_date }: Period): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const request = ++latestRequest;
    dispatch(actionDispatcher('FETCH_REWARDS_STATEMENT_START'));
    const { success, data } = await appGetRequest<{ customer_points?: RewardsStatement }>(
      ApiEndpoints.fetchRewardsPointsStatement,
      { end_date, start_date },
    );
    if (request !== latestRequest) return true;
    dispatch(actionDispatcher('FETCH_REWARDS_STATEMENT_COMPLETE', { data: data?.customer_points ?? {} }));
    return success;
  };
