import { QSR } from '@/constants/appConstants';
import type { ProvisionalTable } from '@/constants/records/table';
import { isSameId } from '@/constants/serverValues';
import { fetchActiveOrders } from '@/features/orders/actions/fetchActiveOrders';
import { fetchOutletDetail } from '@/features/outlets/actions/fetchOutletDetail';
import { selectOutletId, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { outletIdOfTable } from '../rules/outletIdOfTable';
import { loadTable, type TableQuery } from './loadTable';

/** Like `loadTable`, but also selects the table's outlet. */
export const fetchTableDetail =
  (query: TableQuery = {}): AppThunk<Promise<ProvisionalTable | null>> =>
  async (dispatch, getState) => {
    const table = await dispatch(loadTable(query));
    const outletId = table && outletIdOfTable(table);
    const selectedId = selectOutletId(getState());
    // If no outlet is selected, the app is already looking for one. Only a link to a table overrides that search.
    const canSelectOutlet = selectedId !== undefined || query.isDeeplinkTable;
    if (!outletId || !canSelectOutlet) return table;
    if (isSameId(outletId, selectedId)) {
      if (table.ordering_mode?.restaurant_ordering_mode === QSR) void dispatch(fetchActiveOrders());
      return table;
    }
    // While the outlet is loading, the guest may leave the table, for example by switching to takeaway.
    const isWanted = () => {
      const current = selectTableDetail(getState());
      return current !== null && isSameId(outletIdOfTable(current), outletId);
    };
    await dispatch(fetchOutletDetail({ outletId, isSetNearestOutlet: false, isWanted }));
    return selectTableDetail(getState());
  };
