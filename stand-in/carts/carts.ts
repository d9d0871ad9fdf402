import { randomUUID } from 'node:crypto';
import type { CartErrors, CartItems, ServerCart } from '../../src/constants/records/cart.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { languageIdOf } from '../restaurant/texts.ts';
import { lookUp, Refusal } from '../route.ts';
import type { World } from '../worlds.ts';
import { offersOn } from './offersOn.ts';
import { priceCart } from './priceCart.ts';
import { type PricedLine, priceLines } from './priceLines.ts';

/** What the app sends about a cart besides its dishes. */
export interface CartTerms {
  device_id: number | null;
  outlet_id: number;
  ordering_mode_id: number;
  customer_address_id?: number | null;
  table_id?: string | null;
  session_id?: ServerId | null;
  special_instructions: string;
  use_reward_points: boolean;
  offer_ids?: ServerId[];
  /** Offers that the server must not apply automatically again. */
  user_removed_offer_ids?: ServerId[];
}

/** The server's copy of a cart. Its lines are priced when the app sends them. */
export interface StoredCart extends CartTerms {
  cart_id: number;
  /** The app sends this instead of the id when it opens the hosted payment page. */
  token: string;
  /** The app's language when it last sent the cart. */
  language: string;
  cart_items: PricedLine[];
  /** Set once the cart has become an order. After that, the app can't change the cart. */
  order_id?: ServerId;
}

export const cartWith = ({ state }: World, id: string | number): StoredCart => {
  const cart = state.carts.find(({ cart_id }) => isSameId(cart_id, id));
  if (!cart) throw new Refusal(`There is no cart ${id}`, 404);
  return cart;
};

/** Refuses a cart that belongs to another outlet. */
export const cartAt = (world: World, { outletId, cartId }: { outletId: ServerId; cartId: ServerId }): StoredCart => {
  const cart = cartWith(world, cartId);
  if (isSameId(cart.outlet_id, outletId)) return cart;
  throw new Refusal(`There is no cart ${cartId} at outlet ${outletId}`, 404);
};

/** The cart as the app receives it. `net_total` is the amount to pay. */
export const serverCartOf = (world: World, cart: StoredCart): ServerCart => {
  const offers = offersOn(world, cart);
  return {
    cart_id: cart.cart_id,
    token: cart.token,
    device_id: cart.device_id,
    ordering_mode: { id: cart.ordering_mode_id },
    cart_items: [...cart.cart_items, ...offers.freeLines],
    offers: offers.offers,
    ...priceCart(world, cart, offers),
  };
};

export const newCart = ({ state }: World, terms: CartTerms): StoredCart => {
  const cart = { ...terms, cart_id: 8101 + state.carts.length, token: randomUUID(), language: 'en', cart_items: [] };
  state.carts.push(cart);
  return cart;
};

/** Replaces the cart's lines with the app's dishes at current prices. Returns those that can't be ordered. */
export const fillCart = (
  { state }: World,
  cart: StoredCart,
  items: CartItems,
  language: string,
): CartErrors | undefined => {
  const menu = lookUp(state.menus, cart.outlet_id, 'menu of outlet');
  const shop = { menu, modeId: cart.ordering_mode_id, languageId: languageIdOf(language) };
  const { lines, errors } = priceLines(shop, items);
  cart.language = language;
  cart.cart_items = lines.map((line, index) => ({ ...line, cart_item_id: cart.cart_id * 100 + index + 1 }));
  return errors;
};
