import { numberFixed } from '@/constants/formats';
import {
  BALANCE_METHOD,
  CASH_ON_DELIVERY_METHOD,
  CCAVENUE_METHOD,
  PAY_LATER,
  STRIPE_CREDIT_CARD_OR_DEBIT_CARD,
} from '@/constants/appConstants';
import { isOrderCancelled } from '@/features/orders/rules/orderStatus';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { PaymentState } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';

type Flag = 'isDineInTablePayment' | 'isDineInBillPaymentFlow' | 'isClubMemberShipFlow' | 'isVoucherFlow';
type Flags = Pick<PaymentState, Flag>;

/** What a payment method sends when it starts. */
export interface MethodFields {
  payment_method_id?: unknown;
  payment_method?: string;
}

interface Flow {
  /** None: it is the one without a flag. */
  flag?: Flag;
  /** What the guest is asked to pay; nothing while that is not known. */
  amountOf: (state: RootState) => number | string | undefined;
  /** What the gateway is told when a transaction starts. */
  startFields: (state: RootState, method: MethodFields) => object;
  /** What the requests that carry out the payment say of the cart. */
  processFields: (state: RootState) => object;
  /** What every request has besides. */
  always?: (state: RootState) => object;
  /** What those have besides that make a price or ask for one. */
  whenPriced?: (state: RootState) => object;
  /** Under which name requests give the transaction. */
  transactionField: 'payment_transaction_id' | 'paytm_transaction_id';
  /** Methods whose requests can only pay for a cart. */
  notOffered: readonly string[];
}

export const cartFields = ({ cartState }: RootState) => ({
  user_removed_offer_ids: cartState.removedOfferIds,
  items: cartState.cartItems,
  use_reward_points: cartState.useRewardsPointsForCart,
});

/** The orders of the table that are still to be paid. */
export const openOrderIds = ({ orderState }: RootState) =>
  orderState.dineInOrders
    .filter((order) => !order.paid_at && !isOrderCancelled(order))
    .map(({ order_id }) => order_id)
    .filter(Boolean);

const withCart = {
  startFields: (state: RootState, { payment_method_id }: MethodFields) => ({ ...cartFields(state), payment_method_id }),
  processFields: cartFields,
  transactionField: 'payment_transaction_id',
} as const;
const withoutCart = { processFields: () => ({}), transactionField: 'paytm_transaction_id' } as const;

const cartOnly = [CASH_ON_DELIVERY_METHOD, PAY_LATER, BALANCE_METHOD, CCAVENUE_METHOD];

/** Everything that can be paid for. Where several flags are set, the first one here counts. */
export const flows = {
  table: {
    flag: 'isDineInTablePayment',
    amountOf: ({ orderState }) => numberFixed(orderState.dineInToPayAmount),
    ...withCart,
    always: (state) => ({ order_ids: openOrderIds(state) }),
    notOffered: cartOnly,
  },
  bill: {
    flag: 'isDineInBillPaymentFlow',
    // Exactly as the bill form has written it.
    amountOf: ({ paymentState }) => paymentState.billPaymentAmount,
    ...withCart,
    whenPriced: ({ paymentState }) => ({
      bill_payment_offer_id: paymentState.isBillPaymentOfferApplied ? paymentState.billPaymentOfferId : null,
      amount: paymentState.billAmount,
    }),
    notOffered: cartOnly,
  },
  club: {
    flag: 'isClubMemberShipFlow',
    amountOf: ({ paymentState }) => numberFixed(paymentState.clubMembershipIdTierIdAndPrice.club_membership_price ?? 0),
    ...withoutCart,
    startFields: (state) => ({
      ...state.paymentState.clubMembershipIdTierIdAndPrice,
      outlet_id: selectSelectedOutlet(state)?.outlet_id,
    }),
    notOffered: [...cartOnly, STRIPE_CREDIT_CARD_OR_DEBIT_CARD],
  },
  voucher: {
    flag: 'isVoucherFlow',
    amountOf: ({ paymentState }) => numberFixed(paymentState.voucherTotal),
    ...withoutCart,
    startFields: ({ offerState }, { payment_method }) => ({
      membership_id: offerState.getVoucherDetail?.membership?.id,
      payment_method,
    }),
    notOffered: [...cartOnly, STRIPE_CREDIT_CARD_OR_DEBIT_CARD],
  },
  cart: {
    amountOf: ({ cartState }) =>
      cartState.chargesAndAmount.netTotal ? numberFixed(cartState.chargesAndAmount.netTotal) : undefined,
    ...withCart,
    notOffered: [],
  },
} satisfies Record<string, Flow>;

export type FlowName = keyof typeof flows;

/** A flow that was left half-way may still have its flag: requests carry the fields of all of them. */
export const markedFlows = (state: Flags) => Object.values<Flow>(flows).filter(({ flag }) => flag && state[flag]);

const firstOf = (names: readonly FlowName[], state: Flags) =>
  names.find((name) => {
    const { flag }: Flow = flows[name];
    return flag && state[flag];
  }) ?? 'cart';

/** What the running payment is for. */
export const flowOf = (state: Flags) => firstOf(['table', 'bill', 'club', 'voucher'], state);

/** A cart is paid by the server's copy of it: a link to the ways to pay may come before there is one. */
export const lacksCart = ({ cartState, paymentState }: RootState) =>
  flowOf(paymentState) === 'cart' && !cartState.cartId;

/** Header and failed sheet ask in another order. */
export const shownFlowOf = (state: Flags) => firstOf(['club', 'voucher', 'table', 'bill'], state);
