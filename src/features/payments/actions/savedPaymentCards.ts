import { isReliableReply } from '@/api/answers';
import { appDeleteRequest, appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { SavedPaymentCard } from '@/constants/records/payment';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { onPaymentError } from './onPaymentError';

const outletId = (state: RootState) => selectSelectedOutlet(state)?.outlet_id ?? '';

/** Resolves to false if the server gave no usable response or no longer accepts the login. */
export const fetchSavedPaymentCards = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('GET_SAVED_PAYMENT_CARDS_REQUEST'));
  const result = await appGetRequest<{ stripe_cards?: SavedPaymentCard[] }>(
    ApiEndpoints.fetch_stripe_saved_payment_cards(outletId(getState())),
  );
  if (result.success) {
    dispatch(actionDispatcher('GET_SAVED_PAYMENT_CARDS_SUCCESS', result.data.stripe_cards ?? []));
    return true;
  }
  await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
  dispatch(actionDispatcher('GET_SAVED_PAYMENT_CARDS_FAILURE'));
  return isReliableReply(result);
};

export const deleteSavedPaymentCard =
  (card: { save_card_id: ServerId }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('DELETE_PAYMENT_CARD_REQUEST'));
    const { success } = await appDeleteRequest(
      ApiEndpoints.stripe_delete_saved_payment_card(outletId(getState()), card.save_card_id),
    );
    if (!success) {
      dispatch(actionDispatcher('DELETE_PAYMENT_CARD_FAILURE'));
      return;
    }
    dispatch(actionDispatcher('DELETE_PAYMENT_CARD_SUCCESS', card));
    await dispatch(fetchSavedPaymentCards());
  };
