import { newestRun } from '@/api/newestRun';
import { report } from '@/api/report';
import { shareRun } from '@/api/shareRun';
import { TransactionStatusRef } from '@/shell/sharedRefs';
import { waitWhile } from '@/shell/waitWhile';
import type { Payment } from '@/store/slices/ledgerState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isCurrentPayment } from '../selectors/paymentInProgress';
import { leadToLogin } from './leadToLogin';

const interval = 3000;

/**
 * Asks at once and then every three seconds, until `judge` says that an answer has decided, or the guest has left. An
 * answer counts whenever it comes, and until then nobody asks again: a line that takes its time would never bring one. Once
 * the login has ended none will: the guest logs in anew. `told` is an answer that somebody has got already.
 */
export const untilDecided =
  <Reply>(payment: Payment, ask: () => Promise<Reply>, judge: (reply: Reply) => boolean, told?: Reply): AppThunk =>
  (dispatch, getState) => {
    let hasEnded = false;
    let known = told;
    const question = shareRun<Reply>();
    const startWait = newestRun();
    const end = () => {
      hasEnded = true;
      clearInterval(timer);
    };
    const tick = async () => {
      if (!isCurrentPayment(getState(), payment)) return end();
      if (question.isRunning()) return;
      const reply = known ?? (await question.join(ask));
      known = undefined;
      // A receipt is there to be read, whatever has become known meanwhile. The newest answer alone waits for that.
      const isNewest = startWait();
      await dispatch(waitWhile(({ uiModalsState }) => isNewest() && uiModalsState.isShowPaymentWebViewModal));
      if (hasEnded || !isNewest() || !isCurrentPayment(getState(), payment)) return;
      if (judge(reply)) end();
      else if (!selectIsLoggedIn(getState())) await dispatch(leadToLogin());
    };
    const run = () => void tick().catch((error) => report('paymentCheck', error));
    const timer = setInterval(run, interval);
    TransactionStatusRef.current = timer;
    run();
  };
