const v2 = 'v2/:languageCode/restaurants/:restaurantId';
const v2_1 = 'v2_1/:languageCode/restaurants/:restaurantId';
const v2_3 = 'v2_3/:languageCode/restaurants/:restaurantId';
const v3 = 'v3/:languageCode/restaurants/:restaurantId';
const v4 = 'v4/:languageCode/restaurants/:restaurantId';
const outlet = 'outlets/:outletId';
const cart = `${outlet}/carts/:cartId` as const;

/** Endpoints without ids. Their `ApiEndpoints` entry is the path itself. */
const paths = {
  // restaurant, languages, legal pages
  fetch_restaurant_settings: ['GET', `${v2}/settings`],
  fetch_restaurant_legal: ['GET', `${v2}/legal`],
  fetch_language_list: ['GET', `/${v2}/languages`],
  fetch_language_labels: ['GET', `/${v2}/languages-labels`],
  fetch_welcome_text: ['GET', `${v2}/languages-labels/welcome-screen`],
  franchise_enquiries: ['POST', 'v2/restaurants/:restaurantId/franchise-enquiries'],

  // outlets and memberships
  fetch_outlet_list: ['GET', `${v3}/outlets`],
  get_voucher_customer_detail: ['GET', `${v2}/get-membership-details`],
  get_membership: ['GET', `${v2_3}/memberships`],

  // location and addresses
  fetch_address_from_lat_long: ['GET', `${v2}/google/current/address`],
  search_address: ['GET', `${v2}/google/search`],
  fetch_Latitude_longitude_from_place_id: ['GET', `${v2}/google/place/details`],
  fetch_saved_address_list: ['GET', `${v2}/customers/customer-addresses`],
  add_address: ['POST', `${v2}/customers/customer-addresses`],

  // customer, device, loyalty
  register_user_device: ['PUT', `${v2}/devices`],
  verifyAuthToken: ['GET', `${v2}/validate-auth-token`],
  login: ['POST', `${v2}/customers/login`],
  verify_otp: ['GET', `${v2}/customers/otp/verification`],
  update_user_info: ['PUT', `${v2}/customers/`],
  fetch_user_reward_points: ['GET', `${v2}/customer-reward-points`],
  fetchRewardsPointsStatement: ['GET', `${v2}/customer-reward-points-log`],

  // orders
  fetch_user_live_orders: ['GET', `${v2_1}/customer/live/orders`],
  fetch_user_past_orders: ['GET', `${v2_1}/customer/past/orders`],
} as const;

