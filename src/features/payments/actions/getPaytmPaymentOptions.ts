import { isSilence } from '@/api/answers';
import { newestRun } from '@/api/newestRun';
import { NET_BANKING_METHOD, UPI_INTENT_METHOD, UPI_METHOD } from '@/constants/appConstants';
import type { BankChannel, PaymentOptions } from '@/constants/records/payment';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectPaymentOptions } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { narrowedToGateway, withoutGateway } from '../rules/optionList';
import { lacksCart } from '../rules/purchase';
import { purchaseOf } from '../selectors/purchaseOf';
import { askGateway } from './askGateway';
import { endWithoutCart, onPaymentError } from './onPaymentError';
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

/** Keeps those of the gateway's methods that it accepts from this restaurant. */
const narrow =
  (modes: PaymentMode[]): AppThunk =>
  (dispatch) => {
    const accepted = modes.filter(isOn).map(({ paymentMode }) => paymentMode);
    if (accepted.includes(UPI_METHOD)) {
      void dispatch(fetchSavedUPIIds());
      // The gateway has no mode of its own for UPI apps.
      accepted.push(UPI_INTENT_METHOD);
    }
    dispatch(setOptions((options) => narrowedToGateway(options, accepted)));
  };

const startRun = newestRun();

/**
 * Asks the gateway which of its methods are switched on. Resolves to whether it has answered: the guest may be choosing
 * another method by then, so nothing but a refusal is told in front of the list.
 */
export const getPaytmPaymentOptions = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const isNewest = startRun();
  const purchase = purchaseOf(getState());
  const fail = () => dispatch(actionDispatcher('GET_PAYTM_PAYMENT_OPTIONS_FAILURE'));
  // A payment that has begun meanwhile has nothing to do with it: the guest would take this for its failure.
  const mayTell = () => isOnPaymentRoute() && !getState().paymentState.paymentMethodData.paymentId;
  dispatch(actionDispatcher('GET_PAYTM_PAYMENT_OPTIONS_REQUEST'));
  if (lacksCart(purchase)) {
    dispatch(setOptions(withoutGateway));
    if (mayTell()) dispatch(endWithoutCart());
    fail();
    return true;
  }

  const fields = purchase.voucher ? { paytm_order_id: null } : {};
  const result = await askGateway<Reply>('fetch_paytm_payment_options', purchase, fields);
  // For what the guest is paying now it has been asked anew.
  if (!isNewest()) return true;
  if (!result.success) {
    const isSilent = isSilence(result);
    dispatch(setOptions(withoutGateway));
    if (!isSilent && mayTell())
      await dispatch(onPaymentError({ api_response: result, isShowTransactionFailedError: true }));
    fail();
    return !isSilent;
  }
  const modes = result.data.payment_options?.body?.merchantPayOption?.paymentModes ?? [];
  dispatch(narrow(modes));
  const banks = modes.findLast(({ paymentMode }) => paymentMode === NET_BANKING_METHOD)?.payChannelOptions;
  dispatch(actionDispatcher('GET_PAYTM_PAYMENT_OPTIONS_SUCCESS', banks));
  return true;
};
