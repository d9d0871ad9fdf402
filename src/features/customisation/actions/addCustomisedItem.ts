import type { CartItemCustomization, CartItemEntry } from '@/constants/records/cart';
import { isSameId } from '@/constants/serverValues';
import { updateCartItemCustomisations } from '@/features/cart/actions/updateCartItemCustomisations';
import { indexOfCustomization } from '@/features/cart/rules/checkIsCustomizationExits';
import { addOrStartPair } from '@/features/menu/actions/addOrStartPair';
import { canJoin } from '@/features/menu/rules/addDecision';
import { selectIsBogoDish } from '@/features/menu/selectors/selectIsBogoDish';
import { label } from '@/shell/label';
import { showToast } from '@/shell/toast';
import { setCoupledOfferItems, setShowAddedWithAnimation } from '@/store/setters/modals';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { editedCustomization } from '../rules/cartEditDefaults';
import type { Customisation } from '../rules/customisation';
import { customisedItem } from '../rules/customisedItem';

const sizeOf = ({ variant_information: size }: CartItemCustomization) => size?.variant_id;

/**
 * The index of the edited cart line, or -1 if it is gone. A response may have moved or changed lines while the sheet
 * was open, for example because an add-on has sold out. Changed lines of the same size are matched by their order.
 */
const currentIndexOf = (item: ItemToCustomise, { customizations = [] }: Partial<CartItemEntry> = {}) => {
  const edited = item.isChildItem ? undefined : editedCustomization(item);
  if (!edited) return item.customizationIndex;
  const index = indexOfCustomization(edited, customizations);
  if (index >= 0) return index;
  const previous = item.cartItem?.customizations ?? [];
  const isMissingIn = (others: CartItemCustomization[]) => (one: CartItemCustomization) =>
    isSameId(sizeOf(one), sizeOf(edited)) && indexOfCustomization(one, others) < 0;
  const removed = previous.filter(isMissingIn(customizations));
  const added = customizations.filter(isMissingIn(previous));
  const changed = removed.length === added.length ? added[removed.indexOf(edited)] : undefined;
  return customizations.findIndex((one) => one === changed);
};

/** Adds the customised dish to the cart or to a pair for an offer. If it is from the cart, updates its line instead. */
export const addCustomisedItem =
  (customisation: Customisation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    // Ignore the second of two quick taps, which may come before the sheet closes.
    if (!state.uiModalsState.isShowCustomizationModal) return;
    const { item } = customisation;
    const record = customisedItem(customisation, {
      isMember: selectIsClubMember(state),
      languageId: selectLanguageId(state),
    });

    if (item.isCartItemUpdate) {
      const { isPromotionalUpdate, childCustomizationIndex, childId, isChildItem, itemId = '' } = item;
      const customizationIndex = currentIndexOf(item, selectCartItems(state)[itemId]);
      if (customizationIndex === -1) {
        showToast({ title: label('update_cart_error', 'unable to update the cart, try again later.') });
        return;
      }
      const line = { isPromotionalUpdate, childCustomizationIndex, childId, customizationIndex, isChildItem };
      await dispatch(updateCartItemCustomisations({ item: record, ...line, itemId }));
    } else if (canJoin({ foodItem: item, kind: 'dish' }, selectCoupledOfferItems(state))) {
      dispatch(setCoupledOfferItems(record));
      if (selectIsBogoDish(state, item)) dispatch(setShowAddedWithAnimation(true));
    } else await dispatch(addOrStartPair(record));
  };
