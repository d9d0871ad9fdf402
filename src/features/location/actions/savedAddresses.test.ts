import { simulateServer } from '@/api/server.fixture';
import type { SavedAddress } from '@/constants/records/address';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setDeliveryAddress, setIsSetToSetDeliveryAddress } from '@/store/setters/location';
import { toggleAddressSelectionModal } from '@/store/setters/modals';
import { store } from '@/store/store';
import { navigationRef } from '@/shell/navigationRef';
import { deleteAddress } from './deleteAddress';
import { fetchSavedAddressList } from './fetchSavedAddressList';
import { onEditAddress } from './onEditAddress';
import { onSaveAddress } from './onSaveAddress';
import { openNewAddress } from './openNewAddress';
import { restoreLocation, setAsideLocation } from './guestLocation';
import { setLocationData } from './setLocationData';
import { validateAddress } from './validateAddress';

const { dispatch } = store;
const location = () => store.getState().locationState;
const ids = () => location().addresses.map(({ customer_address_id }) => customer_address_id);
const isInvalid = () => store.getState().cartState.isInvalidDeliveryAddress;
const busyKey = () => store.getState().uiModalsState.itemIdToUpdate;

const addressOf = (id: number): SavedAddress => ({
  customer_address_id: id,
  tag: 'home',
  block_number: `${id}`,
  land_mark: 'Mill',
  location_name: 'Lake Road',
  region: 'NA',
  city: 'Surat',
  state: 'NA',
  latitude: 21,
  longitude: 72,
});
const logIn = (authToken: string | null) =>
  dispatch(
    actionDispatcher('SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE', {
      authToken,
      userData: null,
      isclubMembership: false,
      membership: false,
    }),
  );
const list = (...addresses: number[]) => ({ customer_addresses: addresses.map(addressOf) });
const form = { tag: 'work', blockNumber: '4', landMark: 'Mill' };

let server: ReturnType<typeof simulateServer>;
beforeEach(async () => {
  jest.useFakeTimers();
  server = simulateServer({ '': 'held' });
  logIn('guest');
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', { outlet_id: 7, name: 'Lakeside' }));
  dispatch(setDeliveryAddress(null));
  dispatch(setLocationData({ latitude: 21, longitude: 72, location_name: 'Lake Road', region: 'Adajan' }));
  void dispatch(fetchSavedAddressList());
  await server.answerNext(list(1, 2, 3));
});

test('neither a failed request nor a response for an earlier login changes the saved addresses', async () => {
  const failed = dispatch(fetchSavedAddressList());
  await server.answerNext(500);
  expect([await failed, ids()]).toEqual([false, [1, 2, 3]]);

  void dispatch(fetchSavedAddressList());
  logIn(null);
  await dispatch(fetchSavedAddressList());
  await server.answerNext(list(1));
  expect(ids()).toEqual([]);
});

test('a saved address appears in the list even if reloading the list fails', async () => {
  void dispatch(onSaveAddress({ requestData: form }));
  await server.answerNext({ customer_address: addressOf(4) });
  await server.answerNext('offline');
  expect(ids()).toEqual([1, 2, 3, 4]);
  void dispatch(onEditAddress({ ...form, addressId: 2 }));
  await server.answerNext({ customer_address: { ...addressOf(2), customer_address_id: '2', land_mark: 'Gate' } });
  await server.answerNext('offline');
  expect(location().addresses.map(({ land_mark }) => land_mark)).toEqual(['Mill', 'Gate', 'Mill', 'Mill']);
});

test('a new address does not appear in the list if the guest logs out while the server is checking it', async () => {
  dispatch(setIsSetToSetDeliveryAddress(true));
  void dispatch(onSaveAddress({ requestData: form }));
  await server.answerNext({ customer_address: addressOf(4) });
  const check = await server.next();
  logIn(null);
  await dispatch(fetchSavedAddressList());
  await check.answer({});
  expect(ids()).toEqual([]);
});

