import type { IntroTracking } from '@/store/slices/application/shellFields';

export interface IntroStep {
  screenName: 'appLaunchScreen' | 'languageScreen' | 'notificationScreen' | 'locationScreen';
  /** The first run ends with this step. */
  isRegistrationComplete: boolean;
}

interface Situation {
  languageCount: number;
  outletCount: number;
  /** The guest has said yes or no to notifications, here or before the first run. */
  isNotificationDecided: boolean;
}

/** Steps that leave no choice count as passed from the first record on. */
const firstRecord = ({ languageCount, outletCount }: Situation) => ({
  appLaunchScreen: languageCount <= 1,
  languageScreen: languageCount <= 1,
  notificationScreen: false,
  locationScreen: outletCount <= 1,
  registrationComplete: false,
});

export const recordIntroStep = (
  tracking: IntroTracking | null,
  { screenName, isRegistrationComplete }: IntroStep,
  situation: Situation,
): IntroTracking => {
  const steps = tracking ?? firstRecord(situation);
  return {
    ...steps,
    // Who has answered already is not asked again, and the first run could never end on iOS.
    notificationScreen: steps.notificationScreen || situation.isNotificationDecided,
    [screenName]: true,
    // A link may lead back to the screens of the first run.
    registrationComplete: steps.registrationComplete || isRegistrationComplete,
  };
};
