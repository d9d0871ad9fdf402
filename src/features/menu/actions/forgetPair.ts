import { resetCoupledOfferItems, setShowAddedWithAnimation, toggleCoupledOfferModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

/**
 * Clears the pair that the guest is choosing. Also hides "Added", because on the search screen its timer would open the
 * category screen.
 */
export const forgetPair = (): AppThunk => (dispatch) => {
  dispatch(resetCoupledOfferItems());
  dispatch(toggleCoupledOfferModal(false));
  dispatch(setShowAddedWithAnimation(false));
};
