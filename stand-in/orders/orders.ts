import type { LatLong } from '../../src/constants/records/address.ts';
import type { OrderRecord } from '../../src/constants/records/order.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { pointOf } from '../restaurant/places.ts';
import { pointOnRoute, routeBetween } from '../restaurant/streets.ts';
import { Refusal } from '../route.ts';
import type { World } from '../worlds.ts';
import { hasHappened, isLive } from './steps.ts';

export interface StoredOrder extends OrderRecord {
  order_id: number;
  /** The session of the table where the order was placed. */
  session?: { id: ServerId; settled_at: string | null } | null;
  /** How much of the route to the guest the rider has covered, from 0 to 1. */
  ride?: number;
  /** When the last event happened, in milliseconds since 1970. */
  movedAt?: number;
}

/** Includes the orders of other guests. */
export const allOrders = ({ state }: World): StoredOrder[] =>
  [state.guest, ...state.otherGuests].flatMap(({ orders }) => orders);

export const orderWith = (world: World, id: ServerId): StoredOrder => {
  const order = allOrders(world).find(({ order_id }) => isSameId(order_id, id));
  if (!order) throw new Refusal(`There is no order ${id}`, 404);
  return order;
};

/** Removes the fields that only the server uses. */
export const sentOrder = ({ ride: _, movedAt: __, ...order }: StoredOrder): OrderRecord => order;

/** `undefined` unless the rider is on the way with the food or at the guest's door. */
export const riderPlace = (order: StoredOrder): LatLong | undefined => {
  if (!hasHappened(order, 'rider_picked_up') || !isLive(order)) return undefined;
  const door = pointOf(order.customer_address);
  if (hasHappened(order, 'rider_reached_to_location')) return door;
  return pointOnRoute(routeBetween(pointOf(order.outlet?.outlet_address), door), order.ride ?? 0);
};
