import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { hidePaymentFailedSheet } from '@/store/setters/modals';
import { setCheckingUpiPaymentState } from '@/store/setters/payments';
import { selectIsOnline, selectIsTryAgainCall } from '@/store/slices/applicationState';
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
 * Hides the sheet of a failed payment when the guest leaves or presses "Try again" in the offline notice, and when the
 * connection changes. Keeps the sheet if the payment may have gone through.
 */
const useHideFailedSheet = () => {
  const dispatch = useAppDispatch();
  const isOnline = useAppSelector(selectIsOnline);
  const isTryAgain = useAppSelector(selectIsTryAgainCall);
  useEffect(() => {
    const hideSheet = () => {
      if (!selectIsOutcomeUnknown(store.getState())) dispatch(hidePaymentFailedSheet());
    };
    // React calls the returned function when the guest leaves, and whenever `isOnline` or `isTryAgain` changes.
    return hideSheet;
  }, [isOnline, isTryAgain, dispatch]);
};

/** Ends the payment when the payment options close. Covering them with another screen doesn't end it. */
const useEndPaymentOnClose = () => {
  const dispatch = useAppDispatch();
  useEffect(
    () => () => {
      // A link or a notification may have closed the payment options during a payment.
      const state = store.getState();
      // An order that is being placed continues, because its page opens wherever the guest is.
      if (selectIsOutcomeUnknown(state) && !selectIsPlacingOrder(state)) dispatch(clearCurrentPayment());
    },
    [dispatch],
  );
};

/** Lets the current payment react when the guest returns from a UPI app, reconnects or closes the payment options. */
export const usePaymentEvents = () => {
  useReturnFromUpiApp();
  useHideFailedSheet();
  useEndPaymentOnClose();
};
