import { act } from '@testing-library/react';
import { openRestaurant } from '@/features/cart/actions/restaurant.fixture';
import { refreshOutlet } from '@/features/outlets/actions/refreshOutlet';
import { systemAlert } from '@/platform/systemAlert';
import { navigationRef } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import { store } from '@/store/store';
import { onPressWhileClosed } from './onPressWhileClosed';

/** Loads a closed restaurant into the app, and delays all later requests. */
const openClosedRestaurant = async () => {
  const restaurant = await openRestaurant();
  const { outlets } = restaurant.world.state;
  const setOpen = (is_open: boolean) => {
    const outlet = outlets[1];
    if (outlet) outlets[1] = { ...outlet, settings: { ...outlet.settings, is_open } };
  };
  setOpen(false);
  await store.dispatch(refreshOutlet(1));
  restaurant.delayRequest = () => new Promise((resolve) => setTimeout(resolve, 100));
  return { reopen: () => setOpen(true) };
};

test('pressing a dish twice while the outlet is closed shows only one alert', async () => {
  await openClosedRestaurant();
  const showAlert = jest.spyOn(systemAlert, 'show').mockImplementation(() => {});
  await Promise.all([store.dispatch(onPressWhileClosed()), store.dispatch(onPressWhileClosed())]);
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test.each([
  ['takes effect', 'category-detail-screen', 1],
  ['is ignored if the guest has left the page in the meantime', 'home', 0],
] as const)('if the outlet turns out to be open again, a press on a dish %s', async (_, page, times) => {
  openNavigator(['category-detail-screen', 'home']);
  const { reopen } = await openClosedRestaurant();
  reopen();
  const proceed = jest.fn();
  const pressed = store.dispatch(onPressWhileClosed(proceed));
  act(() => navigationRef.navigate(page));
  await pressed;
  expect(proceed).toHaveBeenCalledTimes(times);
});
