import type { CartItems } from '../../src/constants/records/cart.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { type CartTerms, cartWith, fillCart, newCart, serverCartOf, type StoredCart } from '../carts/carts.ts';
import { dropLostOffers } from '../carts/offersOn.ts';
import { Refusal, route, WrongRequest } from '../route.ts';
import type { Shape } from '../shapes.ts';
import type { World } from '../worlds.ts';

const cartShape = {
  device_id: 'number',
  outlet_id: 'number',
  items: 'record',
  use_reward_points: 'boolean',
  pickup_time: [''],
  customer_address_id: 'number|null?',
  ordering_mode_id: 'number',
  special_instructions: 'text',
  longitude: 'number|null',
  latitude: 'number|null',
  table_id: 'text|null?',
  session_id: 'number|null?',
} as const satisfies Shape;

/** Refuses carts for an occupied table unless they belong to its current session. */
const checkTable = ({ state }: World, { table_id, session_id }: CartTerms) => {
  const table = Object.values(state.tables).find(({ id }) => isSameId(id, table_id));
  const session = table?.current_session;
  if (session && !isSameId(session.id, session_id)) throw new Refusal('Somebody else is sitting at this table', 422);
};

/** The app names the outlet in the path and in the body, and both have to match. */
const checkOutlet = ({ outletId }: { outletId: string }, { outlet_id }: CartTerms) => {
  if (!isSameId(outlet_id, outletId))
    throw new WrongRequest(`A cart for outlet ${outlet_id} was sent to outlet ${outletId}`);
};

const updateCart = (world: World, cart: StoredCart, items: object, language: string) => {
  const errors = fillCart(world, cart, items as CartItems, language);
  const invalid_offer_errors = dropLostOffers(world, cart);
  const hasErrors = errors || invalid_offer_errors.length > 0;
  return { cart: serverCartOf(world, cart), ...(hasErrors && { cart_errors: { ...errors, invalid_offer_errors } }) };
};

export const cartRoutes = [
  route(
    'create_cart',
    (world, { ids, body: { items, ...terms }, language }) => {
      checkOutlet(ids, terms);
      checkTable(world, terms);
      return updateCart(world, newCart(world, terms), items, language);
    },
    { body: cartShape },
  ),
  route(
    'update_cart',
    (world, { ids, body: { items, ...sent }, language }) => {
      const cart = cartWith(world, ids.cartId);
      const terms = {
        ...sent,
        offer_ids: sent.offer_ids as ServerId[],
        user_removed_offer_ids: sent.user_removed_offer_ids as ServerId[],
      };
      checkOutlet(ids, terms);
      if (cart.order_id !== undefined) throw new Refusal('This cart has become an order', 404);
      if (cart.device_id !== terms.device_id) throw new Refusal('This cart belongs to another phone', 409);
      checkTable(world, terms);
      return updateCart(world, Object.assign(cart, terms), items, language);
    },
    { body: { ...cartShape, offer_ids: 'list', user_removed_offer_ids: 'list' } },
  ),
];
