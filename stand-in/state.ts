import type { SavedAddress } from '../src/constants/records/address.ts';
import type { CustomerRecord, UserMembershipData } from '../src/constants/records/customer.ts';
import type { CachedMenu } from '../src/constants/records/menu.ts';
import type { OfferCount, OutletBanner, VoucherPass } from '../src/constants/records/offer.ts';
import type { OrderRecord } from '../src/constants/records/order.ts';
import type {
  LanguageLabels,
  LanguageListEntry,
  Outlet,
  RestaurantLegals,
  RestaurantSettings,
} from '../src/constants/records/outlet.ts';
import type { BillPaymentOffer, DineInSession, OutletTable } from '../src/constants/records/table.ts';
import { club } from './restaurant/club.ts';
import { addresses, customer, deliveredOrder, guestToken } from './restaurant/guest.ts';
import { labels } from './restaurant/labels/labels.ts';
import { legal } from './restaurant/legal.ts';
import { menuOf } from './restaurant/menu/menu.ts';
import { outletsIn } from './restaurant/outlets.ts';
import { restaurant } from './restaurant/settings.ts';
import { tables } from './restaurant/tables.ts';
import { languages } from './restaurant/texts.ts';

export interface Device {
  id: number;
  /** The phone's own id. */
  device_id: string;
  platform: string;
  token?: string;
  language_id?: number;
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
  offerCounts: Record<string, OfferCount[]>;
  billOffers: Record<string, BillPaymentOffer[]>;
  /** Kilometres up to which an outlet delivers. */
  reach: Record<string, number>;
  voucherPasses: VoucherPass[];
  club: UserMembershipData;
  /** By table code. */
  tables: Record<string, OutletTable>;
  /** The one customer of this world. Without a token every login is refused. */
  guest: {
    token?: string;
    customer: CustomerRecord;
    addresses: SavedAddress[];
    sessions: DineInSession[];
    liveOrders: OrderRecord[];
    pastOrders: OrderRecord[];
  };
  devices: Device[];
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
}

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
    banners: byOutlet(() => []),
    offerCounts: byOutlet((outlet) => modesOf(outlet).map((id) => ({ ordering_mode_id: id, offer_count: 0 }))),
    billOffers: byOutlet(() => []),
    reach: byOutlet(() => 6),
    voucherPasses: [],
    club,
    tables: Object.fromEntries(
      Object.entries(tables).filter(([, table]) => open.some((outlet) => outlet.outlet_id === table.outlet_id)),
    ),
    guest: {
      token: options.isLoggedIn ? guestToken : undefined,
      customer,
      addresses: addresses.slice(0, options.addresses ?? 2),
      sessions: [],
      liveOrders: [],
      pastOrders: options.hasOrderToRate ? [deliveredOrder] : [],
    },
    devices: [],
    phone: { storeVersion: '1.0.0' },
  });
};
