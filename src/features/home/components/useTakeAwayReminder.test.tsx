import { act } from '@testing-library/react';
import { Provider } from 'react-redux';
import { PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { finishFirstRun } from '@/features/first-run/actions/finishFirstRun';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setCurrentActiveScreen, setSelectedDeliveryOption } from '@/store/setters/application';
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

test('the takeaway reminder appears even if home is ready before the guest leaves the notification screen', () => {
  const takeaway = { key: 'takeaway', internalName: PICK_UP_MODE } as OrderingModeTab;
  store.dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', { takeaway }));
  store.dispatch(setSelectedDeliveryOption('takeaway'));
  openNavigator(['ios-notification-permission', 'home'], { home: HomeWithStore });
  store.dispatch(setCurrentActiveScreen('ios-notification-permission'));

  act(finishFirstRun);
  expect(store.getState().uiModalsState.isVisibleTakeAwayInfoModal).toBe(true);
});
