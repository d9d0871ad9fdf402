import { act } from '@testing-library/react';
import { simulateServer } from '@/api/server.fixture';
import { navigationRef } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { outletWith } from '../rules/hours.fixture';
import { openStoreDirectory } from './openStoreDirectory';

test.each([
  ['opens once the outlets have loaded', 'home', 'store-location-list-screen'],
  ['does not cover a page that the guest has opened while the outlets were loading', 'cart-detail', 'cart-detail'],
] as const)('the list of outlets %s', async (_, page, expected) => {
  store.dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', { outlets_count: 3 }));
  const server = simulateServer({ '/outlets': 'held' });
  openNavigator(['home', 'cart-detail', 'store-location-list-screen']);
  const opened = store.dispatch(openStoreDirectory());
  act(() => navigationRef.navigate(page));
  await act(async () => {
    await server.answerNext({ outlets: [outletWith({})] });
    await opened;
  });
  expect(navigationRef.getCurrentRoute()?.name).toBe(expected);
});
