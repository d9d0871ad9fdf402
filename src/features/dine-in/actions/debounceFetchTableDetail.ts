import { setUsersSessionDetail } from '@/store/setters/dineIn';
import type { AppThunk } from '@/store/thunk';
import { refreshTable } from './refreshTable';
import { resetDineInTableState } from './resetDineInTableState';

/**
 * Asks for the guest's table once more. The staff may have settled it: then it is theirs no longer, unless they have gone
 * on to something else meanwhile. A table opened by a link waits for its session.
 */
export const debounceFetchTableDetail =
  (isCurrent = () => true): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const table = await dispatch(refreshTable());
    if (!isCurrent() || table?.current_session || table?.isDeeplinkTable) return;
    dispatch(setUsersSessionDetail({ data: null }));
    await dispatch(resetDineInTableState());
  };
