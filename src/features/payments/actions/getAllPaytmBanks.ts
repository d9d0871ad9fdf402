import { appPostRequest } from '@/api/client';
import type { BankChannel } from '@/constants/records/payment';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { lacksCart } from '../rules/flows';
import { getApiUrl } from '../rules/getApiUrl';
import { getPaymentAPIRequestData } from '../rules/getPaymentAPIRequestData';
import { reportEmptyCart } from './initiatePaytmTransaction';
import { onPaymentError } from './onPaymentError';

interface Reply {
  banks?: { body?: { nbPayOption?: { payChannelOptions?: BankChannel[] } } };
}

/** Loads the banks for net banking. A failure keeps those that are there. */
export const getAllPaytmBanks = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  if (lacksCart(state)) return void dispatch(reportEmptyCart());
  dispatch(actionDispatcher('GET_ALL_PAYTM_BANKS_REQUEST'));
  const result = await appPostRequest<Reply>(
    getApiUrl('fetch_paytm_bank_list', state),
    getPaymentAPIRequestData('fetch_paytm_bank_list', state),
  );
  if (result.success) {
    const banks = result.data.banks?.body?.nbPayOption?.payChannelOptions ?? [];
    dispatch(actionDispatcher('GET_ALL_PAYTM_BANKS_SUCCESS', banks));
    return;
  }
  await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
  dispatch(actionDispatcher('GET_ALL_PAYTM_BANKS_FAILURE'));
};
