import { act } from '@testing-library/react';
import { analytics } from '@/platform/analytics';
import { navigationRef, routeNameRef } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import { onNavigationStateChange } from './onNavigationStateChange';

test('a screen view is reported again only if reporting it has failed', async () => {
  openNavigator(['welcome-screen', 'home']);
  routeNameRef.current = 'welcome-screen';
  act(() => navigationRef.navigate('home'));
  const { promise, reject } = Promise.withResolvers<void>();
  const log = jest.spyOn(analytics, 'logScreenView').mockReturnValue(promise);
  const changes = [onNavigationStateChange(), onNavigationStateChange()];
  expect(log.mock.calls).toEqual([['home']]);
  reject(new Error('No connection'));
  await Promise.all(changes);
  await onNavigationStateChange();
  expect(log).toHaveBeenCalledTimes(2);
});
