import type { DineInSessionDetails } from '@/constants/records/order';
import { queryWholeSession } from '@/features/orders/actions/querySession';
import { hasAnswered } from '@/features/payments/rules/hasAnswered';
import type { AppThunk } from '@/store/thunk';

/** The bill of the guest's table as it is now, with all of its orders: null once the session is over, nothing without an answer. */
export const queryTableBill = (): AppThunk<Promise<DineInSessionDetails | null | undefined>> => async (dispatch) => {
  const reply = await dispatch(queryWholeSession());
  return hasAnswered(reply) ? (reply.data?.session_details ?? null) : undefined;
};
