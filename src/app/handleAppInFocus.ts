import { retryNotificationListeners } from '@/engage/push';
import { mustRestartAfterAbsence } from '@/engage/restart';
import { appRestart } from '@/platform/appRestart';
import type { PhoneAppState } from '@/platform/appState.types';
import { setFetchOutletListTimeOut } from '@/store/setters/application';
import { store } from '@/store/store';

const forgetAbsence = () => store.dispatch(setFetchOutletListTimeOut(null));

/** Checks again, because a tapped link may already have started the restart, or the guest may be paying by now. */
const restartIfStillDue = () => {
  if (mustRestartAfterAbsence()) appRestart.restart();
  else forgetAbsence();
};

export const handleAppInFocus = (state: PhoneAppState) => {
  if (state === 'background' && !mustRestartAfterAbsence()) store.dispatch(setFetchOutletListTimeOut(Date.now()));
  if (state !== 'active') return;
  retryNotificationListeners();
  if (mustRestartAfterAbsence()) setTimeout(restartIfStillDue, 1500);
  else forgetAbsence();
};
