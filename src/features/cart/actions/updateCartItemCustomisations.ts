import type { AddToCartItem, CartItemEntry, CartItems } from '@/constants/records/cart';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { CartLineAddress } from '@/store/slices/modals/itemModals';
import { selectIsClubMember } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { busyKeyOf } from '../rules/editCart';
import { customiseCartScreenItem } from '../rules/customiseCartScreenItem';
import { customisePartner, updateParentCustomisation } from '../rules/updateParentCustomisation';
import { formateNewItem } from '../rules/formateNewItem';
import { onCartUpdateException } from './onCartUpdateException';
import { updateCart } from './updateCart';
import { whileCartIsBusy } from './whileCartIsBusy';

/** What the sheet was confirmed with, and the line that it was opened for. */
export interface CustomisationEdit extends CartLineAddress {
  item: AddToCartItem;
}

/** The dish with the new choices. How many units there are stands in the cart. */
const unitOf = (state: RootState, { item, itemId }: CustomisationEdit): CartItemEntry =>
  formateNewItem({
    item: {
      ...item,
      title: item.translation?.[selectLanguageId(state)]?.title ?? '',
      cart_item_id: selectCartItems(state)[itemId]?.cart_item_id,
    },
    userHasMembership: selectIsClubMember(state),
  });

const recustomised = (state: RootState, edit: CustomisationEdit): CartItems => {
  const { itemId, customizationIndex, childId, isChildItem, isPromotionalUpdate } = edit;
  const change = {
    cartItems: selectCartItems(state),
    newUpadtedCartItem: unitOf(state, edit),
    isMember: selectIsClubMember(state),
    isPromotionalUpdate,
  };
  if (!childId) return customiseCartScreenItem({ ...change, itemId, customisationIndex: customizationIndex });
  return isChildItem
    ? customisePartner({ ...change, part: edit })
    : updateParentCustomisation({ ...change, part: edit });
};

/** Gives the units of a line the choices of the sheet: on the phone at once, and then on the server. */
export const updateCartItemCustomisations =
  (edit: CustomisationEdit): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const cartItems = recustomised(getState(), edit);
      dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', cartItems));
      // The lines of a pair move: the guest sees them again when the server has put them in order. Others wait for their
      // price in sight, and can be changed again.
      const isPair = edit.childId && !edit.isChildItem;
      const key = isPair ? 'VALIDATING_CART' : busyKeyOf(edit);
      await dispatch(whileCartIsBusy(key, () => dispatch(updateCart()), { isBlocking: false }));
    } catch (error) {
      await dispatch(onCartUpdateException({ error, function: 'updateCartItemCustomisations' }));
    }
  };
