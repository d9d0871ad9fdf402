import { pick } from 'es-toolkit/object/pick';
import { playServer } from '@/api/server.fixture';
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
import { showBanner } from '@/shell/banner';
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
import { setSelectedOutLet } from './setSelectedOutLet';

jest.mock('@/shell/banner', () => ({ showBanner: jest.fn(() => jest.fn()) }));
jest.mock('@/features/cart/actions/sendLocalCartToServer', () => ({ sendLocalCartToServer: jest.fn() }));
jest.mock('@/features/cart/actions/updateCartOnChangeOutletConfig', () => ({
  updateCartOnChangeOutletConfig: jest.fn(),
}));
jest.mock('@/features/menu/actions/filterCategoriesAndUpSellingItems', () => ({
  filterCategoriesAndUpSellingItems: jest.fn(),
  areListsOfNow: () => true,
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
/** Lets run what goes on after the menu is in. */
const settled = () => new Promise((resolve) => setTimeout(resolve));
const selectMode = (mode: OrderingModeKey) => dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', mode));

beforeEach(async () => {
  jest.mocked(sendLocalCartToServer).mockReturnValue(async () => undefined);
  jest.mocked(updateCartOnChangeOutletConfig).mockReturnValue(async () => undefined);
  jest.mocked(filterCategoriesAndUpSellingItems).mockReturnValue(async () => undefined);
  const tracking = { appLaunchScreen: true, languageScreen: true, notificationScreen: true, locationScreen: true };
  dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', { ...tracking, registrationComplete: true }));
  selectMode('delivery');
  playServer({ '/outlets': outlets(3), ...menus });
  await (
    await nearest()
  ).menuLoaded;
  jest.clearAllMocks();
});

test.each([
  ['answered in turn', ['first', 'second'] as const, outlets(2), 2],
  ['answered the other way round', ['second', 'first'] as const, outlets(2), 2],
  ['of which the later fails first', ['second', 'first'] as const, 500, 1],
  ['of which the later fails last', ['first', 'second'] as const, 500, 1],
])('of two searches, %s, the right outlet stays with its own menu', async (_, order, later, expected) => {
  const server = playServer({ '/outlets': 'held', ...menus });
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

test('what the guest picks during a search stays, and a menu that comes late is dropped', async () => {
  const server = playServer({ '/outlets': 'held', ...menus, '/2/cached-menu': 'held' });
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

test('an answer to an earlier search leaves the one near a named place visible', async () => {
  const server = playServer({ '/outlets': 'held', ...menus });
  const earlier = nearest();
  const search = dispatch(goToOutletNear({ latitude: 23, longitude: 72 }));
  await server.answerNext(outlets(1));
  await earlier;
  expect(getState().applicationState).toMatchObject({ selectedOutLet: null, isLoadingNearestOutLet: true });
  await server.answerNext(outlets(2));
  await (
    await search
  ).menuLoaded;
  expect(shown()).toEqual([2, 2, 'delivery', false]);
});

test('a table that comes too late starts no search after the one near a named place has failed', async () => {
  const run = startOutletRun();
  playServer({ '/outlets': 'offline', '/outlets/1': { outlets: outlet(1) } });
  await dispatch(goToOutletNear({ latitude: 23, longitude: 72 }));
  await dispatch(fetchOutletDetail({ outletId: 1, isSetNearestOutlet: true, run }));
  expect(getState().applicationState).toMatchObject({ selectedOutLet: null, isLoadingNearestOutLet: false });
});

test('a place that the guest has named is forgotten once they have picked an outlet', async () => {
  const place = { latitude: 23, longitude: 72 };
  playServer({ '/outlets': outlets(1), ...menus });
  await dispatch(goToOutletNear(place));
  await dispatch(setSelectedOutLet({ outlet: outlet(2) }));
  playServer({ '/outlets': 'offline' });
  await dispatch(resetOutletAndAddresses());
  const { received } = playServer({ '/outlets': outlets(1), ...menus });
  await (
    await dispatch(checkLocationPermissionStatusAndFetchOutletList())
  ).menuLoaded;
  expect(received).not.toContainEqual(expect.objectContaining({ params: expect.objectContaining(place) }));
});

test('the search for a table stays visible when the nearest outlet turns out to be that of the guest', async () => {
  jest.useFakeTimers();
  const server = playServer({ '/outlets': 'held', '/outlets/1': 'held', ...menus });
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

test('who comes back to an outlet gets its menu, also where the first question for it hangs', async () => {
  const server = playServer({ '/1/cached-menu': 'held', '/2/cached-menu': menu(2) });
  void dispatch(setSelectedOutLet({ outlet: outlet(1) }));
  await server.next();
  await (
    await dispatch(setSelectedOutLet({ outlet: outlet(2) }))
  ).menuLoaded;
  void dispatch(setSelectedOutLet({ outlet: outlet(1) }));
  await server.answerNext(menu(1));
  await settled();
  expect(showBanner).not.toHaveBeenCalled();
  expect(shown()).toEqual([1, 1, 'delivery', false]);
});

test.each([
  ['another outlet shows nothing from the first moment, and the cart stays', 1, undefined, 0, 1, 0],
  ['the same outlet keeps what it has', 3, 3, 1, 0, 1],
])('a menu that fails: %s', async (_, picked, item, categories, banners, cartChecks) => {
  const filteredData = [{ category_id: 1 } as CategoryListEntry];
  dispatch(actionDispatcher('FETCH_CATEGORY_LIST_COMPLETE', { filteredData }));
  const server = playServer({ 'cached-menu': 'held' });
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
  expect(showBanner).toHaveBeenCalledTimes(banners);
  expect(updateCartOnChangeOutletConfig).toHaveBeenCalledTimes(cartChecks);
  expect(getState().uiModalsState).toMatchObject({ isShowCartUpdateModal: false, itemIdToUpdate: null });
});

test('a move to another outlet while the lists are built keeps the cart from being checked without any', async () => {
  const lists = Promise.withResolvers<void>();
  jest.mocked(filterCategoriesAndUpSellingItems).mockReturnValueOnce(() => lists.promise);
  playServer({ ...menus, '/2/cached-menu': 'held' });
  const { menuLoaded } = await dispatch(setSelectedOutLet({ outlet: outlet(1) }));
  await settled();
  void dispatch(setSelectedOutLet({ outlet: outlet(2) }));
  await settled();
  lists.resolve();
  await menuLoaded;
  expect(updateCartOnChangeOutletConfig).not.toHaveBeenCalled();
});

test.each([
  ['another one, from the cart: its mode is kept and its lines are checked for it', 1, true, 'takeaway', 1],
  ['another one, from elsewhere: the first mode is taken', 1, false, 'delivery', 0],
  ['that of the guest: they stay in their mode', 3, false, 'takeaway', 0],
])('the nearest outlet is %s', async (_, nearestId, isUpdateCartOnChangeOutlet, mode, sends) => {
  selectMode('takeaway');
  const checkedModes: string[] = [];
  jest.mocked(updateCartOnChangeOutletConfig).mockReturnValue(async () => {
    checkedModes.push(getState().applicationState.selectedDeliveryConfig);
  });
  playServer({ '/outlets': outlets(nearestId), ...menus });
  await (
    await dispatch(fetchOutLet({ isSetNearestOutlet: true, isUpdateCartOnChangeOutlet }))
  ).menuLoaded;
  await settled();
  expect([getState().applicationState.selectedDeliveryConfig, ...checkedModes]).toEqual([mode, mode]);
  expect(sendLocalCartToServer).toHaveBeenCalledTimes(sends);
});

test.each([
  ['stays where the list has it', false, outlets(1, 3), 3],
  ['is the first of a list without it', false, outlets(1, 2), 1],
  ['is the first where the nearest is wanted', true, outlets(1, 3), 1],
  ['stays when there is no list', true, 'offline' as const, 3],
])('the selected outlet %s', async (_, isSetNearestOutlet, answer, expected) => {
  playServer({ '/outlets': answer, ...menus });
  await (
    await dispatch(fetchOutLet({ isSetNearestOutlet }))
  ).menuLoaded;
  expect(shown()).toEqual([expected, expected, 'delivery', false]);
});

test('who names another place keeps their mode at its outlet', async () => {
  selectMode('takeaway');
  playServer({ '/outlets': outlets(1), ...menus });
  await dispatch(goToOutletNear({ latitude: 23, longitude: 72 }));
  expect(getState().applicationState).toMatchObject({
    selectedOutLet: { outlet_id: 1 },
    selectedDeliveryConfig: 'takeaway',
  });
});

test.each([
  ['another price', 99, 1],
  ['the same', 90, 0],
])('a new menu that has %s for a dish in the open cart', async (_, price, sends) => {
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
  playServer(menus);
  await dispatch(loadMenu());
  expect(sendLocalCartToServer).toHaveBeenCalledTimes(sends);
  jest.restoreAllMocks();
});

test('an outlet about which an answer says too little stays open, with its modes', async () => {
  const silent: Outlet = { outlet_id: 3, name: 'Harbour Kitchen', settings: {} };
  const service = () => {
    const { selectedOutLet, activeOrderingModesAsKeyValues: tabs } = getState().applicationState;
    return [checkIsOutletOff({ outlet: selectedOutLet }), ...Object.keys(tabs)];
  };
  playServer({ '/outlets': { outlets: [silent] }, ...menus });
  await nearest();
  expect(service()).toEqual([false, 'delivery', 'takeaway']);
  await dispatch(setSelectedOutLet({ outlet: silent }));
  expect(service()).toEqual([false, 'delivery', 'takeaway']);
});

test.each([
  ['orders there are taken at tables', outlet(2, ['delivery', 'dine_in']), 'dine_in'],
  [
    'only bills are paid at them',
    outletWith({ ...outlet(2), settings: { is_open: true, is_bill_payment_enabled: 1 } }),
    'delivery',
  ],
])("the outlet of a guest's table, where %s", async (_, answer, mode) => {
  playServer({ '/outlets/2': { outlets: answer }, ...menus });
  await (
    await dispatch(fetchOutletDetail({ outletId: 2, isSetNearestOutlet: true }))
  ).menuLoaded;
  expect(shown()).toEqual([2, 2, mode, false]);
});

test('a new guest who picks a language gets the menu in it, though the outlets are late', async () => {
  const tracking = { appLaunchScreen: true, languageScreen: true, notificationScreen: false, locationScreen: true };
  dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', { ...tracking, registrationComplete: false }));
  const server = playServer({ '/outlets': 'held', ...menus });
  const { menuLoaded } = await dispatch(fetchOutLet());
  expect(await menuLoaded).toBe(true);
  await server.answerNext(outlets(3));
  expect(shown()).toEqual([3, 3, 'delivery', false]);
});

test.each([
  ['that of a table', 2, () => dispatch(fetchOutletDetail({ outletId: 2, isSetNearestOutlet: true }))],
  ['the one where the guest is', 3, () => dispatch(refreshOutlet(3))],
])('an outlet asked for before a change of language comes in the new one: %s', async (_, id, ask) => {
  const speak = (languageCode: string) =>
    dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode, languageId: 1 }));
  const named = (name: string) => ({ outlets: { ...outlet(id), name } });
  speak('en');
  const server = playServer({ [`/outlets/${id}`]: 'held', '/outlets': outlets(3), ...menus });
  const asked = ask();
  speak('hi');
  await dispatch(fetchOutLet());
  await server.answerNext(named('Harbour'));
  if (await server.waiting()) await server.answerNext(named('बंदरगाह'));
  await asked;
  expect(getState().applicationState.selectedOutLet).toMatchObject({ outlet_id: id, name: 'बंदरगाह' });
});

test.each([
  ['another ordering mode', 3, actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', 'takeaway')],
  ['a table', 1, actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'T4', outlet_id: 3 })],
])('who chooses %s while the phone looks for its place keeps it', async (_, nearestId, choose) => {
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', { outlets_count: 3 }));
  const { promise, resolve } = Promise.withResolvers<PositionFix>();
  jest.spyOn(position, 'permission').mockResolvedValue('granted');
  jest.spyOn(position, 'read').mockReturnValue(promise);
  playServer({ '/outlets': outlets(nearestId), ...menus });
  const search = dispatch(checkLocationPermisionAndShowAddressSelectionModal());
  dispatch(choose);
  const chosen = pick(getState().applicationState, ['selectedDeliveryConfig', 'tableDetail']);
  resolve({ coords: { latitude: 19, longitude: 73, accuracy: 10 }, timestamp: 0 });
  await search;
  await settled();
  expect(getState().applicationState).toMatchObject({ ...chosen, selectedOutLet: { outlet_id: 3 } });
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', null));
});

test('a typed bill stays while its outlet is brought up to date, and goes with it', async () => {
  const withBills = (id: number) => ({ ...outlet(id), settings: { is_open: true, is_bill_payment_enabled: true } });
  const typed = () => getState().applicationState.userEnteredBillValue;
  await dispatch(setSelectedOutLet({ outlet: withBills(1) }));
  selectMode('dine_in');
  dispatch(setUserEnteredBillValue('600'));
  dispatch(applyOutletChanges(withBills(1)));
  playServer({ '/outlets': { outlets: [withBills(1)] }, ...menus });
  await dispatch(fetchOutLet());
  expect(typed()).toBe('600');
  selectMode('delivery');
  await dispatch(setSelectedOutLet({ outlet: withBills(2) }));
  expect(typed()).toBe(0);
});
