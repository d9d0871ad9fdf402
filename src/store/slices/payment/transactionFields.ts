import type { PaytmBalance, ProcessTransactionSuccessData } from '@/constants/records/payment';
import type { CustomerBillPayment } from '@/constants/records/table';
import type { Changes } from '../reducerOf';

/** The progress of a payment through its four steps. */
export interface TransactionFields {
  // 1. The server opens a transaction.
  isInitiatingTransaction: boolean;
  isInitiatingTransactionError: boolean;
  transactionId: string | null;
  /** Identifies the purchase at the gateway. */
  cart_token: string | null;
  /** The server's record of a bill payment, created along with the transaction. */
  customerBillPaymentDetail: CustomerBillPayment | null;
  /** Balance of the wallet that was linked for this transaction. It can't pay for any other. */
  paytmBalance: PaytmBalance;
  isLoadingPaytmBalance: boolean;

  // 2. The gateway charges the payment method.
  isProcessingTransaction: boolean;
  isProcessTransactionSuccess: boolean;
  /**
   * Also true if the gateway's page reports a failure or no UPI app opens, although `isProcessTransactionSuccess` is
   * true then.
   */
  isProcessTransactionFailed: boolean;
  processTransactionSuccessData: ProcessTransactionSuccessData | null;

  // 3. The guest pays on the gateway's page or in a UPI app. The `isWeb…` flags are used for both.
  isWebviewPaymentProcess: boolean;
  isWebViewPaymentSuccess: boolean;
  isWebviewPaymentFailed: boolean;
  isUpiAppIntentPaymentProcess: boolean;
  isUpiAppIntentPaymentFailed: boolean;
  /** True while the guest is in a UPI app. The payment is checked when they return. */
  isCheckingUpiIntentPaymentState: boolean;

  // 4. The app asks the server whether the payment went through.
  isCheckingPaymentStatus: boolean;

  // Always false, because nothing dispatches the actions that set them.
  isInitiatePaytmPaymentError: boolean;
  isNoPaymentMethodAvailableError: boolean;
}

export interface TransactionPayloads {
  INITIATE_PAYTM_TRANSACTION_REQUEST: undefined;
  INITIATE_PAYTM_TRANSACTION_SUCCESS: {
    transactionId: string | null;
    cart_token?: string | null;
    customerBillPaymentDetail?: CustomerBillPayment | null;
  };
  INITIATE_PAYTM_TRANSACTION_FAILURE: undefined;
  FETCH_PAYTM_BALANCE_REQUEST: undefined;
  FETCH_PAYTM_BALANCE_SUCCESS: PaytmBalance;
  FETCH_PAYTM_BALANCE_FAILURE: undefined;
  SET_CUSTOMER_BILL_PAYMENT_DETAIL: CustomerBillPayment | null;
  TRANSACTION_PROCESS_START: undefined;
  TRANSACTION_PROCESS_SUCCESS: ProcessTransactionSuccessData;
  TRANSACTION_PROCESS_FAILED: undefined;
  WEBVIEW_PAYMENT_START: undefined;
  WEBVIEW_PAYMENT_COMPLETE: undefined;
  WEBVIEW_PAYMENT_FAILED: undefined;
  UPI_APP_PAYMENT_START: undefined;
  UPI_APP_PAYMENT_COMPLETE: undefined;
  UPI_APP_PAYMENT_FAILED: undefined;
  CHECKING_UPI_PAYMENT_STATE: boolean;
  CHECKING_PAYMENT_STATUS_REQUEST: undefined;
  CHECKING_PAYMENT_STATUS_SUCCESS: undefined;
}

const noBalance = { paytmBalance: {}, isLoadingPaytmBalance: false };

