import { pricedItem } from '@/features/menu/rules/pricedItem';
import { currentMenuView } from '@/features/menu/selectors/currentMenuView';
import { toggleCutomizationModal } from '@/store/setters/modals';
import type { CartLine } from '@/store/slices/modals/itemModals';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/** Opens the customisation sheet for a cart line. Does nothing if the dish is no longer on the menu. */
export const customiseCartItem =
  ({ item }: { item: CartLine }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const dish = currentMenuView(state)?.findDish(item.item_id.trim(), item.itemCategory?.category_id);
    if (!dish) return;
    const selectedItem = {
      ...pricedItem(dish, selectIsClubMember(state)),
      itemId: item.itemId,
      customizationIndex: item.customizationIndex,
      childId: item.childId,
      childCustomizationIndex: item.childCustomizationIndex,
      isChildItem: item.isChildItem,
      isPromotionalUpdate: item.isPromotionalUpdate,
      promotional_quantity: item.promotional_quantity,
      isCartItemUpdate: true,
      cartItem: item,
    };
    dispatch(toggleCutomizationModal({ isVisible: true, isCartItemUpdate: true, selectedItem }));
  };
