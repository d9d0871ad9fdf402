import { act } from '@testing-library/react';
import { Provider } from 'react-redux';
import { simulateServer } from '@/api/server.fixture';
import { systemAlert } from '@/platform/systemAlert';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { store } from '@/store/store';
import { useCartSync } from './useCartSync';

const Cart = () => {
  useCartSync();
  return null;
};
const CartScreen = () => (
  <Provider store={store}>
    <Cart />
  </Provider>
);

test('a guest who wants to stay at their table is asked again if it does not load', async () => {
  const show = jest.spyOn(systemAlert, 'show').mockReturnValue(undefined);
  const server = simulateServer({ 'outlet-tables/A?session_id=': 'held' });
  store.dispatch(setPreviouslyScannedTable({ data: { code: 'A' }, isShowTableChangeAlert: true }));
  store.dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'B', isDeeplinkTable: true }));
  await act(async () => void openNavigator(['cart-detail'], { 'cart-detail': CartScreen }));
  await act(async () => show.mock.lastCall?.[0].buttons.find(({ text }) => text === 'Cancel')?.onPress?.());
  await act(() => server.answerNext('offline'));
  expect(show).toHaveBeenCalledTimes(2);
});
