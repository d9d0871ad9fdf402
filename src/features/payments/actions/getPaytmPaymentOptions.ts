import { isSilence } from '@/api/answers';
import { newestRun } from '@/api/newestRun';
import { NET_BANKING_METHOD, UPI_INTENT_METHOD, UPI_METHOD } from '@/constants/appConstants';
import type { BankChannel, PaymentOptions } from '@/constants/records/payment';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectPaymentOptions } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { withoutGateway, withGatewayMethods } from '../rules/optionList';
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
    dispatch(setOptions((options) => withGatewayMethods(options, accepted)));
  };

/** Removes all of the gateway's methods. `showError` is missing if the guest should see no error. */
const removeGateway =
  (showError?: AppThunk<unknown>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(setOptions(withoutGateway));
    // Guests who have already started a payment would think that the error is about it.
    const hasStartedPayment = Boolean(getState().paymentState.paymentMethodData.paymentId);
    if (showError && isOnPaymentRoute() && !hasStartedPayment) await dispatch(showError);
    dispatch(actionDispatcher('GET_PAYTM_PAYMENT_OPTIONS_FAILURE'));
  };

const startRun = newestRun();

/** Asks the gateway which of its methods are switched on. Resolves to false if it didn't answer. */
export const getPaytmPaymentOptions = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const isNewest = startRun();
  const purchase = purchaseOf(getState());
  dispatch(actionDispatcher('GET_PAYTM_PAYMENT_OPTIONS_REQUEST'));
  if (lacksCart(purchase)) {
    await dispatch(removeGateway(onMissingCart()));
    return true;
  }

  const fields = purchase.voucher ? { paytm_order_id: null } : {};
  const result = await callGateway<Reply>('fetch_paytm_payment_options', purchase, fields);
  // A newer request has replaced this one.
  if (!isNewest()) return true;
  if (isSilence(result)) {
    // No error, because the guest may already be choosing another method.
    await dispatch(removeGateway());
    return false;
  }
  if (!result.success) {
    await dispatch(removeGateway(onPaymentError({ api_response: result, isShowTransactionFailedError: true })));
    return true;
  }
  const modes = result.data.payment_options?.body?.merchantPayOption?.paymentModes ?? [];
  dispatch(removeRejectedMethods(modes));
  const banks = modes.findLast(({ paymentMode }) => paymentMode === NET_BANKING_METHOD)?.payChannelOptions;
  dispatch(actionDispatcher('GET_PAYTM_PAYMENT_OPTIONS_SUCCESS', banks));
  return true;
};
