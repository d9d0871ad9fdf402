import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { navigationRef } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { later, openApp, route, sitDown } from '../actions/random-walks/app.fixture';
import { connectPlatform, openWorld } from '../actions/random-walks/platform.fixture';
import { NetBankingScreen } from './NetBankingScreen';

const Banks = () => (
  <Provider store={store}>
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <NetBankingScreen />
    </SafeAreaInsetsContext>
  </Provider>
);

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

test('guests at a table with an open bill can pay by net banking', async () => {
  const world = openWorld();
  connectPlatform(world, () => ({ reply: 'answer' }));
  openApp(world, 'cart');
  await act(async () => sitDown(world.state.tables.RIVER1!));
  await later(5000);
  cleanup();
  store.dispatch(actionDispatcher('GET_ALL_PAYTM_BANKS_SUCCESS', [{ channelName: 'Mango Bank', channelCode: 'M' }]));
  openNavigator(['payment-option-screen', 'net-banking-screen'], { 'net-banking-screen': Banks });
  act(() => navigationRef.navigate('net-banking-screen'));
  fireEvent.click(screen.getByText('Mango Bank'));
  await later(5000);
  expect([route(), world.state.payments.transactions]).toMatchObject(['payment-option-screen', [{ state: 'open' }]]);
});
