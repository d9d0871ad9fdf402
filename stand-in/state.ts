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
import { type Charges, charges } from './restaurant/charges.ts';
import { paymentMethods } from './payments/methods.ts';
import { noMethods, sampleMethods, type SavedMethods } from './payments/savedMethods.ts';
import { newPayments, type PaymentsState } from './payments/transactions.ts';
import { banners } from './restaurant/banners.ts';
import { billOffer } from './restaurant/billOffer.ts';
import { type Club, club } from './restaurant/club.ts';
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
  /** The plan that the guest bought last. `boughtAt` is in milliseconds since 1970. */
  clubPlan?: { months: number; boughtAt: number };
  hasVoucherPass: boolean;
  /** "YYYY-MM-DD" */
  passBoughtOn?: string;
  addresses: SavedAddress[];
  sessions: DineInSession[];
  /** Newest first. */
  orders: StoredOrder[];
  /** All cashback that the guest has received or spent. */
  points: PointsMove[];
  savedMethods: SavedMethods;
  /** The guest's request for a table. `askedAt` is in milliseconds since 1970. */
  booking?: TableBookingRequestData & { askedAt: number };
}

export interface SentCode {
  mobile_number: string;
  country_code: string;
  code: string;
  /** Milliseconds since 1970. */
  sentAt: number;
}

/** An update that the app downloads by itself, without the app store. */
export interface OfferedUpdate {
  label: string;
  isMandatory: boolean;
  packageSize: number;
  /** How long the download takes, in milliseconds. */
  duration: number;
  /** With "broken line", the download breaks off halfway. With "wrong bytes", it doesn't match the announced hash. */
  outcome: 'good' | 'broken line' | 'wrong bytes';
}

/** The server's data in one world. Tests can change any part of it. */
export interface WorldState {
  restaurant: RestaurantSettings;
  languages: LanguageListEntry[];
  labels: Record<string, LanguageLabels>;
  legal: Record<string, RestaurantLegals>;
  /** By outlet id, like `menus`, `banners`, `billOffers` and `reach`. */
  outlets: Record<string, Outlet>;
  menus: Record<string, CachedMenu>;
  banners: Record<string, OutletBanner[]>;
  billOffers: Record<string, BillPaymentOffer[]>;
  /** How far each outlet delivers, in kilometres. */
  reach: Record<string, number>;
  charges: Charges;
  /** The offers of all outlets, including the vouchers that belong to passes. */
  offers: StoredOffer[];
  voucherPasses: StoredPass[];
  club: Club;
  /** By table code. */
  tables: Record<string, OutletTable>;
  /** The account that the app uses. Only has a `token` while the guest is logged in. */
  guest: GuestAccount;
  /** All other accounts. After a login with one of their phone numbers, that account becomes `guest`. */
  otherGuests: GuestAccount[];
  /** The latest one-time password, either for a login or for a wallet. */
  sentCode?: SentCode;
  devices: Device[];
  carts: StoredCart[];
  /** The same for every outlet. */
  paymentMethods: AvailablePayment[];
  payments: PaymentsState;
  phone: { update?: OfferedUpdate; storeVersion: string };
}

/** What a new world contains. */
export interface StateOptions {
  outlets?: 1 | 2 | 3;
  /** The number of cities with outlets, from 1 to 5. */
  cities?: number;
  /** Codes of the languages that guests can choose from. Defaults to all. */
  languages?: string[];
  isLoggedIn?: boolean;
  /** The number of saved addresses, up to 4. */
  addresses?: number;
  /** Adds an order that was delivered yesterday and isn't rated yet. */
  hasOrderToRate?: boolean;
  /** Orders that the guest has just placed, oldest first. */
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
  savedMethods: structuredClone(noMethods),
});

export const everydayState = (options: StateOptions = {}): WorldState => {
  const outlets = outletsIn(options.outlets, options.cities);
  const byOutlet = <Value>(make: (outlet: Outlet) => Value): Record<string, Value> =>
    Object.fromEntries(outlets.map((outlet) => [outlet.outlet_id, make(outlet)]));
  const modesOf = (outlet: Outlet) => (outlet.ordering_modes ?? []).map((mode) => mode.restaurant_ordering_mode_id);

  // Copy everything, because a change in one world must not affect the others.
  return structuredClone({
    restaurant: { ...restaurant, outlets_count: outlets.length },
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
      Object.entries(tables).filter(([, table]) => outlets.some((outlet) => outlet.outlet_id === table.outlet_id)),
    ),
    guest: {
      ...newAccount(customer),
      token: options.isLoggedIn ? guestToken : undefined,
      addresses: addresses.slice(0, options.addresses ?? 2),
      savedMethods: sampleMethods,
    },
    otherGuests: [],
    devices: [],
    carts: [],
    paymentMethods,
    payments: newPayments(),
    phone: { storeVersion: '1.0.0' },
  });
};
