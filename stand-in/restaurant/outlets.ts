import type {
  OrderingMode,
  OrderingModeKey,
  Outlet,
  OutletAddress,
  RestaurantOrderingMode,
  ServiceTiming,
} from '../../src/constants/records/outlet.ts';
import { allDay, daily, weekly } from './hours.ts';
import type { Texts } from './texts.ts';

export const modeIds: Record<RestaurantOrderingMode, number> = {
  delivery: 1,
  takeaway: 2,
  fine_dine: 3,
  qsr: 4,
  self_serve: 5,
};

const tabOf = (mode: RestaurantOrderingMode): OrderingModeKey =>
  mode === 'delivery' || mode === 'takeaway' ? mode : 'dine_in';

export const tabNames: Record<OrderingModeKey, Texts> = {
  delivery: ['Delivery', 'डिलीवरी', 'ડિલિવરી'],
  takeaway: ['Takeaway', 'टेकअवे', 'ટેકઅવે'],
  dine_in: ['Dine in', 'डाइन इन', 'ડાઇન ઇન'],
};

/** Without a `timing`, the mode is available during the outlet's opening hours. */
const orderingMode = (mode: RestaurantOrderingMode, timing: ServiceTiming = { timeslots: [] }): OrderingMode => ({
  tab: tabOf(mode),
  restaurant_ordering_mode: mode,
  restaurant_ordering_mode_id: modeIds[mode],
  is_enabled: true,
  is_available: true,
  ...timing,
});

const homeSections = [
  'immersive_banner_section',
  'banner_section',
  'bestseller_items_section',
  'category_list_section',
  'secondary_banner_section',
  'featured_items_section',
  'tertiary_banner_section',
  'new_launches_section',
  'franchise_enquiry_section',
].map((section_name, index) => ({ section_name, display_rank: index + 1 }));

type Place = Required<
  Pick<OutletAddress, 'address_line_1' | 'address_line_2' | 'city' | 'state' | 'contact_number'>
> & {
  latitude: number;
  longitude: number;
};

const outlet = (id: number, name: string, place: Place, timing: ServiceTiming, modes: OrderingMode[]): Outlet => ({
  outlet_id: id,
  name,
  outlet_address: { name, country_code: '+91', iso_country_code: 'IN', distance: null, ...place },
  settings: {
    is_open: true,
    currency_symbol: '₹',
    currency_code: 'INR',
    is_bill_payment_enabled: modes.some((mode) => mode.restaurant_ordering_mode === 'fine_dine'),
    bill_payment_convenience_charge: 0,
    bill_payment_convenience_charge_type: 'percentage_charge',
    show_offer_suggestion: true,
    show_best_selling_category: true,
    delivery_charge_threshold: 500,
    delivery_charge_above_threshold: 0,
    delivery_charge_below_threshold: 40,
    gst_applicable: 1,
  },
  ...timing,
  ordering_modes: modes,
  ordering_modes_tabs: [...new Set(modes.map((mode) => mode.tab))].map((tab) => ({
    tab,
    display_name: tabNames[tab][0],
  })),
  minimum_ordering_value: modes
    .filter((mode) => mode.tab === 'delivery')
    .map((mode) => ({
      restaurant_ordering_mode_id: mode.restaurant_ordering_mode_id,
      outlet_id: id,
      minimum_ordering_value: 149,
    })),
  licence: { licence: `1072199900${String(id).padStart(4, '0')}` },
  bill_payment_offers: [],
  category_list_display_settings: [2, 3, 2],
  show_table_selection: modes.some((mode) => mode.tab === 'dine_in'),
  outlet_screen_display_configurations: homeSections,
});

/** Riverfront never closes, so that developers can order at night, too. */
export const outlets: Outlet[] = [
  outlet(
    1,
    'Riverfront',
    {
      address_line_1: '7 Kite Makers Street',
      address_line_2: 'Navrangpura',
      city: 'Ahmedabad',
      state: 'Gujarat',
      contact_number: '79 5550 0101',
      latitude: 23.0363,
      longitude: 72.5611,
    },
    allDay,
    [orderingMode('delivery'), orderingMode('takeaway'), orderingMode('fine_dine')],
  ),
  outlet(
    2,
    'Bopal',
    {
      address_line_1: '22 Banyan Cross Road',
      address_line_2: 'South Bopal',
      city: 'Ahmedabad',
      state: 'Gujarat',
      contact_number: '79 5550 0102',
      latitude: 23.0225,
      longitude: 72.4689,
    },
    daily('11:00-15:30', '18:00-01:00'),
    [orderingMode('takeaway'), orderingMode('delivery', daily('18:30-23:30')), orderingMode('qsr')],
  ),
  outlet(
    3,
    'Bandra',
    {
      address_line_1: '14 Salt Pan Lane',
      address_line_2: 'Bandra West',
      city: 'Mumbai',
      state: 'Maharashtra',
      contact_number: '22 5550 0103',
      latitude: 19.0596,
      longitude: 72.8295,
    },
    weekly(
      ['12:00-23:00'],
      ['12:00-23:00'],
      ['12:00-23:00'],
      ['12:00-23:00'],
      ['12:00-02:00'],
      ['10:00-02:00'],
      ['10:00-23:00'],
    ),
    [orderingMode('delivery'), orderingMode('takeaway'), orderingMode('self_serve')],
  ),
];

const furtherCities: Omit<Place, 'address_line_1' | 'address_line_2' | 'contact_number'>[] = [
  { city: 'Vadodara', state: 'Gujarat', latitude: 22.3106, longitude: 73.1812 },
  { city: 'Pune', state: 'Maharashtra', latitude: 18.5196, longitude: 73.8554 },
  { city: 'Jaipur', state: 'Rajasthan', latitude: 26.9124, longitude: 75.7873 },
];

/** Returns the first `count` outlets in up to two cities. Each further city adds another outlet. */
export const outletsIn = (count = outlets.length, cities = 2): Outlet[] => {
  const first = outlets.slice(0, count);
  if (cities === 1) return first.filter((each) => each.outlet_address?.city === 'Ahmedabad');
  const further = furtherCities.slice(0, Math.max(0, cities - 2)).map((place, index) => {
    const address = { address_line_1: '1 Station Road', address_line_2: 'Old Town', contact_number: '20 5550 0110' };
    return outlet(4 + index, place.city, { ...address, ...place }, daily('11:00-23:00'), [
      orderingMode('takeaway'),
      orderingMode('delivery'),
    ]);
  });
  return [...first, ...further];
};
