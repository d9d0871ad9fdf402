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
  ['settled, forgets the tables of all outlets', 'login', table('A'), table('A'), null],
  ['another than the one remembered, keeps these', 'login', table('B'), table('A'), { 1: table('A') }],
  ['still open, keeps them, too', 'login', table('A', { id: 7 }), table('A'), { 1: table('A') }],
  ['left by a guest without a login, forgets them', null, table('A', { id: 7 }), table('A'), null],
])('a table that is %s', async (_, authToken, current, remembered, expected) => {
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
