import { retryNotificationListeners } from '@/engage/push';
import { mustRestartAfterAbsence } from '@/engage/restart';
import { appRestart } from '@/platform/appRestart';
import type { PhoneAppState } from '@/platform/appState.types';
import { setFetchOutletListTimeOut } from '@/store/setters/application';
import { store } from '@/store/store';

/** In milliseconds. Leaves time for a tapped link or message to arrive, which restarts the app itself. */
const restartDelay = 1500;

const forgetAbsence = () => store.dispatch(setFetchOutletListTimeOut(null));

/** Checks again, because a tapped link may already have started the restart, or the guest may be paying by now. */
const restartIfStillDue = () => {
  if (mustRestartAfterAbsence()) appRestart.restart();
  else forgetAbsence();
};

export const handleAppInFocus = (state: PhoneAppState) => {
  // If a restart is still due, the guest has only looked in for a moment, so keep the time at which they left.
  if (state === 'background' && !mustRestartAfterAbsence()) store.dispatch(setFetchOutletListTimeOut(Date.now()));
  if (state !== 'active') return;
  retryNotificationListeners();
  if (mustRestartAfterAbsence()) setTimeout(restartIfStillDue, restartDelay);
  else forgetAbsence();
};
