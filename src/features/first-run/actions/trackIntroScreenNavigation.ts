import { startOutletRun } from '@/features/outlets/actions/outletRuns';
import { setDeepLinkOutlet } from '@/features/outlets/actions/setDeepLinkOutlet';
import { notificationPermissionRef, pendingLinkTable } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { type IntroStep, recordIntroStep } from '../rules/recordIntroStep';

/**
 * Opens the table from a link that the guest tapped during the first run. The timeout lets the caller start its own
 * search for an outlet first, because only the result of the latest search is used.
 */
const openTableFromLink = () => {
  const tableCode = pendingLinkTable.current;
  if (tableCode) setTimeout(() => store.dispatch(setDeepLinkOutlet({ tableCode, run: startOutletRun() })));
};

/** Stores that a step of the first run is done, so that the next launch continues after it. */
export const trackIntroScreenNavigation = (step: IntroStep) => {
  const { intro_tracking_data: tracking, languageList, outletCount } = store.getState().applicationState;
  const permission = notificationPermissionRef.current;
  const next = recordIntroStep(tracking, step, {
    languageCount: languageList.length,
    outletCount,
    isNotificationDecided: permission !== undefined && permission !== 'notDetermined',
  });
  store.dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', next));
  if (next.registrationComplete && !tracking?.registrationComplete) openTableFromLink();
};
