import { type ApiResult, appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { orderedRuns } from '@/api/orderedRuns';
import type { Outlet } from '@/constants/records/outlet';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { followOutlet } from './followOutlet';

const startLook = orderedRuns();

/**
 * Hours, charges and ordering modes may have changed since the outlet was chosen. A lost answer is not asked for again: the
 * next minute of a pause, or the next press, does that.
 */
export const refreshOutlet =
  (outletId: number): AppThunk<Promise<ApiResult>> =>
  async (dispatch, getState) => {
    const { claim } = startLook();
    const reply = await appGetRequest<{ outlets?: Outlet | null }>(ApiEndpoints.fetch_outlet_detail(outletId));
    const outlet = reply.data?.outlets;
    if (outlet && selectOutletId(getState()) === outletId && claim()) dispatch(followOutlet(outlet));
    return reply;
  };
