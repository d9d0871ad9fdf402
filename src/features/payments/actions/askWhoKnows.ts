import type { ServerId } from '@/constants/records/values';
import type { OutcomeSource } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { flowOf } from '../rules/flows';
import type { Outcome } from '../rules/outcome';
import { pressedState } from '../rules/startedPayment';
import { askFlow, flowOutcome } from './flowQuestions';
import { askTransactionStatus } from './transactionStatus';

/** Asks once whether money has moved. */
export const askWhoKnows =
  (source: OutcomeSource): AppThunk<Promise<{ outcome: Outcome; orderId?: ServerId | null }>> =>
  async (dispatch, getState) => {
    if (source === 'gateway') return dispatch(askTransactionStatus());
    const state = pressedState(getState());
    const flow = flowOf(state.paymentState);
    const answer = await askFlow[flow](state);
    return { outcome: flowOutcome(flow, answer), orderId: answer.data?.order_id };
  };
