import { initialState } from '@/store/slices/uiModalsState';
import { isCheckDue, isUpdateSheetShown, progressText } from './updateRules';

const at = (time: string) => Date.parse(`2026-03-01T${time}Z`);

test.each([
  ['due if there has been none yet', undefined, true],
  ['not due a second after the last one', at('11:59:59'), false],
  ['not due just under five minutes after the last one', at('11:55:01'), false],
  ['due five minutes after the last one', at('11:55:00'), true],
  ['due if the clock was set back since the last one', at('13:00:00'), true],
  ['due if the time of the last one is unreadable', Number.NaN, true],
])('an update check is %s', (_, last, isDue) => {
  expect(isCheckDue(last, at('12:00:00'))).toBe(isDue);
});

test.each([
  [0, { receivedBytes: 1, totalBytes: 5_000_000 }, '0% (0 MB/5 MB)'],
  [25, { receivedBytes: 2_621_440, totalBytes: 10_485_760 }, '25% (3 MB/10 MB)'],
  [0, {}, '0% (0 MB/0 MB)'],
  [0, 0, '0% (0 MB/0 MB)'],
  [0, undefined, '0% (0 MB/0 MB)'],
] as const)('at %i percent with the download data %o, the progress text is "%s"', (percent, data, text) => {
  expect(progressText(percent, data)).toBe(text);
});

test('the update sheet waits for an open login, but not for the sign-up form', () => {
  const requested = { ...initialState, isVisibleAppUpdateModal: true };
  expect(isUpdateSheetShown(initialState)).toBe(false);
  expect(isUpdateSheetShown(requested)).toBe(true);
  expect(isUpdateSheetShown({ ...requested, isShowLoginModal: true })).toBe(false);
  expect(isUpdateSheetShown({ ...requested, isVisibleSignUpModal: true })).toBe(true);
});
