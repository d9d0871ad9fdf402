import type { ApiResult } from '@/api/client';
import { orderedRuns } from '@/api/orderedRuns';
import { untilAnswered } from '@/api/untilAnswered';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { applyOutletChanges } from './applyOutletChanges';
import { requestOutlet } from './fetchOutLetList';

const startLook = orderedRuns();

/**
 * Hours, charges and ordering modes may have changed since the outlet was chosen. A lost answer is not asked for again: the
 * next minute of a pause, or the next press, does that.
 */
export const refreshOutlet =
  (outletId: number): AppThunk<Promise<ApiResult>> =>
  async (dispatch, getState) => {
    const { claim } = startLook();
    const reply = await requestOutlet(outletId);
    const outlet = reply.data?.outlets;
    if (outlet && selectOutletId(getState()) === outletId && claim()) dispatch(applyOutletChanges(outlet));
    return reply;
  };

const untilKnown = untilAnswered();

/** The same until somebody has answered: else the guest would see for the whole visit what is no longer so. */
export const refreshOutletUntilAnswered =
  (outletId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isWanted = () => selectOutletId(getState()) === outletId;
    await untilKnown(() => dispatch(refreshOutlet(outletId)), { isWanted });
  };
