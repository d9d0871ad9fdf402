import throttle from 'es-toolkit/compat/throttle';
import { isSilence } from '@/api/answers';
import { type ApiResult, appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { report } from '@/api/report';
import { STATUS_FAILURE, STATUS_SUCCESS } from '@/constants/appConstants';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { TransactionStatusRef } from '@/shell/sharedRefs';
import { webViewPaymentFailed } from '@/store/setters/payments';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import type { Outcome } from '../rules/outcome';
import { purchaseOf } from '../rules/purchase';
import { isUnderWay, pressedState } from '../rules/startedPayment';
import { askGateway as askPaytm } from './askGateway';
import { onPaymentError, onPaymentException } from './onPaymentError';
import { settlePayment, weighAnswer } from './openPayments';
import { showUnconfirmed } from './showUnconfirmed';

interface StatusAnswer {
  transaction_status?: { STATUS?: string };
}

interface StatusRequest {
  /** The store as it was at the press. */
  state: RootState;
  /** The hosted page's gateway knows the payment by its own token, the other one by its transaction. */
  hostedToken?: string;
}

const transactionOf = ({ state, hostedToken }: StatusRequest) => hostedToken ?? state.paymentState.transactionId;

const fetchTransactionStatus = ({ state, hostedToken }: StatusRequest) => {
  if (hostedToken) return appGetRequest<StatusAnswer>(ApiEndpoints.hdfc_payment_status(hostedToken));
  const purchase = purchaseOf(state);
  const fields = purchase.voucher ? { paytm_order_id: purchase.cart_token } : {};
  return askPaytm<StatusAnswer>('fetch_paytm_transaction_status', purchase, fields);
};

const questionInterval = 5000;

/** One question in five seconds for the whole app. Whoever asks sooner gets the answer to the last one. */
const askGateway = throttle(
  (request: StatusRequest) => ({ transaction: transactionOf(request), answer: fetchTransactionStatus(request) }),
  questionInterval,
);

const outcomeOf = (answer: ApiResult<StatusAnswer>, { hostedToken }: StatusRequest): Outcome => {
  if (isSilence(answer)) return 'silence';
  // It says the same when the guest has declined and when it has not heard of the money yet.
  if (hostedToken) return answer.success ? 'paid' : 'unclear';
  const status = answer.data?.transaction_status?.STATUS;
  if (status === STATUS_SUCCESS) return 'paid';
  if (status === STATUS_FAILURE) return 'refused';
  return status ? 'pending' : 'unclear';
};

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

type Question = ReturnType<typeof askGateway>;
/** The question whose answer was used last. */
let used: Question;

/**
 * The last question may have been about another payment: then this one waits for its turn. So does a guest who asks
 * again: the answer that they know already would tell them nothing.
 */
const askInTurn = async (request: StatusRequest, isAgain: boolean): Promise<ApiResult<StatusAnswer>> => {
  const asked = askGateway(request);
  if (asked?.transaction === transactionOf(request) && !(isAgain && asked === used)) {
    used = asked;
    return asked.answer;
  }
  await wait(questionInterval);
  return askInTurn(request, isAgain);
};

/** Asks the gateway once. */
export const askTransactionStatus = async (request: StatusRequest, { isAgain = false } = {}) => {
  const answer = await askInTurn(request, isAgain);
  return { outcome: outcomeOf(answer, request), answer };
};

const interval = 3000;

/**
 * Waits for the gateway's word: true, it has the money; false, it has refused, and the guest has been told. Undefined
 * when nobody knows or the guest has left.
 */
export const getTransactionStatus = (): AppThunk<Promise<boolean | undefined>> => async (dispatch, getState) => {
  const { payment } = getState().paymentState.paymentMethodData;
  if (!payment || !isOnPaymentRoute()) return undefined;

  return new Promise((resolve) => {
    let latest: Awaited<ReturnType<typeof ask>> | undefined;
    const pressed = pressedState(getState());
    const ask = () => askTransactionStatus({ state: pressed, hostedToken: payment.hostedToken });
    const update = () =>
      ask().then(
        (next) => {
          latest = next;
          dispatch(weighAnswer(pressed, next.outcome));
        },
        (error) => {
          end(undefined);
          report('transactionStatusException', error);
          dispatch(onPaymentException(error));
        },
      );
    const end = (isPaid: boolean | undefined) => {
      clearInterval(timer);
      resolve(isPaid);
    };

    const judge = () => {
      if (!isUnderWay(getState(), payment)) return end(undefined);
      const { outcome, answer } = latest ?? {};
      if (outcome === 'paid') return end(true);
      if (answer && outcome === 'refused') {
        end(false);
        dispatch(settlePayment(pressed));
        dispatch(webViewPaymentFailed());
        return void dispatch(onPaymentError({ api_response: answer, isShowTransactionFailedError: true }));
      }
      if (outcome === 'unclear') {
        end(undefined);
        report('paymentError', answer);
        dispatch(webViewPaymentFailed());
        return dispatch(showUnconfirmed('gateway'));
      }
      void update();
    };
    void update();
    const timer = setInterval(judge, interval);
    TransactionStatusRef.current = timer;
  });
};
