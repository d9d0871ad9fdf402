import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleDeliveryAddressListModal } from '@/store/setters/modals';
import type { IntroTracking } from '@/store/slices/application/shellFields';
import { store } from '@/store/store';
import { continueAfterNotifications } from './continueAfterNotifications';

const firstRun: IntroTracking = {
  appLaunchScreen: false,
  languageScreen: true,
  notificationScreen: true,
  locationScreen: false,
  registrationComplete: false,
};
const returning = { ...firstRun, locationScreen: true, registrationComplete: true };

test.each<[string, IntroTracking, number, string | undefined, { isOver: boolean; isAskedForAddress: boolean }]>([
  ['the first run ends if there is one outlet', firstRun, 1, undefined, { isOver: true, isAskedForAddress: false }],
  [
    'the first run continues if there are several outlets',
    firstRun,
    3,
    undefined,
    { isOver: false, isAskedForAddress: false },
  ],
  [
    'returning guests are not asked for an address if there is one outlet',
    returning,
    1,
    'denied',
    { isOver: true, isAskedForAddress: false },
  ],
  [
    'returning guests are asked for an address if there are several outlets',
    returning,
    3,
    undefined,
    { isOver: true, isAskedForAddress: true },
  ],
  [
    'returning guests are not asked for an address if location access is allowed',
    returning,
    3,
    'granted',
    { isOver: true, isAskedForAddress: false },
  ],
])('after the notification screen, %s', (_, tracking, outlets_count, locationPermission, expected) => {
  store.dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', tracking));
  store.dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', { outlets_count }));
  store.dispatch(toggleDeliveryAddressListModal(false));

  store.dispatch(continueAfterNotifications(locationPermission));
  const { applicationState, uiModalsState } = store.getState();
  expect({
    isOver: applicationState.intro_tracking_data?.registrationComplete,
    isAskedForAddress: uiModalsState.isVisibleDeliveryAddressListModal,
  }).toEqual(expected);
});