export const transactionFields: TransactionFields = {
  isInitiatingTransaction: false,
  isInitiatingTransactionError: false,
  transactionId: null,
  cart_token: null,
  customerBillPaymentDetail: null,
  ...noBalance,

  isProcessingTransaction: false,
  isProcessTransactionSuccess: false,
  isProcessTransactionFailed: false,
  processTransactionSuccessData: null,

  isWebviewPaymentProcess: false,
  isWebViewPaymentSuccess: false,
  isWebviewPaymentFailed: false,
  isUpiAppIntentPaymentProcess: false,
  isUpiAppIntentPaymentFailed: false,
  isCheckingUpiIntentPaymentState: false,

  isCheckingPaymentStatus: false,

  isInitiatePaytmPaymentError: false,
  isNoPaymentMethodAvailableError: false,
};

export const transactionChanges: Changes<TransactionFields, TransactionPayloads> = {
  INITIATE_PAYTM_TRANSACTION_REQUEST: () => ({ isInitiatingTransaction: true, isInitiatingTransactionError: false }),
  INITIATE_PAYTM_TRANSACTION_SUCCESS: (_, { transactionId, cart_token = null, customerBillPaymentDetail = null }) => ({
    transactionId,
    cart_token,
    customerBillPaymentDetail,
    ...noBalance,
    isInitiatingTransaction: false,
    isInitiatingTransactionError: false,
    isNoPaymentMethodAvailableError: false,
  }),
  INITIATE_PAYTM_TRANSACTION_FAILURE: () => ({
    transactionId: null,
    customerBillPaymentDetail: null,
    ...noBalance,
    isInitiatingTransaction: false,
    isInitiatingTransactionError: true,
  }),
  FETCH_PAYTM_BALANCE_REQUEST: () => ({ isLoadingPaytmBalance: true }),
  FETCH_PAYTM_BALANCE_SUCCESS: (_, paytmBalance) => ({ paytmBalance, isLoadingPaytmBalance: false }),
  FETCH_PAYTM_BALANCE_FAILURE: () => noBalance,
  SET_CUSTOMER_BILL_PAYMENT_DETAIL: (_, customerBillPaymentDetail) => ({ customerBillPaymentDetail }),
  TRANSACTION_PROCESS_START: () => ({
    isProcessingTransaction: true,
    isProcessTransactionSuccess: false,
    isProcessTransactionFailed: false,
  }),
  TRANSACTION_PROCESS_SUCCESS: (_, processTransactionSuccessData) => ({
    processTransactionSuccessData,
    isProcessingTransaction: false,
    isProcessTransactionSuccess: true,
  }),
  TRANSACTION_PROCESS_FAILED: () => ({ isProcessingTransaction: false, isProcessTransactionFailed: true }),
  WEBVIEW_PAYMENT_START: () => ({
    isWebviewPaymentProcess: true,
    isWebviewPaymentFailed: false,
    isWebViewPaymentSuccess: false,
  }),
  WEBVIEW_PAYMENT_COMPLETE: () => ({ isWebviewPaymentProcess: false, isWebViewPaymentSuccess: true }),
  WEBVIEW_PAYMENT_FAILED: () => ({ isWebviewPaymentProcess: false, isWebviewPaymentFailed: true }),
  UPI_APP_PAYMENT_START: () => ({ isUpiAppIntentPaymentProcess: true, isUpiAppIntentPaymentFailed: false }),
  UPI_APP_PAYMENT_COMPLETE: () => ({ isUpiAppIntentPaymentProcess: false, isUpiAppIntentPaymentFailed: false }),
  UPI_APP_PAYMENT_FAILED: () => ({ isUpiAppIntentPaymentProcess: false, isUpiAppIntentPaymentFailed: true }),
  CHECKING_UPI_PAYMENT_STATE: (_, isChecking) => ({ isCheckingUpiIntentPaymentState: isChecking }),
  CHECKING_PAYMENT_STATUS_REQUEST: () => ({ isCheckingPaymentStatus: true }),
  CHECKING_PAYMENT_STATUS_SUCCESS: () => ({ isCheckingPaymentStatus: false }),
};
