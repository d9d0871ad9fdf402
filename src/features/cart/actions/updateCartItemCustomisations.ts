import type { AddToCartItem, CartItemEntry, CartItems } from '@/constants/records/cart';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { CartLinePath } from '@/store/slices/modals/itemModals';
import { selectIsClubMember } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { lineKeyOf } from '../rules/lineKeyOf';
import { customiseCartScreenItem } from '../rules/customiseCartScreenItem';
import { customisePartner, updateParentCustomisation } from '../rules/updateParentCustomisation';
import { formateNewItem } from '../rules/formateNewItem';
import { onCartUpdateException } from './onCartUpdateException';
import { updateCart } from './updateCart';
import { whileCartIsBusy } from './whileCartIsBusy';

/** The choices that were confirmed in the customisation sheet, and the cart line that it was opened for. */
export interface CustomisationEdit extends CartLinePath {
  item: AddToCartItem;
}

/** One unit with the new choices. `changedCart` applies them to every unit of the cart line. */
const unitOf = (state: RootState, { item, itemId }: CustomisationEdit): CartItemEntry =>
  formateNewItem({
    item: {
      ...item,
      title: item.translation?.[selectLanguageId(state)]?.title ?? '',
      cart_item_id: selectCartItems(state)[itemId]?.cart_item_id,
    },
    userHasMembership: selectIsClubMember(state),
  });

const changedCart = (state: RootState, edit: CustomisationEdit): CartItems => {
  const { itemId, customizationIndex, childId, isChildItem, isPromotionalUpdate } = edit;
  const change = {
    cartItems: selectCartItems(state),
    newUpadtedCartItem: unitOf(state, edit),
    isMember: selectIsClubMember(state),
    isPromotionalUpdate,
  };
  if (!childId) return customiseCartScreenItem({ ...change, itemId, customisationIndex: customizationIndex });
  return isChildItem
    ? customisePartner({ ...change, line: edit })
    : updateParentCustomisation({ ...change, line: edit });
};

/** Applies the choices from the sheet to a cart line, first on the phone and then on the server. */
export const updateCartItemCustomisations =
  (edit: CustomisationEdit): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const cartItems = changedCart(getState(), edit);
      dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', cartItems));
      // Changing the first dish of a pair moves lines around, so the whole cart shows a skeleton until the server has
      // answered. Otherwise, only the line shows a spinner.
      const isFirstOfPair = edit.childId && !edit.isChildItem;
      const key = isFirstOfPair ? 'VALIDATING_CART' : lineKeyOf(edit);
      await dispatch(whileCartIsBusy(key, () => dispatch(updateCart()), { isBlocking: false }));
    } catch (error) {
      await dispatch(onCartUpdateException({ error, function: 'updateCartItemCustomisations' }));
    }
  };
