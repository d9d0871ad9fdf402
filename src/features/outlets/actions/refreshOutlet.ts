import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { orderedRuns } from '@/api/orderedRuns';
import type { Outlet } from '@/constants/records/outlet';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { followOutlet } from './followOutlet';

const startLook = orderedRuns();

/** Hours, charges and ordering modes may have changed since the outlet was chosen. */
export const refreshOutlet =
  (outletId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { claim } = startLook();
    const { data } = await appGetRequest<{ outlets?: Outlet | null }>(ApiEndpoints.fetch_outlet_detail(outletId));
    if (data?.outlets && selectOutletId(getState()) === outletId && claim()) dispatch(followOutlet(data.outlets));
  };
