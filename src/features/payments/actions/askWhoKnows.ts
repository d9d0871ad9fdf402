import { isSilence } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { INITIAL_PAGINATION_PAGE_NUMBER, PAGINATION_PER_PAGE_DATA_COUNT } from '@/constants/appConstants';
import type { CustomerBillPayment } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';
import { toNumber } from '@/constants/serverValues';
import type { OutcomeSource } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';
import { flowOf } from '../rules/flows';
import type { Outcome } from '../rules/outcome';
import { askFlow, flowOutcome } from './flowQuestions';
import { askTransactionStatus } from './transactionStatus';

interface Question {
  source: OutcomeSource;
  /** The store as it was at the press. */
  pressed: RootState;
  hostedToken?: string;
  chargedAt?: number;
}

interface Answer {
  outcome: Outcome;
  orderId?: ServerId | null;
  /** The record of a bill, where its history has told. */
  bill?: CustomerBillPayment;
}

/** The clocks of phone and server may differ by so much, in milliseconds. */
const clockDifference = 10 * 60_000;

/** A charge whose answer was lost has left no record to ask for: the guest's paid bills have it. */
const askHistory = async ({ pressed, chargedAt = 0 }: Question): Promise<Answer> => {
  const reply = await appGetRequest<{ bill_payments?: { data?: CustomerBillPayment[] } }>(
    ApiEndpoints.get_past_bill_payments(),
    { per_page: PAGINATION_PER_PAGE_DATA_COUNT, page: INITIAL_PAGINATION_PAGE_NUMBER },
  );
  const isMeant = ({ paid_at, total_amount }: CustomerBillPayment) =>
    toNumber(total_amount) === toNumber(pressed.paymentState.billAmount) &&
    Boolean(paid_at) &&
    !(new Date(paid_at ?? '').getTime() < chargedAt - clockDifference);
  const bill = reply.data?.bill_payments?.data?.find(isMeant);
  if (!reply.success) return { outcome: isSilence(reply) ? 'silence' : 'unclear' };
  return { outcome: bill ? 'paid' : 'pending', bill };
};

/** Asks once whether money has moved. */
export const askWhoKnows = async (question: Question): Promise<Answer> => {
  const { source, pressed, hostedToken } = question;
  if (source === 'gateway') return askTransactionStatus({ state: pressed, hostedToken }, { isAgain: true });
  if (source === 'history') return askHistory(question);
  const flow = flowOf(pressed.paymentState);
  const answer = await askFlow[flow](pressed);
  return { outcome: flowOutcome(flow, answer), orderId: answer.data?.order_id };
};
