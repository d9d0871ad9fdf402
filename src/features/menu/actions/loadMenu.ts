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

let hideMenuMissingToast = () => {};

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

/**
 * Checks the cart against the new menu. Only sends changes while the cart is open, because opening it sends them
 * anyway.
 */
const checkCart = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const before = selectCartItems(getState());
  await dispatch(updateCartOnChangeOutletConfig());
  if (selectCartItems(getState()) !== before && isOnCartRoute()) void dispatch(sendLocalCartToServer());
};

/**
 * Shows the menu, then checks the cart against it. Stops if another menu has replaced it, because that one is shown and
 * checked separately.
 */
const showMenu = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const menu = selectMenu(getState());
  await dispatch(filterCategoriesAndUpSellingItems());
  if (selectMenu(getState()) !== menu) return;
  dispatch(refreshEmptiedCategoryScreen());
  resolveFirstMenuShown();
  hideMenuMissingToast();
  await dispatch(checkCart());
};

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

/**
 * Loads and shows the selected outlet's menu. Resolves to true if there is one. Without a menu, the cart stays as it
 * is.
 */
export const loadMenu = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const outletId = selectOutletId(getState());
  if (!outletId) return false;
  // A menu is large, so on a slow connection it may arrive after this timeout. It is still shown then.
  const hasNewMenu = await waitAtMost(dispatch(fetchAndShowMenu(outletId)), requiredTimeout);
  if (hasNewMenu) return true;
  if (selectOutletId(getState()) !== outletId) return false;

  // Ends the loading state, because the request may still be running.
  const currentMenu = selectMenu(getState());
  dispatch(actionDispatcher('FETCH_MENU_COMPLETE', currentMenu));
  if (currentMenu) return true;
  dispatch(showMenuMissingToast());
  dispatch(setIsCheckingForDeeplink(false));
  return false;
};
