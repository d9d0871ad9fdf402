import { act } from '@testing-library/react';
import { openRestaurant } from '@/features/cart/actions/restaurant.fixture';
import { refreshOutlet } from '@/features/outlets/actions/refreshOutlet';
import { systemAlert } from '@/platform/systemAlert';
import { navigationRef } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import { store } from '@/store/store';
import { pressClosed } from './askWhetherOpen';

/** The guest believes that the restaurant is closed; its answer takes a while. */
const openClosedRestaurant = async () => {
  const restaurant = await openRestaurant();
  const { outlets } = restaurant.world.state;
  const setOpen = (is_open: boolean) => {
    const outlet = outlets[1];
    if (outlet) outlets[1] = { ...outlet, settings: { ...outlet.settings, is_open } };
  };
  setOpen(false);
  await store.dispatch(refreshOutlet(1));
  restaurant.travel = () => new Promise((resolve) => setTimeout(resolve, 100));
  return { reopen: () => setOpen(true) };
};

test('who taps a closed dish again, since nothing happens yet, is told once', async () => {
  await openClosedRestaurant();
  const tell = jest.spyOn(systemAlert, 'show').mockImplementation(() => {});
  await Promise.all([store.dispatch(pressClosed()), store.dispatch(pressClosed())]);
  expect(tell).toHaveBeenCalledTimes(1);
});

test.each([
  ['category-detail-screen', 1],
  ['home', 0],
] as const)('a dish that can be had after all opens only where it was pressed: %s', async (page, times) => {
  openNavigator(['category-detail-screen', 'home']);
  const { reopen } = await openClosedRestaurant();
  reopen();
  const proceed = jest.fn();
  const pressed = store.dispatch(pressClosed(proceed));
  act(() => navigationRef.navigate(page));
  await pressed;
  expect(proceed).toHaveBeenCalledTimes(times);
});
