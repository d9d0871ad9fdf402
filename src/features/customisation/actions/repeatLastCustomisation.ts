import { cartKeyOf } from '@/features/cart/rules/formateNewItem';
import { addOrStartPair } from '@/features/menu/actions/addOrStartPair';
import { pricedItem } from '@/features/menu/rules/pricedItem';
import { toggleIncrementCustomizationModal } from '@/store/setters/modals';
import { selectCartItems } from '@/store/slices/cartState';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { lastCustomisation } from '../rules/lastCustomisation';

/**
 * Adds the dish again with the same choices as last time. If it is sold in pairs, the guest then chooses the second
 * dish.
 */
export const repeatLastCustomisation =
  (item: ItemToCustomise): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const entry = selectCartItems(state)[cartKeyOf(item.id)];
    // Ignore the second of two quick taps, which may come before the sheet closes.
    if (!entry || !state.uiModalsState.isShowIncrementCustomizationModal) return;
    const last = lastCustomisation(entry);
    const priced = pricedItem(item, selectIsClubMember(state));
    const unit = {
      ...priced,
      amount: last?.addon_information?.total_price_with_addon ?? priced.price,
      ...(last && { customizations: { ...last, children: undefined } }),
    };
    dispatch(toggleIncrementCustomizationModal({ isVisible: false, selectedItem: null }));
    await dispatch(addOrStartPair(unit));
  };
