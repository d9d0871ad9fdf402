// Most of these values come from the server, so don't correct their spelling.

// The tabs for ordering modes.
export const DELIVERY_MODE = 'delivery';
export const PICK_UP_MODE = 'takeaway';
export const DINE_IN_MODE = 'dine_in';
export const DEFAULT_DELIVERY_MODE = DELIVERY_MODE;

// The kinds of dine-in. They share one tab.
export const FINE_DINE = 'fine_dine';
export const QSR = 'qsr';
/** Guests order without a table and collect their food. */
export const SELF_SERVE = 'self_serve';

/** The `time_slot_setting` of outlets and dishes whose hours depend on the weekday. */
export const HAS_DIFFER_TIME_FOR_DIFFER_DAYS = 'different_time_slots_for_different_days';

// The status of a table booking.
export const DINE_IN_REQUEST_PENDING_STATUS = 'pending';
export const DINE_IN_REQUEST_APPROVED_STATUS = 'approved';
export const DINE_IN_REQUEST_REJECTED_STATUS = 'rejected';

// Payment providers.
export const PAYTM_OPTION = 'paytm';
export const STRIPE_OPTION = 'stripe';
/** HDFC and CCAvenue are two names for the same gateway. */
export const HDFC_OPTION = 'ccavenue';

// Payment methods.
export const CASH_ON_DELIVERY_METHOD = 'CASH_ON_DELIVERY';
export const PAY_LATER = 'PAY_LATTER';
export const BALANCE_METHOD = 'BALANCE';
export const DEBIT_CARD_METHOD = 'DEBIT_CARD';
export const CREDIT_CARD_METHOD = 'CREDIT_CARD';
export const NET_BANKING_METHOD = 'NET_BANKING';
/** Guests type their UPI id. */
export const UPI_METHOD = 'UPI';
/** Opens a UPI app on the phone. */
export const UPI_INTENT_METHOD = 'UPI_INTENT';
export const STRIPE_CREDIT_CARD_OR_DEBIT_CARD = 'CREDIT_CARD/DEBIT_CARD';
export const CCAVENUE_METHOD = 'CCAVENUE';
export const HDFC_PAYMENT = CCAVENUE_METHOD;

export const CHANNEL_CODE_FOR_UPI_PAYMENT = 'collect';

// The status of a transaction at the payment gateway.
export const STATUS_PENDING = 'PENDING';
export const STATUS_SUCCESS = 'TXN_SUCCESS';
export const STATUS_FAILURE = 'TXN_FAILURE';
/** The result of a payment check whose request failed. */
export const ERROR_WHILTE_TABLE_PAYMENT = 'error';

// Offer types.
export const PERCENTAGE_DISCOUNT = 'percentage_discount';
export const FLAT_DISCOUNT = 'flat_discount';
export const BUY_X_GET_Y = 'buy_x_get_y';
export const FREE_ITEMS = 'free_items';
export const FREE_DELIVERY = 'free_delivery';
export const MENU_DISCOUNT = 'menu_discount';
export const COUPLED_OFFER = 'coupled_offer';
export const BOGO_WITH_VIEW_OFFER = 'bogo_with_view';

// Where an offer is listed: in the offers tab or among the cart's coupons.
export const DISPLAY_IN_OFFERS_TAB = 'display_in_offers_tab';
export const DISPLAY_IN_CART_TAB = 'display_in_cart_tab';

// Food types.
export const VEGETARIAN = 'vegetarian';
export const NON_VEGETARIAN = 'non-vegetarian';
export const CONTAINS_EGG = 'egg';

// What an offer applies to: a dish, a variant or a category.
export const ITEMS_MODULE = 'items';
export const VARIANT_MODULE = 'variant';
export const CATEGORY_MODULE = 'category';

// Field names in the menu. The first three contain the details for each ordering mode.
export const ITEM_ORDERING_MODES = 'item_ordering_mode_details';
export const ITEM_VARIANT_OPTIONS_ORDERING_MODES = 'item_variant_option_ordering_mode';
export const CHOICE_ORDERING_MODES = 'choice_ordering_mode_details';
export const QUANTITY_UNIT_TRANSLATIONS = 'quantity_unit_translations';

// Category themes, which show dishes with small or large pictures.
export const SQUARE_IMAGE_THEME = 'square_image';
export const FULL_SCREEN_IMAGE_THEME = 'full_size_image';

// Sections of the home screen.
export const CATEGORY_LIST_SECTION = 'category_list_section';
export const PRIMARY_BANNERS_SECTION = 'banner_section';
export const IMMERSIVE_BANNER_SECTION = 'immersive_banner_section';
export const SECONDARY_BANNERS_SECTION = 'secondary_banner_section';
export const TARTARY_BANNERS_SECTION = 'tertiary_banner_section';
export const NEW_LAUNCHES_SECTION = 'new_launches_section';
export const FRANCHISE_ENQUIRY_SECTION = 'franchise_enquiry_section';
export const FEATURED_ITEM_SECTION = 'featured_items_section';
export const BEST_SELLER_SECTION = 'bestseller_items_section';

export const INITIAL_PAGINATION_PAGE_NUMBER = 1;
export const PAGINATION_PER_PAGE_DATA_COUNT = 10;

// English is the app's language at first, and always the language of analytics.
export const DEFAULT_APP_LANGUAGE = 'en';
export const DEFAULT_APP_LANGUAGE_ID = 1;

// Used until the restaurant's settings are loaded, and for colours that they leave out.
export const DEFAULT_APP_COLOR = '#ffffff';
export const SECONDARY_COLOR = '#2874F0';
export const LOCATION_SELECTOR_COLOR = '#F5A623';
export const LOCATION_DELIVERABLE_COLOR = '#2580e7';
export const LOCATION_UNDELIVERABLE_COLOR = '#db2323';
export const PICK_UP_SELECTOR_COLOR = '#F5A623';
export const PICK_UP_TAB_COLOR = '#0f4c75';

/** Comes before the table's code in links and QR codes, as in "tableIdRIVER1". */
export const TABLE_ID = 'tableId';
/** Link parameter with the table's code, as in "table_id=RIVER1". */
export const DEEPLINK_TABLE_ID = 'table_id';

/** Banners can't open these screens. Most of them only make sense as a step in a longer flow. */
export const RESTRICATED_NAVIGATION_SCREENS: readonly string[] = [
  'language-selection',
  'outlet-selection-method-screen',
  'ios-notification-permission',
  'location-screen',
  'order-placed-screen',
  'net-banking-screen',
  'add-new-payment-card',
  'add-new-upi-id-screen',
  'initial-codepush-update-screen',
  'dine-in-paymentSuccess-screen',
  'dine-in-payment-detail-screen',
  'dine-in-table-booking-screen',
];

// Progress of the check for updates.
export const STARTED = 'STARTED';
export const COMPLETED = 'COMPLETED';
