import { FINE_DINE, QSR } from '@/constants/appConstants';
import { resetDineInTableState } from '@/features/dine-in/actions/resetDineInTableState';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectSelectedOrderingMode } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { forgetAccount } from './forgetAccount';

/** Logs the guest out on this phone and removes their data, including their table. */
export const forgetAccountAndTable = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const service = selectSelectedOrderingMode(getState())?.restaurantOrderingMode;
  dispatch(forgetAccount());
  if (service === FINE_DINE || service === QSR) await dispatch(resetDineInTableState('logout'));
  else dispatch(setUsersSessionDetail({ data: null }));
};
