import { randomUUID } from 'node:crypto';
import type { CartErrors, CartItems, ServerCart } from '../../src/constants/records/cart.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { languageIdOf } from '../restaurant/texts.ts';
import { known, Refusal } from '../route.ts';
import type { World } from '../worlds.ts';
import { billOf } from './billOf.ts';
import { offersOn } from './offersOn.ts';
import { type PricedLine, priceLines } from './priceLines.ts';

/** What a phone tells of its cart beside the dishes. */
export interface CartTerms {
  device_id: number | null;
  outlet_id: number;
  ordering_mode_id: number;
  customer_address_id?: number | null;
  table_id?: string | null;
  session_id?: ServerId | null;
  special_instructions: string;
  use_reward_points: boolean;
  /** The offers that the guest applied, and those that they took out again. */
  offer_ids?: ServerId[];
  user_removed_offer_ids?: ServerId[];
}

/** The server's copy of a cart: what the guest chose, at the prices of the moment when the phone sent it. */
export interface StoredCart extends CartTerms {
  cart_id: number;
  /** Payments name the cart by it. */
  token: string;
  /** In which the phone sent it last. */
  language: string;
  cart_items: PricedLine[];
  /** There once the cart has become an order: the phone can't change it any more. */
  order_id?: ServerId;
}

export const cartWith = ({ state }: World, id: string | number): StoredCart => {
  const cart = state.carts.find(({ cart_id }) => String(cart_id) === String(id));
  if (!cart) throw new Refusal(`There is no cart ${id}`, 404);
  return cart;
};

/** Whoever pays or orders names the outlet, too: a cart is priced and made at one of them. */
export const cartAt = (world: World, { outletId, cartId }: { outletId: ServerId; cartId: ServerId }): StoredCart => {
  const cart = cartWith(world, cartId);
  if (String(cart.outlet_id) === String(outletId)) return cart;
  throw new Refusal(`There is no cart ${cartId} at outlet ${outletId}`, 404);
};

/** The cart with its lines and its bill, as the phone gets it. `net_total` is what is owed. */
export const serverCartOf = (world: World, cart: StoredCart): ServerCart => {
  const offers = offersOn(world, cart);
  return {
    cart_id: cart.cart_id,
    token: cart.token,
    device_id: cart.device_id,
    ordering_mode: { id: cart.ordering_mode_id },
    cart_items: [...cart.cart_items, ...offers.freeLines],
    offers: offers.offers,
    ...billOf(world, cart, offers),
  };
};

export const newCart = ({ state }: World, terms: CartTerms): StoredCart => {
  const cart = { ...terms, cart_id: 8101 + state.carts.length, token: randomUUID(), language: 'en', cart_items: [] };
  state.carts.push(cart);
  return cart;
};

/** Takes over what a phone sent, at the prices of now. Names what is not sold. */
export const fillCart = (
  { state }: World,
  cart: StoredCart,
  items: CartItems,
  language: string,
): CartErrors | undefined => {
  const menu = known(state.menus, cart.outlet_id, 'menu of outlet');
  const shop = { menu, modeId: cart.ordering_mode_id, languageId: languageIdOf(language) };
  const { lines, errors } = priceLines(shop, items);
  cart.language = language;
  cart.cart_items = lines.map((line, place) => ({ ...line, cart_item_id: cart.cart_id * 100 + place + 1 }));
  return errors;
};
