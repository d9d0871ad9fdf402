import type { CartItemCustomization, CartItemEntry } from '@/constants/records/cart';
import { isSameId } from '@/constants/serverValues';
import { updateCartItemCustomisations } from '@/features/cart/actions/updateCartItemCustomisations';
import { indexOfCustomization } from '@/features/cart/rules/checkIsCustomizationExits';
import { startPair } from '@/features/menu/actions/startPair';
import { canJoin } from '@/features/menu/rules/addDecision';
import { selectIsBogoDish } from '@/features/menu/selectors/selectIsBogoDish';
import { showBanner } from '@/shell/banner';
import { label } from '@/shell/label';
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
 * An answer that came while the sheet was open may have taken out what stood before its line, or the line itself. Where it
 * has changed the choices of some lines, as when an add-on is sold out, those of a size still follow each other as before.
 */
const placeNow = (item: ItemToCustomise, { customizations = [] }: Partial<CartItemEntry> = {}) => {
  const edited = item.isChildItem ? undefined : editedCustomization(item);
  if (!edited) return item.customizationIndex;
  const place = indexOfCustomization(edited, customizations);
  if (place >= 0) return place;
  const before = item.cartItem?.customizations ?? [];
  const isMissingIn = (others: CartItemCustomization[]) => (one: CartItemCustomization) =>
    isSameId(sizeOf(one), sizeOf(edited)) && indexOfCustomization(one, others) < 0;
  const gone = before.filter(isMissingIn(customizations));
  const come = customizations.filter(isMissingIn(before));
  const changed = gone.length === come.length ? come[gone.indexOf(edited)] : undefined;
  return customizations.findIndex((one) => one === changed);
};

/** Puts what the sheet holds where it belongs: into its line of the cart, into a pair that an offer wants, or into the cart. */
export const addCustomisedItem =
  (customisation: Customisation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    // A second tap may come before the sheet has begun to move.
    if (!state.uiModalsState.isShowCustomizationModal) return;
    const { item } = customisation;
    const record = customisedItem(customisation, {
      isMember: selectIsClubMember(state),
      languageId: selectLanguageId(state),
    });

    if (item.isCartItemUpdate) {
      const { isPromotionalUpdate, childCustomizationIndex, childId, isChildItem, itemId = '' } = item;
      const customizationIndex = placeNow(item, selectCartItems(state)[itemId]);
      if (customizationIndex === -1) {
        showBanner({ title: label('update_cart_error', 'unable to update the cart, try again later.') });
        return;
      }
      const line = { isPromotionalUpdate, childCustomizationIndex, childId, customizationIndex, isChildItem };
      await dispatch(updateCartItemCustomisations({ item: record, ...line, itemId }));
    } else if (canJoin({ foodItem: item, look: 'dish' }, selectCoupledOfferItems(state))) {
      dispatch(setCoupledOfferItems(record));
      if (selectIsBogoDish(state, item)) dispatch(setShowAddedWithAnimation(true));
    } else await dispatch(startPair(record));
  };
