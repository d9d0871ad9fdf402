import type { Outlet } from '@/constants/records/outlet';
import type { OutletTable } from '@/constants/records/table';
import { outletWith } from '@/features/outlets/rules/hours.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setOutletWiseTables } from '@/store/setters/dineIn';
import { store } from '@/store/store';
import { resetDineInTableState } from './resetDineInTableState';

const { dispatch, getState } = store;
const table = (code: string, current_session: OutletTable['current_session'] = null): OutletTable => ({
  id: 1,
  code,
  outlet_id: 1,
  current_session,
});

test.each([
  ['a settled table, the app forgets their remembered tables at all outlets', 'login', table('A'), table('A'), null],
  [
    'a table other than the remembered one, the app keeps the remembered tables',
    'login',
    table('B'),
    table('A'),
    { 1: table('A') },
  ],
  [
    'a table with an open bill, the app keeps the remembered tables',
    'login',
    table('A', { id: 7 }),
    table('A'),
    { 1: table('A') },
  ],
  ['a table while logged out, the app forgets the remembered tables', null, table('A', { id: 7 }), table('A'), null],
])('when a guest leaves %s', async (_, authToken, current, remembered, expected) => {
  const outlet: Outlet = outletWith({ ordering_modes_tabs: [{ tab: 'takeaway', display_name: 'Takeaway' }] });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outlet));
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { authToken } });
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', current));
  dispatch(setOutletWiseTables({ tableDetail: remembered, outletId: 1 }));

  await dispatch(resetDineInTableState());
  const { tableDetail, tableNumber, outletWiseTables, activeOrderingModesAsKeyValues } = getState().applicationState;
  expect({ tableDetail, tableNumber, outletWiseTables }).toEqual({
    tableDetail: null,
    tableNumber: '',
    outletWiseTables: expected,
  });
  expect(Object.keys(activeOrderingModesAsKeyValues)).toEqual(['takeaway']);
});
