import { setUsersSessionDetail } from '@/store/setters/dineIn';
import type { AppThunk } from '@/store/thunk';
import { refreshTable } from './refreshTable';
import { resetDineInTableState } from './resetDineInTableState';

/**
 * Asks for the guest's table once more. It may be theirs no longer, unless they have gone on to something else meanwhile.
 * Who has not ordered yet keeps it without a session.
 */
export const debounceFetchTableDetail =
  (isCurrent = () => true): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const table = await dispatch(refreshTable());
    if (!isCurrent() || table) return;
    dispatch(setUsersSessionDetail({ data: null }));
    await dispatch(resetDineInTableState());
  };
