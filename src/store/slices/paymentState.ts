import { pick } from 'es-toolkit/object/pick';
import type { ClubMembershipIdTierIdAndPrice, PaymentDetail } from '@/constants/records/payment';
import type { Amount, ServerId } from '@/constants/records/values';
import type { RootState } from '../state';
import type { AppThunk } from '../thunk';
import { meansChanges, meansFields, type MeansFields, type MeansPayloads } from './payment/meansFields';
import {
  transactionChanges,
  transactionFields,
  type TransactionFields,
  type TransactionPayloads,
} from './payment/transactionFields';
import { reducerOf } from './reducerOf';

/** The payment step taken last with its input, for the guest's second try; empty when there is none to repeat. */
export interface LastPaymentStep {
  actionName?: (data: never) => AppThunk<Promise<unknown>>;
  data?: unknown;
  /** As long as it stands here the payment is under way: every reset of this state ends it. */
  paymentId?: string;
}

/** One payment, from the choice of a method to the receipt. */
export interface PaymentState extends MeansFields, TransactionFields {
  // What is paid for: the cart while none of these is set. They are asked in this order.
  isDineInTablePayment: boolean;
  isDineInBillPaymentFlow: boolean;
  isClubMemberShipFlow: boolean;
  isVoucherFlow: boolean;

  /** The bill as the guest typed it; `billPaymentAmount` is what it comes to, `netBillAmount` that without the fee. */
  billAmount?: Amount;
  billPaymentAmount: Amount;
  netBillAmount: Amount;
  isBillPaymentOfferApplied: boolean;
  /** The one that the total was worked out with: by now the outlet may have another, or none. */
  billPaymentOfferId?: ServerId;
  clubMembershipIdTierIdAndPrice: ClubMembershipIdTierIdAndPrice;
  voucherTotal: Amount;

  paymentMethodData: LastPaymentStep;
  /** The finished payment on the receipt screens. */
  paymentDetail: PaymentDetail | null;
}

export interface PaymentPayloads extends MeansPayloads, TransactionPayloads {
  FETCH_OUTLET_PAYMENT_CONFIGURATION_START: undefined;
  SET_IS_DINE_IN_TABLE_PAYMENT: boolean;
  SET_IS_BILL_PAYMENT_FLOW: boolean;
  SET_IS_BILL_CLUB_MEMBERSHIP_FLOW: boolean;
  SET_IS_VOUCHER_PAYMENT_FLOW: boolean;
  SET_IS_BILL_PAYMENT_OFFER_APPLIED: boolean;
  SET_BILL_PAYMENT_AMOUNT: { billAmount: Amount; grandTotal: Amount; netAmount: Amount; offerId?: ServerId };
  SET_MEMBERSHIP_ID_TIERID__AND_PRICE: ClubMembershipIdTierIdAndPrice;
  SET_VOUCHER_PAYMENT_AMOUNT: Amount;
  SET_PAYMENT_METHOD_DATA: LastPaymentStep;
  SET_PAYMENT_DETAIL: PaymentDetail;
  RETRY_CLEAR_PAYMENT_STATE: undefined;
  TRY_OTHER_OPTION_CLEAR_PAYMENT_STATE: undefined;
  CLEAR_PAYMENT_STATE: undefined;
  LOGOUT_COMPLETE: undefined;
  SET_INITIATE_PAYTM_PAYMENT_ERROR: undefined;
  SET_NO_PAYMENT_OPTIONS_AVAILABLE_ERROR: undefined;
}

export const initialState: PaymentState = {
  ...meansFields,
  ...transactionFields,

  isDineInTablePayment: false,
  isDineInBillPaymentFlow: false,
  isClubMemberShipFlow: false,
  isVoucherFlow: false,

  // Named although it has no value: the resets must take away what was typed.
  billAmount: undefined,
  billPaymentAmount: 0,
  netBillAmount: 0,
  isBillPaymentOfferApplied: false,
  billPaymentOfferId: undefined,
  clubMembershipIdTierIdAndPrice: {},
  voucherTotal: 0,

  paymentMethodData: {},
  paymentDetail: null,
};

