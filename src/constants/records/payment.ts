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
  /** The rows that the payment screen shows for this method, in order. */
  components: string[];
}

/** The id that requests need for each payment method. */
export type PaymentMethodIds = { [method: string]: ServerId };

/** The outlet's payment methods by provider. `renderingFormate` lists all of them for the screen. */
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
  /** The gateway's id for the card. */
  payment_method_id?: string;
}

export interface SavedUPIId {
  id: ServerId;
  /** The UPI id, such as "name@bank". */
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

/** The gateway's page that the guest has to open. `webUrl` is a URL, or a bank's form to submit. */
export interface ProcessTransactionSuccessData {
  webUrl?: unknown;
  isPaytmPayment?: boolean;
  isHdfcPayment?: boolean;
  /** True if the guest has already been charged, and the page only shows the receipt. */
  isReceipt?: boolean;
}

/** The club membership plan that the guest is buying. Empty if there is none. */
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
  /** Only set for settled tables. */
  discount?: number;
  /** The amount paid for a membership or a voucher pass. */
  TXNAMOUNT?: Amount;
}
