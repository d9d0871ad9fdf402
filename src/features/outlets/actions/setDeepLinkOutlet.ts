import { keepTableWithBill } from '@/features/dine-in/actions/keepTableWithBill';
import { outletIdOfTable } from '@/features/dine-in/rules/outletIdOfTable';
import { refreshTable } from '@/features/dine-in/actions/refreshTable';
import { fbDeepLinkTable, tableToSeat } from '@/shell/launchRefs';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { fetchOutletDetail } from './fetchOutletDetail';
import { type OutletChange, type OutletRun, startOutletSearch } from './outletRuns';

/**
 * Seats the guest at the table whose link opened the app, and moves the app to its outlet. Resolves to nothing when the
 * server knows no such table or outlet. The start leads there once; where the guest does not get to sit, because a reconnect
 * or another language has chosen an outlet meanwhile, say, the link does it as soon as there is a menu.
 */
export const setDeepLinkOutlet =
  ({ tableCode, run }: { tableCode: string; run: OutletRun }): AppThunk<Promise<OutletChange | undefined>> =>
  async (dispatch, getState) => {
    fbDeepLinkTable.current = undefined;
    tableToSeat.current = tableCode;
    dispatch(startOutletSearch());
    const isWanted = () => !run.isOvertaken();
    const table = await dispatch(refreshTable({ qrData: tableCode, isDeeplinkTable: true, isWanted }));
    if (!isWanted()) return {};
    if (!table) return undefined;
    void dispatch(keepTableWithBill(tableCode, isWanted));
    const change = await dispatch(
      fetchOutletDetail({ outletId: outletIdOfTable(table), isSetNearestOutlet: true, run }),
    );
    // New guests choose an outlet next, and would leave the table by that.
    if (change.menuLoaded && selectIsFirstRunOver(getState())) tableToSeat.current = undefined;
    return change.outlet || run.isOvertaken() ? change : undefined;
  };
