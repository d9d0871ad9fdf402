import { appRestart } from '@/platform/appRestart';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleCreateOrderLoaderModal } from '@/store/setters/modals';
import { store } from '@/store/store';
import { handleAppInFocus } from './handleAppInFocus';

const firstRun = {
  appLaunchScreen: true,
  languageScreen: true,
  notificationScreen: true,
  locationScreen: true,
  registrationComplete: true,
};

test('leaving the app during the first run does not cause a restart later', () => {
  jest.useFakeTimers();
  const restart = jest.spyOn(appRestart, 'restart').mockClear().mockImplementation();
  store.dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', { ...firstRun, registrationComplete: false }));
  handleAppInFocus('background');
  handleAppInFocus('active');

  store.dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', firstRun));
  jest.advanceTimersByTime(60 * 60_000);
  handleAppInFocus('background');
  handleAppInFocus('active');
  jest.advanceTimersByTime(1500);
  expect(restart).not.toHaveBeenCalled();
});

test.each([
  ['restarts if the guest returns after an hour', false, 1],
  ['does not restart if the guest returns after an hour and places an order', true, 0],
])('the app %s', (_, isOrdering, restarts) => {
  jest.useFakeTimers();
  const restart = jest.spyOn(appRestart, 'restart').mockClear().mockImplementation();
  store.dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', firstRun));

  handleAppInFocus('background');
  jest.advanceTimersByTime(60 * 60_000);
  handleAppInFocus('active');
  store.dispatch(toggleCreateOrderLoaderModal(isOrdering));
  jest.advanceTimersByTime(1500);
  expect(restart).toHaveBeenCalledTimes(restarts);
});
