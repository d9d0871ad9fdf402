import { useEffect, useRef } from 'react';
import { appState } from '@/platform/appState';
import { TransactionStatusRef } from '@/shell/sharedRefs';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { clearCheckOrderStatusState } from '@/store/setters/orders';
import { setCheckingUpiPaymentState } from '@/store/setters/payments';
import { selectIsPlacingOrder } from '@/store/slices/orderState';
import type { RootState } from '@/store/state';
import { store } from '@/store/store';
import { checkOrderStatus } from '../actions/checkOrderStatus';
import { dropPayment } from '../actions/leavePayment';
import { showPlacedOrder } from '../actions/showPlacedOrder';
import { webViewPaymentComplete } from '../actions/webViewPaymentComplete';
import { flowOf } from '../rules/flows';
import { selectIsOutcomeOpen } from '../rules/paymentInProgress';

const orderInterval = 3000;

const selectIsOrderAwaited = ({ paymentState }: RootState) =>
  paymentState.isWebViewPaymentSuccess && flowOf(paymentState) === 'cart';
const selectHasFailed = ({ paymentState, orderState }: RootState) =>
  orderState.isOrderCreatedError || paymentState.isWebviewPaymentFailed || paymentState.isInitiatingTransactionError;

/** The guest comes back from a UPI app: only now can the payment be judged. */
const useReturnFromUpiApp = () => {
  const dispatch = useAppDispatch();
  useEffect(
    () =>
      appState.listen((state) => {
        if (state !== 'active' || !store.getState().paymentState.isCheckingUpiIntentPaymentState) return;
        dispatch(setCheckingUpiPaymentState(false));
        void dispatch(webViewPaymentComplete());
      }),
    [dispatch],
  );
};

/** A paid cart is asked for until it has become an order, which then opens. */
const useOrderOfPaidCart = () => {
  const dispatch = useAppDispatch();
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const isAwaited = useAppSelector(selectIsOrderAwaited);
  // A new one with each "Retry", which asks again after a refusal.
  const step = useAppSelector((state) => state.paymentState.paymentMethodData);
  const hasFailed = useAppSelector(selectHasFailed);
  const isCreated = useAppSelector((state) => state.orderState.isOrderCreatedSuccess);

  useEffect(() => {
    if (!isAwaited) return;
    timer.current = setInterval(() => void dispatch(checkOrderStatus()), orderInterval);
    return () => clearInterval(timer.current);
  }, [isAwaited, step, dispatch]);

  useEffect(() => {
    if (!hasFailed) return;
    clearInterval(timer.current);
    dispatch(clearCheckOrderStatusState());
  }, [hasFailed, dispatch]);

  useEffect(() => {
    if (isCreated) dispatch(showPlacedOrder());
  }, [isCreated, dispatch]);
};

/** What the payment options follow while they are open, also below other screens. */
export const usePaymentEvents = () => {
  const dispatch = useAppDispatch();
  useReturnFromUpiApp();
  useOrderOfPaidCart();
  useEffect(
    () => () => {
      clearInterval(TransactionStatusRef.current);
      // A link or a message has led the guest away: nobody follows this payment any more.
      const state = store.getState();
      // An order that is just being placed opens wherever the guest is, or says there why not.
      if (selectIsOutcomeOpen(state) && !selectIsPlacingOrder(state)) dispatch(dropPayment());
    },
    [dispatch],
  );
};
