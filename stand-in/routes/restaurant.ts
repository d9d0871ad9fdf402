import type { OutletTable } from '../../src/constants/records/table.ts';
import type { Outlet } from '../../src/constants/records/outlet.ts';
import { bannerWords } from '../restaurant/banners.ts';
import { billOfferTexts } from '../restaurant/billOffer.ts';
import { tabNames } from '../restaurant/outlets.ts';
import { kilometresBetween, pointOf } from '../restaurant/places.ts';
import { restaurantTexts } from '../restaurant/settings.ts';
import { translated } from '../restaurant/texts.ts';
import { lookUp, Refusal, route } from '../route.ts';
import type { World } from '../worlds.ts';

export const inLanguage = (outlet: Outlet, language: string): Outlet =>
  translated(outlet, Object.values(tabNames), language);

const withDistance = (outlet: Outlet, latitude?: number, longitude?: number): Outlet => {
  const address = outlet.outlet_address;
  if (latitude === undefined || longitude === undefined || !address) return outlet;
  const distance = Number(kilometresBetween(pointOf(address), { latitude, longitude }).toFixed(2));
  return { ...outlet, outlet_address: { ...address, distance } };
};

const tableWithCode = (world: World, code: string): OutletTable => {
  const table = world.state.tables[code];
  if (!table) throw new Refusal("This code doesn't belong to one of our tables", 404);
  return table;
};

export const restaurantRoutes = [
  route('fetch_restaurant_settings', ({ state: { restaurant } }, { language }) => ({
    restaurant: translated(restaurant, restaurantTexts, language),
  })),
  route('fetch_restaurant_legal', ({ state }, { language }) => ({ legal: state.legal[language] ?? state.legal.en })),
  route('fetch_language_list', ({ state }) => ({ languages: state.languages })),
  route('fetch_language_labels', ({ state }, { language }) => ({ language_labels: state.labels[language] ?? {} }), {
    query: { isRetry: 'boolean?' },
  }),
  route('fetch_welcome_text', ({ state }, { language }) => ({
    welcome_screen_labels: { welcome: state.labels[language]?.welcome },
  })),
  route(
    'franchise_enquiries',
    (_, { body }) => {
      if (body.number.replace(/\D/g, '').length < 10)
        throw new Refusal('Please check the form', 422, {
          errors: { number: 'Please enter a complete phone number' },
        });
    },
    { body: { name: 'text', email: 'text', city: 'text', number: 'text', message: 'text' } },
  ),

  route(
    'fetch_outlet_list',
    ({ state }, { query, language }) => {
      const outlets = Object.values(state.outlets).map((outlet) =>
        withDistance(inLanguage(outlet, language), query.latitude, query.longitude),
      );
      const distance = (outlet: Outlet) => Number(outlet.outlet_address?.distance ?? 0);
      return { outlets: outlets.sort((one, other) => distance(one) - distance(other)).slice(0, query.limit) };
    },
    { query: { latitude: 'number?', longitude: 'number?', limit: 'number?' } },
  ),
  route('fetch_outlet_detail', ({ state }, { ids, language }) => ({
    outlets: inLanguage(lookUp(state.outlets, ids.outletId, 'outlet'), language),
  })),
  route('fetch_menu', ({ state }, { ids }) => ({ menu: lookUp(state.menus, ids.outletId, 'menu of outlet') })),
  route('fetch_offer_banners', ({ state }, { ids, language }) => ({
    banners: translated(lookUp(state.banners, ids.outletId, 'outlet'), bannerWords, language),
  })),
  route('get_bill_payment_offers', ({ state }, { ids, language }) => ({
    bill_payment_offers: translated(lookUp(state.billOffers, ids.outletId, 'outlet'), billOfferTexts, language),
  })),
  route('fetch_table_detail', (world, { ids }) => ({ outlets: tableWithCode(world, ids.tableCode) }), {
    // Empty if the guest has no session. A string such as "null" would be a bug in the app.
    query: { session_id: /^\d*$/ },
  }),
];
