import type { OrderingModeTabs } from '@/constants/records/outlet';
import type { TableOrderingMode } from '@/constants/records/table';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOrderingModeTabs, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { tableTabs } from '../rules/tableTabs';

/** Switches the dine-in tab to a table's ordering mode. */
export const updateDineInTabSettings =
  ({ tableOrderingModeData }: { tableOrderingModeData: TableOrderingMode }): AppThunk<OrderingModeTabs> =>
  (dispatch, getState) => {
    const tabs = selectOrderingModeTabs(getState());
    const next = tableTabs({ tabs, outlet: selectSelectedOutlet(getState()), tableMode: tableOrderingModeData });
    if (next !== tabs) dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', next));
    return next;
  };
