import { pick } from 'es-toolkit/object/pick';
import { simulateServer } from '@/api/server.fixture';
import type { CartItems } from '@/constants/records/cart';
import type { LatLong } from '@/constants/records/address';
import type { CategoryListEntry } from '@/constants/records/menu';
import type { OrderingModeKey, Outlet } from '@/constants/records/outlet';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { updateCartOnChangeOutletConfig } from '@/features/cart/actions/updateCartOnChangeOutletConfig';
import { filterCategoriesAndUpSellingItems } from '@/features/menu/actions/filterCategoriesAndUpSellingItems';
import { loadMenu } from '@/features/menu/actions/loadMenu';
import { position } from '@/platform/position';
import type { PositionFix } from '@/platform/position.types';
import { showToast } from '@/shell/toast';
import { navigationRef } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setUserEnteredBillValue } from '@/store/setters/dineIn';
import { store } from '@/store/store';
import { checkIsOutletOff } from '../rules/checkIsOff';
import { outletWith, timing } from '../rules/hours.fixture';
import { checkLocationPermisionAndShowAddressSelectionModal } from './checkLocationPermisionAndShowAddressSelectionModal';
import { checkLocationPermissionStatusAndFetchOutletList } from './checkLocationPermissionStatusAndFetchOutletList';
import { fetchOutLet } from './fetchOutLet';
import { fetchOutletDetail } from './fetchOutletDetail';
import { applyOutletChanges } from './applyOutletChanges';
import { resetOutletAndAddresses } from './resetOutletAndAddresses';
import { goToOutletNear } from './goToOutletNear';
import { openNearest } from './openNearest';
import { startOutletRun } from './outletRuns';
import { refreshOutlet } from './refreshOutlet';
import { setDeepLinkOutlet } from './setDeepLinkOutlet';
import { setSelectedOutLet } from './setSelectedOutLet';

jest.mock('@/shell/toast', () => ({ showToast: jest.fn(() => jest.fn()) }));
jest.mock('@/features/cart/actions/sendLocalCartToServer', () => ({ sendLocalCartToServer: jest.fn() }));
jest.mock('@/features/cart/actions/updateCartOnChangeOutletConfig', () => ({
  updateCartOnChangeOutletConfig: jest.fn(),
}));
jest.mock('@/features/menu/actions/filterCategoriesAndUpSellingItems', () => ({
  filterCategoriesAndUpSellingItems: jest.fn(),
  areMenuListsCurrent: () => true,
}));

const { dispatch, getState } = store;

const outlet = (outlet_id: number, tabs: OrderingModeKey[] = ['delivery', 'takeaway']): Outlet =>
  outletWith({
    outlet_id,
    ...timing('00:00-23:59'),
    ordering_modes_tabs: tabs.map((tab) => ({ tab, display_name: tab })),
    ordering_modes: tabs.map((tab, index) => ({
      tab,
      restaurant_ordering_mode: tab === 'dine_in' ? 'fine_dine' : tab,
      restaurant_ordering_mode_id: index + 1,
      is_enabled: true,
      is_available: true,
    })),
  });
const menu = (id: number) => ({ menu: { items: [{ id }], offers: [] } });
const menus = { '/1/cached-menu': menu(1), '/2/cached-menu': menu(2), '/3/cached-menu': menu(3) };
const outlets = (...ids: number[]) => ({ outlets: ids.map((id) => outlet(id)) });

const nearest = (userLatLong?: LatLong) => dispatch(fetchOutLet({ isSetNearestOutlet: true, limit: 1, userLatLong }));
const shown = () => {
  const { selectedOutLet, menu: held, selectedDeliveryConfig, isLoadingNearestOutLet } = getState().applicationState;
  return [selectedOutLet?.outlet_id, held?.items?.[0]?.id, selectedDeliveryConfig, isLoadingNearestOutLet];
};
/** Waits for the steps that follow once the menu has loaded. */
const settled = () => new Promise((resolve) => setTimeout(resolve));
const selectMode = (mode: OrderingModeKey) => dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', mode));

