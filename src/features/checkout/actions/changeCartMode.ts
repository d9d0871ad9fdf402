import { PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { setSelectedDeliveryOption } from '@/store/setters/application';
import { setDeliveryAddress, setIsSetToSetDeliveryAddress } from '@/store/setters/location';
import { toggleTakeAwayInfoModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

/** Moves the cart to another ordering mode. `sendCart` has it priced anew, and ends the wait of the press. */
export const changeDeliveryConfig =
  (tab: OrderingModeTab, sendCart: () => Promise<void>): AppThunk =>
  (dispatch) => {
    dispatch(setSelectedDeliveryOption(tab.internalName));
    const notice = { isVisible: true, isUpdateCart: true, functionToUpdateCart: sendCart };
    // With the notice open, its buttons send the cart: the guest may change their mind there.
    const isAsking = tab.internalName === PICK_UP_MODE && dispatch(toggleTakeAwayInfoModal(notice));
    if (!isAsking) void sendCart();
    dispatch(setIsSetToSetDeliveryAddress(false));
    dispatch(setDeliveryAddress(null));
  };
