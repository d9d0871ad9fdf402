import type { ServerId } from '@/constants/records/values';
import { addToCart } from '@/features/cart/actions/addToCart';
import { updateCartItemCustomisations } from '@/features/cart/actions/updateCartItemCustomisations';
import { startBogoPair, startPair } from '@/features/menu/actions/startPair';
import { pendingCategoryOf } from '@/features/menu/rules/addDecision';
import { cartItemOf } from '@/features/menu/rules/pricedItem';
import { selectIsBogoCategory } from '@/features/menu/rules/selectIsBogoCategory';
import { setCoupledOfferItems, setShowAddedWithAnimation } from '@/store/setters/modals';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { ItemModals } from '@/store/slices/modals/itemModals';
import type { AppThunk } from '@/store/thunk';
import type { Customisation } from '../rules/customisation';
import { customisedItem } from '../rules/customisedItem';

const topCategoryOf = ({ category }: Pick<Customisation['item'], 'category'>) =>
  category?.parent_id || category?.category_id;

const isKnownAs = (one: ServerId | null | undefined, other: ServerId | null | undefined) =>
  Boolean(one && other) && String(one) === String(other);

/** Whether the dish is the one that a pair still waits for. */
const completesPair = (pair: ItemModals['coupledOfferItems'], item: Customisation['item']) => {
  const first = pair?.coupled_item1;
  if (!first) return false;
  const [own, pending] = [topCategoryOf(item), pendingCategoryOf(pair)];
  return (
    isKnownAs(topCategoryOf(first), own) || isKnownAs(pending, own) || isKnownAs(pending, item.category?.category_id)
  );
};

/** Puts what the sheet holds where it belongs: into its line of the cart, into a pair that an offer wants, or into the cart. */
export const addCustomisedItem =
  (customisation: Customisation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    // A second tap may come before the sheet has begun to move.
    if (!state.uiModalsState.isShowCustomizationModal) return;
    const { item, selectedVariant } = customisation;
    const languageId = selectLanguageId(state);
    const record = customisedItem(customisation, { isMember: selectIsClubMember(state), languageId });

    if (item.isCartItemUpdate) {
      const { isPromotionalUpdate, childCustomizationIndex, childId, customizationIndex, isChildItem } = item;
      const line = { isPromotionalUpdate, childCustomizationIndex, childId, customizationIndex, isChildItem };
      await dispatch(updateCartItemCustomisations({ item: record, ...line, itemId: item.itemId ?? '' }));
      return;
    }

    const isBogoCategory = selectIsBogoCategory(state, topCategoryOf(item));
    const secondaryCategoryId = item.secondary_category_id || selectedVariant?.secondary_category_id;
    if (completesPair(selectCoupledOfferItems(state), item)) {
      dispatch(setCoupledOfferItems(record));
      if (isBogoCategory) dispatch(setShowAddedWithAnimation(true));
    } else if (!secondaryCategoryId) await dispatch(addToCart(cartItemOf(record, languageId)));
    else if (isBogoCategory) dispatch(startBogoPair(record));
    else await dispatch(startPair(record, secondaryCategoryId));
  };