beforeEach(async () => {
  jest.mocked(sendLocalCartToServer).mockReturnValue(async () => undefined);
  jest.mocked(updateCartOnChangeOutletConfig).mockReturnValue(async () => undefined);
  jest.mocked(filterCategoriesAndUpSellingItems).mockReturnValue(async () => undefined);
  const tracking = { appLaunchScreen: true, languageScreen: true, notificationScreen: true, locationScreen: true };
  dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', { ...tracking, registrationComplete: true }));
  selectMode('delivery');
  simulateServer({ '/outlets': outlets(3), ...menus });
  await (
    await nearest()
  ).menuLoaded;
  jest.clearAllMocks();
});

test.each([
  ['the result of the second one is used', ['first', 'second'] as const, outlets(2), 2],
  ['the result of the second one is used even if it arrives first', ['second', 'first'] as const, outlets(2), 2],
  ['the result of the first one is used if the second one has already failed', ['second', 'first'] as const, 500, 1],
  ['the result of the first one is used even if the second one fails later', ['first', 'second'] as const, 500, 1],
])('if two searches for an outlet overlap, %s', async (_, order, later, expected) => {
  const server = simulateServer({ '/outlets': 'held', ...menus });
  const searches = {
    first: nearest({ latitude: 19, longitude: 73 }),
    second: nearest({ latitude: 23, longitude: 72 }),
  };
  const requests = { first: await server.next(), second: await server.next() };
  for (const name of order) {
    await requests[name].answer(name === 'first' ? outlets(1) : later);
    await (
      await searches[name]
    ).menuLoaded;
  }
  expect(shown()).toEqual([expected, expected, 'delivery', false]);
});

test('an outlet that the guest picks during a search stays selected', async () => {
  const server = simulateServer({ '/outlets': 'held', ...menus, '/2/cached-menu': 'held' });
  const searched = nearest();
  const { menuLoaded: left } = await dispatch(setSelectedOutLet({ outlet: outlet(2) }));
  const { menuLoaded } = await dispatch(setSelectedOutLet({ outlet: outlet(1) }));
  await server.answerNext(outlets(3));
  await server.answerNext(menu(2));
  expect([await left, await menuLoaded]).toEqual([false, true]);
  await (
    await searched
  ).menuLoaded;
  expect(shown()).toEqual([1, 1, 'delivery', false]);
});

test.each([
  ['an earlier search', () => openNearest(startOutletRun())],
  ['an earlier reload of the outlets', () => fetchOutLet()],
])('%s does not end the loading state of a search near a chosen place', async (_, startEarlier) => {
  jest.useFakeTimers();
  const server = simulateServer({ '/outlets': 'held', ...menus });
  void dispatch(startEarlier());
  const search = dispatch(goToOutletNear({ latitude: 23, longitude: 72 }));
  await jest.advanceTimersByTimeAsync(2000);
  jest.useRealTimers();
  await server.answerNext(outlets(1));
  expect(getState().applicationState).toMatchObject({ selectedOutLet: null, isLoadingNearestOutLet: true });
  await server.answerNext(outlets(2));
  await (
    await search
  ).menuLoaded;
  expect(shown()).toEqual([2, 2, 'delivery', false]);
});

test('a slow search ends the loading state, even if a later one has already confirmed the outlet', async () => {
  jest.useFakeTimers();
  const server = simulateServer({ '/outlets': 'held', ...menus });
  const [earlier, later] = [startOutletRun(), startOutletRun()];
  void dispatch(openNearest(later));
  await jest.advanceTimersByTimeAsync(2000);
  dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', { latitude: 19, longitude: 73 }));
  void dispatch(openNearest(earlier));
  await server.answerNext(outlets(3));
  await jest.advanceTimersByTimeAsync(2000);
  jest.useRealTimers();
  expect(shown()).toEqual([3, 3, 'delivery', false]);
});

test('an outdated table request does not bring back the loading state after a failed search', async () => {
  const run = startOutletRun();
  simulateServer({ '/outlets': 'offline', '/outlets/1': { outlets: outlet(1) } });
  await dispatch(goToOutletNear({ latitude: 23, longitude: 72 }));
  await dispatch(fetchOutletDetail({ outletId: 1, isSetNearestOutlet: true, run }));
  expect(getState().applicationState).toMatchObject({ selectedOutLet: null, isLoadingNearestOutLet: false });
});

