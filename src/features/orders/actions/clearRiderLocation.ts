import { omit } from 'es-toolkit/object/omit';
import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

/** Clears only the rider's route. Their position is part of the order. */
export const clearRiderLocation =
  ({ orderId }: { orderId: ServerId }): AppThunk =>
  (dispatch, getState) => {
    const { riderPath } = getState().orderState;
    if (orderId in riderPath) dispatch(actionDispatcher('SET_RIDER_PATH', omit(riderPath, [orderId])));
  };
