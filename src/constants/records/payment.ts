import type { CustomerBillPayment } from './table';
import type { Outlet, OutletAddress } from './outlet';
import type { Amount, ServerId } from './values';

/** A payment method of the outlet. */
export interface AvailablePayment {
  payment_provider: string;
  payment_method: string;
  payment_method_id: ServerId;
  active?: boolean;
  cash_limit_exhausted_message?: string | null;
}

export interface PaymentOptionEntry extends AvailablePayment {
  active: boolean;
  option_name: string;
  /** The rows that this method draws, in order. */
  components: string[];
}

/** Payment method to the id that payment requests name it by. */
export type PaymentMethodIds = { [method: string]: ServerId };

/** The outlet's payment methods by provider, and the list that the screen draws. */
export interface PaymentOptions {
  [provider: string]: PaymentMethodIds | PaymentOptionEntry[] | undefined;
  paytm?: PaymentMethodIds;
  stripe?: PaymentMethodIds;
  ccavenue?: PaymentMethodIds;
  renderingFormate?: PaymentOptionEntry[];
}

export interface SavedPaymentCard {
  id: ServerId;
  brand?: string;
  last_four_digits?: string;
  /** Names the card to the gateway. */
  payment_method_id?: string;
}

export interface SavedUPIId {
  id: ServerId;
  /** The UPI id itself. */
  payer_account: string;
}

export interface UPIApp {
  name: string;
  iconUrl?: string;
}

export interface BankChannel {
  channelName: string;
  channelCode: string;
}

/** Empty until the wallet is linked. */
export interface PaytmBalance {
  value?: Amount;
}

/** Where the gateway sends the guest: a page address, or a bank's form to post. */
export interface ProcessTransactionSuccessData {
  webUrl?: unknown;
  isPaytmPayment?: boolean;
  isHdfcPayment?: boolean;
  /** The money is taken already, and the page only says so. */
  isReceipt?: boolean;
}

/** The club membership plan being bought; empty while none is. */
export interface ClubMembershipIdTierIdAndPrice {
  club_membership_tier_id?: ServerId;
  club_membership_id?: ServerId;
  club_membership_price?: Amount;
}

/** A finished payment as the receipt screens show it. */
export interface PaymentDetail extends Partial<Omit<CustomerBillPayment, 'outlet'>> {
  outlet?: Outlet | { outlet_address?: OutletAddress };
  isPastBillPayment?: boolean;
  isDineInTableClearance?: boolean;
  /** Of a settled table. */
  discount?: number;
  /** The amount paid for a membership or a voucher pass. */
  TXNAMOUNT?: Amount;
}
