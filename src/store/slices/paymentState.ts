import { pick } from 'es-toolkit/object/pick';
import type { ClubMembershipIdTierIdAndPrice, PaymentDetail } from '@/constants/records/payment';
import type { Amount, ServerId } from '@/constants/records/values';
import type { RootState } from '../state';
import type { AppThunk } from '../thunk';
import {
  paymentMethodChanges,
  type PaymentMethodFields,
  paymentMethodFields,
  type PaymentMethodPayloads,
} from './payment/paymentMethodFields';
import {
  transactionChanges,
  type TransactionFields,
  transactionFields,
  type TransactionPayloads,
} from './payment/transactionFields';
import { reducerOf } from './reducerOf';

/** The latest payment step and its input, so that "Retry" can repeat it. `actionName` is missing if there is none. */
export interface LastPaymentStep {
  actionName?: (data: never) => AppThunk<Promise<unknown>>;
  data?: unknown;
  /** Id of the current payment. Any reset of `paymentState` removes it, and so ends the payment. */
  paymentId?: string;
}

/** The current payment, from selecting a payment method to the receipt. */
export interface PaymentState extends PaymentMethodFields, TransactionFields {
  // What the guest is paying for. The first flag that is set applies. If none is, they are paying for the cart.
  isDineInTablePayment: boolean;
  isDineInBillPaymentFlow: boolean;
  isClubMemberShipFlow: boolean;
  isVoucherFlow: boolean;

  /** The bill as the guest typed it. `billPaymentAmount` is what they have to pay, after the discount and the fee. */
  billAmount?: Amount;
  billPaymentAmount: Amount;
  netBillAmount: Amount;
  isBillPaymentOfferApplied: boolean;
  /** The offer that the total was calculated with. The outlet's current offer may be another one. */
  billPaymentOfferId?: ServerId;
  clubMembershipIdTierIdAndPrice: ClubMembershipIdTierIdAndPrice;
  voucherTotal: Amount;

  paymentMethodData: LastPaymentStep;
  /** The payment that the receipt screens show. */
  paymentDetail: PaymentDetail | null;
}

export interface PaymentPayloads extends PaymentMethodPayloads, TransactionPayloads {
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
  ...paymentMethodFields,
  ...transactionFields,

  isDineInTablePayment: false,
  isDineInBillPaymentFlow: false,
  isClubMemberShipFlow: false,
  isVoucherFlow: false,

  // Listed although it is `undefined`, so that a reset clears what the guest has typed.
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

/** Fields that stay if the guest selects another payment method after a failed payment. */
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

/** A retry also continues with the same transaction. */
const keptForRetry = [...keptForOtherOption, 'transactionId', 'paytmBalance'] as const;

export const paymentState = reducerOf<PaymentState, PaymentPayloads>(initialState, {
  ...paymentMethodChanges,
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
  // The next guest must not see these. The current payment stays.
  LOGOUT_COMPLETE: () => ({ savedPaymentCards: [], savedUPIIds: [], paytmBalance: {}, paymentDetail: null }),
  SET_INITIATE_PAYTM_PAYMENT_ERROR: () => ({ ...initialState, isInitiatePaytmPaymentError: true }),
  SET_NO_PAYMENT_OPTIONS_AVAILABLE_ERROR: () => ({ ...initialState, isNoPaymentMethodAvailableError: true }),
});

export const selectPaymentOptions = (state: RootState) => state.paymentState.paymentOptions;
export const selectSelectedPaymentOption = (state: RootState) => state.paymentState.selectedPaymentOption;
export const selectHasUPIApps = ({ paymentState: payment }: RootState) =>
  payment.isFetchingUpiApps || payment.upiApps.length > 0;
export const selectPaymentDetail = (state: RootState) => state.paymentState.paymentDetail;
