import type { Purchase } from '@/constants/records/purchase';
import type { PaymentOperation } from './getApiUrl';

/** They name no transaction, but a price. */
const lists: PaymentOperation[] = ['fetch_paytm_payment_options', 'fetch_paytm_bank_list'];
const starts: PaymentOperation[] = [
  'init_paytm_transaction',
  'stripe_fresh_payment',
  'stripe_pay_with_saved_payment_card',
];

const transactionOf = ({ club, voucher, transactionId }: Purchase) => ({
  [club || voucher ? 'paytm_transaction_id' : 'payment_transaction_id']: transactionId,
});

/** The body of a gateway operation: its own fields and those of what is being paid. */
export const getPaymentAPIRequestData = (operation: PaymentOperation, purchase: Purchase, requestData: object = {}) => {
  const isList = lists.includes(operation);
  const isPriced = isList || starts.includes(operation);
  return {
    ...requestData,
    ...(isList && { token_type: 'ACCESS' }),
    ...(!isPriced && transactionOf(purchase)),
    ...purchase.table,
    ...(isPriced && purchase.bill),
  };
};
