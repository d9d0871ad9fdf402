import { omit } from 'es-toolkit/object/omit';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

/** Drops the way that was drawn for an order's rider. */
export const clearRiderLocation =
  ({ orderId }: { orderId: ServerId }): AppThunk =>
  (dispatch, getState) => {
    const { riderPath } = getState().orderState;
    if (orderId in riderPath) dispatch(actionDispatcher('SET_RIDER_PATH', omit(riderPath, [orderId])));
  };
