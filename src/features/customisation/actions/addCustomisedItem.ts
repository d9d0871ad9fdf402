import { updateCartItemCustomisations } from '@/features/cart/actions/updateCartItemCustomisations';
import { addOrStartPair } from '@/features/menu/actions/addOrStartPair';
import { canJoin } from '@/features/menu/rules/addDecision';
import { selectIsBogoDish } from '@/features/menu/selectors/selectIsBogoDish';
import { label } from '@/shell/label';
import { showToast } from '@/shell/toast';
import { setCoupledOfferItems, setShowAddedWithAnimation } from '@/store/setters/modals';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { ItemToCustomise, PricedItem } from '@/store/slices/modals/itemModals';
import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import type { Customisation } from '../rules/customisation';
import { customisedItem } from '../rules/customisedItem';
import { editedLineIndex } from '../rules/editedLineIndex';

/** Replaces the choices of the cart line from which the sheet was opened. */
const updateEditedLine =
  (edited: ItemToCustomise, customised: PricedItem): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isPromotionalUpdate, childCustomizationIndex, childId, isChildItem, itemId = '' } = edited;
    const customizationIndex = editedLineIndex(edited, selectCartItems(getState())[itemId]);
    if (customizationIndex === 'gone') {
      showToast({ title: label('update_cart_error', 'unable to update the cart, try again later.') });
      return;
    }
    const line = { isPromotionalUpdate, childCustomizationIndex, childId, customizationIndex, isChildItem };
    await dispatch(updateCartItemCustomisations({ item: customised, ...line, itemId }));
  };

/**
 * Adds the customised dish to the cart, or to the pair that the guest is choosing. If they have opened the sheet from a
 * cart line, updates that line instead.
 */
export const addCustomisedItem =
  (customisation: Customisation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    // Ignore the second of two quick taps, which may come before the sheet closes.
    if (!state.uiModalsState.isShowCustomizationModal) return;
    const { item } = customisation;
    const customised = customisedItem(customisation, {
      isMember: selectIsClubMember(state),
      languageId: selectLanguageId(state),
    });
    if (item.isCartItemUpdate) return dispatch(updateEditedLine(item, customised));
    if (!canJoin({ foodItem: item, kind: 'dish' }, selectCoupledOfferItems(state))) {
      return dispatch(addOrStartPair(customised));
    }
    dispatch(setCoupledOfferItems(customised));
    if (selectIsBogoDish(state, item)) dispatch(setShowAddedWithAnimation(true));
  };
