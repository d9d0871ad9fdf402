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
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actionDispatcher } from '@/store/actionDispatcher';
import { hidePaymentFailedSheet, toggleAddressSelectionModal } from '@/store/setters/modals';
import { clearOrderDetailLoadingState } from '@/store/setters/orders';
import { selectIsOnline, selectIsTryAgainCall } from '@/store/slices/applicationState';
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
 * Hides the sheet of a failed payment when the guest leaves or presses "Try again" in the offline notice, and when the
 * connection changes. Keeps the sheet if the payment may have gone through.
 */
const useHideFailedSheet = () => {
  const dispatch = useAppDispatch();
  const isOnline = useAppSelector(selectIsOnline);
  const isTryAgain = useAppSelector(selectIsTryAgainCall);
  useEffect(
    // React also runs this whenever one of the two values changes.
    () => () => {
      if (selectIsOutcomeUnknown(store.getState())) return;
      dispatch(hidePaymentFailedSheet());
    },
    [isOnline, isTryAgain, dispatch],
  );
};

/**
 * Loads the payment methods, but not while the outcome of a payment is unknown, because loading would interfere with
 * it.
 */
export const useOptionLoad = () => {
  const dispatch = useAppDispatch();
  const [isGatewaySilent, setIsGatewaySilent] = useState(false);

  /** Loads the rest in the background, while the list shows placeholders for it. */
  const loadDetails = (paymentOptions: PaymentOptions) => {
    if (methodIdOf(paymentOptions, STRIPE_OPTION, STRIPE_CREDIT_CARD_OR_DEBIT_CARD))
      void dispatch(fetchSavedPaymentCards());
    if (!paymentOptions[PAYTM_OPTION]) return;
    const offersUPIApps = methodIdOf(paymentOptions, PAYTM_OPTION, UPI_INTENT_METHOD) !== null;
    void dispatch(getPaytmPaymentOptions()).then((isAnswered) => {
      if (!isAnswered) setIsGatewaySilent(true);
    });
    void dispatch(fetchUPIApps()).then((isAnswered) => {
      if (!isAnswered && offersUPIApps) setIsGatewaySilent(true);
    });
  };

  const loadMethods = async () => {
    if (selectIsOutcomeUnknown(store.getState())) return true;
    dispatch(toggleAddressSelectionModal(false));
    dispatch(clearOrderDetailLoadingState());
    // Which methods are available depends on the cart.
    if (selectMustSyncBeforePaying(store.getState()) && !(await dispatch(syncCartBeforePaying()))) return false;
    try {
      const { success: paymentOptions } = await dispatch(fetchPaymentConfigurations());
      setIsGatewaySilent(false);
      loadDetails(paymentOptions);
      return true;
    } catch (failure) {
      // If the server has refused, there are no payment methods, and trying again would not help.
      return isReliableReply((failure as { error: ApiFailure }).error);
    }
  };

  // The order matters, because nothing loads while the outcome of a payment is unknown. So first clear the last payment,
  // whose transaction and linked wallet don't apply to this one, then load, and only then resume an earlier payment.
  useEffect(() => void dispatch(actionDispatcher('TRY_OTHER_OPTION_CLEAR_PAYMENT_STATE')), [dispatch]);
  const load = useLoad(loadMethods);
  useEffect(() => void dispatch(resumeUnconfirmedPayment()), [dispatch]);

  useHideFailedSheet();
  return { ...load, isGatewaySilent };
};
