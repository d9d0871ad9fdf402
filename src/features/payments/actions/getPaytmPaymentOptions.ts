import { isSilence } from '@/api/answers';
import { newestRun } from '@/api/newestRun';
import { NET_BANKING_METHOD, UPI_INTENT_METHOD, UPI_METHOD } from '@/constants/appConstants';
import type { BankChannel, PaymentOptions } from '@/constants/records/payment';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectPaymentOptions } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { withoutGateway, withoutRejectedMethods } from '../rules/optionList';
import { lacksCart } from '../rules/purchase';
import { purchaseOf } from '../selectors/purchaseOf';
import { callGateway } from './callGateway';
import { onMissingCart, onPaymentError } from './onPaymentError';
import { fetchSavedUPIIds } from './savedUPIIds';

interface PaymentMode {
  paymentMode: string;
  isDisabled?: { merchantAccept?: string };
  payChannelOptions?: BankChannel[];
}

interface Reply {
  payment_options?: { body?: { merchantPayOption?: { paymentModes?: PaymentMode[] } } };
}

const isOn = ({ isDisabled }: PaymentMode) => !isDisabled || isDisabled.merchantAccept === 'true';

const setOptions =
  (change: (options: PaymentOptions) => PaymentOptions): AppThunk =>
  (dispatch, getState) => {
    const options = change(selectPaymentOptions(getState()));
    dispatch(actionDispatcher('FETCH_OUTLET_PAYMENT_CONFIGURATION_COMPLETE', options));
  };

/** Removes the gateway's methods that are switched off for this restaurant. If UPI is on, loads the guest's UPI ids. */
const removeRejectedMethods =
  (modes: PaymentMode[]): AppThunk =>
  (dispatch) => {
    const accepted = modes.filter(isOn).map(({ paymentMode }) => paymentMode);
    if (accepted.includes(UPI_METHOD)) {
      void dispatch(fetchSavedUPIIds());
      // The gateway has no separate mode for UPI apps. They work whenever UPI is on.
      accepted.push(UPI_INTENT_METHOD);
    }
    dispatch(setOptions((options) => withoutRejectedMethods(options, accepted)));
  };

const startRun = newestRun();

/**
 * Asks the gateway which of its methods are switched on. Resolves to false if it didn't answer. The guest sees no
 * alert then, because they may already be choosing another method.
 */
export const getPaytmPaymentOptions = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const isNewest = startRun();
  const purchase = purchaseOf(getState());
  const fail = () => dispatch(actionDispatcher('GET_PAYTM_PAYMENT_OPTIONS_FAILURE'));
  // Guests who have already started a payment would think that the error is about it.
  const mayShowError = () => isOnPaymentRoute() && !getState().paymentState.paymentMethodData.paymentId;
  dispatch(actionDispatcher('GET_PAYTM_PAYMENT_OPTIONS_REQUEST'));
  if (lacksCart(purchase)) {
    dispatch(setOptions(withoutGateway));
    if (mayShowError()) dispatch(onMissingCart());
    fail();
    return true;
  }

  const fields = purchase.voucher ? { paytm_order_id: null } : {};
  const result = await callGateway<Reply>('fetch_paytm_payment_options', purchase, fields);
  // A newer request has replaced this one.
  if (!isNewest()) return true;
  if (!result.success) {
    const isSilent = isSilence(result);
    dispatch(setOptions(withoutGateway));
    if (!isSilent && mayShowError())
      await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: true }));
    fail();
    return !isSilent;
  }
  const modes = result.data.payment_options?.body?.merchantPayOption?.paymentModes ?? [];
  dispatch(removeRejectedMethods(modes));
  const banks = modes.findLast(({ paymentMode }) => paymentMode === NET_BANKING_METHOD)?.payChannelOptions;
  dispatch(actionDispatcher('GET_PAYTM_PAYMENT_OPTIONS_SUCCESS', banks));
  return true;
};
