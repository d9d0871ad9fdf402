import type { OutletAddress, RestaurantOrderingMode } from './outlet';
import type { RefundEntry } from './order';
import type { Amount, ServerId } from './values';

export interface TableOrderingMode {
  /** The outlet that takes this table's orders. Takes precedence over the table's own `outlet_id`. */
  outlet_id: number;
  restaurant_ordering_mode_id: number;
  restaurant_ordering_mode: RestaurantOrderingMode;
}

export interface OutletTable {
  id: number;
  /** Identifies the table in its QR code and in requests. */
  code: string;
  internal_name?: string;
  outlet_id: number;
  current_session?: { id: ServerId } | null;
  ordering_mode?: TableOrderingMode;
  /** True if the table was opened from a link. Added on the phone. */
  isDeeplinkTable?: boolean;
}

/** A table that may have been opened from a link. Until the server responds, such a table has only its code. */
export type ProvisionalTable = Pick<OutletTable, 'code' | 'isDeeplinkTable'> & Partial<OutletTable>;

/** One of the guest's open table sessions. */
export interface DineInSession {
  outlet_table: {
    outlet_id: number;
    code: string;
    ordering_mode: { ordering_mode: RestaurantOrderingMode };
  };
}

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

/** The guest's booking, with the restaurant's decision. */
export interface TableBookingRequestData extends Omit<TableBookingForm, 'comment'> {
  status: 'pending' | 'approved' | 'rejected';
  outlet_id: ServerId;
  comment?: string | null;
}

/** Empty if the outlet has no offer for bill payments. */
export interface BillPaymentOffer {
  id?: ServerId;
  /** The outlet that the offer belongs to. Added on the phone. */
  outlet_id?: number;
  /** If "percentage", the discounts are percentages of the bill. Otherwise, they are fixed amounts. */
  type?: string;
  amount?: Amount;
  /**
   * Bills above and below this amount get different discounts. If 0 or missing, all bills from `minimum_payment_amount`
   * get the discount `amount`.
   */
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

/** Only `doNotShowButton` is used. `billFigures` calculates the amounts. */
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
