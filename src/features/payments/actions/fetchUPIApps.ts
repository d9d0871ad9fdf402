import { isSilence } from '@/api/answers';
import { appPostQuery } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { UPIApp } from '@/constants/records/payment';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectCartId } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { flowOf } from '../rules/flows';

/**
 * Loads the UPI apps. The server only lists them for a cart or for the club. If there is neither, the row for UPI apps
 * is hidden. Resolves to false if the server didn't answer.
 */
export const fetchUPIApps = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const state = getState();
  const isForClub = flowOf(state.paymentState) === 'club';
  dispatch(actionDispatcher('FETCH_UPI_APPS_REQUEST'));
  if (!isForClub && !selectCartId(state)) {
    dispatch(actionDispatcher('FETCH_UPI_APPS_RESPONSE', []));
    return true;
  }
  const result = await appPostQuery<{ upi_apps?: UPIApp[] }>(
    isForClub
      ? ApiEndpoints.fetch_upi_apps_list_for_clubmembership()
      : ApiEndpoints.fetch_upi_apps_list(selectSelectedOutlet(state)?.outlet_id ?? '', selectCartId(state) ?? ''),
  );
  dispatch(actionDispatcher('FETCH_UPI_APPS_RESPONSE', result.data?.upi_apps ?? []));
  return !isSilence(result);
};
