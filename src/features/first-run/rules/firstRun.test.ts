import type { NotificationPermission } from '@/platform/notifications.types';
import type { IntroTracking } from '@/store/slices/application/shellFields';
import { chooseFirstScreen } from './chooseFirstScreen';
import { isIntroCompleted } from './isIntroCompleted';
import { type IntroStep, recordIntroStep } from './recordIntroStep';

const steps = ['appLaunchScreen', 'languageScreen', 'notificationScreen', 'locationScreen', 'registrationComplete'];

/** Marks only the named steps as done. */
const passed = (...names: string[]) =>
  Object.fromEntries(steps.map((name) => [name, names.includes(name)])) as unknown as IntroTracking;
const namesOf = (tracking: IntroTracking) =>
  Object.entries(tracking).flatMap(([name, isPassed]) => (isPassed ? name : []));

const all = passed(...steps);
const language = passed('appLaunchScreen', 'languageScreen');

test.each<[string, string, IntroTracking | null, NotificationPermission | undefined, number]>([
  ['language-selection', 'a new guest', null, 'authorized', 3],
  ['language-selection', 'a new guest who has refused notifications', null, 'denied', 3],
  ['ios-notification-permission', 'a guest who has chosen a language and refused notifications', language, 'denied', 3],
  ['ios-notification-permission', 'a returning guest who has refused notifications', all, 'denied', 3],
  ['ios-notification-permission', 'a returning guest who was never asked about notifications', all, 'notDetermined', 1],
  ['outlet-selection-method-screen', 'a guest who has chosen a language but no outlet', language, 'authorized', 2],
  [
    'outlet-selection-method-screen',
    'a guest who has chosen a language but no outlet, even if the notification permission is unknown',
    language,
    undefined,
    2,
  ],
  ['language-selection', 'a guest who has chosen a language, if there is only one outlet', language, 'authorized', 1],
  ['home', 'a returning guest', all, 'provisional', 3],
  ['home', 'a returning guest, even if the notification permission is unknown', all, undefined, 3],
])('the app opens "%s" for %s', (expected, _, tracking, permission, outletCount) => {
  expect(chooseFirstScreen({ tracking, permission, outletCount })).toBe(expected);
});

const choice = { languageCount: 3, outletCount: 3, isNotificationDecided: false };
const noChoice = { languageCount: 1, outletCount: 1, isNotificationDecided: false };

test.each<[string, string[], IntroTracking | null, IntroStep['screenName'], boolean, typeof choice]>([
  ['the first step', ['languageScreen'], null, 'languageScreen', false, choice],
  [
    'the first step with one language and one outlet',
    ['appLaunchScreen', 'languageScreen', 'notificationScreen', 'locationScreen'],
    null,
    'notificationScreen',
    false,
    noChoice,
  ],
  [
    'the last step',
    ['appLaunchScreen', 'languageScreen', 'locationScreen', 'registrationComplete'],
    language,
    'locationScreen',
    true,
    choice,
  ],
  ['a step that is repeated after the first run', steps, all, 'languageScreen', false, choice],
  [
    'the first step of a guest who has already allowed or refused notifications',
    ['languageScreen', 'notificationScreen'],
    null,
    'languageScreen',
    false,
    { ...choice, isNotificationDecided: true },
  ],
])('after %s, the completed steps are %j', (_, expected, tracking, screenName, isRegistrationComplete, situation) => {
  expect(namesOf(recordIntroStep(tracking, { screenName, isRegistrationComplete }, situation))).toEqual(expected);
});

test('on iOS, the first run ends only after the question about notifications', () => {
  const unasked = { ...all, notificationScreen: false };
  expect([
    isIntroCompleted(unasked, 'android'),
    isIntroCompleted(unasked, 'ios'),
    isIntroCompleted(all, 'ios'),
  ]).toEqual([true, false, true]);
  expect(isIntroCompleted({ ...all, registrationComplete: false }, 'android')).toBe(false);
});
