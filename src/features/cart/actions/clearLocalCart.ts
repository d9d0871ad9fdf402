import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDeliveryAddress } from '@/store/setters/location';
import { toggleCartUpdateModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

/** Empties the cart on the phone and clears its delivery address. The next dish starts a new cart. */
export const clearLocalCart = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('CLEAR_CART_STATE'));
  dispatch(clearDeliveryAddress());
  dispatch(toggleCartUpdateModal({ isVisible: false, itemIdToUpdate: '' }));
};
