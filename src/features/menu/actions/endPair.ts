import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';
import { forgetPair } from './forgetPair';
import { openCategoryOf } from './startPair';

/** Whether it became complete or not: the category from which the pair began is open again. */
export const endPair = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const pair = selectCoupledOfferItems(getState());
  if (pair) dispatch(openCategoryOf(pair.coupled_item1));
  dispatch(forgetPair());
};
