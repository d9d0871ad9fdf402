import type { Amount, Flag, ServerId } from './values';

export interface SocialLink {
  media_name: string;
  link?: string | null;
}

/** A newly opened outlet. Has fewer details than an `Outlet`, and no record for its address. */
export interface NewOutlet {
  id: ServerId;
  name: string;
  city?: string;
  address_line_1?: string;
  address_line_2?: string;
  state?: string;
  contact_number?: string;
  latitude?: Amount;
  longitude?: Amount;
}

/** How much of an order guests can pay with cashback in one ordering mode. */
export interface RedeemPercentageEntry {
  restaurant_ordering_mode_id: ServerId;
  cashback_redeem_percentage: Amount;
}

export interface RestaurantSettings {
  restaurant_name?: string;
  outlets_count?: number;
  logo_height?: number;
  logo_intro_image_url?: string | null;
  logo_footer_image_url?: string | null;
  brand_color_primary?: string;
  brand_color_secondary?: string;
  category_font_color?: string;
  option_availability_text_color?: string;
  location_selector_color?: string;
  location_deliverable_color?: string;
  location_undeliverable_color?: string;
  pickup_selector_color?: string;
  pickup_tab_color?: string;
  like_to_order?: string;
  share_content?: string;
  special_instruction_label?: string;
  developer_contact_number?: string;
  is_customer_email_required?: Flag;
  is_customer_date_of_birth_required?: Flag;
  show_order_arriving_view?: Flag;
  promo_consolidation?: Flag;
  is_enabled_location_tracking?: Flag;
  enable_reward_points_functionality?: Flag;
  reward_point_value?: Amount;
  redeem_point_value_on_purchase?: Amount;
  reward_points_at_signup?: number | null;
  reward_point_expiration_duration?: number | null;
  signup_cashback?: number;
  cashback_settings?: {
    earning_percentage?: number;
    ordering_mode_wise_redeemption_percentage?: RedeemPercentageEntry[] | null;
  } | null;
  /** Only the number 0 switches this off. The same goes for the two banners below. */
  social_link_enabled?: Flag;
  social_links?: SocialLink[];
  show_outlet_launch_banner?: Flag;
  recent_outlets?: NewOutlet[];
  show_enquiry_banner?: Flag;
  enquiry_banner_url?: string;
}

export interface RestaurantLegals {
  about_us?: string | null;
  contact_us?: string | null;
  privacy_and_policy?: string | null;
  terms_and_conditions?: string | null;
  return_policy?: string | null;
  customer_deletion_warning?: string | null;
}

/** A page that the help screen links to, such as "Contact Us" or the privacy policy. */
export interface HelpPage {
  name: string;
  displayName: string;
  descriptionContent: string;
}

export interface LanguageListEntry {
  language_id: number;
  /** The language code, such as "en". */
  language: string;
  language_label: string;
}

export type LanguageLabels = { [key: string]: string };

/** The tab that an ordering mode belongs to. */
export type OrderingModeKey = 'delivery' | 'takeaway' | 'dine_in';

/** The kind of service. The last three share the dine-in tab. */
export type RestaurantOrderingMode = 'delivery' | 'takeaway' | 'fine_dine' | 'qsr' | 'self_serve';

export interface OutletTimeSlot {
  /** 1 is Monday, 7 is Sunday. */
  day_of_week: number;
  /** "HH:mm:ss" in the phone's time zone. If the end is before the start, it is on the next day. */
  start_time: string;
  end_time: string;
}

export type TimeSlotSetting = 'same_time_slot_for_all_days' | 'different_time_slots_for_different_days';

/** The opening hours of an outlet or an ordering mode. */
export interface ServiceTiming {
  timeslots?: OutletTimeSlot[] | null;
  next_opening_time?: string | null;
  time_slot_setting?: TimeSlotSetting | null;
}

/**
 * Whether something is open now, and when it opens next. For each field that screens show, there is a second one that
 * ends in `_time`. It contains the same time as a date string, so that times can be compared.
 */
export interface TimingAvailability {
  next_available_time?: string | null;
  next_available_time_time?: string | null;
  /** The current time if open now, otherwise `null`. */
  current_availability?: string | null;
  current_availability_time?: string | null;
  next_available_time_slot_today?: string | null;
  next_available_time_slot_today_time?: string | null;
  next_available_time_slot_tomorrow?: string | null;
  next_available_time_slot_tomorrow_time?: string | null;
  next_available_day_time_slot?: string | null;
  next_available_day_time_slot_time?: string | null;
}

