import type { RestaurantOrderingMode } from '@/constants/records/outlet';
import type { DineInSession } from '@/constants/records/table';
import { isSameId } from '@/constants/serverValues';
import { selectOutletId } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { fetchSessions } from './fetchSessions';

/**
 * Resolves to the guest's open session at the selected outlet, or to `undefined` if there is none. Resolves to false if
 * the guest isn't logged in or the request failed.
 */
export const checkCurrentUserHasSession =
  ({ orderingMode }: { orderingMode?: RestaurantOrderingMode } = {}): AppThunk<
    Promise<DineInSession | undefined | false>
  > =>
  async (dispatch, getState) => {
    if (!selectIsLoggedIn(getState())) return false;
    const sessions = await dispatch(fetchSessions());
    if (!sessions) return false;
    const outletId = selectOutletId(getState());
    return sessions.find(
      ({ outlet_table: table }) =>
        isSameId(table.outlet_id, outletId) && (!orderingMode || table.ordering_mode?.ordering_mode === orderingMode),
    );
  };