/** Endpoints whose `ApiEndpoints` entry is a function. It takes the values of the placeholders in order. */
const builtPaths = {
  // languages
  change_language: ['PATCH', `${v2}/devices/:deviceId`],

  // outlets, menu, offers
  fetch_outlet_detail: ['GET', `${v3}/${outlet}`],
  fetch_menu: ['GET', `${v3}/${outlet}/cached-menu`],
  get_offers_count: ['GET', `${v3}/${outlet}/offer-counts`],
  fetch_offer_banners: ['GET', `${v3}/${outlet}/banners`],
  fetch_offer_list: ['GET', `${v3}/${outlet}/offers`],
  offer_suggestion_list: ['POST', `${v4}/${outlet}/offer-suggestions`],

  // location and addresses
  get_direction: ['GET', `${v2}/google/directions`],
  edit_address: ['PUT', `${v2}/customers/customer-addresses/:addressId`],
  delete_address: ['DELETE', `${v2}/customers/customer-addresses/:addressId`],
  address_validation: ['GET', `${v2_1}/${outlet}/customer-address/:addressId/validate`],

  // customer, device, loyalty
  update_fcm_token: ['PUT', `${v2}/devices/:deviceId/tokens`],
  delete_customer: ['DELETE', `${v2}/customers`],
  logout: ['POST', `${v2}/customers/devices/:deviceId/logout`],
  fetch_rewards_points_faqs: ['GET', `${v2}/${outlet}/reward-points/faqs`],
  getMemershipDetails: ['GET', `${v4}/${outlet}/club-membership`],

  // cart, cart offers, orders
  create_cart: ['POST', `${v2_3}/${outlet}/carts`],
  update_cart: ['PUT', `${v2_3}/${cart}`],
  apply_offer: ['PUT', `${v2_1}/${cart}/apply-offer`],
  remove_offer: ['PUT', `${v2_1}/${cart}/remove-offer`],
  create_order: ['POST', `${v2_1}/${outlet}/orders`],
  check_order_status: ['GET', `${v3}/${cart}/order`],
  fetch_order_detail_by_order_id: ['GET', `${v3}/orders/:orderId`],
  create_feedback: ['PUT', `${v2}/${outlet}/orders/:orderId/feedback`],
  edit_feedback: ['PUT', `${v2}/${outlet}/orders/:orderId/feedback`],

  // tables, sessions, bookings, bills
  fetch_table_detail: ['GET', `${v3}/outlet-tables/:tableCode?session_id=:sessionId`],
  check_user_has_session: ['GET', `${v2_1}/customer/sessions`],
  fetch_dine_in_orders: [
    'GET',
    `${v2_1}/session-details?session_id=:sessionId&per_page=:pageSize&page=:page&outlet_id=:outletId`,
  ],
  acknowledgement_for_dine_in_orders_bill_printed_status: ['PATCH', `${v2_1}/settle-session`],
  get_table_booking_requests_status: ['GET', `${v2}/table-booking-requests`],
  create_table_booking_request: ['POST', `${v2}/table-booking-requests`],
  edit_table_booking_request: ['PUT', `${v2}/table-booking-requests`],
  delete_table_booking_request: ['DELETE', `${v2}/table-booking-requests`],
  get_bill_payment_offers: ['GET', `${v3}/${outlet}/bill-payment-offers`],
  get_past_bill_payments: ['GET', `${v2_1}/customer/bill-payments`],

  // payment options, saved cards and accounts, payment checks
  fetch_outlet_payment_configurations: ['GET', `${v2_1}/${outlet}/outlet-payment-configurations`],
  fetch_stripe_saved_payment_cards: ['GET', `${v2}/${outlet}/customer/stripe-cards`],
  stripe_delete_saved_payment_card: ['DELETE', `${v2}/${outlet}/customer/stripe-cards/:cardId`],
  fetch_saved_upi_ids: ['GET', `${v2}/${outlet}/customer/upi-payer-accounts`],
  delete_saved_upi_id: ['DELETE', `${v2}/${outlet}/customer/upi-payer-accounts/:upiId`],
  validate_upi_id: ['POST', `${v2}/${outlet}/paytm/validate-upi`],
  validate_upi_id_for_club_membership: ['POST', `${v2_3}/membership/payment/validate-upi`],
  fetch_upi_apps_list: ['POST', `${v2}/${cart}/paytm/fetch-upi-app`],
  fetch_upi_apps_list_for_clubmembership: [
    'POST',
    'v2_3/en/restaurants/:restaurantId/membership/payment/fetch-upi-app',
  ],
  fetch_paytm_bin_detail_for_club_membership: ['POST', `${v2_3}/membership/payment/fetch-bin-details`],
  check_dine_in_table_payment_status: ['POST', `${v2_1}/${outlet}/order-payment-status`],
  check_bill_payment_status: [
    'GET',
    `${v2_1}/${outlet}/customer-bill-payment-detail/check-payment?customer_bill_payment_detail_id=:paymentDetailId`,
  ],
  init_hdfcTransaction: ['POST', 'v1/ccavenue/encrypt-request'],
  hdfc_payment_status: ['GET', 'v1/ccavenue/order-status?token=:cartToken'],

  // gateway: start of a payment
  init_paytm_transaction: ['POST', `${v2}/${cart}/paytm/initiate-transaction`],
  init_paytm_transaction_for_dine_in_table_orders_payment: ['POST', `${v2_1}/${outlet}/paytm/initiate-transaction`],
  init_paytm_transaction_for_bill_payment: ['POST', `${v2_1}/${outlet}/paytm/bill-payment/initiate-transaction`],
  init_paytm_transaction_for_clubmembership: ['POST', `${v2_3}/membership/payment/initiate-transaction`],
  init_paytm_transaction_for_membership: ['POST', `${v4}/${outlet}/initiate-transaction`],

  // gateway: payment options
  fetch_paytm_payment_options: ['POST', `/${v2}/${cart}/paytm/fetch-payment-option`],
  fetch_paytm_payment_options_for_dine_in_table_orders_payment: [
    'POST',
    `/${v2_1}/${outlet}/paytm/fetch-payment-option`,
  ],
  fetch_paytm_payment_options_for_bill_payment: ['POST', `/${v2_1}/${outlet}/paytm/bill-payment/fetch-payment-option`],
  fetch_paytm_payment_options_for_club_membership: ['POST', `/${v2_3}/membership/payment/fetch-payment-options`],
  fetch_paytm_payment_options_for_membership: ['POST', `/${v4}/${outlet}/fetch-payment-option`],

  // gateway: banks
  fetch_paytm_bank_list: ['POST', `${v2}/${cart}/paytm/fetch-banks`],
  fetch_paytm_bank_list_for_dine_in_table_orders_payment: ['POST', `/${v2_1}/${outlet}/paytm/fetch-banks`],
  fetch_paytm_bank_list_for_club_membership: ['POST', `/${v2_3}/membership/payment/fetch-banks`],
  fetch_paytm_bank_list_for_bill_payment: ['POST', `/${v2_1}/${outlet}/paytm/bill-payment/fetch-banks`],

  // gateway: the payment itself
  process_paytm_transaction: ['POST', `${v2}/${cart}/paytm/process-transaction`],
  process_paytm_transaction_for_dine_in_table_orders_payment: ['POST', `${v2_1}/${outlet}/paytm/process-transaction`],
  process_paytm_transaction_for_bill_payment: ['POST', `${v2_1}/${outlet}/paytm/bill-payment/process-transaction`],
  process_paytm_transaction_for_club_membership: ['POST', `${v2_3}/membership/payment/process-transaction`],
  process_paytm_transaction_for_membership: ['POST', `${v4}/${outlet}/process-transaction`],

  // gateway: outcome of a payment
  fetch_paytm_transaction_status: ['POST', `${v2}/${cart}/paytm/transaction-status`],
  fetch_paytm_transaction_status_for_dine_in_table_orders_payment: [
    'POST',
    `${v2_1}/${outlet}/paytm/transaction-status`,
  ],
  fetch_paytm_transaction_status_for_bill_payment: ['POST', `${v2_1}/${outlet}/paytm/bill-payment/transaction-status`],
  fetch_paytm_transaction_status_for_club_membership: ['POST', `${v2_3}/membership/payment/transaction-status`],
  fetch_paytm_transaction_status_for_membership: ['POST', `${v4}/${outlet}/transaction-status`],

  // gateway: wallet
  send_paytm_otp: ['POST', `${v2}/${cart}/paytm/send-paytm-wallet-otp`],
  send_paytm_otp_for_dine_in_table_orders_payment: ['POST', `${v2_1}/${outlet}/paytm/send-paytm-wallet-otp`],
  send_paytm_otp_for_bill_payment: ['POST', `${v2_1}/${outlet}/paytm/bill-payment/send-paytm-wallet-otp`],
  send_paytm_otp_for_club_membership: ['POST', `${v2_3}/membership/payment/send-paytm-wallet-otp`],
  validate_paytm_otp: ['POST', `${v2}/${cart}/paytm/validate-paytm-wallet-otp`],
  validate_paytm_otp_for_dine_in_table_orders_payment: ['POST', `${v2_1}/${outlet}/paytm/validate-paytm-wallet-otp`],
  validate_paytm_otp_for_bill_payment: ['POST', `${v2_1}/${outlet}/paytm/bill-payment/validate-paytm-wallet-otp`],
  validate_paytm_otp_for_club_membership: ['POST', `${v2_3}/membership/payment/validate-paytm-wallet-otp`],
  fetch_paytm_wallet_balance: ['POST', `${v2}/${cart}/paytm/fetch-paytm-wallet-balance`],
  fetch_paytm_wallet_balance_for_dine_in_orders_payment: ['POST', `${v2_1}/${outlet}/paytm/fetch-paytm-wallet-balance`],
  fetch_paytm_wallet_balance_for_bill_payment: [
    'POST',
    `${v2_1}/${outlet}/paytm/bill-payment/fetch-paytm-wallet-balance`,
  ],
  fetch_paytm_wallet_balance_for_club_membership: ['POST', `${v2_3}/membership/payment/fetch-paytm-wallet-balance`],

  // gateway: cards
  stripe_fresh_payment: ['POST', `${v2}/${cart}/stripe/create-payment`],
  stripe_fresh_payment_for_dine_in_table_orders_payment: ['POST', `${v2_1}/${outlet}/stripe/create-payment`],
  stripe_fresh_payment_for_bill_payment: ['POST', `${v2_1}/${outlet}/stripe/bill-payment/create-payment`],
  stripe_pay_with_saved_payment_card: ['POST', `${v2}/${cart}/stripe/saved-card-payment`],
  stripe_pay_with_saved_payment_card_for_dine_in_table_orders_payment: [
    'POST',
    `${v2_1}/${outlet}/stripe/saved-card-payment`,
  ],
  stripe_pay_with_saved_payment_card_for_bill_payment: [
    'POST',
    `${v2_1}/${outlet}/stripe/bill-payment/create-saved-card-payment`,
  ],
} as const;

