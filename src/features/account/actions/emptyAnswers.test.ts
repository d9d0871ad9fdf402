import { simulateServer } from '@/api/server.fixture';
import { fetchSavedAddressList } from '@/features/location/actions/fetchSavedAddressList';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectMayHaveAddresses } from '@/store/slices/locationState';
import { store } from '@/store/store';
import { fetchMembershipData } from './fetchMembershipData';

const { dispatch, getState } = store;
beforeEach(() => void dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { authToken: 'guest' } }));

test('a response without an address list means that the guest has no addresses', async () => {
  dispatch(actionDispatcher('FETCH_SAVED_ADDRESS_LIST_COMPLETE', [{ customer_address_id: 1 } as never]));
  simulateServer({});
  expect(await dispatch(fetchSavedAddressList())).toBe(true);
  expect(selectMayHaveAddresses(getState())).toBe(false);
});

test.each([{}, []])('an outlet sells no club membership if its `club_membership` is %j', async (club_membership) => {
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', { outlet_id: 1, name: 'Riverfront' }));
  simulateServer({ 'club-membership': { club_membership } });
  await dispatch(fetchMembershipData());
  expect(Boolean(getState().userState.userMembershipData.club_membership)).toBe(false);
});
