import { CommonActions } from '@react-navigation/native';
import type { ServerId } from '@/constants/records/values';
import { whenFirstMenuShown } from '@/features/menu/actions/loadMenu';
import { setActiveCategoryId } from '@/features/menu/actions/setActiveCategoryId';
import { checkIsCategoryAvailableInMenu } from '@/features/menu/rules/checkIsCategoryAvailableInMenu';
import { selectIsMenuLoading } from '@/features/menu/selectors/selectIsMenuLoading';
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

/** Receipts for bills and table orders. Guests show them to the staff as proof of payment. */
const billReceipts = ['dine-in-paymentSuccess-screen', 'dine-in-payment-detail-screen'];
const passReceipt = 'club-member-success-screen';

/** Only payments for bills and table orders have an `outlet`. Those for the club and the voucher pass don't. */
const canShow = (route: string, state: RootState) => {
  const payment = selectPaymentDetail(state);
  if (billReceipts.includes(route)) return Boolean(payment?.outlet);
  if (route === passReceipt) return payment !== null && !payment.outlet;
  return !screensForGuestsWithLogin.includes(route) || selectIsLoggedIn(state);
};

/** These routes belong to the tab navigator inside "home", which may not be mounted yet. */
const tabs = ['home', 'offers', 'pay'];

const isRegistered = (route: string) =>
  tabs.includes(route) || navigationRef.getRootState()?.routeNames.includes(route);

const open = (route: string, params?: object) => navigationRef.dispatch(CommonActions.navigate(route, params));

/** Targets the outer navigator, because the tab navigator has a "home" route, too. */
const openTab = (screen: string, params?: object) =>
  navigationRef.dispatch({
    ...CommonActions.navigate('home', { screen, params }),
    target: navigationRef.getRootState()?.key,
  });

/** Used instead of a page's key if the guest launched the app by tapping a link or a message. */
export const LAUNCH = 'launch';

/** Returns an empty string until the first screen opens. */
export const currentPageKey = () => routeInFront()?.key ?? '';

/**
 * Returns false if the guest has opened another page since they tapped the link or message. Ignores home and the screen
 * that asks for permission to send notifications, because the app opens them by itself.
 */
const isStillAt = (pageKey: string) => currentPageKey() === pageKey || isInFront('home', 'ios-notification-permission');

/** Waits for the menu if it isn't loaded yet, for example because the guest has just selected another outlet. */
const waitForCategories = async () => {
  const categories = () => store.getState().categoriesState.menuCategoryList;
  if (categories().length > 0) return categories();
  await waitAtMost(whenFirstMenuShown, requiredTimeout);
  await store.dispatch(waitWhile(selectIsMenuLoading));
  return categories();
};

/** Selects a category. Resolves to false if it isn't on the menu, or if the guest has moved on in the meantime. */
const chooseCategory = async (categoryId: ServerId | undefined, pageKey: string) => {
  if (!categoryId) return false;
  const categoryMenu = await waitForCategories();
  const isOnMenu = checkIsCategoryAvailableInMenu({ categoryMenu, activeCategoryId: categoryId });
  if (!isOnMenu || !isStillAt(pageKey)) return false;
  // Links can open hidden categories.
  const searchInMenu = true;
  await store.dispatch(setActiveCategoryId(categoryId, searchInMenu));
  return true;
};

/**
 * Opens the screen that a link or a push message names, unless the guest has moved on since they tapped it. `pageKey`
 * is the page where they tapped, or `LAUNCH` if the tap launched the app. Opens home instead if the guest has to log in
 * first, or if there is no payment for a receipt. Ignores unknown routes, and all links during the first run.
 */
export const handleNavigationLink = async (
  route: string,
  params?: { category_id?: ServerId },
  pageKey: string = currentPageKey(),
) => {
  const state = store.getState();
  if (!selectIsFirstRunOver(state) || !navigationRef.isReady()) return;
  if (!isRegistered(route) || !isStillAt(pageKey)) return;
  // Home is already open after the launch. Opening it again would close any sheet that covers it.
  if (pageKey === LAUNCH && route === 'home' && isInFront('home')) return;
  if (route === 'category-detail-screen' && !(await chooseCategory(params?.category_id, pageKey))) return;
  closePageSheetsRef.current();
  const page = canShow(route, state) ? route : 'home';
  if (tabs.includes(page)) openTab(page, params);
  else open(page, params);
};
