import throttle from 'es-toolkit/compat/throttle';
import { type ApiResult, appGetRequest, appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { report } from '@/api/report';
import { STATUS_FAILURE, STATUS_SUCCESS } from '@/constants/appConstants';
import { TransactionStatusRef } from '@/shell/sharedRefs';
import { showUnconfirmed } from '@/features/orders/actions/showUnconfirmed';
import { webViewPaymentFailed } from '@/store/setters/payments';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { getApiUrl } from '../rules/getApiUrl';
import { getPaymentAPIRequestData } from '../rules/getPaymentAPIRequestData';
import { isOnPaymentRoute } from '../rules/isOnPaymentRoute';
import { isSilence, type Outcome } from '../rules/outcome';
import { isUnderWay, pressedState } from '../rules/startedPayment';
import { onPaymentError, onPaymentException } from './onPaymentError';

interface StatusAnswer {
  transaction_status?: { STATUS?: string };
}

interface StatusRequest {
  state: RootState;
  /** The hosted page's gateway knows the payment by its own token, the other one by its transaction. */
  hostedToken?: string;
}

const transactionOf = ({ state, hostedToken }: StatusRequest) => hostedToken ?? state.paymentState.transactionId;

const fetchTransactionStatus = ({ state, hostedToken }: StatusRequest) => {
  if (hostedToken) return appGetRequest<StatusAnswer>(ApiEndpoints.hdfc_payment_status(hostedToken));
  const { isVoucherFlow, cart_token } = state.paymentState;
  return appPostRequest<StatusAnswer>(
    getApiUrl('fetch_paytm_transaction_status', state),
    getPaymentAPIRequestData(
      'fetch_paytm_transaction_status',
      state,
      isVoucherFlow ? { paytm_order_id: cart_token } : {},
    ),
  );
};

const questionInterval = 5000;

/** One question in five seconds for the whole app. Whoever asks sooner gets the answer to the last one. */
const askGateway = throttle(
  (request: StatusRequest) => ({ transaction: transactionOf(request), answer: fetchTransactionStatus(request) }),
  questionInterval,
);

const outcomeOf = (answer: ApiResult<StatusAnswer>, { hostedToken }: StatusRequest): Outcome => {
  if (isSilence(answer)) return 'silence';
  if (hostedToken) return answer.success ? 'paid' : 'refused';
  const status = answer.data?.transaction_status?.STATUS;
  if (status === STATUS_SUCCESS) return 'paid';
  if (status === STATUS_FAILURE) return 'refused';
  return status ? 'pending' : 'unclear';
};

const requestOf = (state: RootState): StatusRequest => ({
  state: pressedState(state),
  hostedToken: state.paymentState.paymentMethodData.payment?.hostedToken,
});

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** The last question may have been about another payment: then this one waits for its turn. */
const askInTurn = async (request: StatusRequest): Promise<ApiResult<StatusAnswer>> => {
  const asked = askGateway(request);
  if (asked?.transaction === transactionOf(request)) return asked.answer;
  await wait(questionInterval);
  return askInTurn(request);
};

/** Asks the gateway once. */
export const askTransactionStatus =
  (): AppThunk<Promise<{ outcome: Outcome; answer: ApiResult }>> => async (_, getState) => {
    const request = requestOf(getState());
    const answer = await askInTurn(request);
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
    const ask = () => dispatch(askTransactionStatus());
    const update = () =>
      ask().then(
        (next) => void (latest = next),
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
