import type { CartItems } from './cart';
import type { Outlet, RestaurantOrderingMode } from './outlet';
import type { ClubMembershipIdTierIdAndPrice } from './payment';
import type { CustomerBillPayment } from './table';
import type { Amount, ServerId } from './values';

/** What can be paid for. */
export type FlowName = 'table' | 'bill' | 'club' | 'voucher' | 'cart';

/** What a guest buys, in the words of the requests, which are made of nothing else. */
export interface Purchase {
  flow: FlowName;
  /** What the guest is asked to pay; nothing while that is not known. */
  amount?: Amount;
  outlet?: Pick<Outlet, 'outlet_id' | 'name' | 'outlet_address'>;
  /** Who takes payments at the outlet. */
  providers: string[];
  cartId: number | null;
  cartUUID: string | null;
  cart: { user_removed_offer_ids: ServerId[]; items: CartItems; use_reward_points: boolean };
  /** What the cart is ordered for. The guest may be in another ordering mode by the time that there is an order. */
  service?: RestaurantOrderingMode;

  // A flow that was left half-way may still have its part: requests carry those of all.
  table?: { order_ids: ServerId[] };
  bill?: { bill_payment_offer_id?: ServerId | null; amount?: Amount };
  club?: ClubMembershipIdTierIdAndPrice;
  voucher?: { membership_id?: ServerId };

  /** The gateway's transaction, and its token of the order. */
  transactionId: string | null;
  cart_token?: string | null;
  /** By which the gateway of the hosted page knows the payment. */
  hostedToken?: string;
  /** The record that the server has opened for a bill. */
  customerBillPaymentDetail?: CustomerBillPayment | null;
}
