import { report } from '@/api/report';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { updateCartOnChangeOutletConfig } from '@/features/cart/actions/updateCartOnChangeOutletConfig';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { isOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { label } from '@/shell/label';
import { showToast } from '@/shell/toast';
import { requiredTimeout, waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setIsCheckingForDeeplink } from '@/store/setters/application';
import { selectMenu, selectOutletId } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { fetchMenu } from './fetchMenu';
import { filterCategoriesAndUpSellingItems } from './filterCategoriesAndUpSellingItems';
import { refreshEmptiedCategoryScreen } from './refreshCategoryScreen';

/** Hides the message about the missing menu. Called if the menu arrives after all. */
let hideMenuMissingToast: (() => void) | undefined;

/** Home needs no toast, because it shows its own message. */
const showMenuMissingToast = (): AppThunk => (_, getState) => {
  if (getState().applicationState.currentActiveScreen === 'home') return;
  hideMenuMissingToast = showToast({
    title: label('menu_not_loaded', 'The menu could not be loaded'),
    description: label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.'),
  });
};

let resolveFirstMenuShown: () => void;
/** Resolves once a menu is on the screen, whichever outlet it belongs to. */
export const whenFirstMenuShown = new Promise<void>((resolve) => (resolveFirstMenuShown = resolve));

/** Adapts the cart to the menu. If that changes the cart while it is open, also sends it to the server. */
const adaptCart = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const previousItems = selectCartItems(getState());
  await dispatch(updateCartOnChangeOutletConfig());
  const hasChanged = selectCartItems(getState()) !== previousItems;
  // If the cart isn't open, it is sent when the guest opens it.
  if (hasChanged && isOnCartRoute()) void dispatch(sendLocalCartToServer());
};

/** Displays the menu from the Redux store, then adapts the cart to it. */
const showMenu = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const menu = selectMenu(getState());
  await dispatch(filterCategoriesAndUpSellingItems());
  // Another menu has arrived in the meantime. It is shown separately.
  if (selectMenu(getState()) !== menu) return;

  dispatch(refreshEmptiedCategoryScreen());
  resolveFirstMenuShown();
  hideMenuMissingToast?.();
  await dispatch(adaptCart());
};

/** Resolves to true if the outlet has a menu, even if that is the one that was already loaded. */
const fetchAndShowMenu =
  (outletId: number): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      const hasMenu = await dispatch(fetchMenu({ outletId }));
      if (hasMenu) await dispatch(whileCartIsBusy('VALIDATING_CART', () => dispatch(showMenu())));
      return hasMenu;
    } catch (error) {
      report('loadMenu', error);
      return false;
    }
  };

/** Ends the loading state, even if the request is still running. Keeps the menu that was already loaded. */
const stopWaitingForMenu = (): AppThunk => (dispatch, getState) => {
  dispatch(actionDispatcher('FETCH_MENU_COMPLETE', selectMenu(getState())));
};

/**
 * Loads and shows the selected outlet's menu. Resolves to true if there is one. Without a menu, the cart stays as it
 * is.
 */
export const loadMenu = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const outletId = selectOutletId(getState());
  if (!outletId) return false;
  // A menu is large, so on a slow connection it may arrive after this timeout. It is still shown then.
  const hasMenu = await waitAtMost(dispatch(fetchAndShowMenu(outletId)), requiredTimeout);
  if (hasMenu) return true;
  const hasSwitchedOutlet = selectOutletId(getState()) !== outletId;
  if (hasSwitchedOutlet) return false;

  dispatch(stopWaitingForMenu());
  if (selectMenu(getState())) return true;

  dispatch(showMenuMissingToast());
  // The QR scanner waits for the link that launched the app, and that link may be waiting for this menu.
  dispatch(setIsCheckingForDeeplink(false));
  return false;
};
