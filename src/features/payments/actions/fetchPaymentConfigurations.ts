import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { ApiFailure } from '@/api/results';
import type { AvailablePayment, PaymentOptions } from '@/constants/records/payment';
import { actionDispatcher } from '@/store/actionDispatcher';
import {
  selectModeKeyToOrderIn,
  selectModeToOrderIn,
  selectOutletId,
  selectSelectedOutlet,
} from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { flowOf, flows } from '../rules/flows';
import { hasOptions, optionList } from '../rules/optionList';

/**
 * The server requires an ordering mode if the outlet has any. The tab for bill payments has none, so if there is no
 * other tab, this sends the outlet's first mode.
 */
const orderingModeId = (state: RootState) =>
  selectModeToOrderIn(state)?.orderingModeId ??
  selectSelectedOutlet(state)?.ordering_modes?.[0]?.restaurant_ordering_mode_id;

/** Used instead of a response if a link opens the payment methods before the outlet is known. */
const noOutlet: ApiFailure = { success: false, msg: '', isNetworkError: true };

/** Loads the outlet's payment methods for the current purchase. Rejects with `{ error }` if that fails. */
export const fetchPaymentConfigurations =
  (): AppThunk<Promise<{ success: PaymentOptions }>> => async (dispatch, getState) => {
    const state = getState();
    dispatch(actionDispatcher('FETCH_OUTLET_PAYMENT_CONFIGURATION_START'));
    const outletId = selectOutletId(state);
    const result = outletId
      ? await appGetRequest<{ available_payments?: AvailablePayment[] }>(
          ApiEndpoints.fetch_outlet_payment_configurations(outletId),
          { cart_id: state.cartState.cartId, ordering_mode_id: orderingModeId(state) },
        )
      : noOutlet;
    if (!result.success) {
      dispatch(actionDispatcher('FETCH_OUTLET_PAYMENT_CONFIGURATION_ERROR'));
      return Promise.reject({ error: result });
    }
    const options = optionList(result.data.available_payments ?? [], {
      // Use the ordering mode from before the request, because the response is for that one.
      modeKey: selectModeKeyToOrderIn(state),
      modeKind: selectModeToOrderIn(state)?.restaurantOrderingMode,
      // Read the state again, because the guest may have started to pay for something else during the request.
      notOffered: flows[flowOf(getState().paymentState)].notOffered,
    });
    dispatch(actionDispatcher('FETCH_OUTLET_PAYMENT_CONFIGURATION_COMPLETE', options));
    return { success: options };
  };

/** Fetches the payment options unless they are already loaded. */
export const loadMissingOptions = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!hasOptions(getState().paymentState.paymentOptions)) await dispatch(fetchPaymentConfigurations());
};
