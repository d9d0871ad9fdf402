import { act } from '@testing-library/react';
import type { CategoryListEntry } from '@/constants/records/menu';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { loadTable } from '@/features/dine-in/actions/loadTable';
import '@/navigation/GlobalModalHost';
import { appLinks } from '@/platform/appLinks';
import { navigationRef, resetNavigationStack } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setIsCheckingForDeeplink, setSelectedDeliveryOption } from '@/store/setters/application';
import { toggleCutomizationModal, toggleLanguageSelectionModal, toggleLoginModal } from '@/store/setters/modals';
import { persistor, store } from '@/store/store';
import { isOpenedByFBDeepLink, processFBDeepLink } from './openLinks';
import { handleNavigation, isOpenedByNotification, onNotificationOpened } from './openMessages';

jest.mock('@/constants/buildSettings', () => ({
  ...jest.requireActual<object>('@/constants/buildSettings'),
  FB_DEEP_LINK_SCHEMA: 'dine://',
  DEEP_LINK_URL: 'https://links.example/app?',
}));

// Without a menu, the category screen would close at once.
jest.mock('@/features/menu/actions/setActiveCategoryId', () => ({ setActiveCategoryId: () => async () => undefined }));

// The server doesn't know the table.
jest.mock('@/features/dine-in/actions/loadTable', () => ({ loadTable: jest.fn(() => async () => null) }));

const names = ['home', 'profile', 'cart-detail', 'category-detail-screen', 'past-orders-screen'] as const;

const openApp = () => openNavigator(names);

const passFirstRun = () => {
  const step = { appLaunchScreen: true, languageScreen: true, notificationScreen: true, locationScreen: true };
  store.dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', { ...step, registrationComplete: true }));
};

/** Starts on the profile screen and returns the route where the guest ends up. */
const follow = async (open: () => Promise<void>) => {
  act(() => resetNavigationStack({ screenName: 'profile' }));
  store.dispatch(setIsCheckingForDeeplink(true));
  await act(open);
  const { name, params } = navigationRef.getCurrentRoute() ?? {};
  return params ? [name, params] : [name];
};
/** The route after a link to home, which also selects the home tab. */
const homeTab = ['home', { screen: 'home' }];
const application = () => store.getState().applicationState;

test('during the first run, a table link stores the table but opens no screen', async () => {
  openApp();
  expect(await follow(() => processFBDeepLink({ url: 'dine://tableIdT7' }))).toEqual(['profile']);
  expect(application().tableDetail).toEqual({ code: 'T7', isDeeplinkTable: true });

  passFirstRun();
  expect(await follow(() => processFBDeepLink({ url: 'dine://tableIdT8' }))).toEqual(homeTab);
  expect(application().previouslyScannedTable?.code).toBe('T7');
  expect(application().isCheckingForDeeplink).toBe(false);
});

test.each([
  ['dine://cart-detail?', ['cart-detail']],
  ['https://links.example/app?navigationlink=cart-detail', ['cart-detail']],
  ['dine://past-orders-screen?', homeTab],
  ['dine://category-detail-screen?category_id=12', ['category-detail-screen', { category_id: '12' }]],
  ['dine://category-detail-screen?category_id=99', ['profile']],
  ['dine://category-detail-screen?', ['profile']],
  ['dine://no-such-screen?', ['profile']],
  ['dine://__proto__?', ['profile']],
  ['https://elsewhere.example/', ['profile']],
  ['not an address', ['profile']],
])('from the profile screen, the link "%s" takes a logged-out guest to %j', async (url, route) => {
  openApp();
  passFirstRun();
  const category = { category_id: 3, subCategoryItemsWithAvailabilityTimeSlots: [{ category_id: 12 }] };
  const outletCategories = [category as CategoryListEntry];
  store.dispatch(actionDispatcher('FETCH_CATEGORY_LIST_COMPLETE', { outletCategories }));
  store.dispatch(toggleCutomizationModal({ isVisible: true }));
  store.dispatch(toggleLanguageSelectionModal(true));
  store.dispatch(toggleLoginModal({ isVisible: true }));

  expect(await follow(() => processFBDeepLink({ url }))).toEqual(route);
  // Sheets close together with their page, except for the login.
  const isStaying = route[0] === 'profile';
  expect(store.getState().uiModalsState).toMatchObject({
    isShowCustomizationModal: isStaying,
    isShowLanguageSelectionModal: isStaying,
    isShowLoginModal: true,
  });
  expect(application().isCheckingForDeeplink).toBe(false);
});

