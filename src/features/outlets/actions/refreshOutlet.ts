import { orderedRuns } from '@/api/orderedRuns';
import type { ApiResult } from '@/api/results';
import { untilAnsweredOrReplaced } from '@/api/untilAnsweredOrReplaced';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { applyOutletChanges } from './applyOutletChanges';
import { queryOutlet } from './fetchOutLetList';

const startRefresh = orderedRuns();

/**
 * Reloads the selected outlet, because its hours, charges and ordering modes may have changed. Doesn't retry, because a
 * failed request is repeated by the guest's next press, or by the check that runs every minute during a pause.
 */
export const refreshOutlet =
  (outletId: number): AppThunk<Promise<ApiResult>> =>
  async (dispatch, getState) => {
    const { claim } = startRefresh();
    const reply = await queryOutlet(outletId);
    const outlet = reply.data?.outlets;
    if (outlet && selectOutletId(getState()) === outletId && claim()) dispatch(applyOutletChanges(outlet));
    return reply;
  };

const retryUntilAnsweredOrReplaced = untilAnsweredOrReplaced();

/** Like `refreshOutlet`, but retries until the server answers, so that the guest doesn't keep seeing old data. */
export const refreshOutletUntilAnswered =
  (outletId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isWanted = () => selectOutletId(getState()) === outletId;
    await retryUntilAnsweredOrReplaced(() => dispatch(refreshOutlet(outletId)), { isWanted });
  };
