import { act } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Outlet } from '@/constants/records/outlet';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { useClosingCheck } from './useClosingCheck';

const slot = { day_of_week: 5, start_time: '11:00:00', end_time: '15:30:00' };
const outlet = {
  outlet_id: 1,
  timeslots: [slot],
  time_slot_setting: 'same_time_slot_for_all_days',
} as unknown as Outlet;

const Home = () => {
  useClosingCheck(outlet, false);
  return null;
};
const App = () => (
  <Provider store={store}>
    <Home />
  </Provider>
);

test('home keeps updating the minutes until closing time if it is the first screen', async () => {
  jest.useFakeTimers({ now: new Date('2027-03-05T15:00:00') });
  store.dispatch(actionDispatcher('SET_SELECTED_OUTLET', outlet));
  openNavigator(['home'], { home: App });
  const minutesLeft = () => Math.round(store.getState().applicationState.differsOfTimesInMinutes ?? 0);
  expect(minutesLeft()).toBe(30);
  await act(async () => void jest.advanceTimersByTime(10.2 * 60_000));
  expect(minutesLeft()).toBe(20);
});
