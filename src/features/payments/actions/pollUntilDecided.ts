import { report } from '@/api/report';
import { TransactionStatusRef } from '@/shell/sharedRefs';
import { waitWhile } from '@/shell/waitWhile';
import type { Payment } from '@/store/slices/ledgerState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { askToLogInIfExpired } from './askToLogInIfExpired';

const interval = 3000;

interface PollOptions<Reply> {
  query: () => Promise<Reply>;
  /** Returns true if the response decides the payment, which ends the polling. */
  onReply: (reply: Reply) => boolean;
  /** A response that the caller already has. Replaces the first query. */
  knownReply?: Reply;
}

/**
 * Calls `query` at once and then every three seconds, until the payment is decided or the guest leaves it.
 *
 * While the gateway's page is open, for example to show a receipt, polling continues, but `onReply` isn't called. It
 * gets the latest response when the guest closes the page.
 */
export const pollUntilDecided =
  <Reply extends object>(payment: Payment, { query, onReply, knownReply }: PollOptions<Reply>): AppThunk =>
  (dispatch, getState) => {
    let isDecided = false;
    let isQuerying = false;
    /** The latest response, while it waits for the page to close. */
    let waitingReply: Reply | undefined;
    const isOver = () => isDecided || !isCurrentPayment(getState(), payment);

    const handleReply = async (reply: Reply) => {
      const isAnotherWaiting = waitingReply !== undefined;
      waitingReply = reply;
      // An earlier call is already waiting for the page to close. It then uses this response instead of its own.
      if (isAnotherWaiting) return;
      await dispatch(waitWhile(({ uiModalsState }) => uiModalsState.isShowPaymentWebViewModal && !isOver()));
      if (isOver()) return;
      const latestReply = waitingReply;
      waitingReply = undefined;
      isDecided = onReply(latestReply);
      // If the login has expired, the guest has to log in again.
      if (!isDecided && !selectIsLoggedIn(getState())) await dispatch(askToLogInIfExpired());
    };

    const poll = async () => {
      if (isOver()) return clearInterval(timer);
      // Another request would cancel the one that is still running.
      if (isQuerying) return;
      isQuerying = true;
      const reply = await query().finally(() => {
        isQuerying = false;
      });
      await handleReply(reply);
    };

    const reportError = (error: unknown) => report('paymentCheck', error);
    const timer = setInterval(() => void poll().catch(reportError), interval);
    // Lets `clearCurrentPayment` stop the polling.
    TransactionStatusRef.current = timer;
    void (knownReply ? handleReply(knownReply) : poll()).catch(reportError);
  };
