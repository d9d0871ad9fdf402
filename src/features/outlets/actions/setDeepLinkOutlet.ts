import { checkForBillAtOtherTable } from '@/features/dine-in/actions/checkForBillAtOtherTable';
import { outletIdOfTable } from '@/features/dine-in/rules/outletIdOfTable';
import { loadTable } from '@/features/dine-in/actions/loadTable';
import { fbDeepLinkTable, pendingLinkTable } from '@/shell/launchRefs';
import type { AppThunk } from '@/store/thunk';
import { dropTableLink } from './dropTableLink';
import { fetchOutletDetail } from './fetchOutletDetail';
import {
  hideOutletSearch,
  isOutletChosen,
  noChange,
  type OutletChange,
  type OutletRun,
  showOutletSearch,
} from './outletRuns';

/**
 * Opens the table from a link, and selects its outlet. Resolves to `undefined` if the table or the outlet can't be
 * loaded. If something else selects an outlet first, for example a reconnect, `pendingLinkTable` keeps the table's code
 * so that the app can open the table later.
 */
export const setDeepLinkOutlet =
  ({ tableCode, run }: { tableCode: string; run: OutletRun }): AppThunk<Promise<OutletChange | undefined>> =>
  async (dispatch, getState) => {
    fbDeepLinkTable.current = undefined;
    pendingLinkTable.current = tableCode;
    dispatch(showOutletSearch());
    const isWanted = () => !run.isOvertaken();
    const table = await dispatch(loadTable({ qrData: tableCode, isDeeplinkTable: true, isWanted }));
    if (!isWanted()) return noChange;
    if (!table) {
      // If an outlet is already selected, the guest stays there, so stop showing the search. Otherwise, the caller
      // continues to look for one.
      if (isOutletChosen(getState())) dispatch(hideOutletSearch());
      return undefined;
    }
    void dispatch(checkForBillAtOtherTable(tableCode, isWanted));
    const change = await dispatch(
      fetchOutletDetail({ outletId: outletIdOfTable(table), isSetNearestOutlet: true, run }),
    );
    if (!change.outlet && isWanted()) return undefined;
    if (change.menuLoaded) dispatch(dropTableLink());
    return change;
  };
