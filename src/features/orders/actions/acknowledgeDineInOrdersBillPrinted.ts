import { appPatchRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { ApiResult } from '@/api/results';
import { resetDineInTableState } from '@/features/dine-in/actions/resetDineInTableState';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedOutlet, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/** Ends the table's session. Call this once everything is served and paid. Rejects if the request fails. */
export const acknowledgeDineInOrdersBillPrinted = (): AppThunk<Promise<ApiResult>> => async (dispatch, getState) => {
  const outlet = selectSelectedOutlet(getState()) ?? undefined;
  const table = selectTableDetail(getState());
  const amount = getState().orderState.dineInPrepaidAmount;
  const fail = () => dispatch(actionDispatcher('DINE_IN_ORDERS_BILL_PRINTED_ACKNOWLEDGEMENT_ERROR'));

  dispatch(actionDispatcher('DINE_IN_ORDERS_BILL_PRINTED_ACKNOWLEDGEMENT_START'));
  const result = await appPatchRequest(ApiEndpoints.acknowledgement_for_dine_in_orders_bill_printed_status(), {
    table_id: table?.id,
    session_id: table?.current_session?.id ?? null,
  });
  if (!result.success) {
    const refusal = result.error?.data;
    if (refusal)
      showAppAlert({
        title: label('settlement_error', 'settlement_error'),
        message: refusal.message,
        onPressOk: fail,
      });
    else fail();
    throw result;
  }

  dispatch(actionDispatcher('DINE_IN_ORDERS_BILL_PRINTED_ACKNOWLEDGEMENT_COMPLETE'));
  dispatch(actionDispatcher('SET_PAYMENT_DETAIL', { outlet, amount, discount: 0, isDineInTableClearance: true }));
  await dispatch(resetDineInTableState('acknowledgeDineInOrdersBillPrinted'));
  dispatch(actionDispatcher('UPDATE_CURRENT_USERS_DINE_ORDERS', {}));
  return result;
};
