import { delay } from 'es-toolkit/promise/delay';
import { DELIVERY_MODE, PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { setSelectedDeliveryOption } from '@/store/setters/application';
import { clearDeliveryAddress } from '@/store/setters/location';
import { toggleTakeAwayInfoModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

/** Moves the cart to another ordering mode. `sendCart` has it priced anew. */
export const changeDeliveryConfig =
  (tab: OrderingModeTab, sendCart: () => Promise<void>): AppThunk<Promise<void>> =>
  (dispatch) => {
    const whileValidating = (work: () => Promise<void>) => dispatch(whileCartIsBusy('VALIDATING_CART', work));
    return whileValidating(async () => {
      // The wait is drawn first.
      await delay(0);
      dispatch(setSelectedDeliveryOption(tab.internalName));
      if (tab.internalName !== DELIVERY_MODE) dispatch(clearDeliveryAddress());
      const notice = { isVisible: true, isUpdateCart: true, functionToUpdateCart: () => whileValidating(sendCart) };
      // With the notice open, its buttons send the cart: the guest may change their mind there. Until then nobody waits,
      // and a link may lead away from it.
      const isAsking = tab.internalName === PICK_UP_MODE && dispatch(toggleTakeAwayInfoModal(notice));
      if (!isAsking) await sendCart();
    });
  };
