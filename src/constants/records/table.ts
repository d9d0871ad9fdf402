import type { OutletAddress, RestaurantOrderingMode } from './outlet';
import type { RefundEntry } from './order';
import type { Amount, ServerId } from './values';

export interface TableOrderingMode {
  /** The outlet that the table belongs to. */
  outlet_id: number;
  restaurant_ordering_mode_id: number;
  restaurant_ordering_mode: RestaurantOrderingMode;
}

export interface OutletTable {
  id: number;
  /** Printed in the table's QR code; every table request names it. */
  code: string;
  internal_name?: string;
  outlet_id: number;
  current_session?: { id: ServerId } | null;
  ordering_mode?: TableOrderingMode;
  /** Set on the phone when a link brought the guest to the table; never sent. */
  isDeeplinkTable?: boolean;
}

/** What a link knows of its table until the server has answered. */
export type ProvisionalTable = Pick<OutletTable, 'code' | 'isDeeplinkTable'> & Partial<OutletTable>;

/** An open session of the guest at a table. */
export interface DineInSession {
  outlet_table: {
    outlet_id: number;
    code: string;
    ordering_mode: { ordering_mode: RestaurantOrderingMode };
  };
}

/** What the guest fills in to book a table. */
export interface TableBookingForm {
  /** "YYYY-MM-DD" */
  date: string;
  /** "HH:mm" */
  time: string;
  number_of_persons: number;
  comment: string;
}

export interface TableBookingRequest extends TableBookingForm {
  device_id: number | null;
  outlet_id?: ServerId;
}

/** The guest's booking as the restaurant has it. */
export interface TableBookingRequestData extends Omit<TableBookingForm, 'comment'> {
  status: 'pending' | 'approved' | 'rejected';
  outlet_id: ServerId;
  comment?: string | null;
}

/** All fields are missing when the outlet has no offer for bill payments. */
export interface BillPaymentOffer {
  id?: ServerId;
  /** Set on the phone: the outlet that makes it. */
  outlet_id?: number;
  /** "percentage" makes the discounts percentages of the bill; anything else, fixed amounts. */
  type?: string;
  amount?: Amount;
  /** Splits bills into two discounts; 0 or missing: one discount, `amount`, for all. */
  threshold_amount?: Amount | null;
  above_threshold_discount?: Amount | null;
  below_threshold_discount?: Amount | null;
  minimum_payment_amount?: Amount | null;
  discount_upto_amount?: Amount | null;
  max_usage_count_per_user?: Amount | null;
  customer_usage_count?: Amount | null;
  display_name?: string;
  description?: string;
  terms_and_conditions?: string | null;
}

/** Only `doNotShowButton` is read: the figures of a bill are worked out where they are shown. */
export interface BillingAmountData {
  discountAmount?: Amount;
  isPayButtonDisable?: boolean;
  amountToPay?: Amount;
  convenienceFees?: Amount;
  doNotShowButton?: boolean;
}

export interface CustomerBillPayment {
  id: ServerId;
  outlet?: OutletAddress;
  amount?: Amount;
  total_amount?: Amount;
  discount_amount?: Amount;
  cashback?: Amount | null;
  verification_code?: string;
  paid_at?: string | null;
  failed_at?: string | null;
  refunds?: RefundEntry[];
  payment_method?: { payment_method?: string } | null;
}
