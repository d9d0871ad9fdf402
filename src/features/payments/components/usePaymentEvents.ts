import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import { useAppDispatch } from '@/store/hooks';
import { setCheckingUpiPaymentState } from '@/store/setters/payments';
import { selectIsPlacingOrder } from '@/store/slices/orderState';
import { store } from '@/store/store';
import { clearCurrentPayment } from '../actions/leavePayment';
import { webViewPaymentComplete } from '../actions/webViewPaymentComplete';
import { selectIsOutcomeUnknown } from '../selectors/paymentInProgress';

/** Checks how a payment went once the guest returns from a UPI app. */
const useReturnFromUpiApp = () => {
  const dispatch = useAppDispatch();
  useEffect(
    () =>
      appState.listen((state) => {
        if (state !== 'active' || !store.getState().paymentState.isCheckingUpiIntentPaymentState) return;
        dispatch(setCheckingUpiPaymentState(false));
        dispatch(webViewPaymentComplete());
      }),
    [dispatch],
  );
};

/**
 * Checks the payment when the guest returns from a UPI app, and ends it when the payment options close. Covering them
 * with another screen doesn't end it.
 */
export const usePaymentEvents = () => {
  const dispatch = useAppDispatch();
  useReturnFromUpiApp();
  useEffect(
    () => () => {
      // A link or a notification may have closed the payment options during a payment.
      const state = store.getState();
      // An order that is being placed continues, because it opens wherever the guest is.
      if (selectIsOutcomeUnknown(state) && !selectIsPlacingOrder(state)) dispatch(clearCurrentPayment());
    },
    [dispatch],
  );
};
