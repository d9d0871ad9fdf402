import {
  BALANCE_METHOD,
  CASH_ON_DELIVERY_METHOD,
  CCAVENUE_METHOD,
  PAY_LATER,
  STRIPE_CREDIT_CARD_OR_DEBIT_CARD,
} from '@/constants/appConstants';
import { numberFixed } from '@/constants/formats';
import type { FlowName, Purchase } from '@/constants/records/purchase';
import type { Amount } from '@/constants/records/values';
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
  amountOf: (state: RootState) => Amount | undefined;
  /** What the gateway is told when a transaction starts. */
  startFields: (purchase: Purchase, method: MethodFields) => object;
  /** What the requests that carry out the payment say of it. */
  processFields: (purchase: Purchase) => object;
  /** Methods whose requests can only pay for a cart. */
  notOffered: readonly string[];
}

const withCart = {
  startFields: ({ cart }: Purchase, { payment_method_id }: MethodFields) => ({ ...cart, payment_method_id }),
  processFields: ({ cart }: Purchase) => cart,
};

const cartOnly = [CASH_ON_DELIVERY_METHOD, PAY_LATER, BALANCE_METHOD, CCAVENUE_METHOD];

/** Everything that can be paid for. Where several flags are set, the first one here counts. */
export const flows: Record<FlowName, Flow> = {
  table: {
    flag: 'isDineInTablePayment',
    amountOf: ({ orderState }) => numberFixed(orderState.dineInToPayAmount),
    ...withCart,
    notOffered: cartOnly,
  },
  bill: {
    flag: 'isDineInBillPaymentFlow',
    // Exactly as the bill form has written it.
    amountOf: ({ paymentState }) => paymentState.billPaymentAmount,
    ...withCart,
    notOffered: cartOnly,
  },
  club: {
    flag: 'isClubMemberShipFlow',
    amountOf: ({ paymentState }) => numberFixed(paymentState.clubMembershipIdTierIdAndPrice.club_membership_price ?? 0),
    startFields: ({ club, outlet }) => ({ ...club, outlet_id: outlet?.outlet_id }),
    processFields: () => ({}),
    notOffered: [...cartOnly, STRIPE_CREDIT_CARD_OR_DEBIT_CARD],
  },
  voucher: {
    flag: 'isVoucherFlow',
    amountOf: ({ paymentState }) => numberFixed(paymentState.voucherTotal),
    startFields: ({ voucher }, { payment_method }) => ({ ...voucher, payment_method }),
    processFields: () => ({}),
    notOffered: [...cartOnly, STRIPE_CREDIT_CARD_OR_DEBIT_CARD],
  },
  cart: {
    amountOf: ({ cartState }) =>
      cartState.chargesAndAmount.netTotal ? numberFixed(cartState.chargesAndAmount.netTotal) : undefined,
    ...withCart,
    notOffered: [],
  },
};

const firstOf = (names: readonly FlowName[], state: Flags) =>
  names.find((name) => {
    const { flag } = flows[name];
    return flag && state[flag];
  }) ?? 'cart';

/** What the running payment is for. */
export const flowOf = (state: Flags) => firstOf(['table', 'bill', 'club', 'voucher'], state);

/** Header and failed sheet ask in another order. */
export const shownFlowOf = (state: Flags) => firstOf(['club', 'voucher', 'table', 'bill'], state);
