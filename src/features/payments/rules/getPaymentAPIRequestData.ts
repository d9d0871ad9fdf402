import type { RootState } from '@/store/state';
import { markedFlows } from './flows';
import type { PaymentOperation } from './getApiUrl';

/** They name no transaction, but a price. */
const lists: PaymentOperation[] = ['fetch_paytm_payment_options', 'fetch_paytm_bank_list'];
const starts: PaymentOperation[] = [
  'init_paytm_transaction',
  'stripe_fresh_payment',
  'stripe_pay_with_saved_payment_card',
];

const transactionOf = ({ paymentState }: RootState) => {
  const isPass = markedFlows(paymentState).some((flow) => flow.transactionField === 'paytm_transaction_id');
  return { [isPass ? 'paytm_transaction_id' : 'payment_transaction_id']: paymentState.transactionId };
};

/** The body of a gateway operation: its own fields and those of what is being paid. */
export const getPaymentAPIRequestData = (operation: PaymentOperation, state: RootState, requestData: object = {}) => {
  const isPriced = lists.includes(operation) || starts.includes(operation);
  const additions = markedFlows(state.paymentState).map((flow) => ({
    ...flow.always?.(state),
    ...(isPriced && flow.whenPriced?.(state)),
  }));
  return Object.assign(
    { ...requestData },
    lists.includes(operation) && { token_type: 'ACCESS' },
    !isPriced && transactionOf(state),
    ...additions,
  ) as object;
};
