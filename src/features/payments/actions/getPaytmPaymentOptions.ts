import { isSilence } from '@/api/answers';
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

/** Modes that are on can have an `isDisabled`, too. Its `merchantAccept` is then "true". */
const isOn = ({ isDisabled }: PaymentMode) => !isDisabled || isDisabled.merchantAccept === 'true';

const setOptions = (options: PaymentOptions) =>
  actionDispatcher('FETCH_OUTLET_PAYMENT_CONFIGURATION_COMPLETE', options);

/** Removes the gateway's methods that are switched off for this restaurant. If UPI is on, loads the guest's UPI ids. */
const removeRejectedMethods =
  (modes: PaymentMode[]): AppThunk =>
  (dispatch, getState) => {
    const accepted = modes.filter(isOn).map(({ paymentMode }) => paymentMode);
    if (accepted.includes(UPI_METHOD)) {
      void dispatch(fetchSavedUPIIds());
      // The gateway has no separate mode for UPI apps. They work whenever UPI is on.
      accepted.push(UPI_INTENT_METHOD);
    }
    dispatch(setOptions(withGatewayMethods(selectPaymentOptions(getState()), accepted)));
  };

/** Ends loading without any of the gateway's methods. `showError` is missing if the guest should see no error. */
const failWithoutGateway =
  (showError?: AppThunk<unknown>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(setOptions(withoutGateway(selectPaymentOptions(getState()))));
    // Guests who have already started a payment would think that the error is about that payment.
    const hasStartedPayment = Boolean(getState().paymentState.paymentMethodData.paymentId);
    if (showError && isOnPaymentRoute() && !hasStartedPayment) await dispatch(showError);
    dispatch(actionDispatcher('GET_PAYTM_PAYMENT_OPTIONS_FAILURE'));
  };

type GatewayReply = 'answered' | 'silent' | 'notAsked' | 'replacedByNewerRequest';

/** Number of the latest request. The responses to earlier ones are ignored. */
let latestRequest = 0;

/** Asks the gateway which of its methods are switched on, and removes the others from the payment options. */
export const getPaytmPaymentOptions = (): AppThunk<Promise<GatewayReply>> => async (dispatch, getState) => {
  const request = ++latestRequest;
  const purchase = purchaseOf(getState());
  dispatch(actionDispatcher('GET_PAYTM_PAYMENT_OPTIONS_REQUEST'));
  if (lacksCart(purchase)) {
    await dispatch(failWithoutGateway(onMissingCart()));
    return 'notAsked';
  }

  const fields = purchase.voucher ? { paytm_order_id: null } : {};
  const result = await callGateway<Reply>('fetch_paytm_payment_options', purchase, fields);
  if (request !== latestRequest) return 'replacedByNewerRequest';
  if (isSilence(result)) {
    // No error, because the guest may already be choosing another method.
    await dispatch(failWithoutGateway());
    return 'silent';
  }
  if (!result.success) {
    await dispatch(failWithoutGateway(onPaymentError({ api_response: result, isShowTransactionFailedError: true })));
    return 'answered';
  }
  const modes = result.data.payment_options?.body?.merchantPayOption?.paymentModes ?? [];
  dispatch(removeRejectedMethods(modes));
  const banks = modes.findLast(({ paymentMode }) => paymentMode === NET_BANKING_METHOD)?.payChannelOptions;
  dispatch(actionDispatcher('GET_PAYTM_PAYMENT_OPTIONS_SUCCESS', banks));
  return 'answered';
};
