import type { SavedAddress } from '@/constants/records/address';
import { actionDispatcher } from '../actionDispatcher';
import { initialState, locationState as reduce, type LocationState } from './locationState';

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

test('an address goes as soon as it is deleted, and comes back when the server refuses', () => {
  const deleted = reduce(atHome, actionDispatcher('DELETE_ADDRESS_SUCCESS', 1));
  expect(deleted.addresses).toEqual([address(2)]);
  expect(reduce(deleted, actionDispatcher('DELETE_ADDRESS_FAILURE', addresses)).addresses).toEqual(addresses);
});

test('a failed request for the addresses keeps those held', () => {
  const loading = reduce(atHome, actionDispatcher('FETCH_SAVED_ADDRESS_LIST_START'));
  expect(reduce(loading, actionDispatcher('FETCH_SAVED_ADDRESS_LIST_COMPLETE'))).toEqual(atHome);
  expect(reduce(loading, actionDispatcher('FETCH_SAVED_ADDRESS_LIST_COMPLETE', [])).addresses).toEqual([]);
});

test('an empty record instead of the saved address adds nothing', () => {
  const saved = reduce(atHome, actionDispatcher('UPDATING_ADDRESS_COMPLETE', { customer_address: {} as SavedAddress }));
  expect(saved.addresses).toEqual(addresses);
});

describe('reading back', () => {
  const choosing: LocationState = {
    ...initialState,
    deliveryAddress: address(1),
    isSetToDeliveryAddress: true,
    isSearchingAddress: true,
    searchedAddressList: [{ place_id: 'a', description: 'Anand' }],
    hasLocationServiceOff: true,
  };

  test.each([
    ['its own record', 'locationState', { addresses }, atHome],
    ['no record of its own', 'locationState', undefined, { ...initialState, hasLocationServiceOff: true }],
    ["another slice's", 'userState', { userDeviceId: 7 }, { ...initialState, hasLocationServiceOff: true }],
  ])('%s ends every choice of an address', (_, key, payload, expected) => {
    expect(reduce(choosing, { type: 'persist/REHYDRATE', key, payload })).toEqual(expected);
  });
});
