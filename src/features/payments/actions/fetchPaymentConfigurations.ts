import { type ApiFailure, appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { AvailablePayment, PaymentOptions } from '@/constants/records/payment';
import { actionDispatcher } from '@/store/actionDispatcher';
import {
  selectKeyToOrderIn,
  selectModeToOrderIn,
  selectOutletId,
  selectSelectedOutlet,
} from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { flowOf, flows } from '../rules/flows';
import { hasOptions, optionList } from '../rules/optionList';

/**
 * The server wants a mode, whatever is paid for. The tab that stands for the bill payment is none of them: a real one
 * takes its place, if need be one that has no tab.
 */
const orderingModeId = (state: RootState) =>
  selectModeToOrderIn(state)?.orderingModeId ??
  selectSelectedOutlet(state)?.ordering_modes?.[0]?.restaurant_ordering_mode_id;

/** A link may lead to the ways to pay before the app knows its outlet: there is nobody to ask yet. */
const noOutlet: ApiFailure = { success: false, msg: '', isNetworkError: true };

/** Loads the outlet's payment methods for what is being paid. Rejects with the `error` when that fails. */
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
      // By now something else may be about to be paid: methods that can only pay for the cart must not stay for it.
      notOffered: flows[flowOf(getState().paymentState)].notOffered,
      modeKey: selectKeyToOrderIn(state),
      modeKind: selectModeToOrderIn(state)?.restaurantOrderingMode,
    });
    dispatch(actionDispatcher('FETCH_OUTLET_PAYMENT_CONFIGURATION_COMPLETE', options));
    return { success: options };
  };

/** The same where they are not there yet. */
export const loadMissingOptions = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!hasOptions(getState().paymentState.paymentOptions)) await dispatch(fetchPaymentConfigurations());
};
