import { QSR } from '@/constants/appConstants';
import type { ProvisionalTable } from '@/constants/records/table';
import { isSameId } from '@/constants/serverValues';
import { fetchActiveOrders } from '@/features/orders/actions/fetchActiveOrders';
import { fetchOutletDetail } from '@/features/outlets/actions/fetchOutletDetail';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { outletIdOfTable } from '../rules/outletIdOfTable';
import { loadTable, type TableQuery } from './loadTable';

/** Like `loadTable`, but also selects the table's outlet. */
export const fetchTableDetail =
  (query: TableQuery = {}): AppThunk<Promise<ProvisionalTable | null>> =>
  async (dispatch, getState) => {
    const table = await dispatch(loadTable(query));
    const outlet = selectSelectedOutlet(getState());
    const outletId = table && outletIdOfTable(table);
    if (!table || !outlet || !outletId) return table;
    if (!isSameId(outlet.outlet_id, outletId)) {
      await dispatch(fetchOutletDetail({ outletId, isSetNearestOutlet: false }));
    } else if (table.ordering_mode?.restaurant_ordering_mode === QSR) {
      void dispatch(fetchActiveOrders());
    }
    return table;
  };