test('an address reappears in the list if the server refuses to delete it', async () => {
  const [second, third] = [dispatch(deleteAddress(2)), dispatch(deleteAddress(3))];
  expect(ids()).toEqual([1]);
  const [deletesSecond, deletesThird] = [await server.next(), await server.next()];
  await deletesThird.answer({});
  await deletesSecond.answer({ success: false, message: 'An order is on its way there' });
  expect(ids()).toEqual([1, 2]);
  expect(await second).toEqual({ isDone: false, message: 'An order is on its way there' });
  expect(await third).toEqual({ isDone: true });
});

test('deleting the delivery address leaves the cart without one', async () => {
  dispatch(setDeliveryAddress(addressOf(2)));
  void dispatch(deleteAddress(2));
  await server.answerNext({});
  expect([location().deliveryAddress, isInvalid()]).toEqual([null, true]);
});

test.each([
  [
    'with the street and region that were looked up',
    false,
    { location_name: 'Lake Road', region: 'Adajan', city: 'NA', state: 'NA' },
  ],
  [
    'without a street and region if the server refused to look them up',
    true,
    { location_name: null, region: null, city: null, state: null },
  ],
])('a new address is saved %s', async (_, isUserExceededApiRateLimit, names) => {
  void dispatch(onSaveAddress({ requestData: form, isUserExceededApiRateLimit }));
  const { body, answer } = await server.next();
  expect(body).toEqual({
    device_id: null,
    latitude: 21,
    longitude: 72,
    tag: 'work',
    block_number: '4',
    land_mark: 'Mill',
    ...names,
  });
  await answer({ success: false });
});

test('saving an address for the cart can be retried', async () => {
  dispatch(setIsSetToSetDeliveryAddress(true));
  const first = dispatch(onSaveAddress({ requestData: form }));
  expect(await dispatch(onSaveAddress({ requestData: form }))).toBeUndefined();
  await server.answerNext(500);
  expect(await first).toEqual({ isDone: false, message: 'Something went wrong. Please try again later.' });
  expect([await server.waiting(), location().isUpdatingAddress, location().deliveryAddress]).toEqual([0, false, null]);

  const second = dispatch(onSaveAddress({ requestData: form }));
  await server.answerNext({ customer_address: addressOf(4) });
  expect([location().deliveryAddress?.customer_address_id, busyKey()]).toEqual([4, 'update-delivery-address']);
  await server.answerNext({});
  expect([await second, isInvalid(), busyKey()]).toEqual([{ isDone: true }, false, null]);
  await server.answerNext(list(1, 2, 3, 4));
  expect(ids()).toEqual([1, 2, 3, 4]);
});

test('the cart has no delivery address if the server returns an empty address after saving', async () => {
  dispatch(setIsSetToSetDeliveryAddress(true));
  void dispatch(onSaveAddress({ requestData: form }));
  await server.answerNext({ customer_address: {} });
  expect([location().deliveryAddress, isInvalid()]).toEqual([null, true]);
});

describe('a new address', () => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue(undefined);
  jest.spyOn(navigationRef, 'navigate').mockImplementation();
  const own = { latitude: 19, longitude: 70 };
  const door = { latitude: 23.0398123456, longitude: 72.5552123456 };
  const openList = () => {
    dispatch(setIsSetToSetDeliveryAddress(true));
    dispatch(toggleAddressSelectionModal(true));
  };
  const closeList = () => dispatch(toggleAddressSelectionModal(false));

  test.each([
    [
      'becomes the delivery address if the guest adds it from the cart',
      [openList, closeList, () => dispatch(openNewAddress({ isForCart: true }))],
      4,
      door,
    ],
    [
      'does not become the delivery address if the guest adds it after closing the address list in the cart',
      [openList, closeList],
      1,
      own,
    ],
    [
      'does not become the delivery address if the guest adds it outside the cart after abandoning one in the cart',
      [() => dispatch(openNewAddress({ isForCart: true })), () => dispatch(openNewAddress({ isForCart: false }))],
      1,
      own,
    ],
  ])('%s', async (_, steps, deliveredTo, place) => {
    // The server may round coordinates.
    simulateServer({ '': { customer_address: { ...addressOf(4), latitude: 23.0398, longitude: 72.5552 } } });
    dispatch(setDeliveryAddress(addressOf(1)));
    dispatch(setLocationData(own));
    for (const step of steps) await step();
    dispatch(setAsideLocation());
    dispatch(setLocationData(door));
    await dispatch(onSaveAddress({ requestData: form }));
    dispatch(restoreLocation());
    expect([location().deliveryAddress?.customer_address_id, location().userLatLong]).toEqual([deliveredTo, place]);
  });
});