export interface OrderingMode extends ServiceTiming {
  tab: OrderingModeKey;
  restaurant_ordering_mode: RestaurantOrderingMode;
  restaurant_ordering_mode_id: number;
  is_enabled: Flag;
  is_available: Flag;
}

export interface OrderingModeTabRecord {
  tab: OrderingModeKey;
  display_name: string;
}

/**
 * A tab of the selected outlet, with its ordering mode. Whether it is open, and when it opens next, is a snapshot from
 * when the tab was created.
 */
export interface OrderingModeTab extends OrderingModeTabRecord, ServiceTiming {
  /** The tab's position, starting at 0. */
  id: number;
  internalName: OrderingModeKey;
  key: OrderingModeKey;
  label: string;
  title?: string;
  /** Always true. */
  isSupported: boolean;
  // Unless both are true, the restaurant has switched the mode off. Opening hours don't matter here.
  isEnabled: Flag;
  isAvailable: Flag;
  restaurantOrderingMode?: RestaurantOrderingMode;
  orderingModeId?: number | null;
  nextTimeWhenEnable?: string | null;
  /** Truthy if open. May contain a time instead of `true`. */
  isCurrentlyAvailable?: string | boolean | null;
  todaysNextAvailability?: string | null;
  tomorrowsNextAvailability?: string | null;
  nextDayWhenAvailable?: string | null;
  nextOpeningTime?: string | null;
  /** True for a dine-in tab without an ordering mode. Guests can only pay bills there. */
  isStatic?: boolean;
}

/** The keys are in the order of the tabs. */
export type OrderingModeTabs = Partial<Record<OrderingModeKey, OrderingModeTab>>;

export interface OutletAddress {
  name?: string;
  address_line_1?: string;
  address_line_2?: string;
  city?: string;
  state?: string;
  /** Despite its name, a calling code such as "+91". */
  country_code?: string;
  iso_country_code?: string;
  contact_number?: string;
  latitude?: Amount;
  longitude?: Amount;
  /** In kilometres, from the location that the outlets were requested for. */
  distance?: Amount | null;
}

export interface OutletSettings {
  is_open?: Flag;
  currency_symbol?: string;
  currency_code?: string;
  is_bill_payment_enabled?: Flag;
  bill_payment_convenience_charge?: Amount;
  /** If "percentage_charge", the charge is a percentage of the bill. Otherwise, it is a fixed amount. */
  bill_payment_convenience_charge_type?: string;
  show_offer_suggestion?: Flag;
  show_best_selling_category?: Flag;
  delivery_charge_threshold?: Amount;
  delivery_charge_above_threshold?: Amount;
  delivery_charge_below_threshold?: Amount;
  gst_applicable?: Amount;
}

export interface HomeSection {
  section_name?: string;
  display_rank: number;
}

interface MinimumOrderingValue {
  restaurant_ordering_mode_id: ServerId;
  outlet_id: ServerId;
  minimum_ordering_value: Amount;
}

export interface Outlet extends ServiceTiming {
  outlet_id: number;
  name: string;
  outlet_address?: OutletAddress;
  settings?: OutletSettings | null;
  ordering_modes?: OrderingMode[];
  ordering_modes_tabs?: OrderingModeTabRecord[];
  minimum_ordering_value?: MinimumOrderingValue[];
  licence?: { licence?: string | null } | null;
  bill_payment_offers?: unknown[];
  /** The number of category tiles in each row on home: 1, 2 or 3. */
  category_list_display_settings?: Amount[];
  show_table_selection?: Flag;
  outlet_screen_display_configurations?: HomeSection[];
  /** Set if the outlet sells a club membership. */
  club_membership?: unknown;
}

/** The fields of the application state that depend on the selected outlet. */
export interface OutletSettingsPayload {
  outletTimingSlots: OutletTimeSlot[];
  currencySymbol: string;
  currencyCode: string;
  fassaiLicenseNo: string | null;
  billPaymentOffers: unknown[];
  billPaymentConvenienceCharge?: Amount;
  billPaymentConvenienceChargeType?: string;
  isBillPaymentEnabled?: Flag;
  categoryListDisplaySettings: Amount[];
  showTableSelection?: Flag;
  outletScreenDisplayConfiguration: HomeSection[];
  isEnableOfferSuggestion?: Flag;
  isEnableBestSellingCategorySuggestion?: Flag;
  activeOrderingModesAsKeyValues?: OrderingModeTabs;
}
