import { useEffect, useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { outcomeTimeout } from '../rules/timeouts';
import { selectIsPaymentBusy } from '../selectors/paymentInProgress';

/** At the gateway the guest sees for themselves what goes on. Each return from there begins a new wait. */
const selectStage = (state: RootState) => {
  if (!selectIsPaymentBusy(state) || state.uiModalsState.isShowPaymentWebViewModal) return null;
  return state.paymentState.isCheckingUpiIntentPaymentState ? 'in another app' : 'waiting';
};

/** True once the guest has waited for a payment so long that there has to be a way out. */
export const useIsPaymentLate = () => {
  const stage = useAppSelector(selectStage);
  const [lateStage, setLateStage] = useState<typeof stage>(null);

  useEffect(() => {
    if (!stage) return;
    const timer = setTimeout(() => setLateStage(stage), outcomeTimeout);
    return () => {
      clearTimeout(timer);
      setLateStage(null);
    };
  }, [stage]);
  return stage !== null && lateStage === stage;
};
