import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';
import { openCategoryOf } from './addOrStartPair';
import { forgetPair } from './forgetPair';

/** Clears the pair, complete or not, and reopens the category of its first dish. */
export const forgetPairAndReopenCategory = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const pair = selectCoupledOfferItems(getState());
  if (pair) dispatch(openCategoryOf(pair.coupled_item1));
  dispatch(forgetPair());
};
