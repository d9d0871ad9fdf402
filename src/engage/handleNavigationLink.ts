import { CommonActions } from '@react-navigation/native';
import type { PaymentDetail } from '@/constants/records/payment';
import type { ServerId } from '@/constants/records/values';
import { firstMenu } from '@/features/menu/actions/loadMenu';
import { setActiveCategoryId } from '@/features/menu/actions/setActiveCategoryId';
import { checkIsCategoryAvailableInMenu } from '@/features/menu/rules/checkIsCategoryAvailableInMenu';
import { selectIsMenuComing } from '@/features/menu/selectors/selectIsMenuComing';
import { isInFront, navigationRef, routeInFront } from '@/shell/navigationRef';
import { closePageSheetsRef } from '@/shell/sharedRefs';
import { requiredTimeout, waitAtMost } from '@/shell/waitAtMost';
import { waitWhile } from '@/shell/waitWhile';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import { selectPaymentDetail } from '@/store/slices/paymentState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import { store } from '@/store/store';

const screensForGuestsWithLogin = [
  'payment-option-screen',
  'manage-address-screen',
  'past-orders-screen',
  'net-banking-screen',
  'add-new-payment-card',
  'manage-payment-screen',
];

/** Of bills and tables. They are held out to the staff as a proof. */
const billReceipts = ['dine-in-paymentSuccess-screen', 'dine-in-payment-detail-screen'];
const passReceipt = 'club-member-success-screen';

/** A receipt opens for what was paid alone. Those of bills and tables name their outlet. */
const hasReceipt = (route: string, payment: PaymentDetail | null) =>
  payment !== null && billReceipts.includes(route) === Boolean(payment.outlet);

const isOpenTo = (route: string, state: RootState) => {
  if (screensForGuestsWithLogin.includes(route)) return selectIsLoggedIn(state);
  const isReceipt = route === passReceipt || billReceipts.includes(route);
  return !isReceipt || hasReceipt(route, selectPaymentDetail(state));
};

/** These stand in a navigator of their own, below "home", which may not be there yet. */
const tabs = ['home', 'offers', 'pay'];

const isRegistered = (route: string) =>
  tabs.includes(route) || navigationRef.getRootState()?.routeNames.includes(route);

const open = (route: string, params?: object) => navigationRef.dispatch(CommonActions.navigate(route, params));

/** Aimed at the outer navigator: that of the tabs has a "home" of its own. */
const openTab = (screen: string, params?: object) =>
  navigationRef.dispatch({
    ...CommonActions.navigate('home', { screen, params }),
    target: navigationRef.getRootState()?.key,
  });

/** Where the guest is when they tap, before the first screen as well. They wait there for what they have tapped. */
export const currentPageKey = () => routeInFront()?.key ?? '';

/** The app itself leads to home and to the question about messages. Whoever is elsewhere has gone on. */
const isWaitingAt = (place: string | null) =>
  currentPageKey() === place || isInFront('home', 'ios-notification-permission');

/** Those of the outlet at which the guest is once its menu is there: they may have just chosen another one. */
const loadCategories = async () => {
  const categories = () => store.getState().categoriesState.menuCategoryList;
  if (categories().length > 0) return categories();
  await waitAtMost(firstMenu, requiredTimeout);
  await store.dispatch(waitWhile(selectIsMenuComing));
  return categories();
};

/** A category that is not on the menu is not opened: its screen would have nothing to show. */
const chooseCategory = async (categoryId: ServerId | undefined, place: string | null) => {
  if (!categoryId) return false;
  const categoryMenu = await loadCategories();
  const isOnMenu = checkIsCategoryAvailableInMenu({ categoryMenu, activeCategoryId: categoryId });
  if (!isOnMenu || !isWaitingAt(place)) return false;
  await store.dispatch(setActiveCategoryId(categoryId, true));
  return true;
};

/**
 * Opens what a link or a message from outside names, if the guest still waits for it: `place` is where they have tapped,
 * null if that has started the app. Names that are no route, and all links before the first run is over, lead nowhere.
 */
export const handleNavigationLink = async (
  route: string,
  params?: { category_id?: ServerId },
  place: string | null = currentPageKey(),
) => {
  const state = store.getState();
  if (!selectIsFirstRunOver(state) || !navigationRef.isReady()) return;
  if (!isRegistered(route) || !isWaitingAt(place)) return;
  // The start has shown home by itself, and may ask something there.
  if (place === null && route === 'home' && isInFront('home')) return;
  if (route === 'category-detail-screen' && !(await chooseCategory(params?.category_id, place))) return;
  closePageSheetsRef.current();
  const page = isOpenTo(route, state) ? route : 'home';
  if (tabs.includes(page)) openTab(page, params);
  else open(page, params);
};
