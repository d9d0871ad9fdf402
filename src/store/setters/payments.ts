import type { ClubMembershipIdTierIdAndPrice, PaymentDetail } from '@/constants/records/payment';
import type { Amount } from '@/constants/records/values';
import { actionDispatcher } from '../actionDispatcher';
import type { LastPaymentStep } from '../slices/paymentState';
import type { Payloads } from '../state';

// What is paid for. Set before the payment screen opens: the flow first, then its amounts.

export const setIsDineInTablePayment = (isTablePayment: boolean) =>
  actionDispatcher('SET_IS_DINE_IN_TABLE_PAYMENT', isTablePayment);

export const setIsDineInBillPaymentFlow = (isBillPayment: boolean) =>
  actionDispatcher('SET_IS_BILL_PAYMENT_FLOW', isBillPayment);

export const setIsBillPaymentOfferApplied = (isApplied: boolean) =>
  actionDispatcher('SET_IS_BILL_PAYMENT_OFFER_APPLIED', isApplied);

export const setBillPaymentAmount = (bill: Payloads['SET_BILL_PAYMENT_AMOUNT']) =>
  actionDispatcher('SET_BILL_PAYMENT_AMOUNT', bill);

/** Leaves the bill and voucher flows as they are: whoever sells a membership clears the bill flow first. */
export const setIsClubMembershipFlow = (isMembership: boolean) =>
  actionDispatcher('SET_IS_BILL_CLUB_MEMBERSHIP_FLOW', isMembership);

export const setMembershipIdTierAndPrice = (plan: ClubMembershipIdTierIdAndPrice) =>
  actionDispatcher('SET_MEMBERSHIP_ID_TIERID__AND_PRICE', plan);

export const setIsVoucherPaymentFlow = (isVoucher: boolean) =>
  actionDispatcher('SET_IS_VOUCHER_PAYMENT_FLOW', isVoucher);

export const setIsVoucherPaymentAmount = (price: Amount) => actionDispatcher('SET_VOUCHER_PAYMENT_AMOUNT', price);

// How far it has come

/** Every payment step stores itself before it starts, so that "Retry" can take it again; an empty record forgets it. */
export const setPaymentMethodData = (step: LastPaymentStep) => actionDispatcher('SET_PAYMENT_METHOD_DATA', step);

export const webViewPaymentStarted = () => actionDispatcher('WEBVIEW_PAYMENT_START');
export const webViewPaymentFailed = () => actionDispatcher('WEBVIEW_PAYMENT_FAILED');

export const upiAppPaymentStarted = () => actionDispatcher('UPI_APP_PAYMENT_START');
export const upiAppPaymentCompleted = () => actionDispatcher('UPI_APP_PAYMENT_COMPLETE');
export const upiAppPaymentFailed = () => actionDispatcher('UPI_APP_PAYMENT_FAILED');

/** While it is set, the payment is checked as soon as the guest comes back from the UPI app. */
export const setCheckingUpiPaymentState = (isChecking: boolean) =>
  actionDispatcher('CHECKING_UPI_PAYMENT_STATE', isChecking);

/** Opens a receipt. That of a settled table is stored by the settlement itself. */
export const setPaymentDetail = ({ data }: { data: PaymentDetail }) =>
  actionDispatcher('SET_PAYMENT_DETAIL', { ...data, isDineInTableClearance: false });

export const clearPaymentState = () => actionDispatcher('CLEAR_PAYMENT_STATE');
