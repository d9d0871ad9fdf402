import { useEffect, useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { outcomeTimeout } from '../rules/timeouts';
import { selectIsPaymentBusy } from '../selectors/paymentInProgress';

/**
 * The stage of the payment that the guest is waiting for. Each stage has the same timeout. The gateway's page isn't a
 * stage, because it shows guests what is happening.
 */
const selectStage = (state: RootState) => {
  if (!selectIsPaymentBusy(state) || state.uiModalsState.isShowPaymentWebViewModal) return null;
  return state.paymentState.isCheckingUpiIntentPaymentState ? 'in another app' : 'waiting';
};

/** True once a payment has taken so long that the guest must be able to leave. */
export const useIsPaymentLate = () => {
  const stage = useAppSelector(selectStage);
  /** The stage that has taken too long. Stored instead of a flag, so that the next stage isn't late from its start. */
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