test('the app stops looking for an outlet if the table from a link does not exist', async () => {
  simulateServer({ 'outlet-tables/X?session_id=': 404 });
  await dispatch(setDeepLinkOutlet({ tableCode: 'X', run: startOutletRun() }));
  expect(shown()).toEqual([3, 3, 'delivery', false]);
});

test('a chosen place is forgotten once the guest has picked an outlet', async () => {
  const place = { latitude: 23, longitude: 72 };
  simulateServer({ '/outlets': outlets(1), ...menus });
  await dispatch(goToOutletNear(place));
  await dispatch(setSelectedOutLet({ outlet: outlet(2) }));
  simulateServer({ '/outlets': 'offline' });
  await dispatch(resetOutletAndAddresses());
  const { received } = simulateServer({ '/outlets': outlets(1), ...menus });
  await (
    await dispatch(checkLocationPermissionStatusAndFetchOutletList())
  ).menuLoaded;
  expect(received).not.toContainEqual(expect.objectContaining({ params: expect.objectContaining(place) }));
});

test('if the outlet was reset without a connection, the app finds one after reconnecting', async () => {
  simulateServer({ '/outlets': 'offline' });
  await dispatch(resetOutletAndAddresses());
  simulateServer({ '/outlets': outlets(1), ...menus });
  await (
    await dispatch(checkLocationPermissionStatusAndFetchOutletList())
  ).menuLoaded;
  expect(getState().applicationState.selectedOutLet?.outlet_id).toBe(1);
});

test("a search for the nearest outlet does not end the loading state while a table's outlet is loading", async () => {
  jest.useFakeTimers();
  const server = simulateServer({ '/outlets': 'held', '/outlets/1': 'held', ...menus });
  void dispatch(openNearest(startOutletRun()));
  await jest.advanceTimersByTimeAsync(2000);
  const move = dispatch(fetchOutletDetail({ outletId: 1, isSetNearestOutlet: true }));
  await server.answerNext(outlets(3));
  jest.useRealTimers();
  expect(shown()).toEqual([3, 3, 'delivery', true]);
  await server.answerNext({ outlets: outlet(1) });
  await (
    await move
  ).menuLoaded;
  expect(shown()).toEqual([1, 1, 'delivery', false]);
});

test('the menu loads when the guest returns to an outlet, even if an earlier request for it is running', async () => {
  const server = simulateServer({ '/1/cached-menu': 'held', '/2/cached-menu': menu(2) });
  void dispatch(setSelectedOutLet({ outlet: outlet(1) }));
  await server.next();
  await (
    await dispatch(setSelectedOutLet({ outlet: outlet(2) }))
  ).menuLoaded;
  void dispatch(setSelectedOutLet({ outlet: outlet(1) }));
  await server.answerNext(menu(1));
  await settled();
  expect(showToast).not.toHaveBeenCalled();
  expect(shown()).toEqual([1, 1, 'delivery', false]);
});

test.each([
  ['a new outlet shows no dishes', 1, undefined, 0, 1, 0],
  ['the selected outlet keeps its menu', 3, 3, 1, 0, 1],
])('if the menu cannot be loaded, %s', async (_, picked, item, categories, toasts, cartChecks) => {
  const filteredData = [{ category_id: 1 } as CategoryListEntry];
  dispatch(actionDispatcher('FETCH_CATEGORY_LIST_COMPLETE', { filteredData }));
  const server = simulateServer({ 'cached-menu': 'held' });
  const { menuLoaded } = await dispatch(
    setSelectedOutLet({ outlet: outlet(picked), isUpdateCartOnChangeOutlet: true }),
  );
  const expectShown = () => {
    expect(shown()).toEqual([picked, item, 'delivery', false]);
    expect(getState().categoriesState.categoryList).toHaveLength(categories);
  };
  expectShown();
  expect(getState().uiModalsState.itemIdToUpdate).toBe('VALIDATING_CART');

  await server.answerNext(500);
  await menuLoaded;
  await settled();
  expectShown();
  expect(showToast).toHaveBeenCalledTimes(toasts);
  expect(updateCartOnChangeOutletConfig).toHaveBeenCalledTimes(cartChecks);
  expect(getState().uiModalsState).toMatchObject({ isShowCartUpdateModal: false, itemIdToUpdate: null });
});

