import { useEffect, useState } from 'react';
import { isReliableReply } from '@/api/answers';
import type { ApiFailure } from '@/api/results';
import {
  PAYTM_OPTION,
  STRIPE_CREDIT_CARD_OR_DEBIT_CARD,
  STRIPE_OPTION,
  UPI_INTENT_METHOD,
} from '@/constants/appConstants';
import type { PaymentOptions } from '@/constants/records/payment';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch } from '@/store/hooks';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleAddressSelectionModal } from '@/store/setters/modals';
import { clearOrderDetailLoadingState } from '@/store/setters/orders';
import { store } from '@/store/store';
import { syncCartBeforePaying } from '../actions/syncCartBeforePaying';
import { fetchPaymentConfigurations } from '../actions/fetchPaymentConfigurations';
import { fetchUPIApps } from '../actions/fetchUPIApps';
import { getPaytmPaymentOptions } from '../actions/getPaytmPaymentOptions';
import { fetchSavedPaymentCards } from '../actions/savedPaymentCards';
import { resumeUnconfirmedPayment } from '../actions/resumeUnconfirmedPayment';
import { methodIdOf } from '../rules/methodIdOf';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';
import { selectIsOutcomeUnknown } from '../selectors/paymentInProgress';

/**
 * Prepares the payment options: forgets the last payment, loads the payment methods, and resumes an earlier payment if
 * its outcome is unknown. `isGatewaySilent` is true if methods are missing because the gateway didn't answer.
 */
export const useOptionLoad = () => {
  const dispatch = useAppDispatch();
  const [isGatewaySilent, setIsGatewaySilent] = useState(false);

  const loadGatewayMethods = (options: PaymentOptions) => {
    void dispatch(getPaytmPaymentOptions()).then((reply) => {
      if (reply === 'silent') setIsGatewaySilent(true);
    });
    const offersUPIApps = methodIdOf(options, PAYTM_OPTION, UPI_INTENT_METHOD) !== null;
    void dispatch(fetchUPIApps()).then((isAnswered) => {
      if (!isAnswered && offersUPIApps) setIsGatewaySilent(true);
    });
  };

  /** Resolves to false if the guest has to try again. */
  const loadOptions = async () => {
    // Loading would interfere with a payment whose outcome is still unknown.
    if (selectIsOutcomeUnknown(store.getState())) return true;
    // The address sheet and the loading indicator of an order would cover the payment methods.
    dispatch(toggleAddressSelectionModal(false));
    dispatch(clearOrderDetailLoadingState());
    // Which methods are available depends on the cart.
    if (selectMustSyncBeforePaying(store.getState()) && !(await dispatch(syncCartBeforePaying()))) return false;
    try {
      const { success: options } = await dispatch(fetchPaymentConfigurations());
      setIsGatewaySilent(false);
      // Don't wait for these, because the list shows placeholders for them.
      if (methodIdOf(options, STRIPE_OPTION, STRIPE_CREDIT_CARD_OR_DEBIT_CARD)) void dispatch(fetchSavedPaymentCards());
      if (options[PAYTM_OPTION]) loadGatewayMethods(options);
      return true;
    } catch (failure) {
      // If the server has refused, there are no payment methods, and trying again would not help.
      return isReliableReply((failure as { error: ApiFailure }).error);
    }
  };

  // The order matters. Forget the last payment first, because its transaction and linked wallet no longer apply.
  useEffect(() => void dispatch(actionDispatcher('TRY_OTHER_OPTION_CLEAR_PAYMENT_STATE')), [dispatch]);
  const { isLoading, isLost, tryAgain } = useLoad(loadOptions);
  // Resume an earlier payment only now, because nothing loads while the outcome of a payment is unknown.
  useEffect(() => void dispatch(resumeUnconfirmedPayment()), [dispatch]);

  return { isLoading, isLost, isGatewaySilent, tryAgain };
};