test.each([
  ['the delivery address also changes it for the cart', 1, 'Old mill', 2],
  ['another address does not change the delivery address', 2, 'Mill', 1],
])('editing %s', async (_, addressId, landMark, requests) => {
  dispatch(setDeliveryAddress(addressOf(1)));
  void dispatch(onEditAddress({ ...form, addressId }));
  await server.answerNext({ customer_address: { ...addressOf(addressId), land_mark: 'Old mill' } });
  expect(location().deliveryAddress?.land_mark).toBe(landMark);
  if (requests === 2) await server.answerNext({});
  expect((await server.next()).call).toMatch(/^GET .*customers\/customer-addresses$/);
});

test('an address without coordinates is not sent', async () => {
  dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', null));
  const outcome = await dispatch(onSaveAddress({ requestData: form }));
  expect([outcome, await server.waiting()]).toMatchObject([{ isDone: false, isPointMissing: true }, 0]);
});

describe('checking whether an outlet delivers', () => {
  const check = (id: number, outletId: number) =>
    dispatch(validateAddress({ deliveryAddress: addressOf(id), outletId }));

  test('sends no request if there is no address', async () => {
    expect(await dispatch(validateAddress({ outletId: 7 }))).toBe(false);
    expect([await server.waiting(), isInvalid()]).toEqual([0, true]);
  });

  test('ignores responses for an earlier outlet or address', async () => {
    dispatch(setDeliveryAddress(addressOf(1)));
    const answers = [check(1, 7), check(1, 8)];
    const [seven, eight] = [await server.next(), await server.next()];
    expect(seven.call).toMatch(/outlets\/7\/customer-address\/1\/validate$/);
    expect(eight.call).toMatch(/outlets\/8\/customer-address\/1\/validate$/);
    await eight.answer({ success: false });
    expect(busyKey()).toBe('update-delivery-address');
    await seven.answer({});
    expect([await Promise.all(answers), isInvalid(), busyKey()]).toEqual([[false, false], true, null]);

    const late = check(1, 7);
    dispatch(setDeliveryAddress(null));
    await server.answerNext({});
    expect([await late, isInvalid()]).toEqual([false, true]);
  });

  test('keeps an accepted address if the server does not respond', async () => {
    for (const [id, reply] of [
      [1, {}],
      [1, 'offline'],
      [2, 'offline'],
      [1, 'offline'],
    ] as const) {
      dispatch(setDeliveryAddress(addressOf(id)));
      void check(id, 7);
      await server.answerNext(reply);
      const isKept = id === 1;
      expect([location().deliveryAddress?.customer_address_id, isInvalid()]).toEqual([isKept ? 1 : undefined, !isKept]);
    }
  });

  test('keeps the cart busy even if a check of the cart ends first', async () => {
    dispatch(setDeliveryAddress(addressOf(1)));
    const isChecked = Promise.withResolvers<void>();
    const cartCheck = dispatch(whileCartIsBusy('VALIDATING_CART', () => isChecked.promise));
    void check(1, 7);
    isChecked.resolve();
    await cartCheck;
    expect(busyKey()).toBe('update-delivery-address');
    await server.answerNext({});
    expect(busyKey()).toBeNull();
  });
});
