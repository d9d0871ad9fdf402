import { ApiEndpoints } from '@/api/endpoints';
import type { FlowName, Purchase } from '@/constants/records/purchase';

/** The requests for paying through Paytm or Stripe. Their endpoints depend on what the guest pays for. */
export const PaymentApiConstant = {
  INIT_PAYTM_TRANSACTION: 'init_paytm_transaction',
  FETCH_PAYTM_PAYMENT_OPTIONS: 'fetch_paytm_payment_options',
  FETCH_PAYTM_BANK_LIST: 'fetch_paytm_bank_list',
  PROCESS_PAYTM_TRANSACTION: 'process_paytm_transaction',
  FETCH_PAYTM_TRANSACTION_STATUS: 'fetch_paytm_transaction_status',
  SEND_PAYTM_OTP: 'send_paytm_otp',
  VALIDATE_PAYTM_OTP: 'validate_paytm_otp',
  FETCH_PAYTM_WALLET_BALANCE: 'fetch_paytm_wallet_balance',
  STRIPE_FRESH_PAYMENT: 'stripe_fresh_payment',
  STRIPE_PAY_WITH_SAVED_PAYMENT_CARD: 'stripe_pay_with_saved_payment_card',
} as const;
export type PaymentOperation = (typeof PaymentApiConstant)[keyof typeof PaymentApiConstant];

type Id = string | number;
type Endpoint = string | ((outletId: Id, cartId: Id) => string);
const api = ApiEndpoints;

/** Vouchers use the club's endpoints for banks and the wallet. Club and vouchers use the cart's endpoints for cards. */
const endpoints: Record<PaymentOperation, Record<FlowName, Endpoint>> = {
  init_paytm_transaction: {
    table: api.init_paytm_transaction_for_dine_in_table_orders_payment,
    bill: api.init_paytm_transaction_for_bill_payment,
    club: api.init_paytm_transaction_for_clubmembership,
    voucher: api.init_paytm_transaction_for_membership,
    cart: api.init_paytm_transaction,
  },
  fetch_paytm_payment_options: {
    table: api.fetch_paytm_payment_options_for_dine_in_table_orders_payment,
    bill: api.fetch_paytm_payment_options_for_bill_payment,
    club: api.fetch_paytm_payment_options_for_club_membership,
    voucher: api.fetch_paytm_payment_options_for_membership,
    cart: api.fetch_paytm_payment_options,
  },
  fetch_paytm_bank_list: {
    table: api.fetch_paytm_bank_list_for_dine_in_table_orders_payment,
    bill: api.fetch_paytm_bank_list_for_bill_payment,
    club: api.fetch_paytm_bank_list_for_club_membership,
    voucher: api.fetch_paytm_bank_list_for_club_membership,
    cart: api.fetch_paytm_bank_list,
  },
  process_paytm_transaction: {
    table: api.process_paytm_transaction_for_dine_in_table_orders_payment,
    bill: api.process_paytm_transaction_for_bill_payment,
    club: api.process_paytm_transaction_for_club_membership,
    voucher: api.process_paytm_transaction_for_membership,
    cart: api.process_paytm_transaction,
  },
  fetch_paytm_transaction_status: {
    table: api.fetch_paytm_transaction_status_for_dine_in_table_orders_payment,
    bill: api.fetch_paytm_transaction_status_for_bill_payment,
    club: api.fetch_paytm_transaction_status_for_club_membership,
    voucher: api.fetch_paytm_transaction_status_for_membership,
    cart: api.fetch_paytm_transaction_status,
  },
  send_paytm_otp: {
    table: api.send_paytm_otp_for_dine_in_table_orders_payment,
    bill: api.send_paytm_otp_for_bill_payment,
    club: api.send_paytm_otp_for_club_membership,
    voucher: api.send_paytm_otp_for_club_membership,
    cart: api.send_paytm_otp,
  },
  validate_paytm_otp: {
    table: api.validate_paytm_otp_for_dine_in_table_orders_payment,
    bill: api.validate_paytm_otp_for_bill_payment,
    club: api.validate_paytm_otp_for_club_membership,
    voucher: api.validate_paytm_otp_for_club_membership,
    cart: api.validate_paytm_otp,
  },
  fetch_paytm_wallet_balance: {
    table: api.fetch_paytm_wallet_balance_for_dine_in_orders_payment,
    bill: api.fetch_paytm_wallet_balance_for_bill_payment,
    club: api.fetch_paytm_wallet_balance_for_club_membership,
    voucher: api.fetch_paytm_wallet_balance_for_club_membership,
    cart: api.fetch_paytm_wallet_balance,
  },
  stripe_fresh_payment: {
    table: api.stripe_fresh_payment_for_dine_in_table_orders_payment,
    bill: api.stripe_fresh_payment_for_bill_payment,
    club: api.stripe_fresh_payment,
    voucher: api.stripe_fresh_payment,
    cart: api.stripe_fresh_payment,
  },
  stripe_pay_with_saved_payment_card: {
    table: api.stripe_pay_with_saved_payment_card_for_dine_in_table_orders_payment,
    bill: api.stripe_pay_with_saved_payment_card_for_bill_payment,
    club: api.stripe_pay_with_saved_payment_card,
    voucher: api.stripe_pay_with_saved_payment_card,
    cart: api.stripe_pay_with_saved_payment_card,
  },
};

export const getApiUrl = (operation: PaymentOperation, { flow, outlet, cartId }: Purchase) => {
  const endpoint = endpoints[operation][flow];
  return typeof endpoint === 'string' ? endpoint : endpoint(outlet?.outlet_id ?? '', cartId ?? '');
};
