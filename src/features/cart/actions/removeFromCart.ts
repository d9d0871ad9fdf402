import type { UnitToRemove } from '@/constants/records/cart';
import { logRemoveCartItemEvent } from '@/engage/actions/analyticsEvents';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleDecrementCustomizationModal } from '@/store/setters/modals';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { removeUnits } from '../rules/cartUnits';
import { cartKeyOf } from '../rules/formateNewItem';
import { withUnitPrice } from './addToCart';

/** Removes up to `count` units of one cart line, without sending the cart to the server. */
export const removeUnitsFromCart =
  ({ itemToRemove, customizationIndex, childCustomizationIndex }: UnitToRemove, count: number): AppThunk =>
  (dispatch, getState) => {
    const { cartState, applicationState } = getState();
    const { currencyCode, eventLanguageId } = applicationState;
    void logRemoveCartItemEvent({ item: withUnitPrice(itemToRemove), cartState, currencyCode, eventLanguageId });

    const line = {
      itemId: cartKeyOf(itemToRemove.id),
      customizationIndex: itemToRemove.customizations && (customizationIndex ?? undefined),
      childId: itemToRemove.children && cartKeyOf(itemToRemove.children.id),
      childCustomizationIndex: childCustomizationIndex ?? undefined,
    };
    const remaining = removeUnits(cartState.cartItems, line, count, selectIsClubMember(getState()));
    // Once the last unit has been removed, close the sheet, because it would be empty.
    if (!remaining[line.itemId]) dispatch(toggleDecrementCustomizationModal({ isVisible: false, selectedItem: null }));
    dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', remaining));
  };

/** Removes one unit. Unlike `decrementCartItem`, doesn't send the cart to the server. */
export const removeFromCart =
  (unit: UnitToRemove): AppThunk<Promise<void>> =>
  async (dispatch) =>
    dispatch(removeUnitsFromCart(unit, 1));
