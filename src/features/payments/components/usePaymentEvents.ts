import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import { useAppDispatch } from '@/store/hooks';
import { setCheckingUpiPaymentState } from '@/store/setters/payments';
import { selectIsPlacingOrder } from '@/store/slices/orderState';
import { store } from '@/store/store';
import { dropPayment } from '../actions/leavePayment';
import { webViewPaymentComplete } from '../actions/webViewPaymentComplete';
import { selectIsOutcomeUnknown } from '../selectors/paymentInProgress';

/** The guest comes back from a UPI app: only now can the payment be judged. */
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

/** What the payment options follow while they are open, also below other screens. */
export const usePaymentEvents = () => {
  const dispatch = useAppDispatch();
  useReturnFromUpiApp();
  useEffect(
    () => () => {
      // A link or a message has led the guest away: nobody follows this payment any more.
      const state = store.getState();
      // An order that is just being placed opens wherever the guest is, or says there why not.
      if (selectIsOutcomeUnknown(state) && !selectIsPlacingOrder(state)) dispatch(dropPayment());
    },
    [dispatch],
  );
};
