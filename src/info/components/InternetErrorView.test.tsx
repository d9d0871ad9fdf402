import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { navigationRef } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setAppInternetStatus, setCurrentActiveScreen, setIsInternetReachable } from '@/store/setters/application';
import { store } from '@/store/store';
import { InternetErrorView } from './InternetErrorView';

const noInternet = 'no internet availabletry_again';
const poorInternet = 'poor_internet available';
const shown = () => screen.queryByRole('status')?.textContent ?? null;
const connect = (isConnected: boolean, isReachable: boolean) =>
  act(async () => {
    store.dispatch(setAppInternetStatus(isConnected));
    store.dispatch(setIsInternetReachable(isReachable));
  });
const settingsArrive = (settings?: { restaurant_name: string; outlets_count: number }) =>
  act(async () => void store.dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', settings)));

test('the bar says whether the phone is offline, the connection is poor or the server does not answer', async () => {
  const route = jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: 'home', name: 'home' });
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  render(
    <Provider store={store}>
      <InternetErrorView />
    </Provider>,
  );
  expect(shown()).toBeNull();

  await connect(true, true);
  await settingsArrive();
  expect(shown()).toBe('Can’t connect to the restauranttry_again');
  await settingsArrive({ restaurant_name: 'Grubvella', outlets_count: 3 });
  expect(shown()).toBeNull();
  await settingsArrive();
  expect(shown()).toBeNull();

  await connect(false, false);
  expect(shown()).toBe(noInternet);
  await connect(true, false);
  expect(shown()).toBe(poorInternet);
  await act(async () => screen.getByRole('button', { name: 'Close' }).click());
  expect(shown()).toBeNull();
  await act(async () => void store.dispatch(setCurrentActiveScreen('help-screen')));
  expect(shown()).toBe(poorInternet);

  route.mockReturnValue({ key: 'cart', name: 'cart-detail' });
  await act(async () => void store.dispatch(setCurrentActiveScreen('cart-detail')));
  expect(shown()).toBeNull();
});
