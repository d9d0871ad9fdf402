import { refreshOutlet } from '@/features/outlets/actions/refreshOutlet';
import { soon } from '@/shell/soon';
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
  if (!isOpen() && outletId) await soon(dispatch(refreshOutlet(outletId)));
  return isOpen();
};

/** A press on a dish that seems to be closed. It does what it is for if the dish can be ordered after all. */
export const pressClosed =
  (proceed?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (await dispatch(askWhetherOpen())) proceed?.();
    else dispatch(onPressDisableQuantityView());
  };
