import { appState } from '@/platform/appState';
import { isInFront } from '@/shell/navigationRef';
import { selectOrderingModeTabs, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { checkIsPaused } from '../rules/checkIsOff';
import { refreshOutlet } from './refreshOutlet';

/**
 * To be called once a minute: a pause ends when the restaurant likes, and home shows it. Any ordering mode counts, for
 * home selects another one in the place of the guest's.
 */
export const refreshPausedOutlet = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (appState.current() !== 'active' || !isInFront('home')) return;
  const outlet = selectSelectedOutlet(getState());
  if (outlet && checkIsPaused(outlet, selectOrderingModeTabs(getState())))
    await dispatch(refreshOutlet(outlet.outlet_id));
};
