import { keepTableWithBill } from '@/features/dine-in/actions/keepTableWithBill';
import { outletOfTable } from '@/features/dine-in/rules/outletOfTable';
import { refreshTable } from '@/features/dine-in/actions/refreshTable';
import { fbDeepLinkTable } from '@/shell/launchRefs';
import type { AppThunk } from '@/store/thunk';
import { fetchOutletDetail } from './fetchOutletDetail';
import { endOutletSearch, isOvertaken, type OutletChange, type OutletRun, startOutletSearch } from './outletRuns';

/**
 * Seats the guest at the table whose link opened the app, and moves the app to its outlet. Resolves to nothing when the
 * server knows no such table or outlet. The link is used up in any case.
 */
export const setDeepLinkOutlet =
  ({ tableCode, run }: { tableCode: string; run: OutletRun }): AppThunk<Promise<OutletChange | undefined>> =>
  async (dispatch) => {
    fbDeepLinkTable.current = undefined;
    dispatch(startOutletSearch());
    const isWanted = () => !isOvertaken(run);
    const table = await dispatch(refreshTable({ qrData: tableCode, isDeeplinkTable: true, isWanted }));
    if (!isWanted()) {
      dispatch(endOutletSearch());
      return {};
    }
    if (!table) return undefined;
    void dispatch(keepTableWithBill(tableCode, isWanted));
    const change = await dispatch(fetchOutletDetail({ outletId: outletOfTable(table), isSetNearestOutlet: true, run }));
    return change.outlet || isOvertaken(run) ? change : undefined;
  };
