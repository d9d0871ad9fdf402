import { report } from '@/api/report';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { updateCartOnChangeOutletConfig } from '@/features/cart/actions/updateCartOnChangeOutletConfig';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { isOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { showBanner } from '@/shell/banner';
import { label } from '@/shell/label';
import { requiredTimeout, waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setIsCheckingForDeeplink } from '@/store/setters/application';
import { selectMenu, selectOutletId } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { fetchMenu } from './fetchMenu';
import { filterCategoriesAndUpSellingItems } from './filterCategoriesAndUpSellingItems';
import { refreshEmptiedCategoryScreen } from './refreshCategoryScreen';

let takeBackNotice = () => {};

/** Home says it by itself, and offers to try again. */
const tellMenuIsMissing = (): AppThunk => (_, getState) => {
  if (getState().applicationState.currentActiveScreen === 'home') return;
  takeBackNotice = showBanner({
    title: label('menu_not_loaded', 'The menu could not be loaded'),
    description: label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.'),
  });
};

let tellFirstMenu: () => void;
/** Resolves once a menu is on the screen, of whichever outlet the guest has chosen by then. */
export const firstMenu = new Promise<void>((resolve) => (tellFirstMenu = resolve));

/** In an open cart new prices are sent like any other change. Elsewhere it is sent when the guest comes to it. */
const checkCart = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const before = selectCartItems(getState());
  await dispatch(updateCartOnChangeOutletConfig());
  if (selectCartItems(getState()) !== before && isOnCartRoute()) void dispatch(sendLocalCartToServer());
};

/**
 * The cart is checked against the lists, so these come first. Another outlet selected meanwhile has emptied them, and
 * the cart would lose every line: its own menu checks it.
 */
const showMenu = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const menu = selectMenu(getState());
  await dispatch(filterCategoriesAndUpSellingItems());
  if (selectMenu(getState()) !== menu) return;
  dispatch(refreshEmptiedCategoryScreen());
  tellFirstMenu();
  takeBackNotice();
  await dispatch(checkCart());
};

const takeMenu =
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
 * From the selected outlet to a menu on the screen, for the ordering mode that is selected when it arrives. Tells
 * whether there is one. Without a menu the cart stays as it is: checked against nothing, it would lose every line.
 */
export const loadMenu = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const outletId = selectOutletId(getState());
  if (!outletId) return false;
  // A menu is large: on a slow line it may come later, and still appears.
  const hasNewMenu = await waitAtMost(dispatch(takeMenu(outletId)), requiredTimeout);
  if (hasNewMenu) return true;
  if (selectOutletId(getState()) !== outletId) return false;

  const menu = selectMenu(getState());
  dispatch(actionDispatcher('FETCH_MENU_COMPLETE', menu));
  if (menu) return true;
  dispatch(tellMenuIsMissing());
  dispatch(setIsCheckingForDeeplink(false));
  return false;
};
