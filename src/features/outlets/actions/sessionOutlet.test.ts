import { delay } from 'es-toolkit/promise/delay';
import { laterAnswer, playServer } from '@/api/server.fixture';
import { locationRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { initialState } from '@/store/slices/userState';
import { store } from '@/store/store';
import { outletWith } from '../rules/hours.fixture';
import { checkLocationPermissionStatusAndFetchOutletList } from './checkLocationPermissionStatusAndFetchOutletList';
import { setSelectedOutLet } from './setSelectedOutLet';

const { dispatch, getState } = store;
const table = { id: 4, code: 'T4', outlet_id: 8, ordering_mode: { outlet_id: 8, ordering_mode: 'fine_dine' } };

test('a table that nobody has closed does not take the guest away from the outlet that they have picked', async () => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'x' } });
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', { outlets_count: 3 }));
  const sessions = laterAnswer();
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

test('a table that the server tells of late does not take the guest away from an order they have begun meanwhile', async () => {
  locationRef.current = {
    permissionStatus: 'denied',
    latLong: null,
    isLocationPermissionCheckDone: true,
    isLocationFetchingDone: true,
  };
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'x' } });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', null));
  const sessions = laterAnswer();
  const detail = laterAnswer();
  playServer({
    'customer/sessions': sessions.answer,
    'outlet-tables/T4?session_id=': { outlets: table },
    '/outlets/8': detail.answer,
    '/outlets': { outlets: [outletWith({ outlet_id: 2 })] },
    'cached-menu': { menu: { offers: [] } },
  });
  const { menuLoaded } = await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  await menuLoaded;
  sessions.give({ sessions: [{ id: 5, outlet_table: table }] });
  await delay(20);
  const soup = { title: 'Soup', price: 1, membership_price: null, quantity: 1, total_quantity: 1, total_amount: 1 };
  dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', { ' 1': soup }));
  detail.give({ outlets: outletWith({ outlet_id: 8 }) });
  await delay(20);
  expect(getState().applicationState).toMatchObject({ selectedOutLet: { outlet_id: 2 }, tableDetail: null });
});
