import { newestRun } from '@/api/newestRun';
import { report } from '@/api/report';
import { shareRun } from '@/api/shareRun';
import { TransactionStatusRef } from '@/shell/sharedRefs';
import { waitWhile } from '@/shell/waitWhile';
import type { Payment } from '@/store/slices/ledgerState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { askToLogInIfExpired } from './askToLogInIfExpired';

const interval = 3000;

/**
 * Calls `ask` at once and then every three seconds, until `judge` returns true or the guest leaves the payment. Waits
 * for each response, because another request would cancel the first. If the login has expired, the guest has to log in
 * again. `knownReply` is a response that the caller already has, and replaces the first request.
 */
export const pollUntilDecided =
  <Reply>(
    payment: Payment,
    ask: () => Promise<Reply>,
    judge: (reply: Reply) => boolean,
    knownReply?: Reply,
  ): AppThunk =>
  (dispatch, getState) => {
    let hasEnded = false;
    let nextReply = knownReply;
    const request = shareRun<Reply>();
    const startWait = newestRun();
    const end = () => {
      hasEnded = true;
      clearInterval(timer);
    };
    const tick = async () => {
      if (!isCurrentPayment(getState(), payment)) return end();
      if (request.isRunning()) return;
      const reply = nextReply ?? (await request.join(ask));
      nextReply = undefined;
      // Wait until the guest has closed the gateway's page, which may show a receipt. Only the newest response waits.
      const isNewest = startWait();
      await dispatch(waitWhile(({ uiModalsState }) => isNewest() && uiModalsState.isShowPaymentWebViewModal));
      if (hasEnded || !isNewest() || !isCurrentPayment(getState(), payment)) return;
      if (judge(reply)) end();
      else if (!selectIsLoggedIn(getState())) await dispatch(askToLogInIfExpired());
    };
    const run = () => void tick().catch((error) => report('paymentCheck', error));
    const timer = setInterval(run, interval);
    TransactionStatusRef.current = timer;
    run();
  };
