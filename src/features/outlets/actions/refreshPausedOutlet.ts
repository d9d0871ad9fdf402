import { appState } from '@/platform/appState';
import { isInFront } from '@/shell/navigationRef';
import { selectOrderingModeTabs, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { checkIsPaused } from '../rules/checkIsOff';
import { refreshOutlet } from './refreshOutlet';

/**
 * Called once a minute, so that home notices when the restaurant ends a pause. Checks all ordering modes, because home
 * switches to another one if the guest's is paused.
 */
export const refreshPausedOutlet = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (appState.current() !== 'active' || !isInFront('home')) return;
  const outlet = selectSelectedOutlet(getState());
  if (outlet && checkIsPaused(outlet, selectOrderingModeTabs(getState())))
    await dispatch(refreshOutlet(outlet.outlet_id));
};
