import type { CartItems } from './cart';
import type { Outlet, RestaurantOrderingMode } from './outlet';
import type { ClubMembershipIdTierIdAndPrice } from './payment';
import type { CustomerBillPayment } from './table';
import type { Amount, ServerId } from './values';

/** What guests can pay for. */
export type FlowName = 'table' | 'bill' | 'club' | 'voucher' | 'cart';

/** What the guest is paying for, with the details that payment requests need. */
export interface Purchase {
  flow: FlowName;
  /** `undefined` until the amount is known. */
  amount?: Amount;
  outlet?: Pick<Outlet, 'outlet_id' | 'name' | 'outlet_address'>;
  /** The payment providers that the outlet uses. */
  providers: string[];
  cartId: number | null;
  cartUUID: string | null;
  cart: { user_removed_offer_ids: ServerId[]; items: CartItems; use_reward_points: boolean };
  /** The kind of service that the cart is for. The guest may select another mode before the order is placed. */
  service?: RestaurantOrderingMode;

  // Several of these can be set, because an abandoned flow may leave its field behind. Only `flow` says which one
  // applies.
  table?: { order_ids: ServerId[] };
  bill?: { bill_payment_offer_id?: ServerId | null; amount?: Amount };
  club?: ClubMembershipIdTierIdAndPrice;
  voucher?: { membership_id?: ServerId };

  /** Id of the transaction at the gateway. */
  transactionId: string | null;
  /** Identifies the order at the gateway. */
  cart_token?: string | null;
  /** Identifies the payment on a page of the gateway where the guest chooses the payment method. */
  hostedToken?: string;
  /** The server's record of a bill payment. */
  customerBillPaymentDetail?: CustomerBillPayment | null;
}
