import type { UnitToRemove } from '@/constants/records/cart';
import { logRemoveCartItemEvent } from '@/engage/analyticsEvents';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleDecrementCustomizationModal } from '@/store/setters/modals';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { takeUnits } from '../rules/editCart';
import { cartKeyOf } from '../rules/formateNewItem';
import { withUnitPrice } from './addToCart';

/** Takes so many units of one part out of the cart on the phone. */
export const removeUnits =
  ({ itemToRemove, customizationIndex, childCustomizationIndex }: UnitToRemove, count: number): AppThunk =>
  (dispatch, getState) => {
    const { cartState, applicationState } = getState();
    const { currencyCode, eventLanguageId } = applicationState;
    void logRemoveCartItemEvent({ item: withUnitPrice(itemToRemove), cartState, currencyCode, eventLanguageId });

    const part = {
      itemId: cartKeyOf(itemToRemove.id),
      customizationIndex: itemToRemove.customizations && (customizationIndex ?? undefined),
      childId: itemToRemove.children && cartKeyOf(itemToRemove.children.id),
      childCustomizationIndex: childCustomizationIndex ?? undefined,
    };
    const left = takeUnits(cartState.cartItems, part, count, selectIsClubMember(getState()));
    // The sheet has nothing to show any more.
    if (!left[part.itemId]) dispatch(toggleDecrementCustomizationModal({ isVisible: false, selectedItem: null }));
    dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', left));
  };

/** Takes one unit out of the cart on the phone. */
export const removeFromCart =
  (unit: UnitToRemove): AppThunk<Promise<void>> =>
  async (dispatch) =>
    dispatch(removeUnits(unit, 1));
