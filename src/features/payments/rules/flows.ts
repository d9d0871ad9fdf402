import {
  BALANCE_METHOD,
  CASH_ON_DELIVERY_METHOD,
  CCAVENUE_METHOD,
  PAY_LATER,
  STRIPE_CREDIT_CARD_OR_DEBIT_CARD,
} from '@/constants/appConstants';
import type { FlowName, Purchase } from '@/constants/records/purchase';
import type { RouteName } from '@/shell/routes';
import type { PaymentState } from '@/store/slices/paymentState';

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
  /** What the gateway is told when a transaction starts. */
  startFields: (purchase: Purchase, method: MethodFields) => object;
  /** Methods whose requests can only pay for a cart. */
  notOffered: readonly string[];
  /** Where the guest sees what they are paying for. Of a cart that may have been paid for home tells. */
  screen?: RouteName;
}

const startWithCart: Flow['startFields'] = ({ cart }, { payment_method_id }) => ({ ...cart, payment_method_id });

const cartOnly = [CASH_ON_DELIVERY_METHOD, PAY_LATER, BALANCE_METHOD, CCAVENUE_METHOD];

/** Everything that can be paid for. Where several flags are set, the first one here counts. */
export const flows: Record<FlowName, Flow> = {
  table: {
    flag: 'isDineInTablePayment',
    startFields: startWithCart,
    notOffered: cartOnly,
    screen: 'dine-in-orders-screen',
  },
  bill: {
    flag: 'isDineInBillPaymentFlow',
    startFields: startWithCart,
    notOffered: cartOnly,
    screen: 'dine-in-billing-screen',
  },
  club: {
    flag: 'isClubMemberShipFlow',
    startFields: ({ club, outlet }) => ({ ...club, outlet_id: outlet?.outlet_id }),
    notOffered: [...cartOnly, STRIPE_CREDIT_CARD_OR_DEBIT_CARD],
    screen: 'membership',
  },
  voucher: {
    flag: 'isVoucherFlow',
    startFields: ({ voucher }, { payment_method }) => ({ ...voucher, payment_method }),
    notOffered: [...cartOnly, STRIPE_CREDIT_CARD_OR_DEBIT_CARD],
    screen: 'offers',
  },
  cart: {
    startFields: startWithCart,
    notOffered: [],
  },
};

const firstOf = (names: readonly FlowName[], state: Flags) =>
  names.find((name) => {
    const { flag } = flows[name];
    return flag && state[flag];
  }) ?? 'cart';

/** What is sold once to each guest: the club, and the pass for vouchers. */
export const isPass = (flow: FlowName) => flow === 'club' || flow === 'voucher';

/** What the running payment is for. */
export const flowOf = (state: Flags) => firstOf(['table', 'bill', 'club', 'voucher'], state);

/** Header and failed sheet ask in another order. */
export const shownFlowOf = (state: Flags) => firstOf(['club', 'voucher', 'table', 'bill'], state);
