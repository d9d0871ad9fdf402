import { resetNavigationStack } from '@/shell/navigationRef';
import { trackIntroScreenNavigation } from './trackIntroScreenNavigation';

/** Leaves the guest at home, with no way back into the first run. */
export const finishFirstRun = () => {
  trackIntroScreenNavigation({ screenName: 'locationScreen', isRegistrationComplete: true });
  resetNavigationStack({ screenName: 'home' });
};
