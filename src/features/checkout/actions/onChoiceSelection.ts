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
import { chosenPart } from '../rules/upselling';

/** One unit with the choices that its sheet would open with. Members get their price with the server's answer. */
export const usualUnit = (item: MenuItemView, languageId: number) =>
  customisedItem(startCustomisation(item, languageId), { isMember: false, languageId });

export const upSellingKey = ({ id }: MenuItemView) => `up-selling-${id}`;

const change =
  (item: MenuItemView): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const languageId = selectLanguageId(getState());
    const entry = selectCartItems(getState())[cartKeyOf(item.id)];
    const unit = usualUnit(item, languageId);
    const chosen = chosenPart(entry, unit.customizations);
    if (!chosen) return dispatch(addToCart(cartItemOf(unit, languageId)));
    const { customizationIndex } = chosen;
    const customizations = customizationIndex === undefined ? undefined : entry?.customizations;
    const amount = customizations?.[customizationIndex ?? 0]?.addon_information?.total_price_with_addon;
    return dispatch(removeUpsellingItem({ itemToRemove: { ...unit, customizations, amount }, customizationIndex }));
  };

/** A tap on an addition puts it into the cart, or takes it out again. */
export const onChoiceSelection =
  (item: MenuItemView): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      whileCartIsBusy(upSellingKey(item), async () => {
        await dispatch(change(item));
        await dispatch(sendLocalCartToServer('UpSellingItemCard'));
      }),
    );
