import { initialState } from '@/store/slices/uiModalsState';
import { isCheckDue, isUpdateSheetShown, progressText } from './updateRules';

const at = (time: string) => Date.parse(`2026-03-01T${time}Z`);

test.each([
  ['never before', undefined, true],
  ['a moment ago', at('11:59:59'), false],
  ['just under five minutes ago', at('11:55:01'), false],
  ['five minutes ago', at('11:55:00'), true],
  ['later, by a clock that was set back since', at('13:00:00'), true],
  ['unreadable', Number.NaN, true],
])('last check %s: due is %s', (_, last, isDue) => {
  expect(isCheckDue(last, at('12:00:00'))).toBe(isDue);
});

test.each([
  [0, { receivedBytes: 1, totalBytes: 5_000_000 }, '0% (0 MB/5 MB)'],
  [25, { receivedBytes: 2_621_440, totalBytes: 10_485_760 }, '25% (3 MB/10 MB)'],
  [0, {}, '0% (0 MB/0 MB)'],
  [0, 0, '0% (0 MB/0 MB)'],
  [0, undefined, '0% (0 MB/0 MB)'],
] as const)('%i percent of %o', (percent, data, text) => {
  expect(progressText(percent, data)).toBe(text);
});

test('the update waits for an open login, and the sign-up form for the update', () => {
  const requested = { ...initialState, isVisibleAppUpdateModal: true };
  expect(isUpdateSheetShown(initialState)).toBe(false);
  expect(isUpdateSheetShown(requested)).toBe(true);
  expect(isUpdateSheetShown({ ...requested, isShowLoginModal: true })).toBe(false);
  expect(isUpdateSheetShown({ ...requested, isVisibleSignUpModal: true })).toBe(true);
});
