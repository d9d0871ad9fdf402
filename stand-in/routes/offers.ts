import type { CartItems } from '../../src/constants/records/cart.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { cartWith, serverCartOf, type StoredCart } from '../carts/carts.ts';
import { applyCode } from '../carts/offersOn.ts';
import { listedOffers, sentOffer } from '../offers/offers.ts';
import { ownedPass, passOnSale } from '../offers/passes.ts';
import { suggestionsFor } from '../offers/suggestions.ts';
import { languageIdOf } from '../restaurant/texts.ts';
import { lookUp, Refusal, route } from '../route.ts';
import type { World } from '../worlds.ts';
import { inLanguage } from './restaurant.ts';

/** Refuses carts that have become orders, because their offers can no longer change. */
const editableCart = (world: World, id: string) => {
  const cart = cartWith(world, id);
  if (cart.order_id !== undefined) throw new Refusal('This cart has become an order', 404);
  return cart;
};

/** The response after a change to the cart's offers. */
const cartAndOutlet = (world: World, cart: StoredCart, outletId: string, language: string) => ({
  cart: serverCartOf(world, cart),
  outlet: inLanguage(lookUp(world.state.outlets, outletId, 'outlet'), language),
});

const displaySettings = ['display_in_cart_tab', 'display_in_offers_tab'] as const;
const sharedFields = { use_reward_points: 'boolean', longitude: 'number|null', latitude: 'number|null' } as const;

export const offerRoutes = [
  route('get_offers_count', (world, { ids, language }) => {
    const listed = listedOffers(world, 'display_in_offers_tab');
    const counts = (lookUp(world.state.outlets, ids.outletId, 'outlet').ordering_modes ?? []).map(
      ({ restaurant_ordering_mode_id: id }) => ({
        ordering_mode_id: id,
        offer_count: listed.filter(({ modes }) => modes.includes(id)).length,
      }),
    );
    const pass = passOnSale(world, language);
    return {
      offer_count: listed.length,
      ordering_mode_wise_offer_count: counts,
      memberships: pass ? [pass] : [],
    };
  }),
  route(
    'fetch_offer_list',
    (world, { ids, query, language }) => {
      lookUp(world.state.outlets, ids.outletId, 'outlet');
      const { display_settings, membership_id } = query;
      const offers = membership_id
        ? world.state.offers.filter(({ passId }) => isSameId(passId, membership_id))
        : listedOffers(world, display_settings as (typeof displaySettings)[number]);
      return { offers: offers.map((offer) => sentOffer(world, offer, language)) };
    },
    { query: { display_settings: displaySettings, membership_id: 'text?' } },
  ),
  route(
    'offer_suggestion_list',
    (world, { ids, body, language }) => {
      lookUp(world.state.outlets, ids.outletId, 'outlet');
      const shop = {
        menu: world.state.menus[ids.outletId] ?? {},
        modeId: body.ordering_mode_id ?? 0,
        languageId: languageIdOf(language),
      };
      const categoryIds = Array.isArray(body.category_ids) ? (body.category_ids as ServerId[]) : [];
      return { offers: suggestionsFor(world, shop, body.items as CartItems, categoryIds, language) };
    },
    {
      body: {
        device_id: 'number',
        outlet_id: 'number',
        category_ids: 'list|text',
        items: 'record',
        use_reward_points: 'boolean',
        pickup_time: [''],
        customer_address_id: 'null',
        ordering_mode_id: 'number|null?',
        special_instructions: [''],
        longitude: [''],
        latitude: [''],
      },
    },
  ),
  route(
    'apply_offer',
    (world, { ids, body, language }) => {
      const cart = editableCart(world, ids.cartId);
      cart.use_reward_points = body.use_reward_points;
      applyCode(world, cart, body.coupon_code ?? '', language);
      return cartAndOutlet(world, cart, ids.outletId, language);
    },
    { body: { coupon_code: 'text?', ...sharedFields } },
  ),
  route(
    'remove_offer',
    (world, { ids, body, language }) => {
      const cart = editableCart(world, ids.cartId);
      cart.use_reward_points = body.use_reward_points;
      cart.user_removed_offer_ids = [...(body.user_removed_offer_ids as ServerId[]), body.offer_id];
      cart.offer_ids = cart.offer_ids?.filter((id) => !isSameId(id, body.offer_id));
      return cartAndOutlet(world, cart, ids.outletId, language);
    },
    { body: { offer_id: 'number', user_removed_offer_ids: 'list', ...sharedFields } },
  ),
  route('get_membership', (world, { language }) => ({ membership: passOnSale(world, language) })),
  route('get_voucher_customer_detail', (world, { language, isLoggedIn }) => ({
    membership: isLoggedIn ? ownedPass(world, language) : undefined,
  })),
];
