import { playServer } from '@/api/server.fixture';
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
  ['stays while the session is open', session, 'secret', {}, 'T4'],
  ['stays when the server could not be asked', false as const, 'secret', {}, 'T4'],
  ['ends when the session is over', undefined, 'secret', {}, undefined],
  ['stays when a link has just led there', undefined, 'secret', { isDeeplinkTable: true }, 'T4'],
  ['ends when the guest has logged out', false as const, '', {}, undefined],
])('a change of mode: the stay at a table %s', async (_, answer, authToken, link, code) => {
  logIn(authToken);
  const table = { code: 'T4', current_session: { id: 1 } };
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', table));
  jest.mocked(checkCurrentUserHasSession).mockReturnValue(async () => answer);
  await dispatch(updateDataOnTabChange({ newRestaurantOrderingMode: 'delivery', ...link }));
  await new Promise((resolve) => setTimeout(resolve));
  expect(getState().applicationState.tableDetail?.code).toBe(code);
});

test.each([
  ['delivery', 7],
  ['takeaway', undefined],
] as const)('an address that is named before the guest turns to %s', async (newRestaurantOrderingMode, id) => {
  dispatch(setDeliveryAddress({ customer_address_id: 7, latitude: 23, longitude: 72 }));
  await dispatch(updateDataOnTabChange({ newRestaurantOrderingMode }));
  expect(getState().locationState.deliveryAddress?.customer_address_id).toBe(id);
});

test('a table whose link is opened in the cart stays, though only the key of its tab is named there', async () => {
  logIn('secret');
  const tab = { key: 'dine_in', restaurantOrderingMode: 'fine_dine' } as OrderingModeTab;
  dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', { dine_in: tab }));
  const table = { code: 'T4', outlet_id: 1, ordering_mode: { outlet_id: 1, restaurant_ordering_mode: 'fine_dine' } };
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'T4', isDeeplinkTable: true }));
  playServer({ 'outlet-tables/T4?session_id=': { outlets: table } });
  await dispatch(updateDataOnTabChange({ newRestaurantOrderingMode: 'dine_in' }));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(getState().applicationState.tableDetail).toMatchObject(table);
});
