import { CommonActions } from '@react-navigation/native';
import type { ServerId } from '@/constants/records/values';
import { setActiveCategoryId } from '@/features/menu/actions/setActiveCategoryId';
import { checkIsCategoryAvailableInMenu } from '@/features/menu/rules/checkIsCategoryAvailableInMenu';
import { navigationRef } from '@/shell/navigationRef';
import { store } from '@/store/store';

const screensForGuestsWithLogin = [
  'payment-option-screen',
  'manage-address-screen',
  'past-orders-screen',
  'net-banking-screen',
  'add-new-payment-card',
  'manage-payment-screen',
];

/** The tabs stand in a navigator of their own, below "home". */
const isRegistered = (route: string) => {
  const stack = navigationRef.getRootState();
  const navigators = [stack, ...(stack?.routes.map(({ state }) => state) ?? [])];
  return navigators.some((navigator) => navigator?.routeNames?.includes(route));
};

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
  const { applicationState, userState } = store.getState();
  if (!applicationState.intro_tracking_data?.registrationComplete || !navigationRef.isReady()) return;
  if (!isRegistered(route)) return;
  if (route === 'category-detail-screen' && !(await chooseCategory(params?.category_id))) return;
  const isClosed = screensForGuestsWithLogin.includes(route) && !userState.authToken;
  navigationRef.dispatch(CommonActions.navigate(isClosed ? 'home' : route, params));
};