/** The method and path of every endpoint. The stand-in server builds its routes from the same rows. */
export const endpointRows = { ...paths, ...builtPaths };

type Id = string | number;

type UpTo<End extends string, Text extends string> = Text extends `${infer Start}${End}${string}` ? Start : Text;

/**
 * The client fills in the language and the restaurant itself, so they need no argument. Only the session id may be
 * missing, because a free table has none.
 */
type ArgumentFor<Placeholder extends string> = Placeholder extends 'languageCode' | 'restaurantId'
  ? []
  : Placeholder extends 'sessionId'
    ? [sessionId: Id | null | undefined]
    : [id: Id];

/** The arguments for the placeholders of a path. A placeholder starts with ":" and ends at the next "/", "?" or "&". */
type PathArguments<Path extends string> = Path extends `${string}:${infer Rest}`
  ? [...ArgumentFor<UpTo<'/', UpTo<'?', UpTo<'&', Rest>>>>, ...PathArguments<Rest>]
  : [];

type Endpoints = { [Key in keyof typeof paths]: (typeof paths)[Key][1] } & {
  [Key in keyof typeof builtPaths]: (...ids: PathArguments<(typeof builtPaths)[Key][1]>) => string;
};

/** The client fills in the language and the restaurant when it sends the request. */
const isFilledByClient = (placeholder: string) => placeholder === ':languageCode' || placeholder === ':restaurantId';

const builderOf =
  (path: string) =>
  (...ids: (Id | null | undefined)[]) => {
    const remainingIds = ids.values();
    return path.replace(/:\w+/g, (placeholder) =>
      isFilledByClient(placeholder) ? placeholder : encodeURIComponent(remainingIds.next().value ?? ''),
    );
  };

export const ApiEndpoints = Object.fromEntries([
  ...Object.entries(paths).map(([key, [, path]]) => [key, path]),
  ...Object.entries(builtPaths).map(([key, [, path]]) => [key, builderOf(path)]),
]) as Endpoints;
