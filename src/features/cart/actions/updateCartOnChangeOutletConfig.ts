import { report } from '@/api/report';
import type { CartItemEntry } from '@/constants/records/cart';
import type { OrderingModeKey } from '@/constants/records/outlet';
import { currentMenuView } from '@/features/menu/selectors/currentMenuView';
import { checkIsOrderingModeOff, checkIsOutletOff, firstOpenMode } from '@/features/outlets/rules/checkIsOff';
import { label } from '@/shell/label';
import { showToast } from '@/shell/toast';
import { actionDispatcher } from '@/store/actionDispatcher';
import {
  selectLanguageId,
  selectOrderingModeTabs,
  selectSelectedModeKey,
  selectSelectedOutlet,
} from '@/store/slices/applicationState';
import { selectCartItems, selectHasCartItems } from '@/store/slices/cartState';
import { selectModals } from '@/store/slices/uiModalsState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { matchCartToMenu } from '../rules/matchCartToMenu';

const showDroppedDishes = (dropped: CartItemEntry[], languageId: number) => {
  const titles = dropped.flatMap(({ translation }) => translation?.[languageId]?.title ?? []).join(',');
  showToast({
    title: label('cart_validation_error', 'cart_validation_error'),
    description: `${titles} ${label('is_not_available', ' is not available.')}`,
  });
};

/**
 * The ordering mode whose menu the cart is checked against. If the wanted mode is closed, this is the first open one,
 * because the home screen is about to select it. `undefined` means that the cart isn't checked: while the outlet or all
 * its modes are closed, on the tab that only takes table payments, and while the guest is being asked whether they will
 * collect the order.
 */
const modeToCheckFor = (state: RootState, wanted = selectSelectedModeKey(state)) => {
  const tabs = selectOrderingModeTabs(state);
  if (tabs[wanted]?.isStatic || selectModals(state).isVisibleTakeAwayInfoModal) return undefined;
  if (checkIsOutletOff({ outlet: selectSelectedOutlet(state) })) return undefined;
  return checkIsOrderingModeOff({ orderingModeData: tabs[wanted] }) ? firstOpenMode(tabs)?.key : wanted;
};

/**
 * Checks the cart against the menu of an ordering mode. Updates the prices, removes dishes that are no longer
 * available, and tells the guest which ones. Without a menu, the cart stays as it is.
 */
export const updateCartOnChangeOutletConfig =
  ({ orderingMode }: { orderingMode?: OrderingModeKey } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    if (!selectHasCartItems(state)) return;
    const cartItems = selectCartItems(state);
    try {
      const openMode = modeToCheckFor(state, orderingMode);
      const view = openMode && currentMenuView(state, { orderingMode: openMode });
      if (!view || view.categoryList.length === 0) return;
      const checked = matchCartToMenu({ cartItems, findDish: view.findDish, isMember: selectIsClubMember(state) });
      if (checked.cartItems !== cartItems) {
        dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', checked.cartItems));
      }
      if (checked.dropped.length > 0) showDroppedDishes(checked.dropped, selectLanguageId(state));
    } catch (error) {
      report('validateCartException', error);
    }
  };
