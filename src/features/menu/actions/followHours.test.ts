import { act } from '@testing-library/react';
import { openRestaurant } from '@/features/cart/actions/restaurant.fixture';
import { refreshOutlet } from '@/features/outlets/actions/refreshOutlet';
import { timing } from '@/features/outlets/rules/hours.fixture';
import { navigationRef, routeInFront } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { fetchMenu } from './fetchMenu';
import { filterCategoriesAndUpSellingItems } from './filterCategoriesAndUpSellingItems';
import { followHours } from './followHours';

const { dispatch, getState } = store;

test('an outlet that stays open for longer goes on serving its dishes', async () => {
  jest.useFakeTimers({ now: new Date(2027, 2, 5, 15, 40), advanceTimers: true });
  const { world } = await openRestaurant();
  const openFor = (hours: string) => {
    const { outlets } = world.state;
    if (outlets[1]) outlets[1] = { ...outlets[1], ...timing(hours) };
    return dispatch(refreshOutlet(1));
  };
  const isServing = () => getState().categoriesState.bestSellerItems.some((dish) => dish.currently_available);

  await openFor('11:00-15:30');
  await dispatch(filterCategoriesAndUpSellingItems());
  expect(isServing()).toBe(false);
  await openFor('11:00-17:00');
  expect(isServing()).toBe(true);
});

test('a category stays open while the menu of another outlet is on its way', async () => {
  await openRestaurant();
  openNavigator(['home', 'category-detail-screen']);
  act(() => navigationRef.navigate('category-detail-screen'));
  await act(() => dispatch(filterCategoriesAndUpSellingItems()));
  dispatch(actionDispatcher('SET_ACTIVE_CATEGORY_ID', 1));
  const loaded = dispatch(fetchMenu({ outletId: 2 }));
  await act(() => dispatch(followHours()));
  expect(routeInFront()?.name).toBe('category-detail-screen');
  await loaded;
});
