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

test.each<[string, IntroTracking | null, NotificationPermission | undefined, number, string]>([
  ['a new guest', null, 'authorized', 3, 'language-selection'],
  ['a new guest who has refused notifications', null, 'denied', 3, 'language-selection'],
  ['a guest who has chosen a language and refused notifications', language, 'denied', 3, 'ios-notification-permission'],
  ['a returning guest who has refused notifications', all, 'denied', 3, 'ios-notification-permission'],
  ['a returning guest who was never asked for notifications', all, 'notDetermined', 1, 'ios-notification-permission'],
  [
    'a guest who has chosen a language, with several outlets',
    language,
    'authorized',
    2,
    'outlet-selection-method-screen',
  ],
  [
    'a guest who has chosen a language, with an unknown permission',
    language,
    undefined,
    2,
    'outlet-selection-method-screen',
  ],
  ['a guest who has chosen a language, with one outlet', language, 'authorized', 1, 'language-selection'],
  ['a returning guest', all, 'provisional', 3, 'home'],
  ['a returning guest, with an unknown permission', all, undefined, 3, 'home'],
])('first screen for %s', (_, tracking, permission, outletCount, expected) => {
  expect(chooseFirstScreen({ tracking, permission, outletCount })).toBe(expected);
});

const choice = { languageCount: 3, outletCount: 3, isNotificationDecided: false };
const noChoice = { languageCount: 1, outletCount: 1, isNotificationDecided: false };

test.each<[string, IntroTracking | null, IntroStep['screenName'], boolean, typeof choice, string[]]>([
  ['the first step', null, 'languageScreen', false, choice, ['languageScreen']],
  [
    'the first step with one language and one outlet',
    null,
    'notificationScreen',
    false,
    noChoice,
    ['appLaunchScreen', 'languageScreen', 'notificationScreen', 'locationScreen'],
  ],
  [
    'the last step',
    language,
    'locationScreen',
    true,
    choice,
    ['appLaunchScreen', 'languageScreen', 'locationScreen', 'registrationComplete'],
  ],
  ['a step that is repeated after the first run', all, 'languageScreen', false, choice, steps],
  [
    'the first step if notifications were allowed or refused before',
    null,
    'languageScreen',
    false,
    { ...choice, isNotificationDecided: true },
    ['languageScreen', 'notificationScreen'],
  ],
])('steps that are done after %s', (_, tracking, screenName, isRegistrationComplete, situation, expected) => {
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
