import { analytics } from '@/platform/analytics';
import { consent } from '@/platform/consent';
import { social } from '@/platform/social';
import { store } from '@/store/store';
import { requestAdvertingTracking } from './requestAdvertingTracking';

test.each([
  ['allowed already', true, 'denied', true],
  ['allowed now', false, 'granted', true],
  ['on a phone without the question', false, 'unavailable', true],
  ['refused', false, 'denied', false],
  ['refused, the first question failing', 'failing', 'denied', false],
] as const)('tracking %s', async (_, setting, answer, isMeasured) => {
  jest.spyOn(social, 'isTrackingEnabled').mockImplementation(async () => {
    if (setting === 'failing') throw new Error('not started');
    return setting;
  });
  jest.spyOn(consent, 'request').mockResolvedValue(answer);
  const give = jest.spyOn(consent, 'give').mockClear().mockImplementation();
  const enable = jest.spyOn(analytics, 'enable').mockClear().mockResolvedValue();
  const disable = jest.spyOn(analytics, 'disable').mockClear().mockResolvedValue();

  await requestAdvertingTracking();
  expect(store.getState().applicationState.isRequestedTracking).toBe(true);
  expect([give, enable, disable].map(({ mock }) => mock.calls.length)).toEqual(isMeasured ? [1, 1, 0] : [0, 0, 1]);
});
