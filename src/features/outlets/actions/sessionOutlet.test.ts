import { laterAnswer, playServer } from '@/api/server.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { initialState } from '@/store/slices/userState';
import { store } from '@/store/store';
import { outletWith } from '../rules/hours.fixture';
import { checkLocationPermissionStatusAndFetchOutletList } from './checkLocationPermissionStatusAndFetchOutletList';
import { setSelectedOutLet } from './setSelectedOutLet';

const { dispatch, getState } = store;

test('a table that nobody has closed does not take the guest away from the outlet that they have picked', async () => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'x' } });
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', { outlets_count: 3 }));
  const sessions = laterAnswer();
  const table = { id: 4, code: 'T4', outlet_id: 8, ordering_mode: { outlet_id: 8, ordering_mode: 'fine_dine' } };
  playServer({
    'check-session': sessions.answer,
    sessions: sessions.answer,
    'has-session': sessions.answer,
    'outlet-tables/T4?session_id=': { outlets: table },
    '/outlets/8': { outlets: outletWith({ outlet_id: 8 }) },
    'cached-menu': { menu: { offers: [] } },
  });
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  await dispatch(setSelectedOutLet({ outlet: outletWith({ outlet_id: 2 }) }));
  sessions.give({ sessions: [{ id: 5, outlet_table: table }] });
  await (
    await choice
  ).menuLoaded;
  expect(getState().applicationState.selectedOutLet?.outlet_id).toBe(2);
});
