import { setUsersSessionDetail } from '@/store/setters/dineIn';
import type { AppThunk } from '@/store/thunk';
import { loadTable } from './loadTable';
import { resetDineInTableState } from './resetDineInTableState';

/**
 * Reloads the guest's table and clears it if it is no longer theirs. In spite of its name, it isn't debounced.
 * `isCurrent` has to return false once the caller no longer needs the result.
 */
export const debounceFetchTableDetail =
  (isCurrent = () => true): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const table = await dispatch(loadTable());
    if (!isCurrent() || table) return;
    dispatch(setUsersSessionDetail({ data: null }));
    await dispatch(resetDineInTableState());
  };
