/** The label of each payment method, by the server's name for it. Receipts don't name any other method. */
export const paymentMethodLabels: { [method: string]: string } = {
  DEBIT_CARD: 'debit_card',
  CREDIT_CARD: 'credit_card',
  NET_BANKING: 'net_banking',
  BALANCE: 'balance',
  UPI: 'upi',
  UPI_INTENT: 'upi',
};
