import type { CartItemEntry, UnitToRemove } from '@/constants/records/cart';
import { addToCart } from '@/features/cart/actions/addToCart';
import { removeFromCart } from '@/features/cart/actions/removeFromCart';
import { cartKeyOf } from '@/features/cart/rules/formateNewItem';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleDecrementCustomizationModal, toggleIncrementCustomizationModal } from '@/store/setters/modals';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { PricedItem } from '@/store/slices/modals/itemModals';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import type { DishCard } from '../rules/addDecision';
import { cartItemOf, pricedItem } from '../rules/pricedItem';
import { type Direction, type RemovableUnit, stepperStep } from '../rules/stepperStep';
import { addOrStartPair } from './addOrStartPair';

const removalOf = (item: PricedItem, { customizations }: CartItemEntry, unit: RemovableUnit): UnitToRemove => ({
  itemToRemove: {
    id: item.id,
    price: item.price,
    translation: item.translation,
    ...(customizations && {
      customizations,
      amount: customizations[0]?.addon_information?.total_price_with_addon || item.price,
    }),
    ...(unit.childId && { children: { id: unit.childId } }),
  },
  customizationIndex: unit.customizationIndex,
  childCustomizationIndex: unit.childCustomizationIndex,
});

/** Handles a press on a card's stepper. */
export const onQuantityUpdate =
  ({ direction, ...card }: DishCard & { direction: Direction }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { foodItem, kind } = card;
    const state = getState();
    const entry = selectCartItems(state)[cartKeyOf(foodItem.id)];
    if (!entry) return;
    if (kind !== 'companion') dispatch(actionDispatcher('SET_UPDATE_QUANTITY_TYPE', direction));

    const item = pricedItem(foodItem, selectIsClubMember(state));
    const step = stepperStep(card, direction, entry);
    const sheet = { isVisible: true, selectedItem: foodItem };
    if (step === 'add') await dispatch(addToCart(cartItemOf(item, selectLanguageId(state))));
    else if (step === 'choose line') dispatch(toggleDecrementCustomizationModal(sheet));
    else if (step === 'repeat last') dispatch(toggleIncrementCustomizationModal(sheet));
    else if (step === 'start pair') await dispatch(addOrStartPair(item));
    else await dispatch(removeFromCart(removalOf(item, entry, step.unitToRemove)));
  };