test('the cart is not checked against the menu of an outlet that the guest has already left', async () => {
  const lists = Promise.withResolvers<void>();
  jest.mocked(filterCategoriesAndUpSellingItems).mockReturnValueOnce(() => lists.promise);
  simulateServer({ ...menus, '/2/cached-menu': 'held' });
  const { menuLoaded } = await dispatch(setSelectedOutLet({ outlet: outlet(1) }));
  await settled();
  void dispatch(setSelectedOutLet({ outlet: outlet(2) }));
  await settled();
  lists.resolve();
  await menuLoaded;
  expect(updateCartOnChangeOutletConfig).not.toHaveBeenCalled();
});

test.each([
  ['from the cart keeps the ordering mode', 1, true, 'takeaway', 1],
  ['from another screen switches to the first ordering mode', 1, false, 'delivery', 0],
  ['keeps the ordering mode if the guest is already there', 3, false, 'takeaway', 0],
])('selecting the nearest outlet %s', async (_, nearestId, isUpdateCartOnChangeOutlet, mode, sends) => {
  selectMode('takeaway');
  const checkedModes: string[] = [];
  jest.mocked(updateCartOnChangeOutletConfig).mockReturnValue(async () => {
    checkedModes.push(getState().applicationState.selectedDeliveryConfig);
  });
  simulateServer({ '/outlets': outlets(nearestId), ...menus });
  await (
    await dispatch(fetchOutLet({ isSetNearestOutlet: true, isUpdateCartOnChangeOutlet }))
  ).menuLoaded;
  await settled();
  expect([getState().applicationState.selectedDeliveryConfig, ...checkedModes]).toEqual([mode, mode]);
  expect(sendLocalCartToServer).toHaveBeenCalledTimes(sends);
});

test.each([
  ['stays selected if the new list contains it', false, outlets(1, 3), 3],
  ['is replaced if the new list does not contain it', false, outlets(1, 2), 1],
  ['is replaced if the guest wants the nearest one', true, outlets(1, 3), 1],
  ['stays selected if the request fails', true, 'offline' as const, 3],
])('the selected outlet %s', async (_, isSetNearestOutlet, answer, expected) => {
  simulateServer({ '/outlets': answer, ...menus });
  await (
    await dispatch(fetchOutLet({ isSetNearestOutlet }))
  ).menuLoaded;
  expect(shown()).toEqual([expected, expected, 'delivery', false]);
});

test('the guest keeps their ordering mode after choosing another place', async () => {
  selectMode('takeaway');
  simulateServer({ '/outlets': outlets(1), ...menus });
  await dispatch(goToOutletNear({ latitude: 23, longitude: 72 }));
  expect(getState().applicationState).toMatchObject({
    selectedOutLet: { outlet_id: 1 },
    selectedDeliveryConfig: 'takeaway',
  });
});

test.each([
  ['is sent to the server if the price of a dish has changed', 99, 1],
  ['is not sent to the server if no price has changed', 90, 0],
])('after a reload of the menu, an open cart %s', async (_, price, sends) => {
  const cartOf = (amount: number): CartItems => ({
    ' 1': {
      title: 'Roll',
      price: amount,
      membership_price: null,
      quantity: 1,
      total_quantity: 1,
      total_amount: amount,
    },
  });
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: 'cart', name: 'cart-detail' });
  dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', cartOf(90)));
  jest.mocked(updateCartOnChangeOutletConfig).mockReturnValue(async () => {
    if (price !== 90) dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', cartOf(price)));
  });
  simulateServer(menus);
  await dispatch(loadMenu());
  expect(sendLocalCartToServer).toHaveBeenCalledTimes(sends);
  jest.restoreAllMocks();
});

test('an outlet stays open and keeps its ordering modes if the response mentions neither', async () => {
  const silent: Outlet = { outlet_id: 3, name: 'Harbour Kitchen', settings: {} };
  const service = () => {
    const { selectedOutLet, activeOrderingModesAsKeyValues: tabs } = getState().applicationState;
    return [checkIsOutletOff({ outlet: selectedOutLet }), ...Object.keys(tabs)];
  };
  simulateServer({ '/outlets': { outlets: [silent] }, ...menus });
  await nearest();
  expect(service()).toEqual([false, 'delivery', 'takeaway']);
  await dispatch(setSelectedOutLet({ outlet: silent }));
  expect(service()).toEqual([false, 'delivery', 'takeaway']);
});

