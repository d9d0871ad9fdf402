import { CommonActions } from '@react-navigation/native';
import type { ServerId } from '@/constants/records/values';
import { setActiveCategoryId } from '@/features/menu/actions/setActiveCategoryId';
import { checkIsCategoryAvailableInMenu } from '@/features/menu/rules/checkIsCategoryAvailableInMenu';
import { navigationRef } from '@/shell/navigationRef';
import { toggleOfferDescriptionModal } from '@/store/setters/modals';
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

/** A category that is not on the menu is not opened: its screen would have nothing to show. */
const chooseCategory = async (categoryId: ServerId | undefined) => {
  const { menuCategoryList: categoryMenu } = store.getState().categoriesState;
  if (!categoryId || !checkIsCategoryAvailableInMenu({ categoryMenu, activeCategoryId: categoryId })) return false;
  await store.dispatch(setActiveCategoryId(categoryId, true));
  return true;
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
  // It belongs to the page that is left.
  store.dispatch(toggleOfferDescriptionModal({ offer: {}, isVisible: false }));
  const isClosed = screensForGuestsWithLogin.includes(route) && !selectIsLoggedIn(state);
  if (tabs.includes(route)) openTab(route, params);
  else open(isClosed ? 'home' : route, params);
};
