import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { topCategoryIdOf } from '@/constants/topCategoryIdOf';
import { addToCart } from '@/features/cart/actions/addToCart';
import {
  resetCoupledOfferItems,
  setCoupledOfferItems,
  setIsBogoOfferApplidInCoupledModal,
  setShowAddedWithAnimation,
  toggleCoupledOfferModal,
} from '@/store/setters/modals';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectActiveCategoryId } from '@/store/slices/categoriesState';
import type { PricedItem } from '@/store/slices/modals/itemModals';
import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { partnerCategoryIdOf } from '../rules/addDecision';
import { isAvailableNow } from '../rules/byAvailability';
import { checkIsCategoryAvailableInMenu } from '../rules/checkIsCategoryAvailableInMenu';
import { cartItemOf } from '../rules/pricedItem';
import { currentMenuView } from '../selectors/currentMenuView';
import { selectIsBogoDish } from '../selectors/selectIsBogoDish';
import { openCategoryScreen } from './categoryScreen';
import { setActiveCategoryId } from './setActiveCategoryId';

/** Looks for categories in the whole menu, because those of a pair may be hidden. */
const searchInMenu = true;

/**
 * Opens a dish's category, if the current outlet has that category. Does nothing if the category is already open,
 * because opening it again would scroll to its top.
 */
export const openCategoryOf =
  ({ category }: PricedItem): AppThunk =>
  (dispatch, getState) => {
    const activeCategoryId = topCategoryIdOf(category);
    if (!activeCategoryId || isSameId(activeCategoryId, selectActiveCategoryId(getState()))) return;
    const { menuCategoryList: categoryMenu } = getState().categoriesState;
    if (!checkIsCategoryAvailableInMenu({ categoryMenu, activeCategoryId })) return;
    void dispatch(setActiveCategoryId(activeCategoryId, searchInMenu));
  };

const hasAvailableDishes = (state: RootState, categoryId: ServerId) => {
  const category = currentMenuView(state)?.detailOf({ category_id: categoryId });
  if (!category) return false;
  const dishesInSections = category.subCategoryItems.flatMap(({ items }) => items);
  return [...category.categoryItems, ...dishesInSections].some(isAvailableNow);
};

/**
 * Starts a pair with this dish: opens the sheet that shows the pair, and the category of the second dish. For "buy one,
 * get one", that is the dish's own category. If no second dish is available now, adds this one alone.
 */
export const addOrStartPair =
  (item: PricedItem): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const partnerCategoryId = partnerCategoryIdOf({ coupled_item1: item });
    if (!partnerCategoryId || !hasAvailableDishes(state, partnerCategoryId)) {
      return dispatch(addToCart(cartItemOf(item, selectLanguageId(state))));
    }
    const isBogo = selectIsBogoDish(state, item);
    dispatch(resetCoupledOfferItems());
    dispatch(setCoupledOfferItems(item));
    // Set this for every pair, because it isn't reset when a pair ends.
    dispatch(setIsBogoOfferApplidInCoupledModal(isBogo));
    if (isBogo) {
      // The second dish is in the same category, so the guest first sees "Added" on the dish they have pressed. In the
      // search, `useAddedBadgeTimer` then opens the category's screen.
      dispatch(openCategoryOf(item));
      dispatch(setShowAddedWithAnimation(true));
    } else {
      // The second dish is in another category, so take the guest there at once.
      await dispatch(setActiveCategoryId(partnerCategoryId, searchInMenu));
      // Don't open the sheet if the pair has been cleared in the meantime.
      if (!selectCoupledOfferItems(getState())) return;
      openCategoryScreen();
    }
    dispatch(toggleCoupledOfferModal(true));
  };
