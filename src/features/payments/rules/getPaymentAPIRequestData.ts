import type { Purchase } from '@/constants/records/purchase';
import type { PaymentOperation } from './getApiUrl';

const listOperations: PaymentOperation[] = ['fetch_paytm_payment_options', 'fetch_paytm_bank_list'];
/** Requests that need no open transaction. For a bill, they contain its amount and offer, not the transaction's id. */
const operationsBeforeTransaction: PaymentOperation[] = [
  ...listOperations,
  'init_paytm_transaction',
  'stripe_fresh_payment',
  'stripe_pay_with_saved_payment_card',
];

const transactionOf = ({ club, voucher, transactionId }: Purchase) => ({
  [club || voucher ? 'paytm_transaction_id' : 'payment_transaction_id']: transactionId,
});

/** The request body for a gateway operation: `requestData` and the fields of what the guest pays for. */
export const getPaymentAPIRequestData = (
  operation: PaymentOperation,
  purchase: Purchase,
  requestData: object = {},
) => ({
  ...requestData,
  ...(listOperations.includes(operation) && { token_type: 'ACCESS' }),
  ...(operationsBeforeTransaction.includes(operation) ? purchase.bill : transactionOf(purchase)),
  ...purchase.table,
});