/** What is paid for and the ways to pay outlast a failed try. */
const keptForOtherOption = [
  'isDineInTablePayment',
  'isDineInBillPaymentFlow',
  'isClubMemberShipFlow',
  'isVoucherFlow',
  'billAmount',
  'billPaymentAmount',
  'netBillAmount',
  'isBillPaymentOfferApplied',
  'billPaymentOfferId',
  'clubMembershipIdTierIdAndPrice',
  'voucherTotal',
  'selectedPaymentOption',
  'paymentOptions',
  'initialFiveBanksList',
  'savedPaymentCards',
  'savedUPIIds',
  'upiApps',
] as const satisfies readonly (keyof PaymentState)[];

/** The same payment again goes on with the same transaction. */
const keptForRetry = [...keptForOtherOption, 'transactionId', 'paytmBalance'] as const;

export const paymentState = reducerOf<PaymentState, PaymentPayloads>(initialState, {
  ...meansChanges,
  ...transactionChanges,
  FETCH_OUTLET_PAYMENT_CONFIGURATION_START: () => ({
    isFetchingPaymentConfiguration: true,
    isCheckingPaymentStatus: false,
  }),
  SET_IS_DINE_IN_TABLE_PAYMENT: (_, isDineInTablePayment) => ({
    isDineInTablePayment,
    isDineInBillPaymentFlow: false,
    isBillPaymentOfferApplied: false,
    isClubMemberShipFlow: false,
  }),
  SET_IS_BILL_PAYMENT_FLOW: (_, isDineInBillPaymentFlow) => ({
    isDineInBillPaymentFlow,
    isDineInTablePayment: false,
    isClubMemberShipFlow: false,
    isVoucherFlow: false,
  }),
  SET_IS_BILL_CLUB_MEMBERSHIP_FLOW: (_, isClubMemberShipFlow) => ({
    isClubMemberShipFlow,
    isDineInTablePayment: false,
  }),
  SET_IS_VOUCHER_PAYMENT_FLOW: (_, isVoucherFlow) => ({
    isVoucherFlow,
    isDineInBillPaymentFlow: false,
    isDineInTablePayment: false,
    isClubMemberShipFlow: false,
  }),
  SET_IS_BILL_PAYMENT_OFFER_APPLIED: (_, isBillPaymentOfferApplied) => ({ isBillPaymentOfferApplied }),
  SET_BILL_PAYMENT_AMOUNT: (_, { billAmount, grandTotal, netAmount, offerId }) => ({
    billAmount,
    billPaymentAmount: grandTotal,
    netBillAmount: netAmount,
    billPaymentOfferId: offerId,
  }),
  SET_MEMBERSHIP_ID_TIERID__AND_PRICE: (_, plan) => ({ clubMembershipIdTierIdAndPrice: plan }),
  SET_VOUCHER_PAYMENT_AMOUNT: (_, voucherTotal) => ({ voucherTotal }),
  SET_PAYMENT_METHOD_DATA: (_, paymentMethodData) => ({ paymentMethodData }),
  SET_PAYMENT_DETAIL: (_, paymentDetail) => ({ paymentDetail }),
  RETRY_CLEAR_PAYMENT_STATE: (state) => ({ ...initialState, ...pick(state, keptForRetry) }),
  TRY_OTHER_OPTION_CLEAR_PAYMENT_STATE: (state) => ({ ...initialState, ...pick(state, keptForOtherOption) }),
  CLEAR_PAYMENT_STATE: () => initialState,
  // The next guest must not see them. A payment that is under way stays.
  LOGOUT_COMPLETE: () => ({ savedPaymentCards: [], savedUPIIds: [], paytmBalance: {}, paymentDetail: null }),
  SET_INITIATE_PAYTM_PAYMENT_ERROR: () => ({ ...initialState, isInitiatePaytmPaymentError: true }),
  SET_NO_PAYMENT_OPTIONS_AVAILABLE_ERROR: () => ({ ...initialState, isNoPaymentMethodAvailableError: true }),
});

export const selectPaymentOptions = (state: RootState) => state.paymentState.paymentOptions;
export const selectSelectedPaymentOption = (state: RootState) => state.paymentState.selectedPaymentOption;
export const selectHasUPIApps = ({ paymentState: payment }: RootState) =>
  payment.isFetchingUpiApps || payment.upiApps.length > 0;
export const selectPaymentDetail = (state: RootState) => state.paymentState.paymentDetail;
