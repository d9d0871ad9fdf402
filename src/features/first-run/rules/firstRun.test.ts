import type { NotificationPermission } from '@/platform/notifications.types';
import type { IntroTracking } from '@/store/slices/application/shellFields';
import { chooseFirstScreen } from './chooseFirstScreen';
import { isIntroCompleted } from './isIntroCompleted';
import { type IntroStep, recordIntroStep } from './recordIntroStep';

const steps = ['appLaunchScreen', 'languageScreen', 'notificationScreen', 'locationScreen', 'registrationComplete'];

/** Those that are named were passed. */
const passed = (...names: string[]) =>
  Object.fromEntries(steps.map((name) => [name, names.includes(name)])) as unknown as IntroTracking;
const namesOf = (tracking: IntroTracking) =>
  Object.entries(tracking).flatMap(([name, isPassed]) => (isPassed ? name : []));

const all = passed(...steps);
const language = passed('appLaunchScreen', 'languageScreen');

test.each<[string, IntroTracking | null, NotificationPermission | undefined, number, string]>([
  ['a new guest', null, 'authorized', 3, 'language-selection'],
  ['a new guest who refused before', null, 'denied', 3, 'language-selection'],
  ['language chosen, refused', language, 'denied', 3, 'ios-notification-permission'],
  ['everything passed, refused', all, 'denied', 3, 'ios-notification-permission'],
  ['everything passed, never asked', all, 'notDetermined', 1, 'ios-notification-permission'],
  ['language chosen, several outlets', language, 'authorized', 2, 'outlet-selection-method-screen'],
  ['language chosen, phone has not answered', language, undefined, 2, 'outlet-selection-method-screen'],
  ['language chosen, one outlet', language, 'authorized', 1, 'language-selection'],
  ['everything passed', all, 'provisional', 3, 'home'],
  ['everything passed, phone has not answered', all, undefined, 3, 'home'],
])('%s: the first screen', (_, tracking, permission, outletCount, expected) => {
  expect(chooseFirstScreen({ tracking, permission, outletCount })).toBe(expected);
});

const choice = { languageCount: 3, outletCount: 3, isNotificationDecided: false };
const noChoice = { languageCount: 1, outletCount: 1, isNotificationDecided: false };

test.each<[string, IntroTracking | null, IntroStep['screenName'], boolean, typeof choice, string[]]>([
  ['the first step', null, 'languageScreen', false, choice, ['languageScreen']],
  [
    'the first step, one language and one outlet',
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
  ['a step after the last one', all, 'languageScreen', false, choice, steps],
  [
    'notifications decided before the app asked',
    null,
    'languageScreen',
    false,
    { ...choice, isNotificationDecided: true },
    ['languageScreen', 'notificationScreen'],
  ],
])('%s is recorded', (_, tracking, screenName, isRegistrationComplete, situation, expected) => {
  expect(namesOf(recordIntroStep(tracking, { screenName, isRegistrationComplete }, situation))).toEqual(expected);
});

test('on iOS the first run ends only once notifications were asked for', () => {
  const unasked = { ...all, notificationScreen: false };
  expect([
    isIntroCompleted(unasked, 'android'),
    isIntroCompleted(unasked, 'ios'),
    isIntroCompleted(all, 'ios'),
  ]).toEqual([true, false, true]);
  expect(isIntroCompleted({ ...all, registrationComplete: false }, 'android')).toBe(false);
});
