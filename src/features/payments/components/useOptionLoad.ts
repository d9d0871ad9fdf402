import { useEffect, useState } from 'react';
import type { ApiFailure } from '@/api/client';
import {
  PAYTM_OPTION,
  STRIPE_CREDIT_CARD_OR_DEBIT_CARD,
  STRIPE_OPTION,
  UPI_INTENT_METHOD,
} from '@/constants/appConstants';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actionDispatcher } from '@/store/actionDispatcher';
import { hideFailedSheet, toggleAddressSelectionModal } from '@/store/setters/modals';
import { clearOrderDetailLoadingState } from '@/store/setters/orders';
import { selectIsOnline, selectIsTryAgainCall } from '@/store/slices/applicationState';
import { store } from '@/store/store';
import { syncCartBeforePaying } from '../actions/syncCartBeforePaying';
import { fetchPaymentConfigurations } from '../actions/fetchPaymentConfigurations';
import { fetchUPIApps } from '../actions/fetchUPIApps';
import { getPaytmPaymentOptions } from '../actions/getPaytmPaymentOptions';
import { fetchSavedPaymentCards } from '../actions/savedPaymentCards';
import { warnOfOpenPayment } from '../actions/warnOfOpenPayment';
import { hasAnswered } from '../rules/hasAnswered';
import { methodIdOf } from '../rules/methodIdOf';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';
import { selectIsOutcomeUnknown } from '../selectors/paymentInProgress';

/**
 * The methods load again when the connection changes: what a failed try has left behind goes with them. As long as nobody
 * knows whether a payment went through, its sheet stays.
 */
const useHideFailedSheet = () => {
  const dispatch = useAppDispatch();
  const isOnline = useAppSelector(selectIsOnline);
  const isTryAgain = useAppSelector(selectIsTryAgainCall);
  useEffect(
    () => () => {
      if (selectIsOutcomeUnknown(store.getState())) return;
      dispatch(hideFailedSheet());
    },
    [isOnline, isTryAgain, dispatch],
  );
};

/** Loads the methods, unless a payment is under way: its outcome must not be disturbed. */
export const useOptionLoad = () => {
  const dispatch = useAppDispatch();
  const [isGatewaySilent, setIsGatewaySilent] = useState(false);

  // A step that another payment has left behind is none of this one's, nor is a wallet that was linked for it.
  useEffect(() => void dispatch(actionDispatcher('TRY_OTHER_OPTION_CLEAR_PAYMENT_STATE')), [dispatch]);

  const options = useLoad(async () => {
    if (selectIsOutcomeUnknown(store.getState())) return true;
    dispatch(toggleAddressSelectionModal(false));
    dispatch(clearOrderDetailLoadingState());
    // What is on offer depends on the cart.
    if (selectMustSyncBeforePaying(store.getState()) && !(await dispatch(syncCartBeforePaying()))) return false;
    try {
      const { success } = await dispatch(fetchPaymentConfigurations());
      setIsGatewaySilent(false);
      if (methodIdOf(success, STRIPE_OPTION, STRIPE_CREDIT_CARD_OR_DEBIT_CARD)) void dispatch(fetchSavedPaymentCards());
      if (success[PAYTM_OPTION]) {
        const noteSilence = (hasAnswered: boolean) => setIsGatewaySilent((isSilent) => isSilent || !hasAnswered);
        void dispatch(getPaytmPaymentOptions()).then(noteSilence);
        const hasUPIApps = methodIdOf(success, PAYTM_OPTION, UPI_INTENT_METHOD) !== null;
        void dispatch(fetchUPIApps()).then((hasAnswered) => noteSilence(hasAnswered || !hasUPIApps));
      }
      return true;
    } catch (failure) {
      // A refusal is an answer as well: there are no methods.
      return hasAnswered((failure as { error: ApiFailure }).error);
    }
  });

  // After the load has begun: while the outcome is open none does.
  useEffect(() => void dispatch(warnOfOpenPayment()), [dispatch]);

  useHideFailedSheet();
  return { ...options, isGatewaySilent };
};
