import { act } from '@testing-library/react';
import { openRestaurant } from '@/features/cart/actions/restaurant.fixture';
import { refreshOutlet } from '@/features/outlets/actions/refreshOutlet';
import { timing } from '@/features/outlets/rules/hours.fixture';
import { navigationRef, routeInFront } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectQuantityOf } from '@/store/slices/cartState';
import { store } from '@/store/store';
import { isCustomisable } from '../rules/addDecision';
import { isAvailableNow } from '../rules/byAvailability';
import { fetchMenu } from './fetchMenu';
import { filterCategoriesAndUpSellingItems } from './filterCategoriesAndUpSellingItems';
import { handleAddBtn } from './handleAddBtn';
import { onPressWhileClosed } from './onPressWhileClosed';
import { refreshMenuForHours } from './refreshMenuForHours';

const { dispatch, getState } = store;

test('pressing an unavailable dish adds it if the outlet has extended its hours', async () => {
  jest.useFakeTimers({ now: new Date(2027, 2, 5, 15, 40), advanceTimers: true });
  const { world } = await openRestaurant();
  const openFor = (hours: string) => {
    const { outlets } = world.state;
    if (outlets[1]) outlets[1] = { ...outlets[1], ...timing(hours) };
  };
  const dishes = () => getState().categoriesState.bestSellerItems;

  openFor('11:00-15:30');
  await dispatch(refreshOutlet(1));
  await dispatch(filterCategoriesAndUpSellingItems());
  expect(dishes().some(isAvailableNow)).toBe(false);

  openFor('11:00-17:00');
  const foodItem = dishes().find((dish) => dish.in_stock && !isCustomisable(dish))!;
  await dispatch(onPressWhileClosed(() => void dispatch(handleAddBtn({ foodItem, kind: 'bestSeller' }))));
  expect(selectQuantityOf(foodItem.id)(getState())).toBe(1);
  expect(dishes().some(isAvailableNow)).toBe(true);
});

test("the category screen stays open while another outlet's menu is loading", async () => {
  await openRestaurant();
  openNavigator(['home', 'category-detail-screen']);
  act(() => navigationRef.navigate('category-detail-screen'));
  await act(() => dispatch(filterCategoriesAndUpSellingItems()));
  dispatch(actionDispatcher('SET_ACTIVE_CATEGORY_ID', 1));
  const loaded = dispatch(fetchMenu({ outletId: 2 }));
  await act(() => dispatch(refreshMenuForHours()));
  expect(routeInFront()?.name).toBe('category-detail-screen');
  await loaded;
});
