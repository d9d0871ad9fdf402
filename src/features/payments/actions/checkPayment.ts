import { report } from '@/api/report';
import type { FlowName } from '@/constants/records/purchase';
import { system } from '@/platform/system';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleTransactionFailedModal } from '@/store/setters/modals';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { isUnderWay, pressedState } from '../rules/startedPayment';
import { askFlow, type FlowAnswer, flowOutcome } from './flowQuestions';
import { settlePayment } from './openPayments';
import { noConfirmation } from './showUnconfirmed';

const interval = 3000;

/** On iOS the gateway's page has to be gone before something else can open. */
const failureDelay = system === 'ios' ? 900 : 0;

/** Ends a check without a receipt. Where nobody has said no, the sheet only says that nothing is confirmed. */
export const failCheck =
  (message = noConfirmation()): AppThunk =>
  (dispatch, getState) => {
    const { payment } = getState().paymentState.paymentMethodData;
    setTimeout(() => {
      if (payment && !isUnderWay(getState(), payment)) return;
      dispatch(toggleTransactionFailedModal({ isVisible: true, message, showTwoButtons: true }));
      dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_SUCCESS'));
    }, failureDelay);
  };

/** It stays on record after the receipt: the platform may go on selling it until it has written the guest's own down. */
const isPass = (flow: FlowName) => flow === 'club' || flow === 'voucher';

interface Endings {
  onPaid: (answer: FlowAnswer, pressed: RootState) => AppThunk;
  onRefused?: () => AppThunk;
}

/**
 * Asks every three seconds whether the platform has what was paid, until an answer decides or the guest has left.
 * Silence decides nothing, and neither does what comes after the end.
 */
export const checkPayment =
  (tag: string, flow: FlowName, { onPaid, onRefused }: Endings): AppThunk =>
  (dispatch, getState) => {
    const { payment } = getState().paymentState.paymentMethodData;
    const pressed = pressedState(getState());
    let hasEnded = false;
    const isOver = () => hasEnded || !payment || !isUnderWay(getState(), payment);
    const stop = () => {
      hasEnded = true;
      clearInterval(timer);
    };

    const tick = async () => {
      if (isOver()) return stop();
      dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
      const answer = await askFlow[flow](pressed);
      const outcome = flowOutcome(flow, answer);
      if (isOver() || outcome === 'pending' || outcome === 'silence') return;
      stop();
      if (outcome === 'refused' || (outcome === 'paid' && !isPass(flow))) dispatch(settlePayment(pressed));
      try {
        if (outcome === 'paid') dispatch(onPaid(answer.data ?? {}, pressed));
        else if (outcome === 'refused' && onRefused) dispatch(onRefused());
        else dispatch(failCheck());
      } catch (error) {
        report(tag, error);
        dispatch(failCheck());
      }
    };
    dispatch(actionDispatcher('CHECKING_PAYMENT_STATUS_REQUEST'));
    const timer = setInterval(() => void tick(), interval);
  };
