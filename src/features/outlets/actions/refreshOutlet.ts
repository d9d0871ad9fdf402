import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { keepAsking } from '@/api/untilAnswered';
import type { Outlet } from '@/constants/records/outlet';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { followOutlet } from './followOutlet';

const askForOutlet = keepAsking();

/** Hours, charges and ordering modes may have changed since the outlet was chosen. */
export const refreshOutlet =
  (outletId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const ask = () => appGetRequest<{ outlets?: Outlet | null }>(ApiEndpoints.fetch_outlet_detail(outletId));
    await askForOutlet(ask, ({ data }) => {
      if (data?.outlets && selectOutletId(getState()) === outletId) dispatch(followOutlet(data.outlets));
    });
  };
