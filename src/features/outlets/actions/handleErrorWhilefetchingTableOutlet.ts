import { resetDineInTableState } from '@/features/dine-in/actions/resetDineInTableState';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

/** The guest is at no table any more. */
export const handleErrorWhilefetchingTableOutlet = (): AppThunk<Promise<void>> => async (dispatch) => {
  // First the reset: it puts the outlet's own dine-in tab back only while it finds a table.
  await dispatch(resetDineInTableState());
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', null));
};
