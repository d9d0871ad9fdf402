import type { BankChannel } from '@/constants/records/payment';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { lacksCart } from '../rules/purchase';
import { purchaseOf } from '../selectors/purchaseOf';
import { askGateway } from './askGateway';
import { endWithoutCart, onPaymentError } from './onPaymentError';

interface Reply {
  banks?: { body?: { nbPayOption?: { payChannelOptions?: BankChannel[] } } };
}

/** Loads the banks for net banking. A failure keeps those that are there. Resolves to whether they came. */
export const getAllPaytmBanks = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const purchase = purchaseOf(getState());
  if (lacksCart(purchase)) {
    dispatch(endWithoutCart());
    return false;
  }
  dispatch(actionDispatcher('GET_ALL_PAYTM_BANKS_REQUEST'));
  const result = await askGateway<Reply>('fetch_paytm_bank_list', purchase);
  if (result.success) {
    const banks = result.data.banks?.body?.nbPayOption?.payChannelOptions ?? [];
    dispatch(actionDispatcher('GET_ALL_PAYTM_BANKS_SUCCESS', banks));
    return true;
  }
  await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: false }));
  dispatch(actionDispatcher('GET_ALL_PAYTM_BANKS_FAILURE'));
  return false;
};
