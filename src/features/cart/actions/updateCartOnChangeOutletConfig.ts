import { report } from '@/api/report';
import type { CartItemEntry } from '@/constants/records/cart';
import type { OrderingModeKey } from '@/constants/records/outlet';
import { currentMenuView } from '@/features/menu/selectors/currentMenuView';
import { checkIsOrderingModeOff, checkIsOutletOff, firstOpenMode } from '@/features/outlets/rules/checkIsOff';
import { showBanner } from '@/shell/banner';
import { label } from '@/shell/label';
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
import { checkCart } from '../rules/checkCart';

const tellWhatIsGone = (dropped: CartItemEntry[], languageId: number) => {
  const titles = dropped.flatMap(({ translation }) => translation?.[languageId]?.title ?? []).join(',');
  showBanner({
    title: label('cart_validation_error', 'cart_validation_error'),
    description: `${titles} ${label('is_not_available', ' is not available.')}`,
  });
};

/**
 * Nothing can be had in a mode that is closed. The one that home selects in its place is known before home does. While
 * everything is closed there is none: the cart waits for the restaurant to open. So it does while the guest looks at the
 * tab that only takes bills, which has no menu, and until they have said whether they will collect their order.
 */
const modeToCheckFor = (state: RootState, wanted = selectSelectedModeKey(state)) => {
  const tabs = selectOrderingModeTabs(state);
  if (tabs[wanted]?.isStatic || selectModals(state).isVisibleTakeAwayInfoModal) return undefined;
  if (checkIsOutletOff({ outlet: selectSelectedOutlet(state) })) return undefined;
  return checkIsOrderingModeOff({ orderingModeData: tabs[wanted] }) ? firstOpenMode(tabs)?.key : wanted;
};

/**
 * Checks the cart against the menu of an ordering mode: new prices are taken over, and what can't be had any more is
 * taken out and named. While there is no menu to compare with, the cart stays as it is.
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
      const checked = checkCart({ cartItems, findDish: view.findDish, isMember: selectIsClubMember(state) });
      if (checked.cartItems !== cartItems) {
        dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', checked.cartItems));
      }
      if (checked.dropped.length > 0) tellWhatIsGone(checked.dropped, selectLanguageId(state));
    } catch (error) {
      report('validateCartException', error);
    }
  };
