/** By the server's name of a payment method. The others have no name that a guest would know. */
export const paymentMethodLabels: { [method: string]: string } = {
  DEBIT_CARD: 'debit_card',
  CREDIT_CARD: 'credit_card',
  NET_BANKING: 'net_banking',
  BALANCE: 'balance',
  UPI: 'upi',
  UPI_INTENT: 'upi',
};
