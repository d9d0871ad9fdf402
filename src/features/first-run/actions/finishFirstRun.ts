import { resetNavigationStack } from '@/shell/navigationRef';
import { setCurrentActiveScreen } from '@/store/setters/application';
import { store } from '@/store/store';
import { trackIntroScreenNavigation } from './trackIntroScreenNavigation';

/** Opens home without a way back into the first run. */
export const finishFirstRun = () => {
  trackIntroScreenNavigation({ screenName: 'locationScreen', isRegistrationComplete: true });
  // Home's takeaway reminder checks this as soon as home mounts, which is before the navigator reports the new screen.
  store.dispatch(setCurrentActiveScreen('home'));
  resetNavigationStack({ screenName: 'home' });
};
