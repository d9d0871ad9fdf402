import { isRefusal } from '@/api/answers';
import type { ApiResult } from '@/api/results';
import { serverNow } from '@/platform/serverClock';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { markPayment } from './markPayment';

/**
 * Sends a charge that may go through without the guest's approval. Records when the request has ended, even if the
 * guest has left, because the charge may still reach the server until then.
 */
export const chargeWithoutApproval =
  <Reply>(
    started: Payment,
    send: (payment: Payment) => Promise<ApiResult<Reply>>,
  ): AppThunk<{ payment: Payment; reply: Promise<ApiResult<Reply>> }> =>
  (dispatch) => {
    const payment = dispatch(markPayment(started, { money: 'asked for', isUnasked: true, endedAt: null }));
    const reply = send(payment).then((result) => {
      dispatch(markPayment(payment, { endedAt: serverNow(), ...(isRefusal(result) && { money: 'settled' }) }));
      return result;
    });
    return { payment, reply };
  };
