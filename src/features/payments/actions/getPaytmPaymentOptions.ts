import { appPostRequest } from '@/api/client';
import { NET_BANKING_METHOD, UPI_INTENT_METHOD, UPI_METHOD } from '@/constants/appConstants';
import type { BankChannel } from '@/constants/records/payment';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { selectPaymentOptions } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { flowOf } from '../rules/flows';
import { getApiUrl } from '../rules/getApiUrl';
import { getPaymentAPIRequestData } from '../rules/getPaymentAPIRequestData';
import { narrowedToGateway } from '../rules/optionList';
import { reportEmptyCart } from './initiatePaytmTransaction';
import { onPaymentError } from './onPaymentError';
import { fetchSavedUPIIds } from './savedUPIIds';
import { isOnPaymentRoute } from './transactionStatus';

interface PaymentMode {
  paymentMode: string;
  isDisabled?: { merchantAccept?: string };
  payChannelOptions?: BankChannel[];
}

interface Reply {
  payment_options?: { body?: { merchantPayOption?: { paymentModes?: PaymentMode[] } } };
}

const isOn = ({ isDisabled }: PaymentMode) => !isDisabled || isDisabled.merchantAccept === 'true';

const acceptedMethods = (modes: PaymentMode[]) => {
  const methods = modes.filter(isOn).map(({ paymentMode }) => paymentMode);
  // The gateway has no mode of its own for UPI apps.
  return methods.includes(UPI_METHOD) ? [...methods, UPI_INTENT_METHOD] : methods;
};

/** Keeps those of the gateway's methods that it accepts from this restaurant; none when it can't be asked. */
const narrow =
  (accepted: string[]): AppThunk =>
  (dispatch, getState) => {
    const options = narrowedToGateway(selectPaymentOptions(getState()), accepted);
    dispatch(actionDispatcher(ActionTypes.FETCH_OUTLET_PAYMENT_CONFIGURATION_COMPLETE, options));
  };

/** Asks the gateway which of its methods are switched on. */
export const getPaytmPaymentOptions = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const { isVoucherFlow } = state.paymentState;
  const fail = () => dispatch(actionDispatcher(ActionTypes.GET_PAYTM_PAYMENT_OPTIONS_FAILURE));
  dispatch(actionDispatcher(ActionTypes.GET_PAYTM_PAYMENT_OPTIONS_REQUEST));
  if (flowOf(state.paymentState) === 'cart' && !state.cartState.cartId) {
    dispatch(narrow([]));
    dispatch(reportEmptyCart());
    fail();
    return;
  }

  const result = await appPostRequest<Reply>(
    getApiUrl('fetch_paytm_payment_options', state),
    getPaymentAPIRequestData('fetch_paytm_payment_options', state, isVoucherFlow ? { paytm_order_id: null } : {}),
  );
  if (!result.success) {
    dispatch(narrow([]));
    // A payment that has begun meanwhile has nothing to do with it: the guest would take this for its failure.
    const isShown = isOnPaymentRoute() && !getState().paymentState.paymentMethodData.payment;
    if (isShown) await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: true }));
    fail();
    return;
  }
  const modes = result.data.payment_options?.body?.merchantPayOption?.paymentModes ?? [];
  const accepted = acceptedMethods(modes);
  if (accepted.includes(UPI_METHOD)) void dispatch(fetchSavedUPIIds());
  dispatch(narrow(accepted));
  const banks = modes.findLast(({ paymentMode }) => paymentMode === NET_BANKING_METHOD)?.payChannelOptions;
  dispatch(actionDispatcher(ActionTypes.GET_PAYTM_PAYMENT_OPTIONS_SUCCESS, banks));
};
