import type { IntroTracking } from '@/store/slices/application/shellFields';

export interface IntroStep {
  screenName: 'appLaunchScreen' | 'languageScreen' | 'notificationScreen' | 'locationScreen';
  /** True if the first run ends with this step. */
  isRegistrationComplete: boolean;
}

interface Situation {
  languageCount: number;
  outletCount: number;
  /** True if the guest has allowed or refused notifications, during the first run or before it. */
  isNotificationDecided: boolean;
}

/** Marks steps as done if there is nothing to choose, for example with only one language. */
const initialSteps = ({ languageCount, outletCount }: Situation) => ({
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
  const steps = tracking ?? initialSteps(situation);
  return {
    ...steps,
    // Guests who have already answered aren't asked again. Without this, their first run would never end on iOS.
    notificationScreen: steps.notificationScreen || situation.isNotificationDecided,
    [screenName]: true,
    // Never reset this, because a link can reopen the screens of the first run.
    registrationComplete: steps.registrationComplete || isRegistrationComplete,
  };
};
