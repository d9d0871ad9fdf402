import { appRestart } from '@/platform/appRestart';
import type { PhoneAppState } from '@/platform/appState.types';
import { setFetchOutletListTimeOut } from '@/store/setters/application';
import { store } from '@/store/store';

const longAbsence = 5 * 60_000;

/** A payment whose outcome is not known yet would be lost with a restart, and the guest might pay twice. */
const isPaying = () => {
  const { paymentState: payment, uiModalsState: modals } = store.getState();
  return (
    payment.isProcessingTransaction ||
    payment.isWebviewPaymentProcess ||
    payment.isUpiAppIntentPaymentProcess ||
    payment.isCheckingUpiIntentPaymentState ||
    payment.isCheckingPaymentStatus ||
    modals.isVisibleCreateOrderModal
  );
};

/** After a long absence the app starts anew: outlet, menu and prices may be others by then. */
export const handleAppInFocus = (state: PhoneAppState) => {
  if (state === 'background') store.dispatch(setFetchOutletListTimeOut(Date.now()));
  const { outletFetchTimeOut, intro_tracking_data } = store.getState().applicationState;
  if (state !== 'active' || !outletFetchTimeOut || !intro_tracking_data?.registrationComplete) return;
  store.dispatch(setFetchOutletListTimeOut(null));
  if (Date.now() >= outletFetchTimeOut + longAbsence && !isPaying()) setTimeout(appRestart.restart, 1500);
};
