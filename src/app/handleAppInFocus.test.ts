import { appRestart } from '@/platform/appRestart';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleCreateOrderLoaderModal } from '@/store/setters/modals';
import { store } from '@/store/store';
import { handleAppInFocus } from './handleAppInFocus';

test.each([
  ['looks around', false, 1],
  ['places an order', true, 0],
])('back after an hour, a guest who %s at once', (_, isOrdering, restarts) => {
  jest.useFakeTimers();
  const restart = jest.spyOn(appRestart, 'restart').mockClear().mockImplementation();
  const step = { appLaunchScreen: true, languageScreen: true, notificationScreen: true, locationScreen: true };
  store.dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', { ...step, registrationComplete: true }));

  handleAppInFocus('background');
  jest.advanceTimersByTime(60 * 60_000);
  handleAppInFocus('active');
  store.dispatch(toggleCreateOrderLoaderModal(isOrdering));
  jest.advanceTimersByTime(1500);
  expect(restart).toHaveBeenCalledTimes(restarts);
});
