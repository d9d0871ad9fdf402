import type { ServerId } from '@/constants/records/values';
import { logPaymentInfoEvent } from '@/engage/actions/analyticsEvents';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

interface Choice {
  paymentMethodId: ServerId | null;
  payment_type?: string;
}

/** A `paymentMethodId` of `null` clears the selection. */
export const setSelectedPaymentOption =
  ({ paymentMethodId, payment_type = '' }: Choice): AppThunk =>
  (dispatch, getState) => {
    dispatch(actionDispatcher('SET_SELECTED_PAYMENT_OPTION', paymentMethodId));
    if (paymentMethodId) void logPaymentInfoEvent({ success: true, payment_type, cartState: getState().cartState });
  };
