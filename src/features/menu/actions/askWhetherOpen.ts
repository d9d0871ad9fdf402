import { newestRun } from '@/api/newestRun';
import { refreshOutlet } from '@/features/outlets/actions/refreshOutlet';
import { watchPage } from '@/shell/navigationRef';
import { waitAtMost } from '@/shell/waitAtMost';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { readServiceState } from '../selectors/readServiceState';
import { onPressDisableQuantityView } from './onPressDisableQuantityView';

/**
 * To be asked before a press is refused: nobody tells the app that the restaurant takes orders again after a pause, or stays
 * open for longer. Resolves to whether guests can order now.
 */
export const askWhetherOpen = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const isOpen = () => readServiceState(getState()) === 'open';
  const outletId = selectOutletId(getState());
  if (!isOpen() && outletId) await waitAtMost(dispatch(refreshOutlet(outletId)));
  return isOpen();
};

const startPress = newestRun();

/**
 * A press on a dish that seems to be closed. It does what it is for if the dish can be ordered after all. Who taps again,
 * since nothing happens yet, is told once; who has left the page is not told any more, nor does anything open there.
 */
export const pressClosed =
  (proceed?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = startPress();
    const isHere = watchPage();
    const isOpen = await dispatch(askWhetherOpen());
    if (!isHere()) return;
    if (isOpen) proceed?.();
    else if (isNewest()) dispatch(onPressDisableQuantityView());
  };
