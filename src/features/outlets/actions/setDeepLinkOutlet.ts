import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OutletTable } from '@/constants/records/table';
import { fbDeepLinkTable } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { fetchOutletDetail } from './fetchOutletDetail';
import { endOutletSearch, isOvertaken, type OutletChange, type OutletRun, startOutletSearch } from './outletRuns';

/**
 * Moves the app to the outlet of the table whose link opened it. Resolves to nothing when the server knows no such table
 * or outlet. The link is used up in any case.
 */
export const setDeepLinkOutlet =
  ({ tableCode, run }: { tableCode: string; run: OutletRun }): AppThunk<Promise<OutletChange | undefined>> =>
  async (dispatch) => {
    fbDeepLinkTable.current = undefined;
    dispatch(startOutletSearch());
    const { data } = await appGetRequest<{ outlets?: OutletTable | null }>(
      ApiEndpoints.fetch_table_detail(tableCode, null),
    );
    if (isOvertaken(run)) {
      dispatch(endOutletSearch());
      return {};
    }
    const table = data?.outlets;
    if (!table) return undefined;
    dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', table));
    const outletId = table.ordering_mode?.outlet_id ?? table.outlet_id;
    const change = await dispatch(fetchOutletDetail({ outletId, isSetNearestOutlet: true, run }));
    return change.outlet || isOvertaken(run) ? change : undefined;
  };
