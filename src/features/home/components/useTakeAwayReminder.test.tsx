import { act } from '@testing-library/react';
import { Provider } from 'react-redux';
import { PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { navigationRef, resetNavigationStack, routeInFront } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setCurrentActiveScreen, setSelectedDeliveryOption } from '@/store/setters/application';
import { toggleTakeAwayInfoModal } from '@/store/setters/modals';
import { store } from '@/store/store';
import { useTakeAwayReminder } from './useTakeAwayReminder';

const Home = () => {
  useTakeAwayReminder(true);
  return null;
};
const HomeWithStore = () => (
  <Provider store={store}>
    <Home />
  </Provider>
);

const reportScreen = () => void store.dispatch(setCurrentActiveScreen(routeInFront()?.name ?? ''));

test('the takeaway reminder appears once, even if everything has loaded before home opens', () => {
  const takeaway = { key: 'takeaway', internalName: PICK_UP_MODE } as OrderingModeTab;
  store.dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', { takeaway }));
  store.dispatch(setSelectedDeliveryOption('takeaway'));
  openNavigator(['location-screen', 'home'], { home: HomeWithStore });
  reportScreen();
  navigationRef.addListener('state', reportScreen);

  const isShown = () => store.getState().uiModalsState.isVisibleTakeAwayInfoModal;

  act(() => resetNavigationStack({ screenName: 'home' }));
  expect(isShown()).toBe(true);

  // After an order, home mounts again.
  act(() => {
    store.dispatch(toggleTakeAwayInfoModal({ isVisible: false }));
    resetNavigationStack({ screenName: 'home' });
  });
  expect(isShown()).toBe(false);
});
