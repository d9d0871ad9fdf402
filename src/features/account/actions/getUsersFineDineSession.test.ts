import { simulateServer } from '@/api/server.fixture';
import type { OrderingModeKey, OrderingModeTab } from '@/constants/records/outlet';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { actionDispatcher } from '@/store/actionDispatcher';
import { initialState } from '@/store/slices/userState';
import { store } from '@/store/store';
import { getUsersFineDineSession } from './getUsersFineDineSession';

const { dispatch, getState } = store;
const tabs = {
  delivery: { key: 'delivery', restaurantOrderingMode: 'delivery' } as OrderingModeTab,
  dine_in: { key: 'dine_in', restaurantOrderingMode: 'fine_dine' } as OrderingModeTab,
};
const soup = { title: 'Soup', price: 1, membership_price: null, quantity: 1, total_quantity: 1, total_amount: 1 };

test.each<[string, OrderingModeKey, number, boolean, string | undefined]>([
  ['a dine-in cart for the same outlet returns to the table', 'dine_in', 1, false, 'T4'],
  ['a dine-in cart for another outlet stays at that outlet', 'dine_in', 2, false, undefined],
  ['a delivery cart is not moved to the table', 'delivery', 1, false, undefined],
  ['a cart that they are paying for is not interrupted', 'dine_in', 1, true, undefined],
])('a guest with orders at a table who logs in with %s', async (_, mode, outlet_id, isPaying, code) => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'secret' } });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', { outlet_id: 1, name: 'Harbour' }));
  dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', tabs));
  dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', mode));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', null));
  dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', { ' 1': soup }));
  dispatch(actionDispatcher('IS_PLACING_ORDER', isPaying));
  const ordering_mode = { outlet_id, restaurant_ordering_mode_id: 3, restaurant_ordering_mode: 'fine_dine' };
  simulateServer({
    'outlet_id=1': { session_details: { table_details: { code: 'T4', ordering_mode } } },
    'outlet-tables/T4?session_id=': { outlets: { id: 4, code: 'T4', outlet_id, ordering_mode } },
  });
  await dispatch(getUsersFineDineSession());
  expect([
    getState().applicationState.tableDetail?.code,
    getState().applicationState.selectedOutLet?.outlet_id,
  ]).toEqual([code, 1]);
});

test('a guest without orders who logs in while a scanned table is loading still gets that table', async () => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'secret' } });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', { outlet_id: 1, name: 'Harbour' }));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', null));
  const server = simulateServer({ 'outlet-tables/T9?session_id=': 'held' });
  const scan = dispatch(fetchTableDetail({ qrData: 'T9' }));
  await dispatch(getUsersFineDineSession());
  const ordering_mode = { outlet_id: 1, restaurant_ordering_mode_id: 3, restaurant_ordering_mode: 'fine_dine' };
  await server.answerNext({ outlets: { id: 9, code: 'T9', outlet_id: 1, ordering_mode } });
  await scan;
  expect(getState().applicationState.tableDetail?.code).toBe('T9');
});
