import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OutletTable } from '@/constants/records/table';
import { outletOfTable } from '@/features/dine-in/rules/outletOfTable';
import { fbDeepLinkTable } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { fetchOutletDetail } from './fetchOutletDetail';
import { endOutletSearch, isOvertaken, type OutletChange, type OutletRun, startOutletSearch } from './outletRuns';

/**
 * Moves the app to the outlet of the table whose link opened it. Resolves to nothing when the server knows no such table
 * or outlet. The link is used up in any case.
 */
export const setDeepLinkOutlet =
  ({ tableCode, run }: { tableCode: string; run: OutletRun }): AppThunk<Promise<OutletChange | undefined>> =>
  async (dispatch, getState) => {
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
    // The link may have seated the guest by now. Without its mark, strangers lose a table.
    dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { ...selectTableDetail(getState()), ...table }));
    const change = await dispatch(fetchOutletDetail({ outletId: outletOfTable(table), isSetNearestOutlet: true, run }));
    return change.outlet || isOvertaken(run) ? change : undefined;
  };
