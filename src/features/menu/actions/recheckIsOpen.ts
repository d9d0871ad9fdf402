import { refreshOutlet } from '@/features/outlets/actions/refreshOutlet';
import { waitAtMost } from '@/shell/waitAtMost';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { readServiceState } from '../selectors/readServiceState';

/**
 * Call this before refusing a press, because the server doesn't notify the app when a restaurant reopens or extends its
 * hours. Resolves to true if guests can order now.
 */
export const recheckIsOpen = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const isOpen = () => readServiceState(getState()) === 'open';
  const outletId = selectOutletId(getState());
  if (!isOpen() && outletId) await waitAtMost(dispatch(refreshOutlet(outletId)));
  return isOpen();
};
