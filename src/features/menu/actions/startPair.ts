import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { topCategoryOf } from '@/constants/topCategoryOf';
import { addToCart } from '@/features/cart/actions/addToCart';
import { navigationRef } from '@/shell/navigationRef';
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
import { pendingCategoryOf } from '../rules/addDecision';
import { isAvailableNow } from '../rules/byAvailability';
import { checkIsCategoryAvailableInMenu } from '../rules/checkIsCategoryAvailableInMenu';
import { cartItemOf } from '../rules/pricedItem';
import { currentMenuView } from '../selectors/currentMenuView';
import { selectIsBogoDish } from '../selectors/selectIsBogoDish';
import { setActiveCategoryId } from './setActiveCategoryId';

export const openCategoryScreen = () => {
  if (navigationRef.isReady()) navigationRef.navigate('category-detail-screen', undefined, { pop: true });
};

/**
 * Shows the category to which a dish belongs. One that is open already stays: opened anew, it would start at its top. The
 * outlet to which a guest has moved meanwhile may lack it.
 */
export const openCategoryOf =
  ({ category }: PricedItem): AppThunk =>
  (dispatch, getState) => {
    const activeCategoryId = topCategoryOf(category);
    if (!activeCategoryId || isSameId(activeCategoryId, selectActiveCategoryId(getState()))) return;
    const { menuCategoryList: categoryMenu } = getState().categoriesState;
    if (!checkIsCategoryAvailableInMenu({ categoryMenu, activeCategoryId })) return;
    void dispatch(setActiveCategoryId(activeCategoryId, true));
  };

const hasDishesOnSale = (state: RootState, categoryId: ServerId) => {
  const { categoryItems = [], subCategoryItems = [] } =
    currentMenuView(state)?.detailOf({ category_id: categoryId }) ?? {};
  return [...categoryItems, ...subCategoryItems.flatMap(({ items }) => items)].some(isAvailableNow);
};

/**
 * Begins the pair in which a dish is sold: takes the guest to the category from which the second one comes, with the sheet
 * that waits for it. In "buy one, get one" that is the dish's own. Where none can be had now, the dish comes alone.
 */
export const startPair =
  (item: PricedItem): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const partnerCategoryId = pendingCategoryOf({ coupled_item1: item });
    if (!partnerCategoryId || !hasDishesOnSale(state, partnerCategoryId)) {
      return dispatch(addToCart(cartItemOf(item, selectLanguageId(state))));
    }
    const isBogo = selectIsBogoDish(state, item);
    dispatch(resetCoupledOfferItems());
    dispatch(setCoupledOfferItems(item));
    // Nothing else takes back what an earlier pair has set.
    dispatch(setIsBogoOfferApplidInCoupledModal(isBogo));
    if (isBogo) {
      dispatch(openCategoryOf(item));
      dispatch(setShowAddedWithAnimation(true));
    } else {
      await dispatch(setActiveCategoryId(partnerCategoryId, true));
      // A category that is lost has ended the pair.
      if (!selectCoupledOfferItems(getState())) return;
      openCategoryScreen();
    }
    dispatch(toggleCoupledOfferModal(true));
  };
