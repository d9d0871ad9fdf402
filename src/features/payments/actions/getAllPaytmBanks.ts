import type { BankChannel } from '@/constants/records/payment';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { lacksCart } from '../rules/purchase';
import { purchaseOf } from '../selectors/purchaseOf';
import { callGateway } from './callGateway';
import { onMissingCart, onPaymentError } from './onPaymentError';

interface Reply {
  banks?: { body?: { nbPayOption?: { payChannelOptions?: BankChannel[] } } };
}

/** Loads the banks for net banking. If that fails, resolves to false and keeps the banks that are already loaded. */
export const getAllPaytmBanks = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const purchase = purchaseOf(getState());
  if (lacksCart(purchase)) {
    dispatch(onMissingCart());
    return false;
  }
  dispatch(actionDispatcher('GET_ALL_PAYTM_BANKS_REQUEST'));
  const result = await callGateway<Reply>('fetch_paytm_bank_list', purchase);
  if (result.success) {
    const banks = result.data.banks?.body?.nbPayOption?.payChannelOptions ?? [];
    dispatch(actionDispatcher('GET_ALL_PAYTM_BANKS_SUCCESS', banks));
    return true;
  }
  await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
  dispatch(actionDispatcher('GET_ALL_PAYTM_BANKS_FAILURE'));
  return false;
};
