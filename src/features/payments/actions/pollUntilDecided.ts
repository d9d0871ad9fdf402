import { report } from '@/api/report';
import { TransactionStatusRef } from '@/shell/sharedRefs';
import { waitWhile } from '@/shell/waitWhile';
import type { Payment } from '@/store/slices/ledgerState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { askToLogInIfExpired } from './askToLogInIfExpired';

const interval = 3000;

/**
 * Calls `query` at once and then every three seconds, until `onReply` returns true or the guest leaves the payment. If
 * the login has expired, the guest has to log in again. `knownReply` is a response that the caller already has, and
 * replaces the first query.
 */
export const pollUntilDecided =
  <Reply extends object>(
    payment: Payment,
    query: () => Promise<Reply>,
    onReply: (reply: Reply) => boolean,
    knownReply?: Reply,
  ): AppThunk =>
  (dispatch, getState) => {
    let isDecided = false;
    let isQuerying = false;
    let latestReply: Reply | undefined;

    const handle = async (reply: Reply) => {
      latestReply = reply;
      // Polling continues while the page is open, so a newer response may have replaced this one.
      const isOutdated = () => isDecided || reply !== latestReply || !isCurrentPayment(getState(), payment);
      // The gateway's page may show a receipt, so first wait until the guest has closed it.
      await dispatch(waitWhile(({ uiModalsState }) => !isOutdated() && uiModalsState.isShowPaymentWebViewModal));
      if (isOutdated()) return;
      isDecided = onReply(reply);
      if (isDecided) clearInterval(timer);
      else if (!selectIsLoggedIn(getState())) await dispatch(askToLogInIfExpired());
    };
    const poll = async () => {
      if (!isCurrentPayment(getState(), payment)) return clearInterval(timer);
      // Another request would cancel the one that is still running.
      if (isQuerying) return;
      isQuerying = true;
      const reply = await query().finally(() => {
        isQuerying = false;
      });
      await handle(reply);
    };
    const reportError = (error: unknown) => report('paymentCheck', error);
    const timer = setInterval(() => void poll().catch(reportError), interval);
    TransactionStatusRef.current = timer;
    void (knownReply ? handle(knownReply) : poll()).catch(reportError);
  };
