import type { CartAmounts, CartCashback, Charges } from './cart';
import type { OrderingModeKey, Outlet, OutletSettings, RestaurantOrderingMode } from './outlet';
import type { Amount, Flag, ServerId, TranslationMap } from './values';

/**
 * When each step of an order happened. Steps that haven't happened yet are `null` or missing. The order's stage depends
 * only on these fields.
 */
export interface OrderStatusTimestamps {
  placed_at?: string | null;
  restaurant_accepted_at?: string | null;
  restaurant_ready_at?: string | null;
  rider_accept_at?: string | null;
  rider_reached_restaurant_at?: string | null;
  rider_picked_up_at?: string | null;
  rider_reached_to_location_at?: string | null;
  rider_delivered_at?: string | null;
  /** When a dine-in order was served. */
  delivered_at?: string | null;
  customer_picked_up_at?: string | null;
  bill_printed_at?: string | null;
  restaurant_cancelled_at?: string | null;
  rider_cancelled_at?: string | null;
  order_failed_at?: string | null;
}

export interface RefundEntry {
  initiated_at?: string | null;
  refunded_at?: string | null;
  failed_at?: string | null;
}

export interface OrderPaymentTransaction {
  status?: string;
  customer?: { id: ServerId };
  refunds?: unknown[];
}

export interface OrderCartItem {
  item_id: ServerId;
  title: string;
  translation?: TranslationMap;
  quantity: number;
  /** Units that are free because of an offer. Guests may still pay for their add-ons. */
  promotional_quantity?: Amount | null;
  price?: Amount | null;
  discounted_price?: Amount | null;
  compare_price?: Amount | null;
  membership_price?: Amount | null;
  default_item_price?: Amount | null;
  food_type?: string | null;
  show_agmark?: Flag;
  variant_option_information?: { title?: string; food_type?: string | null } | null;
  customizations?: { name: string; price?: Amount | null }[];
  children?: OrderCartItem[];
}

export interface OrderCart extends CartAmounts {
  cart_items?: OrderCartItem[];
  reward_points?: Amount | null;
  offers?: { offer_id?: ServerId; offer_type: string; offer_discount_amount?: Amount | null }[];
}

export interface OrderFeedback {
  star?: number;
  comment?: string | null;
  delivery_star?: number | null;
  delivery_comment?: string | null;
}

interface RiderInformation {
  first_name?: string;
  last_name?: string;
  mobile_number?: string;
  country_code?: string;
  profile_upload_id?: { image_url?: string } | null;
}

export interface OrderRecord {
  order_id: ServerId;
  order_label?: string;
  token?: string | null;
  outlet_id?: ServerId;
  cart_id?: ServerId | null;
  status: OrderStatusTimestamps;
  ordering_mode?: {
    id: ServerId;
    tab: OrderingModeKey;
    type: RestaurantOrderingMode;
    display_name?: string;
  } | null;
  cart?: OrderCart;
  net_total?: Amount | null;
  discount_amount?: Amount | null;
  customer_reward_points_amount?: Amount | null;
  payment_method?: { payment_method?: string } | null;
  paytm_transactions?: OrderPaymentTransaction[];
  stripe_transactions?: OrderPaymentTransaction[];
  refunds?: RefundEntry[];
  /** When a dine-in order was paid. Missing or `null` if it hasn't been. */
  paid_at?: string | null;
  customer?: { id: ServerId; name?: string };
  customer_address?: {
    latitude?: Amount;
    longitude?: Amount;
    block_number?: string | null;
    land_mark?: string | null;
    city?: string | null;
    state?: string | null;
  } | null;
  rider_information?: RiderInformation | null;
  outlet?: Outlet;
  table_name?: string | null;
  table_code?: string | null;
  session?: { settled_at?: string | null } | null;
  /** Missing or empty if the order hasn't been rated. */
  feedback?: OrderFeedback | null;
  /** In minutes, like `arrival_time`. */
  kitchen_preparation_time?: Amount | null;
  arrival_time?: Amount | null;

  // In responses, these three are next to the order, not in it. The phone copies them into the order.
  outlet_settings?: OutletSettings;
  restaurant_settings?: unknown;
  rider_location?: { latitude: Amount; longitude: Amount } | null;
}

/** The charges of the order that is shown. Empty if there is none. */
export interface OrderCharges extends Charges {
  rewardsPoints?: number;
  cashback?: CartCashback | null;
}

/** The orders and the bill of a table session. */
export interface DineInSessionDetails {
  orders?: { data: OrderRecord[]; last_page?: number };
  to_pay_amount?: Amount;
  total_bill?: number;
  total_orders?: number;
  paid_amount?: number;
  pending_order_count?: Amount;
  table_details?: { code: string; ordering_mode?: { restaurant_ordering_mode: RestaurantOrderingMode } } | null;
}
