import type { ClubMembershipIdTierIdAndPrice, PaymentDetail } from '@/constants/records/payment';
import type { Amount } from '@/constants/records/values';
import { actionDispatcher } from '../actionDispatcher';
import type { LastPaymentStep } from '../slices/paymentState';
import type { Payloads } from '../state';

// What the guest is paying for. Set this before the payment screen opens, first the flow, then its amounts.

export const setIsDineInTablePayment = (isTablePayment: boolean) =>
  actionDispatcher('SET_IS_DINE_IN_TABLE_PAYMENT', isTablePayment);

export const setIsDineInBillPaymentFlow = (isBillPayment: boolean) =>
  actionDispatcher('SET_IS_BILL_PAYMENT_FLOW', isBillPayment);

export const setIsBillPaymentOfferApplied = (isApplied: boolean) =>
  actionDispatcher('SET_IS_BILL_PAYMENT_OFFER_APPLIED', isApplied);

export const setBillPaymentAmount = (bill: Payloads['SET_BILL_PAYMENT_AMOUNT']) =>
  actionDispatcher('SET_BILL_PAYMENT_AMOUNT', bill);

/** Doesn't end a bill or voucher flow. Call `setIsDineInBillPaymentFlow(false)` first. */
export const setIsClubMembershipFlow = (isMembership: boolean) =>
  actionDispatcher('SET_IS_BILL_CLUB_MEMBERSHIP_FLOW', isMembership);

export const setMembershipIdTierAndPrice = (plan: ClubMembershipIdTierIdAndPrice) =>
  actionDispatcher('SET_MEMBERSHIP_ID_TIERID__AND_PRICE', plan);

export const setIsVoucherPaymentFlow = (isVoucher: boolean) =>
  actionDispatcher('SET_IS_VOUCHER_PAYMENT_FLOW', isVoucher);

export const setIsVoucherPaymentAmount = (price: Amount) => actionDispatcher('SET_VOUCHER_PAYMENT_AMOUNT', price);

// The progress of the payment

/** Stores a payment step before it starts, so that "Retry" can repeat it. Pass `{}` to forget the step. */
export const setPaymentMethodData = (step: LastPaymentStep) => actionDispatcher('SET_PAYMENT_METHOD_DATA', step);

export const webViewPaymentStarted = () => actionDispatcher('WEBVIEW_PAYMENT_START');
export const webViewPaymentFailed = () => actionDispatcher('WEBVIEW_PAYMENT_FAILED');

export const upiAppPaymentStarted = () => actionDispatcher('UPI_APP_PAYMENT_START');
export const upiAppPaymentCompleted = () => actionDispatcher('UPI_APP_PAYMENT_COMPLETE');
export const upiAppPaymentFailed = () => actionDispatcher('UPI_APP_PAYMENT_FAILED');

/** While this is set, the app checks the payment as soon as the guest returns from the UPI app. */
export const setCheckingUpiPaymentState = (isChecking: boolean) =>
  actionDispatcher('CHECKING_UPI_PAYMENT_STATE', isChecking);

/** Stores the payment for the receipt screens. Settling a table stores its receipt separately. */
export const setPaymentDetail = ({ data }: { data: PaymentDetail }) =>
  actionDispatcher('SET_PAYMENT_DETAIL', { ...data, isDineInTableClearance: false });

export const clearPaymentState = () => actionDispatcher('CLEAR_PAYMENT_STATE');
