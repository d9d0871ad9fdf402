import { FINE_DINE } from '@/constants/appConstants';
import { navigationOnOrderCreation } from '@/shell/navigationRef';
import { clearCheckOrderStatusState } from '@/store/setters/orders';
import { clearPaymentState } from '@/store/setters/payments';
import { selectModeToOrderIn } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/** After an order was placed: ends the payment and opens the order, with home behind it. */
export const showPlacedOrder = (): AppThunk => (dispatch, getState) => {
  const isFineDine = selectModeToOrderIn(getState())?.restaurantOrderingMode === FINE_DINE;
  dispatch(clearPaymentState());
  dispatch(clearCheckOrderStatusState());
  navigationOnOrderCreation({ destinationScreen: isFineDine ? 'dine-in-orders-screen' : 'order-placed-screen' });
};
