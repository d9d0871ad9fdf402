import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDeliveryAddress } from '@/store/setters/location';
import { toggleCartUpdateModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

/** Empties the cart on the phone; the next dish starts a new one. */
export const clearLocalCart = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('CLEAR_CART_STATE'));
  dispatch(clearDeliveryAddress());
  dispatch(toggleCartUpdateModal({ isVisible: false, itemIdToUpdate: '' }));
};
