import type { SavedAddress } from '@/constants/records/address';
import { actionDispatcher } from '../actionDispatcher';
import { initialState, type LocationState, locationState as reduce } from './locationState';

const address = (customer_address_id: number): SavedAddress => ({
  customer_address_id,
  tag: 'home',
  block_number: '4',
  land_mark: 'Clock tower',
  location_name: 'Station Road',
  region: 'Old Town',
  city: 'Anand',
  state: 'Gujarat',
  latitude: 22.5,
  longitude: 72.9,
});

const addresses = [address(1), address(2)];
const atHome: LocationState = { ...initialState, addresses };

test('a deleted address comes back if the server refuses to delete it', () => {
  const deleted = reduce(atHome, actionDispatcher('DELETE_ADDRESS_SUCCESS', 1));
  expect(deleted.addresses).toEqual([address(2)]);
  expect(reduce(deleted, actionDispatcher('DELETE_ADDRESS_FAILURE', addresses)).addresses).toEqual(addresses);
});

test('a failed request for the saved addresses keeps the old ones', () => {
  const loading = reduce(atHome, actionDispatcher('FETCH_SAVED_ADDRESS_LIST_START'));
  expect(reduce(loading, actionDispatcher('FETCH_SAVED_ADDRESS_LIST_COMPLETE'))).toEqual(atHome);
  expect(reduce(loading, actionDispatcher('FETCH_SAVED_ADDRESS_LIST_COMPLETE', [])).addresses).toEqual([]);
});

test('an empty response after saving an address adds nothing to the list', () => {
  const saved = reduce(atHome, actionDispatcher('UPDATING_ADDRESS_COMPLETE', { customer_address: {} as SavedAddress }));
  expect(saved.addresses).toEqual(addresses);
});

describe('restoring the stored state', () => {
  const choosing: LocationState = {
    ...initialState,
    deliveryAddress: address(1),
    isSetToDeliveryAddress: true,
    isSearchingAddress: true,
    searchedAddressList: [{ place_id: 'a', description: 'Anand' }],
    hasLocationServiceOff: true,
  };

  test.each([
    ['a location record', 'locationState', { addresses }, atHome],
    ['no location record', 'locationState', undefined, { ...initialState, hasLocationServiceOff: true }],
    ["another slice's record", 'userState', { userDeviceId: 7 }, { ...initialState, hasLocationServiceOff: true }],
  ])('with %s ends the selection of an address', (_, key, payload, expected) => {
    expect(reduce(choosing, { type: 'persist/REHYDRATE', key, payload })).toEqual(expected);
  });
});
