import type { DISPLAY_IN_CART_TAB, DISPLAY_IN_OFFERS_TAB } from '../appConstants';
import type { FaqEntry } from './customer';
import type { Amount, Flag, ServerId } from './values';

interface ModeLink {
  restaurant_ordering_mode_id: ServerId;
}

/** Where an offer is listed. */
export type OfferDisplaySetting = typeof DISPLAY_IN_CART_TAB | typeof DISPLAY_IN_OFFERS_TAB;

/** An offer of the outlet, a voucher of a pass, or an offer that is applied to a cart. */
export interface OutletOffer {
  offer_id: ServerId;
  title?: string;
  description?: string | null;
  coupon_code?: string | null;
  offer_type: string;
  /** One term per line. */
  terms_and_conditions?: string | null;
  ordering_modes?: ModeLink[];
  delivery?: Flag;
  takeaway?: Flag;
  dine_in?: Flag;
  validate_to?: string | null;
  /** 0 or missing if there is no limit. */
  max_usage_count?: number | null;
  offer_usage_count?: number | null;
  max_usage_count_per_user?: number | null;
  offer_usage_count_per_customer?: number | null;
  hide_on_exhaustion?: Flag;
  auto_apply?: Flag;
  /** Whether the offer can be combined with other offers. */
  allow_offer_clubbing?: Flag;
  /** Whether the offer can be combined with cashback. */
  promo_consolidation?: Flag;
  offer_discount_amount?: Amount | null;
}

/** An offer that the server suggests for the cart. */
export interface SuggestedOffer {
  offer_id: ServerId;
  coupon_code: string;
  messages?: string[];
  /** True if the cart meets the offer's conditions. */
  is_unloacked: Flag;
  max_discount_amount?: number;
  min_cart_amount?: number;
  minimum_required_item_count?: number | null;
  /** Only dishes in these categories count towards the offer's conditions. If empty or missing, all dishes do. */
  categories?: ServerId[] | null;
}

/**
 * An offer for which the category screen shows what the guest still has to add to the cart. Free delivery has no id
 * here, because the app adds it to the server's offers.
 */
export type ApplicableOffer = Omit<SuggestedOffer, 'offer_id'> & { offer_id?: ServerId };

/** A voucher pass that guests can buy. */
export interface VoucherPass {
  id: ServerId;
  price?: Amount | null;
  membership_worth?: Amount | null;
  membership_statements?: string[];
  offer_statements?: string[];
  terms_and_conditions?: FaqEntry[];
}

export interface PurchasedVoucherPass {
  id: ServerId;
  internal_name?: string;
  membership_worth?: Amount | null;
  /** The number shown on the pass, such as "4072-8150-0007-0026". Not an id for requests. */
  membership_id?: string;
  valid_from_date?: string;
  valid_to_date?: string;
}

export interface OutletBanner {
  image: string;
  /** The screen that opens when the guest taps the banner. For the category screen, `param` is the category's id. */
  screen?: string | null;
  param?: ServerId | null;
  /** A banner without any of these three flags is a primary one. */
  is_secondary?: Flag | string | null;
  is_tertiary?: Flag | string | null;
  is_immersive?: Flag | string | null;
  immersive_color?: string | null;
  top_bar_theme?: string | null;
  ordering_modes?: ModeLink[];
}
