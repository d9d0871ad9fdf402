import { useEffect, useState } from 'react';
import { PAYTM_OPTION } from '@/constants/appConstants';
import { useReloadOnReconnect } from '@/shell/sharedRefs';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleAddressSelectionModal, toggleTransactionFailedModal } from '@/store/setters/modals';
import { clearOrderDetailLoadingState } from '@/store/setters/orders';
import { setPaymentMethodData } from '@/store/setters/payments';
import { selectIsOnline, selectIsTryAgainCall } from '@/store/slices/applicationState';
import { store } from '@/store/store';
import { fetchPaymentConfigurations } from '../actions/fetchPaymentConfigurations';
import { fetchUPIApps } from '../actions/fetchUPIApps';
import { getPaytmPaymentOptions } from '../actions/getPaytmPaymentOptions';
import { warnOfOpenPayment } from '../actions/warnOfOpenPayment';
import { selectIsOutcomeOpen } from '../rules/paymentInProgress';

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
      if (selectIsOutcomeOpen(store.getState())) return;
      dispatch(toggleTransactionFailedModal({ isVisible: false, message: '', showTwoButtons: true }));
    },
    [isOnline, isTryAgain, dispatch],
  );
};

/** Loads the methods, unless a payment is under way: its outcome must not be disturbed. */
export const useOptionLoad = () => {
  const dispatch = useAppDispatch();
  const [isLoadingConfig, setIsLoadingConfig] = useState(true);
  const isOnline = useAppSelector(selectIsOnline);

  // A step that another payment has left behind is none of this one's.
  useEffect(() => void dispatch(setPaymentMethodData({})), [dispatch]);

  useReloadOnReconnect(async () => {
    if (selectIsOutcomeOpen(store.getState())) return;
    dispatch(toggleAddressSelectionModal(false));
    dispatch(clearOrderDetailLoadingState());
    try {
      const { success } = await dispatch(fetchPaymentConfigurations());
      if (!success[PAYTM_OPTION]) return;
      void dispatch(getPaytmPaymentOptions());
      void dispatch(fetchUPIApps());
    } catch {
      // The screen says that there are no methods.
    } finally {
      setIsLoadingConfig(false);
    }
  });

  // After the load has begun: while the outcome is open none does.
  useEffect(() => void dispatch(warnOfOpenPayment()), [dispatch]);

  useHideFailedSheet();
  // Without a connection nothing loads, and a wait for it would close every way back.
  return isLoadingConfig && isOnline;
};
