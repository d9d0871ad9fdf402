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

/** What a payment method adds to the request that starts a transaction. */
export interface MethodFields {
  payment_method_id?: unknown;
  payment_method?: string;
}

interface Flow {
  /** The flag in the store that selects this flow. `undefined` for the cart, which is the default. */
  flag?: Flag;
  /** Fields of the request that starts a transaction. `getPaymentAPIRequestData` adds a table's orders or the bill. */
  startFields: (purchase: Purchase, method: MethodFields) => object;
  /** Payment methods that this flow can't use, whatever the ordering mode. */
  notOffered: readonly string[];
  /**
   * Where guests continue if they had to log in again. `undefined` for the cart, because home checks whether carts have
   * been paid for.
   */
  screenAfterLogin?: RouteName;
}

const startWithCart: Flow['startFields'] = ({ cart }, { payment_method_id }) => ({ ...cart, payment_method_id });

const cartOnlyMethods = [CASH_ON_DELIVERY_METHOD, PAY_LATER, BALANCE_METHOD, CCAVENUE_METHOD];

/** How payments differ, depending on what the guest pays for. */
export const flows: Record<FlowName, Flow> = {
  table: {
    flag: 'isDineInTablePayment',
    startFields: startWithCart,
    notOffered: cartOnlyMethods,
    screenAfterLogin: 'dine-in-orders-screen',
  },
  bill: {
    flag: 'isDineInBillPaymentFlow',
    startFields: startWithCart,
    notOffered: cartOnlyMethods,
    screenAfterLogin: 'dine-in-billing-screen',
  },
  club: {
    flag: 'isClubMemberShipFlow',
    startFields: ({ club, outlet }) => ({ ...club, outlet_id: outlet?.outlet_id }),
    notOffered: [...cartOnlyMethods, STRIPE_CREDIT_CARD_OR_DEBIT_CARD],
    screenAfterLogin: 'membership',
  },
  voucher: {
    flag: 'isVoucherFlow',
    startFields: ({ voucher }, { payment_method }) => ({ ...voucher, payment_method }),
    notOffered: [...cartOnlyMethods, STRIPE_CREDIT_CARD_OR_DEBIT_CARD],
    screenAfterLogin: 'offers',
  },
  cart: {
    startFields: startWithCart,
    notOffered: [],
  },
};

const firstFlagged = (names: readonly FlowName[], state: Flags) =>
  names.find((name) => {
    const { flag } = flows[name];
    return flag && state[flag];
  }) ?? 'cart';

/** True for what a guest can own only once: the club membership and the voucher pass. */
export const isPass = (flow: FlowName) => flow === 'club' || flow === 'voucher';

/** What the guest is paying for, according to the flags in the store. The screens only set one of them at a time. */
export const flowOf = (state: Flags) => firstFlagged(['table', 'bill', 'club', 'voucher'], state);

/**
 * What the amount on screen is for. This is the same as `flowOf` while only one flag is set. If several were set, club
 * and voucher would take precedence here.
 */
export const shownFlowOf = (state: Flags) => firstFlagged(['club', 'voucher', 'table', 'bill'], state);