test('without a launch link, the app stops waiting for one', async () => {
  openApp();
  jest.spyOn(appLinks, 'launchUrl').mockReturnValue(null);
  expect(await follow(isOpenedByFBDeepLink)).toEqual(['profile']);
  expect(application().isCheckingForDeeplink).toBe(false);
});

test('a table link does not lead home if the guest has opened another page in the meantime', async () => {
  openApp();
  passFirstRun();
  const open = async () => {
    const opened = processFBDeepLink({ url: 'dine://tableIdT7' });
    navigationRef.navigate('cart-detail');
    await opened;
  };
  expect(await follow(open)).toEqual(['cart-detail']);
});

const dine_in = { key: 'dine_in', restaurantOrderingMode: 'fine_dine' } as OrderingModeTab;

test('a guest keeps their own table if they return to it while a link to another table is loading', async () => {
  openApp();
  const own = { code: 'T1' };
  store.dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', { dine_in }));
  jest.mocked(loadTable).mockReturnValueOnce(async () => {
    store.dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', own));
    return own;
  });
  await follow(() => processFBDeepLink({ url: 'dine://tableIdT7' }));
  expect(application().tableDetail).toEqual(own);
});

test('a guest who switches to takeaway while the table from a link is loading stays in takeaway', async () => {
  openApp();
  store.dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', { dine_in }));
  jest.mocked(loadTable).mockReturnValueOnce(async () => {
    store.dispatch(setSelectedDeliveryOption('takeaway'));
    return null;
  });
  await follow(() => processFBDeepLink({ url: 'dine://tableIdT7' }));
  expect(application().selectedDeliveryConfig).toBe('takeaway');
});

test('a launch link opens its screen only if the guest is still on home', async () => {
  openApp();
  passFirstRun();
  jest.spyOn(appLinks, 'launchUrl').mockReturnValue('dine://cart-detail?');
  expect(await follow(isOpenedByFBDeepLink)).toEqual(['profile']);
  act(() => resetNavigationStack({ screenName: 'home' }));
  await act(isOpenedByFBDeepLink);
  expect(navigationRef.getCurrentRoute()?.name).toBe('cart-detail');
});

test.each([
  [undefined, homeTab],
  [{ link: '' }, homeTab],
  [{ link: 'cart-detail', param: '{"a":1}' }, ['cart-detail', { a: 1 }]],
  [{ link: 'cart-detail', param: '[1]' }, ['cart-detail']],
  [{ link: 'cart-detail', param: 'null' }, ['cart-detail']],
  [{ link: 'cart-detail', param: '{}' }, ['cart-detail']],
  [{ link: 'cart-detail', param: '{' }, ['profile']],
  [{ link: 'no-such-screen' }, ['profile']],
])('from the profile screen, a tapped message with the data %j leads to %j', async (data, route) => {
  openApp();
  passFirstRun();
  expect(await follow(() => handleNavigation({ data }))).toEqual(route);
});

test('a message that the guest taps before the stored state has been restored opens after the launch', async () => {
  openApp();
  const restored = Promise.withResolvers<void>();
  jest.spyOn(persistor, 'whenReady').mockReturnValue(restored.promise);
  store.dispatch({ type: 'persist/REHYDRATE', key: 'applicationState', payload: { intro_tracking_data: null } });
  onNotificationOpened({ data: { link: 'cart-detail' } });
  passFirstRun();
  restored.resolve();
  await act(() => restored.promise);
  await act(isOpenedByNotification);
  expect(navigationRef.getCurrentRoute()?.name).toBe('cart-detail');
});
