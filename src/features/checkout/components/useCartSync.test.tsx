import { act } from '@testing-library/react';
import { AxiosError } from 'axios';
import { Provider } from 'react-redux';
import { DINE_IN_MODE } from '@/constants/appConstants';
import { addToCart } from '@/features/cart/actions/addToCart';
import { openRestaurant } from '@/features/cart/actions/restaurant.fixture';
import { currentMenuView } from '@/features/menu/selectors/currentMenuView';
import { cartItemOf, pricedItem } from '@/features/menu/rules/pricedItem';
import { systemAlert } from '@/platform/systemAlert';
import { navigationRef } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { store } from '@/store/store';
import { useCartSync } from './useCartSync';

const { dispatch, getState } = store;

const Cart = () => (useCartSync().isCartLoading ? 'Loading' : 'Loaded');
const CartScreen = () => (
  <Provider store={store}>
    <Cart />
  </Provider>
);

const showAlert = jest.spyOn(systemAlert, 'show').mockReturnValue(undefined);
const press = (name: string) =>
  act(async () => showAlert.mock.lastCall?.[0].buttons.find(({ text }) => text === name)?.onPress?.());
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(1000 * seconds));

let restaurant: Awaited<ReturnType<typeof openRestaurant>>;
let isOffline: boolean;

const openCart = () => act(async () => openNavigator(['cart-detail', 'home'], { 'cart-detail': CartScreen }));
const tablesOfCarts = () => restaurant.world.state.carts.map(({ table_id }) => table_id);

/**
 * The guest has a dish in their cart and has opened links to tables 101 and 102. The first one hadn't loaded yet when
 * they opened the second.
 */
beforeEach(async () => {
  showAlert.mockClear();
  restaurant = await openRestaurant();
  restaurant.delayRequest = (request) =>
    isOffline && request.includes('outlet-tables')
      ? Promise.reject(new AxiosError('Network Error', 'ERR_NETWORK'))
      : undefined;
  isOffline = false;
  dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', DINE_IN_MODE));
  await dispatch(addToCart(cartItemOf(pricedItem(currentMenuView(getState())!.findDish(1107)!, false), 1)));
  dispatch(setPreviouslyScannedTable({ data: { code: 'RIVER1' }, isShowTableChangeAlert: true }));
  const { RIVER2 } = restaurant.world.state.tables;
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { ...RIVER2!, isDeeplinkTable: true }));
  jest.useFakeTimers();
});

test.each([
  { choice: 'stays at their table', button: 'Cancel', table: '101' },
  { choice: 'moves to the new table', button: 'Yes, shift my table', table: '102' },
])('a guest who $choice is asked about it once, even if the previous table loads late', async ({ button, table }) => {
  isOffline = true;
  const screen = await openCart();
  await wait(10);
  expect([screen.container.textContent, showAlert.mock.calls.length]).toEqual(['Loading', 0]);
  isOffline = false;
  await wait(10);
  expect(tablesOfCarts()).toEqual([]);
  isOffline = true;
  await press(button);
  await wait(60);
  expect([screen.container.textContent, showAlert.mock.calls.length]).toEqual(['Loaded', 1]);
  expect(tablesOfCarts()).toEqual([table]);
});

test('the guest is asked which table the cart is for even if the previous table cannot be reloaded', async () => {
  const { RIVER1 } = restaurant.world.state.tables;
  dispatch(setPreviouslyScannedTable({ data: RIVER1, isShowTableChangeAlert: true }));
  restaurant.delayRequest = (request) => (request.includes('RIVER1') ? new Promise(() => {}) : undefined);
  await openCart();
  await wait(3);
  await press('Cancel');
  await wait(1);
  expect(tablesOfCarts()).toEqual(['101']);
});

test('the guest is not asked which table the cart is for if the previous table no longer exists', async () => {
  delete restaurant.world.state.tables.RIVER1;
  await openCart();
  await wait(1);
  expect(tablesOfCarts()).toEqual(['102']);
  expect(showAlert).not.toHaveBeenCalled();
});

test('a guest who leaves while a table is loading is not asked to choose a table until they return', async () => {
  isOffline = true;
  await openCart();
  await act(async () => navigationRef.navigate('home'));
  isOffline = false;
  await wait(60);
  expect(showAlert).not.toHaveBeenCalled();
  await act(async () => navigationRef.goBack());
  await wait(1);
  expect(showAlert).toHaveBeenCalledTimes(1);
});
