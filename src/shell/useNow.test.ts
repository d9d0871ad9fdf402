import { act, renderHook } from '@testing-library/react';
import { phone } from '@/platform/browserPhone.web';
import { useNow } from './useNow';

test('a guest who unlocks the phone sees the current minute at once', async () => {
  jest.useFakeTimers({ now: new Date('2027-03-05T10:58:10') });
  const { result } = renderHook(useNow);
  // While a phone sleeps, its clock continues, but its timers don't.
  jest.setSystemTime(new Date('2027-03-05T11:01:10'));
  await act(async () => phone.set({ appState: 'active' }));
  expect(result.current).toEqual(new Date('2027-03-05T11:01:00'));
  await act(async () => void jest.advanceTimersByTime(50_000));
  expect(result.current).toEqual(new Date('2027-03-05T11:02:00'));
});
