import { FINE_DINE } from '@/constants/appConstants';
import type { RestaurantOrderingMode } from '@/constants/records/outlet';
import { isInFront, navigationOnOrderCreation } from '@/shell/navigationRef';
import type { AppThunk } from '@/store/thunk';
import { dropPayment } from './leavePayment';

/**
 * After an order was placed: ends the payment and opens the order, with home behind it. `service` is what it was ordered for.
 * A link may have led the guest home meanwhile, to a table say: they see the order there, and stay.
 */
export const showPlacedOrder =
  (service: RestaurantOrderingMode | undefined): AppThunk =>
  (dispatch) => {
    dispatch(dropPayment());
    if (isInFront('home')) return;
    const destinationScreen = service === FINE_DINE ? 'dine-in-orders-screen' : 'order-placed-screen';
    navigationOnOrderCreation({ destinationScreen });
  };
