import { PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { closeBusyOverlay } from '@/features/cart/actions/clearLocalCart';
import { setSelectedDeliveryOption } from '@/store/setters/application';
import { setDeliveryAddress, setIsSetToSetDeliveryAddress } from '@/store/setters/location';
import { toggleCartUpdateModal, toggleTakeAwayInfoModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

/** Moves the cart to another ordering mode. `sendCart` has it priced anew, and ends the wait of the press. */
export const changeDeliveryConfig =
  (tab: OrderingModeTab, sendCart: () => Promise<void>): AppThunk =>
  (dispatch) => {
    dispatch(setSelectedDeliveryOption(tab.internalName));
    const send = () => {
      dispatch(toggleCartUpdateModal({ isVisible: true, itemIdToUpdate: 'VALIDATING_CART' }));
      return sendCart();
    };
    const notice = { isVisible: true, isUpdateCart: true, functionToUpdateCart: send };
    // With the notice open, its buttons send the cart: the guest may change their mind there. Until then nobody waits, and
    // a link may lead away from it.
    const isAsking = tab.internalName === PICK_UP_MODE && dispatch(toggleTakeAwayInfoModal(notice));
    if (isAsking) dispatch(closeBusyOverlay());
    else void sendCart();
    dispatch(setIsSetToSetDeliveryAddress(false));
    dispatch(setDeliveryAddress(null));
  };
