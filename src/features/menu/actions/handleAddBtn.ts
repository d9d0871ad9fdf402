import { addToCart } from '@/features/cart/actions/addToCart';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setCoupledOfferItems, setShowAddedWithAnimation, toggleCutomizationModal } from '@/store/setters/modals';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { addStep, type DishCard } from '../rules/addDecision';
import { cartItemOf, pricedItem } from '../rules/pricedItem';
import { currentMenuView } from '../selectors/currentMenuView';
import { readAddControlState } from '../selectors/readAddControlState';
import { selectIsBogoDish } from '../selectors/selectIsBogoDish';
import { addOrStartPair } from './addOrStartPair';

/** `onPressWhileClosed` may have just loaded new opening hours, which the pressed card doesn't have yet. */
const withCurrentHours = (state: RootState, { foodItem, kind }: DishCard): DishCard => {
  const dish = currentMenuView(state)?.findDish(foodItem.id, foodItem.category?.category_id) ?? foodItem;
  return { foodItem: { ...foodItem, currently_available: dish.currently_available }, kind };
};

/**
 * Handles a press on "Add": adds the dish to the cart, opens its customisation sheet, or starts or completes a pair. A
 * pair is two dishes that an offer sells together. The store calls it `coupledOfferItems`.
 */
export const handleAddBtn =
  (pressed: DishCard): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const card = withCurrentHours(state, pressed);
    const { foodItem, kind } = card;
    // The guest may tap again before the control has updated.
    if (readAddControlState(state, card) !== 'add') return;
    const item = pricedItem(foodItem, selectIsClubMember(state));
    if (kind !== 'companion') dispatch(actionDispatcher('SET_UPDATE_QUANTITY_TYPE', 'increment'));
    const pair = selectCoupledOfferItems(state);
    switch (addStep(card, pair)) {
      case 'join pair':
        if (selectIsBogoDish(state, foodItem)) dispatch(setShowAddedWithAnimation(true));
        dispatch(setCoupledOfferItems(item));
        break;
      case 'start pair':
        await dispatch(addOrStartPair(item));
        break;
      case 'add':
        await dispatch(addToCart(cartItemOf(item, selectLanguageId(state))));
        break;
      case 'customise':
        dispatch(toggleCutomizationModal({ isVisible: true, selectedItem: item }));
    }
  };
