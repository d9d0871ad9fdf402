import { retryNotificationListeners } from '@/engage/actions/push';
import { mustRestartAfterAbsence } from '@/engage/actions/restart';
import { appRestart } from '@/platform/appRestart';
import type { PhoneAppState } from '@/platform/appState.types';
import { setFetchOutletListTimeOut } from '@/store/setters/application';
import { store } from '@/store/store';

/** In milliseconds. Gives a tapped link or message time to arrive, because opening it already restarts the app. */
const restartDelay = 1500;

const startAbsence = () => store.dispatch(setFetchOutletListTimeOut(Date.now()));
const forgetAbsence = () => store.dispatch(setFetchOutletListTimeOut(null));

/** Checks again, because a tapped link may already have started the restart, or the guest may be paying by now. */
const restartIfStillDue = () => {
  if (mustRestartAfterAbsence()) appRestart.restart();
  else forgetAbsence();
};

export const handleAppInFocus = (state: PhoneAppState) => {
  // If a restart is still due, the guest has only opened the app briefly, so keep the time at which they first left.
  if (state === 'background' && !mustRestartAfterAbsence()) startAbsence();
  if (state !== 'active') return;
  retryNotificationListeners();
  if (mustRestartAfterAbsence()) setTimeout(restartIfStillDue, restartDelay);
  else forgetAbsence();
};
