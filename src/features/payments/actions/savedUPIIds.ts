import { isReliableReply } from '@/api/answers';
import { appDeleteRequest, appGetRequest, appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { PAYTM_OPTION, UPI_METHOD } from '@/constants/appConstants';
import type { SavedUPIId } from '@/constants/records/payment';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectPaymentOptions } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { flowOf } from '../rules/flows';
import { methodIdOf } from '../rules/methodIdOf';
import { onPaymentError, refusalText } from './onPaymentError';

const outletId = (state: RootState) => selectSelectedOutlet(state)?.outlet_id ?? '';

/** Loads the guest's UPI ids if the outlet accepts UPI. Resolves to false if the server didn't answer. */
export const fetchSavedUPIIds = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (!methodIdOf(selectPaymentOptions(getState()), PAYTM_OPTION, UPI_METHOD)) return true;
  dispatch(actionDispatcher('GET_SAVED_UPI_IDS_REQUEST'));
  const result = await appGetRequest<{ payer_accounts?: SavedUPIId[] }>(
    ApiEndpoints.fetch_saved_upi_ids(outletId(getState())),
  );
  if (result.success) {
    dispatch(actionDispatcher('GET_SAVED_UPI_IDS_SUCCESS', result.data.payer_accounts ?? []));
    return true;
  }
  await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
  dispatch(actionDispatcher('GET_SAVED_UPI_IDS_FAILURE'));
  return isReliableReply(result);
};

/** If the request fails, the UPI id stays in the list and the guest sees no error. */
export const deleteSavedUPIId =
  ({ upiId }: { upiId: ServerId }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('DELETE_SAVED_UPI_IDS_REQUEST'));
    const { success } = await appDeleteRequest(ApiEndpoints.delete_saved_upi_id(outletId(getState()), upiId));
    if (!success) return;
    dispatch(actionDispatcher('DELETE_SAVED_UPI_IDS_SUCCESS', upiId));
    void dispatch(fetchSavedUPIIds());
  };

interface TypedId {
  upi: string;
  paytm_transaction_id: string;
}

export const validateUpiId =
  (typed: TypedId): AppThunk<Promise<{ apiResponse: boolean; message?: string }>> =>
  async (_, getState) => {
    const state = getState();
    const result =
      flowOf(state.paymentState) === 'club'
        ? await appPostRequest(ApiEndpoints.validate_upi_id_for_club_membership(), typed)
        : await appPostRequest(ApiEndpoints.validate_upi_id(outletId(state)), { upi: typed.upi });
    return result.success ? { apiResponse: true } : { apiResponse: false, message: refusalText(result) };
  };
