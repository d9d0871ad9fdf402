import type { SavedAddress } from '../src/constants/records/address.ts';
import type { CustomerRecord } from '../src/constants/records/customer.ts';
import type { CachedMenu } from '../src/constants/records/menu.ts';
import type { OutletBanner } from '../src/constants/records/offer.ts';
import type {
  LanguageLabels,
  LanguageListEntry,
  Outlet,
  RestaurantLegals,
  RestaurantSettings,
} from '../src/constants/records/outlet.ts';
import type { AvailablePayment } from '../src/constants/records/payment.ts';
import type {
  BillPaymentOffer,
  DineInSession,
  OutletTable,
  TableBookingRequestData,
} from '../src/constants/records/table.ts';
import type { StoredCart } from './carts/carts.ts';
import { demoOffers } from './offers/demoOffers.ts';
import { demoPass } from './offers/demoPass.ts';
import type { StoredOffer } from './offers/offers.ts';
import type { StoredPass } from './offers/passes.ts';
import type { StoredOrder } from './orders/orders.ts';
import type { SampleOrder } from './orders/sampleOrder.ts';
import { charges, type Charges } from './restaurant/charges.ts';
import { paymentMethods } from './payments/methods.ts';
import { noMeans, sampleMeans, type SavedMeans } from './payments/savedMeans.ts';
import { newPayments, type PaymentsState } from './payments/transactions.ts';
import { banners } from './restaurant/banners.ts';
import { billOffer } from './restaurant/billOffer.ts';
import { club, type Club } from './restaurant/club.ts';
import { addresses, customer, guestToken } from './restaurant/guest.ts';
import { labels } from './restaurant/labels/labels.ts';
import { legal } from './restaurant/legal.ts';
import { menuOf } from './restaurant/menu/menu.ts';
import { outletsIn } from './restaurant/outlets.ts';
import { restaurant } from './restaurant/settings.ts';
import { tables } from './restaurant/tables.ts';
import { languages } from './restaurant/texts.ts';
import type { PointsMove } from './rewards/points.ts';

export interface Device {
  id: number;
  /** The phone's own id. */
  device_id: string;
  platform: string;
  token?: string;
  language_id?: number;
}

export interface GuestAccount {
  token?: string;
  customer: CustomerRecord;
  isClubMember: boolean;
  /** The plan that was bought last, in months, and when: milliseconds since 1970. */
  clubPlan?: { months: number; boughtAt: number };
  hasVoucherPass: boolean;
  /** The day on which the pass was bought, "YYYY-MM-DD". */
  passBoughtOn?: string;
  addresses: SavedAddress[];
  sessions: DineInSession[];
  /** The newest first. */
  orders: StoredOrder[];
  /** All cashback that ever came or went. */
  points: PointsMove[];
  means: SavedMeans;
  /** The table that the guest has asked for, and when: milliseconds since 1970. */
  booking?: TableBookingRequestData & { askedAt: number };
}

export interface SentCode {
  mobile_number: string;
  country_code: string;
  code: string;
  /** Milliseconds since 1970. */
  sentAt: number;
}

/** An update without the store that the phone finds when it asks. */
export interface OfferedUpdate {
  label: string;
  isMandatory: boolean;
  packageSize: number;
  /** Milliseconds that the download takes. */
  duration: number;
  /** "broken line" ends half-way; "wrong bytes" arrives whole but is not what was announced. */
  outcome: 'good' | 'broken line' | 'wrong bytes';
}

/** Everything that the server of one world knows. Tests change any of it by name. */
export interface WorldState {
  restaurant: RestaurantSettings;
  languages: LanguageListEntry[];
  labels: Record<string, LanguageLabels>;
  legal: Record<string, RestaurantLegals>;
  /** By outlet id, like the records that follow. */
  outlets: Record<string, Outlet>;
  menus: Record<string, CachedMenu>;
  banners: Record<string, OutletBanner[]>;
  billOffers: Record<string, BillPaymentOffer[]>;
  /** Kilometres up to which an outlet delivers. */
  reach: Record<string, number>;
  charges: Charges;
  /** Of every outlet, the vouchers of the passes among them. */
  offers: StoredOffer[];
  voucherPasses: StoredPass[];
  club: Club;
  /** By table code. */
  tables: Record<string, OutletTable>;
  /** Whose account the app is about: who is logged in, or was last. Without a token every login is refused. */
  guest: GuestAccount;
  /** Who else has an account here. A login with their number makes one of them the guest. */
  otherGuests: GuestAccount[];
  /** The newest one-time password, for a login or a wallet, and where it was sent. */
  sentCode?: SentCode;
  devices: Device[];
  carts: StoredCart[];
  /** Of every outlet. */
  paymentMethods: AvailablePayment[];
  payments: PaymentsState;
  phone: { update?: OfferedUpdate; storeVersion: string };
}

/** How a world begins. What is not said is as on any day. */
export interface StateOptions {
  outlets?: 1 | 2 | 3;
  /** Over how many cities the outlets are spread, 1 to 5. */
  cities?: number;
  /** Codes of the languages on offer. */
  languages?: string[];
  /** The guest's login token is valid. */
  isLoggedIn?: boolean;
  /** How many addresses the guest has saved, up to 4. */
  addresses?: number;
  /** The guest has a delivered order that is not rated. */
  hasOrderToRate?: boolean;
  /** What the guest has ordered just now, the oldest first. */
  ordered?: SampleOrder[];
}

export const newAccount = (owner: CustomerRecord): GuestAccount => ({
  customer: owner,
  isClubMember: false,
  hasVoucherPass: false,
  addresses: [],
  sessions: [],
  orders: [],
  points: owner.reward_points ? [{ type: 'signup', points: Number(owner.reward_points), at: Date.now() }] : [],
  means: structuredClone(noMeans),
});

export const everydayState = (options: StateOptions = {}): WorldState => {
  const open = outletsIn(options.outlets, options.cities);
  const byOutlet = <Value>(make: (outlet: Outlet) => Value): Record<string, Value> =>
    Object.fromEntries(open.map((outlet) => [outlet.outlet_id, make(outlet)]));
  const modesOf = (outlet: Outlet) => (outlet.ordering_modes ?? []).map((mode) => mode.restaurant_ordering_mode_id);

  // A copy, since worlds must not share what they change.
  return structuredClone({
    restaurant: { ...restaurant, outlets_count: open.length },
    languages: languages.filter(({ language }) => options.languages?.includes(language) ?? true),
    labels,
    legal,
    outlets: byOutlet((outlet) => outlet),
    menus: byOutlet((outlet) => menuOf(outlet.outlet_id, modesOf(outlet))),
    banners: byOutlet(() => banners),
    billOffers: byOutlet(() => [billOffer]),
    reach: byOutlet(() => 6),
    charges,
    offers: demoOffers(),
    voucherPasses: [demoPass],
    club,
    tables: Object.fromEntries(
      Object.entries(tables).filter(([, table]) => open.some((outlet) => outlet.outlet_id === table.outlet_id)),
    ),
    guest: {
      ...newAccount(customer),
      token: options.isLoggedIn ? guestToken : undefined,
      addresses: addresses.slice(0, options.addresses ?? 2),
      means: sampleMeans,
    },
    otherGuests: [],
    devices: [],
    carts: [],
    paymentMethods,
    payments: newPayments(),
    phone: { storeVersion: '1.0.0' },
  });
};