test.each([
  ['dine-in if the outlet takes orders at tables', outlet(2, ['delivery', 'dine_in']), 'dine_in'],
  [
    'delivery if the outlet only takes bill payments at tables',
    outletWith({ ...outlet(2), settings: { is_open: true, is_bill_payment_enabled: 1 } }),
    'delivery',
  ],
])('opening the outlet of a table selects %s', async (_, answer, mode) => {
  simulateServer({ '/outlets/2': { outlets: answer }, ...menus });
  await (
    await dispatch(fetchOutletDetail({ outletId: 2, isSetNearestOutlet: true }))
  ).menuLoaded;
  expect(shown()).toEqual([2, 2, mode, false]);
});

test('the menu loads after a new guest picks a language, even if the list of outlets is late', async () => {
  const tracking = { appLaunchScreen: true, languageScreen: true, notificationScreen: false, locationScreen: true };
  dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', { ...tracking, registrationComplete: false }));
  const server = simulateServer({ '/outlets': 'held', ...menus });
  const { menuLoaded } = await dispatch(fetchOutLet());
  expect(await menuLoaded).toBe(true);
  await server.answerNext(outlets(3));
  expect(shown()).toEqual([3, 3, 'delivery', false]);
});

test.each([
  ["a table's outlet", 2, () => dispatch(fetchOutletDetail({ outletId: 2, isSetNearestOutlet: true }))],
  ['the selected outlet', 3, () => dispatch(refreshOutlet(3))],
])('%s appears in the new language if the guest changes the language during the request', async (_, id, ask) => {
  const speak = (languageCode: string) =>
    dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode, languageId: 1 }));
  const named = (name: string) => ({ outlets: { ...outlet(id), name } });
  speak('en');
  const server = simulateServer({ [`/outlets/${id}`]: 'held', '/outlets': outlets(3), ...menus });
  const asked = ask();
  speak('hi');
  await dispatch(fetchOutLet());
  await server.answerNext(named('Harbour'));
  if (await server.waiting()) await server.answerNext(named('बंदरगाह'));
  await asked;
  expect(getState().applicationState.selectedOutLet).toMatchObject({ outlet_id: id, name: 'बंदरगाह' });
});

test.each([
  ['an ordering mode', 3, actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', 'takeaway')],
  ['a table', 1, actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'T4', outlet_id: 3 })],
])('the guest keeps %s that they choose while the phone looks for its position', async (_, nearestId, choose) => {
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', { outlets_count: 3 }));
  const { promise, resolve } = Promise.withResolvers<PositionFix>();
  jest.spyOn(position, 'permission').mockResolvedValue('granted');
  jest.spyOn(position, 'read').mockReturnValue(promise);
  simulateServer({ '/outlets': outlets(nearestId), ...menus });
  const search = dispatch(checkLocationPermisionAndShowAddressSelectionModal());
  dispatch(choose);
  const chosen = pick(getState().applicationState, ['selectedDeliveryConfig', 'tableDetail']);
  resolve({ coords: { latitude: 19, longitude: 73, accuracy: 10 }, timestamp: 0 });
  await search;
  await settled();
  expect(getState().applicationState).toMatchObject({ ...chosen, selectedOutLet: { outlet_id: 3 } });
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', null));
});

test('the bill amount that a guest has entered stays until they move to another outlet', async () => {
  const withBills = (id: number) => ({ ...outlet(id), settings: { is_open: true, is_bill_payment_enabled: true } });
  const typed = () => getState().applicationState.userEnteredBillValue;
  await dispatch(setSelectedOutLet({ outlet: withBills(1) }));
  selectMode('dine_in');
  dispatch(setUserEnteredBillValue('600'));
  dispatch(applyOutletChanges(withBills(1)));
  simulateServer({ '/outlets': { outlets: [withBills(1)] }, ...menus });
  await dispatch(fetchOutLet());
  expect(typed()).toBe('600');
  selectMode('delivery');
  await dispatch(setSelectedOutLet({ outlet: withBills(2) }));
  expect(typed()).toBe(0);
});
