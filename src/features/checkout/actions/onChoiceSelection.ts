import type { MenuItemView } from '@/constants/records/menuViews';
import { addToCart } from '@/features/cart/actions/addToCart';
import { removeUpsellingItem } from '@/features/cart/actions/removeUpsellingItem';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { cartKeyOf } from '@/features/cart/rules/formateNewItem';
import { startCustomisation } from '@/features/customisation/rules/customisation';
import { customisedItem } from '@/features/customisation/rules/customisedItem';
import { cartItemOf } from '@/features/menu/rules/pricedItem';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { chosenPart } from '../rules/chosenPart';

/** One unit with its default choices. Members get their price from the server's response. */
export const unitWithDefaults = (item: MenuItemView, languageId: number) =>
  customisedItem(startCustomisation(item, languageId), { isMember: false, languageId });

export const upSellingKey = ({ id }: MenuItemView) => `up-selling-${id}`;

const toggleDish =
  (item: MenuItemView): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const languageId = selectLanguageId(getState());
    const entry = selectCartItems(getState())[cartKeyOf(item.id)];
    const unit = unitWithDefaults(item, languageId);
    const chosen = chosenPart(entry, unit.customizations);
    if (!chosen) return dispatch(addToCart(cartItemOf(unit, languageId)));
    const { customization, customizationIndex } = chosen;
    const itemToRemove = {
      ...unit,
      customizations: customization && entry?.customizations,
      amount: customization?.addon_information?.total_price_with_addon,
    };
    return dispatch(removeUpsellingItem({ itemToRemove, customizationIndex }));
  };

/** A tap on a suggested dish adds it to the cart, or removes it if it is already there. */
export const onChoiceSelection =
  (item: MenuItemView): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      whileCartIsBusy(upSellingKey(item), async () => {
        await dispatch(toggleDish(item));
        await dispatch(sendLocalCartToServer('UpSellingItemCard'));
      }),
    );
