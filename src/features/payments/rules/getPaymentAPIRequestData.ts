import type { Purchase } from '@/constants/records/purchase';
import type { PaymentOperation } from './getApiUrl';

const lists: PaymentOperation[] = ['fetch_paytm_payment_options', 'fetch_paytm_bank_list'];
const starts: PaymentOperation[] = [
  'init_paytm_transaction',
  'stripe_fresh_payment',
  'stripe_pay_with_saved_payment_card',
];

const transactionOf = ({ club, voucher, transactionId }: Purchase) => ({
  [club || voucher ? 'paytm_transaction_id' : 'payment_transaction_id']: transactionId,
});

/** The request body for a gateway operation: `requestData` and the fields of what the guest pays for. */
export const getPaymentAPIRequestData = (operation: PaymentOperation, purchase: Purchase, requestData: object = {}) => {
  const isList = lists.includes(operation);
  // These requests contain no transaction id. For a bill, they contain its amount and offer instead.
  const isPriced = isList || starts.includes(operation);
  return {
    ...requestData,
    ...(isList && { token_type: 'ACCESS' }),
    ...(!isPriced && transactionOf(purchase)),
    ...purchase.table,
    ...(isPriced && purchase.bill),
  };
};
