import { listenOnceAllowed } from '@/engage/push';
import { isStartDue } from '@/engage/startAnew';
import { appRestart } from '@/platform/appRestart';
import type { PhoneAppState } from '@/platform/appState.types';
import { setFetchOutletListTimeOut } from '@/store/setters/application';
import { store } from '@/store/store';

const forgetAbsence = () => store.dispatch(setFetchOutletListTimeOut(null));

/** What the guest has tapped to come back may have started the app anew by then, and a payment may have begun. */
const startAnew = () => {
  if (isStartDue()) appRestart.restart();
  else forgetAbsence();
};

export const handleAppInFocus = (state: PhoneAppState) => {
  if (state === 'background' && !isStartDue()) store.dispatch(setFetchOutletListTimeOut(Date.now()));
  if (state !== 'active') return;
  listenOnceAllowed();
  if (isStartDue()) setTimeout(startAnew, 1500);
  else forgetAbsence();
};
