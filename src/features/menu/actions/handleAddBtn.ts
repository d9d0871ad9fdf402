import { addToCart } from '@/features/cart/actions/addToCart';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setCoupledOfferItems, setShowAddedWithAnimation, toggleCutomizationModal } from '@/store/setters/modals';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { type DishCard, addStep } from '../rules/addDecision';
import { cartItemOf, pricedItem } from '../rules/pricedItem';
import { currentMenuView } from '../selectors/currentMenuView';
import { readAddControlState } from '../selectors/readAddControlState';
import { selectIsBogoDish } from '../selectors/selectIsBogoDish';
import { startPair } from './startPair';

/** The press itself may have told that the restaurant stays open for longer: the card still has the hours of before. */
const withPresentHours = (state: RootState, { foodItem, look }: DishCard): DishCard => {
  const dish = currentMenuView(state)?.findDish(foodItem.id, foodItem.category?.category_id) ?? foodItem;
  return { foodItem: { ...foodItem, currently_available: dish.currently_available }, look };
};

/** A press on "Add": puts the dish into the cart, opens its sheet, or starts or completes a pair. */
export const handleAddBtn =
  (pressed: DishCard): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const place = withPresentHours(state, pressed);
    const { foodItem, look } = place;
    // A second tap may come before the control is drawn anew.
    if (readAddControlState(state, place) !== 'add') return;
    const item = pricedItem(foodItem, selectIsClubMember(state));
    if (look !== 'companion') dispatch(actionDispatcher('SET_UPDATE_QUANTITY_TYPE', 'increment'));
    switch (addStep(place, selectCoupledOfferItems(state))) {
      case 'join pair':
        if (selectIsBogoDish(state, foodItem)) dispatch(setShowAddedWithAnimation(true));
        dispatch(setCoupledOfferItems(item));
        break;
      case 'start pair':
        await dispatch(startPair(item));
        break;
      case 'add':
        await dispatch(addToCart(cartItemOf(item, selectLanguageId(state))));
        break;
      case 'customise':
        dispatch(toggleCutomizationModal({ isVisible: true, selectedItem: item }));
    }
  };
