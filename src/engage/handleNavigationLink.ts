import { CommonActions } from '@react-navigation/native';
import type { ServerId } from '@/constants/records/values';
import { setActiveCategoryId } from '@/features/menu/actions/setActiveCategoryId';
import { checkIsCategoryAvailableInMenu } from '@/features/menu/rules/checkIsCategoryAvailableInMenu';
import { firstMenu } from '@/features/outlets/actions/loadMenu';
import { isInFront, navigationRef, routeInFront } from '@/shell/navigationRef';
import { longestPatience, soon } from '@/shell/soon';
import {
  toggleAddressSelectionModal,
  toggleApplyRewardsModal,
  toggleCartChargesModal,
  toggleCutomizationModal,
  toggleDecrementCustomizationModal,
  toggleIncrementCustomizationModal,
  toggleModifyTableBookingRequestModal,
  toggleOfferDescriptionModal,
  toggleQrCodeScannerModal,
} from '@/store/setters/modals';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { store } from '@/store/store';

const screensForGuestsWithLogin = [
  'payment-option-screen',
  'manage-address-screen',
  'past-orders-screen',
  'net-banking-screen',
  'add-new-payment-card',
  'manage-payment-screen',
];

/** These stand in a navigator of their own, below "home", which may not be there yet. */
const tabs = ['offers', 'pay'];

const isRegistered = (route: string) =>
  tabs.includes(route) || navigationRef.getRootState()?.routeNames.includes(route);

const open = (route: string, params?: object) => navigationRef.dispatch(CommonActions.navigate(route, params));

/** Aimed at the outer navigator: that of the tabs has a "home" of its own. */
const openTab = (screen: string, params?: object) =>
  navigationRef.dispatch({
    ...CommonActions.navigate('home', { screen, params }),
    target: navigationRef.getRootState()?.key,
  });

/**
 * A first menu that is still on its way opens the category when it comes, unless the guest has gone elsewhere by then. Home
 * is where the app itself leads them, from the question about messages, say.
 */
const loadCategories = async () => {
  const place = routeInFront()?.key;
  if (store.getState().categoriesState.menuCategoryList.length === 0) await soon(firstMenu, longestPatience);
  const isWaiting = routeInFront()?.key === place || isInFront('home');
  return isWaiting ? store.getState().categoriesState.menuCategoryList : [];
};

/** A category that is not on the menu is not opened: its screen would have nothing to show. */
const chooseCategory = async (categoryId: ServerId | undefined) => {
  const categoryMenu = categoryId ? await loadCategories() : [];
  if (!categoryId || !checkIsCategoryAvailableInMenu({ categoryMenu, activeCategoryId: categoryId })) return false;
  await store.dispatch(setActiveCategoryId(categoryId, true));
  return true;
};

/** These sheets belong to the page that is left, and would lie in front of the new one. */
const closeSheets = () => {
  const noDish = { isVisible: false, selectedItem: null };
  store.dispatch(toggleCutomizationModal(noDish));
  store.dispatch(toggleIncrementCustomizationModal(noDish));
  store.dispatch(toggleDecrementCustomizationModal(noDish));
  store.dispatch(
    toggleCartChargesModal({ isVisible: false, chargesAndAmount: {}, offers: [], selected_ordering_mode: '' }),
  );
  store.dispatch(toggleOfferDescriptionModal({ offer: {}, isVisible: false }));
  store.dispatch(toggleAddressSelectionModal(false));
  store.dispatch(toggleQrCodeScannerModal({ isVisible: false }));
  store.dispatch(toggleApplyRewardsModal({ isVisible: false }));
  store.dispatch(toggleModifyTableBookingRequestModal(false));
};

/**
 * Opens what a link or a message from outside names. Names that are no route, and all links before the first run is over,
 * lead nowhere.
 */
export const handleNavigationLink = async (route: string, params?: { category_id?: ServerId }) => {
  const state = store.getState();
  if (!selectIsFirstRunOver(state) || !navigationRef.isReady()) return;
  if (!isRegistered(route)) return;
  if (route === 'category-detail-screen' && !(await chooseCategory(params?.category_id))) return;
  closeSheets();
  const isClosed = screensForGuestsWithLogin.includes(route) && !selectIsLoggedIn(state);
  if (tabs.includes(route)) openTab(route, params);
  else open(isClosed ? 'home' : route, params);
};
