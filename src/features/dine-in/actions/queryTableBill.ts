import { isReliableReply } from '@/api/answers';
import type { DineInSessionDetails } from '@/constants/records/order';
import { queryWholeSession } from '@/features/orders/actions/querySession';
import type { AppThunk } from '@/store/thunk';

/**
 * Resolves to the bill of the guest's table with all of its orders, or to `null` if the session is over. Resolves to
 * `undefined` if the server didn't answer or the guest's login has expired.
 */
export const queryTableBill = (): AppThunk<Promise<DineInSessionDetails | null | undefined>> => async (dispatch) => {
  const reply = await dispatch(queryWholeSession());
  return isReliableReply(reply) ? (reply.data?.session_details ?? null) : undefined;
};
