import { newestRun } from '@/api/newestRun';
import { refreshOutlet } from '@/features/outlets/actions/refreshOutlet';
import { watchPage } from '@/shell/navigationRef';
import { waitAtMost } from '@/shell/waitAtMost';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { readServiceState } from '../selectors/readServiceState';
import { onPressDisableQuantityView } from './onPressDisableQuantityView';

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

const startPress = newestRun();

/**
 * Handles a press on a dish that seems to be closed. Calls `proceed` if guests can order after all, and otherwise shows
 * what is closed. Does neither if the guest has left the page. Pressing again while waiting doesn't show a second
 * alert.
 */
export const onPressWhileClosed =
  (proceed?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = startPress();
    const isHere = watchPage();
    const isOpen = await dispatch(recheckIsOpen());
    if (!isHere()) return;
    if (isOpen) proceed?.();
    else if (isNewest()) dispatch(onPressDisableQuantityView());
  };
