import { resetCoupledOfferItems, setShowAddedWithAnimation, toggleCoupledOfferModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

/** Nothing waits for a second dish any more. An "Added" that went on would lead a guest out of the search. */
export const forgetPair = (): AppThunk => (dispatch) => {
  dispatch(resetCoupledOfferItems());
  dispatch(toggleCoupledOfferModal(false));
  dispatch(setShowAddedWithAnimation(false));
};
