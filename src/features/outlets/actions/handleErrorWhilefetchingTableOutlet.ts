import { resetDineInTableState } from '@/features/dine-in/actions/resetDineInTableState';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

/** Takes the guest off their table. */
export const handleErrorWhilefetchingTableOutlet = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Call this first, because it only restores the outlet's own dine-in tab while there still is a table.
  await dispatch(resetDineInTableState());
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', null));
};
