import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { cartWith, serverCartOf } from '../carts/carts.ts';
import { allOrders, orderWith } from '../orders/orders.ts';
import { isCancelled } from '../orders/steps.ts';
import { Refusal } from '../route.ts';
import type { World } from '../worlds.ts';
import { billWith } from './bills.ts';

/** Something that guests pay for. When they pay for a table, each of its orders is a separate purchase. */
export interface Purchase {
  kind: 'cart' | 'order' | 'bill' | 'tier' | 'pass';
  id: ServerId;
}

export const nameOf = ({ kind, id }: Purchase) => `${kind} ${id}`;

const tierPrice = ({ state }: World, id: ServerId) => {
  const tiers = state.club.club_membership?.club_membership_tiers ?? [];
  const tier = tiers.find((each) => isSameId(each.id, id));
  if (!tier) throw new Refusal(`The club has no tier ${id}`, 404);
  return Number(tier.price);
};

const passPrice = ({ state }: World, id: ServerId) => {
  const pass = state.voucherPasses.find((each) => isSameId(each.id, id));
  if (!pass) throw new Refusal(`There is no pass ${id} on sale`, 404);
  return Number(pass.price);
};

/** Prefers the total of the cart's order, because the cart's own total changes once its cashback is spent. */
const cartSum = (world: World, id: ServerId) => {
  const cart = cartWith(world, id);
  const order = allOrders(world).find(({ order_id }) => isSameId(order_id, cart.order_id));
  return Number((order ?? serverCartOf(world, cart)).net_total);
};

/** Uses the server's own records, whatever amount the app shows. */
export const owedFor = (world: World, { kind, id }: Purchase): number => {
  if (kind === 'cart') return cartSum(world, id);
  if (kind === 'bill') return Number(billWith(world, id).amount);
  if (kind === 'tier') return tierPrice(world, id);
  if (kind === 'pass') return passPrice(world, id);
  const order = orderWith(world, id);
  return isCancelled(order) ? 0 : Number(order.net_total);
};

/** The orders that were made from a cart. More than one is a mistake. */
export const ordersOf = (world: World, { kind, id }: Purchase) =>
  kind === 'cart'
    ? allOrders(world)
        .filter(({ cart_id }) => isSameId(cart_id, id))
        .map(({ order_id }) => order_id)
    : [];
