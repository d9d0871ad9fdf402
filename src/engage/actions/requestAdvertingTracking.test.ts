import { analytics } from '@/platform/analytics';
import { consent } from '@/platform/consent';
import { social } from '@/platform/social';
import { store } from '@/store/store';
import { requestAdvertingTracking } from './requestAdvertingTracking';

test.each([
  ['enabled if tracking was already allowed', true, 'denied', true],
  ['enabled if the guest allows tracking now', false, 'granted', true],
  ['enabled if tracking needs no permission on this phone', false, 'unavailable', true],
  ['disabled if the guest refuses tracking', false, 'denied', false],
  ['disabled if the tracking setting is unreadable and the guest refuses tracking', 'failing', 'denied', false],
] as const)('analytics are %s', async (_, setting, answer, isEnabled) => {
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
  expect([give, enable, disable].map(({ mock }) => mock.calls.length)).toEqual(isEnabled ? [1, 1, 0] : [0, 0, 1]);
});
