import { simulateServer } from '@/api/server.fixture';
import type { OrderingModeTab } from '@/constants/records/outlet';
import type { DineInSession } from '@/constants/records/table';
import { checkCurrentUserHasSession } from '@/features/dine-in/actions/checkCurrentUserHasSession';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setDeliveryAddress } from '@/store/setters/location';
import { initialState } from '@/store/slices/userState';
import { store } from '@/store/store';
import { updateDataOnTabChange } from './updateDataOnTabChange';

jest.mock('@/features/dine-in/actions/checkCurrentUserHasSession', () => ({ checkCurrentUserHasSession: jest.fn() }));

const { dispatch, getState } = store;
const logIn = (authToken: string) =>
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken } });
const session = { outlet_table: { outlet_id: 1, code: 'T4' } } as DineInSession;

test.each([
  ['keeps their table while its session is open', session, 'secret', {}, 'T4'],
  ['keeps their table if the server cannot be reached', false as const, 'secret', {}, 'T4'],
  ['leaves their table if its session has ended', undefined, 'secret', {}, undefined],
  ['keeps a table that they have just opened from a link', undefined, 'secret', { isDeeplinkTable: true }, 'T4'],
  ['leaves their table if they are logged out', false as const, '', {}, undefined],
])('after switching the ordering mode, the guest %s', async (_, answer, authToken, link, code) => {
  logIn(authToken);
  const table = { code: 'T4', current_session: { id: 1 } };
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', table));
  jest.mocked(checkCurrentUserHasSession).mockReturnValue(async () => answer);
  await dispatch(updateDataOnTabChange({ newRestaurantOrderingMode: 'delivery', ...link }));
  await new Promise((resolve) => setTimeout(resolve));
  expect(getState().applicationState.tableDetail?.code).toBe(code);
});

test.each([
  ['delivery', 'keeps', 7],
  ['takeaway', 'clears', undefined],
] as const)('switching to %s %s the delivery address', async (newRestaurantOrderingMode, _, id) => {
  dispatch(setDeliveryAddress({ customer_address_id: 7, latitude: 23, longitude: 72 }));
  await dispatch(updateDataOnTabChange({ newRestaurantOrderingMode }));
  expect(getState().locationState.deliveryAddress?.customer_address_id).toBe(id);
});

test('switching to the dine-in tab loads the table from a link', async () => {
  logIn('secret');
  const tab = { key: 'dine_in', restaurantOrderingMode: 'fine_dine' } as OrderingModeTab;
  dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', { dine_in: tab }));
  const table = { code: 'T4', outlet_id: 1, ordering_mode: { outlet_id: 1, restaurant_ordering_mode: 'fine_dine' } };
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'T4', isDeeplinkTable: true }));
  simulateServer({ 'outlet-tables/T4?session_id=': { outlets: table } });
  await dispatch(updateDataOnTabChange({ newRestaurantOrderingMode: 'dine_in' }));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(getState().applicationState.tableDetail).toMatchObject(table);
});
