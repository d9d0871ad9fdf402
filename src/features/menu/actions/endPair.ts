import { isSameId } from '@/constants/serverValues';
import { resetCoupledOfferItems, toggleCoupledOfferModal } from '@/store/setters/modals';
import { selectActiveCategoryId } from '@/store/slices/categoriesState';
import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';
import { topCategoryOf } from '../rules/addDecision';
import { setActiveCategoryId } from './setActiveCategoryId';

/** Whether it became complete or not: the category from which the pair began is open again. */
export const endPair = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const categoryId = topCategoryOf(selectCoupledOfferItems(getState())?.coupled_item1.category);
  // Opened anew, a category would start at its top.
  if (categoryId && !isSameId(categoryId, selectActiveCategoryId(getState()))) {
    void dispatch(setActiveCategoryId(categoryId));
  }
  dispatch(resetCoupledOfferItems());
  dispatch(toggleCoupledOfferModal(false));
};
