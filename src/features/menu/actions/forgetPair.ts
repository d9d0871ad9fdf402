import { resetCoupledOfferItems, setShowAddedWithAnimation, toggleCoupledOfferModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

/**
 * Clears the pair that the guest is choosing. Hides "Added" as well, because its timer would open the category screen
 * from the search.
 */
export const forgetPair = (): AppThunk => (dispatch) => {
  dispatch(resetCoupledOfferItems());
  dispatch(toggleCoupledOfferModal(false));
  dispatch(setShowAddedWithAnimation(false));
};
