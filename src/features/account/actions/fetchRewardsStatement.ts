import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { RewardsStatement } from '@/constants/records/customer';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

interface Period {
  /** Both "YYYY-MM-DD". */
  start_date: string;
  end_date: string;
}

let newest = 0;

/** What the guest earned and spent in a period. When another one is asked for meanwhile, only that one counts. */
export const fetchRewardsStatement =
  ({ start_date, end_date }: Period): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const run = ++newest;
    dispatch(actionDispatcher('FETCH_REWARDS_STATEMENT_START'));
    const { data } = await appGetRequest<{ customer_points?: RewardsStatement }>(
      ApiEndpoints.fetchRewardsPointsStatement,
      { end_date, start_date },
    );
    if (run !== newest) return;
    dispatch(actionDispatcher('FETCH_REWARDS_STATEMENT_COMPLETE', { data: data?.customer_points ?? {} }));
  };
