import { delay } from 'es-toolkit/promise/delay';
import { DELIVERY_MODE, PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { setSelectedDeliveryOption } from '@/store/setters/application';
import { clearDeliveryAddress } from '@/store/setters/location';
import { toggleTakeAwayInfoModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

/** Changes the cart's ordering mode. `sendCart` then has the server update the prices. */
export const changeDeliveryConfig =
  (tab: OrderingModeTab, sendCart: () => Promise<void>): AppThunk<Promise<void>> =>
  (dispatch) => {
    const whileValidating = (work: () => Promise<void>) => dispatch(whileCartIsBusy('VALIDATING_CART', work));
    return whileValidating(async () => {
      // Render the skeleton first.
      await delay(0);
      dispatch(setSelectedDeliveryOption(tab.internalName));
      if (tab.internalName !== DELIVERY_MODE) dispatch(clearDeliveryAddress());
      if (tab.internalName === PICK_UP_MODE) {
        const functionToUpdateCart = () => whileValidating(sendCart);
        const isNoticeOpen = dispatch(
          toggleTakeAwayInfoModal({ isVisible: true, isUpdateCart: true, functionToUpdateCart }),
        );
        // The notice's buttons send the cart, because the guest may still change their mind there. Until then the cart
        // isn't busy, so that the guest can also leave.
        if (isNoticeOpen) return;
      }
      await sendCart();
    });
  };
