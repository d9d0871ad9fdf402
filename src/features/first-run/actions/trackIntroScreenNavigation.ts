import { notificationPermissionRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { store } from '@/store/store';
import { type IntroStep, recordIntroStep } from '../rules/recordIntroStep';

/** Remembers a step of the first run, so that the next start goes on after it. */
export const trackIntroScreenNavigation = (step: IntroStep) => {
  const { intro_tracking_data: tracking, languageList, outletCount } = store.getState().applicationState;
  const permission = notificationPermissionRef.current;
  const next = recordIntroStep(tracking, step, {
    languageCount: languageList.length,
    outletCount,
    isNotificationDecided: permission !== undefined && permission !== 'notDetermined',
  });
  store.dispatch(actionDispatcher(ActionTypes.SET_INTRO_TRACKING_DATA, next));
};
