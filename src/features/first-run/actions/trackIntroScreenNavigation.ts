import { startOutletRun } from '@/features/outlets/actions/outletRuns';
import { setDeepLinkOutlet } from '@/features/outlets/actions/setDeepLinkOutlet';
import { notificationPermissionRef, tableToSeat } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { type IntroStep, recordIntroStep } from '../rules/recordIntroStep';

/** The table of a link opened meanwhile comes after the outlet with which the first run ends. */
const seatGuest = () => {
  const tableCode = tableToSeat.current;
  if (tableCode) setTimeout(() => store.dispatch(setDeepLinkOutlet({ tableCode, run: startOutletRun() })));
};

/** Remembers a step of the first run, so that the next start goes on after it. */
export const trackIntroScreenNavigation = (step: IntroStep) => {
  const { intro_tracking_data: tracking, languageList, outletCount } = store.getState().applicationState;
  const permission = notificationPermissionRef.current;
  const next = recordIntroStep(tracking, step, {
    languageCount: languageList.length,
    outletCount,
    isNotificationDecided: permission !== undefined && permission !== 'notDetermined',
  });
  store.dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', next));
  if (next.registrationComplete && !tracking?.registrationComplete) seatGuest();
};
