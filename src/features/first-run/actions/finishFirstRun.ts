import { resetNavigationStack } from '@/shell/navigationRef';
import { trackIntroScreenNavigation } from './trackIntroScreenNavigation';

/** Opens home without a way back into the first run. */
export const finishFirstRun = () => {
  trackIntroScreenNavigation({ screenName: 'locationScreen', isRegistrationComplete: true });
  resetNavigationStack({ screenName: 'home' });
};
