import { FINE_DINE } from '@/constants/appConstants';
import type { RestaurantOrderingMode } from '@/constants/records/outlet';
import { isInFront, navigationOnOrderCreation } from '@/shell/navigationRef';
import type { AppThunk } from '@/store/thunk';
import { clearCurrentPayment } from './leavePayment';

/**
 * Ends the payment and opens the new order, with home behind it. If a link has already taken the guest to home, they
 * stay there, because home shows the order, too.
 */
export const showPlacedOrder =
  (service: RestaurantOrderingMode | undefined): AppThunk =>
  (dispatch) => {
    dispatch(clearCurrentPayment());
    if (isInFront('home')) return;
    const destinationScreen = service === FINE_DINE ? 'dine-in-orders-screen' : 'order-placed-screen';
    navigationOnOrderCreation({ destinationScreen });
  };
