import type { LatLong } from '../../src/constants/records/address.ts';
import type { OrderRecord } from '../../src/constants/records/order.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { pointOf } from '../restaurant/places.ts';
import { placeOnWay, wayBetween } from '../restaurant/streets.ts';
import { Refusal } from '../route.ts';
import type { World } from '../worlds.ts';
import { hasHappened, isLive } from './steps.ts';

/** An order as the server keeps it. */
export interface StoredOrder extends OrderRecord {
  order_id: number;
  /** Of the table at which it was placed. */
  session?: { id: ServerId; settled_at: string | null } | null;
  /** Which part of the way to the guest the rider has behind them, from 0 to 1. */
  ride?: number;
  /** When something last happened to it, in milliseconds since 1970. */
  movedAt?: number;
}

/** Every order of this world, whoever placed it. */
export const allOrders = ({ state }: World): StoredOrder[] =>
  [state.guest, ...state.otherGuests].flatMap(({ orders }) => orders);

export const orderWith = (world: World, id: ServerId): StoredOrder => {
  const order = allOrders(world).find(({ order_id }) => String(order_id) === String(id));
  if (!order) throw new Refusal(`There is no order ${id}`, 404);
  return order;
};

/** Without what the server keeps to itself. */
export const sentOrder = ({ ride: _, movedAt: __, ...order }: StoredOrder): OrderRecord => order;

/** Where the rider is who has the food; nobody follows them before or afterwards. */
export const riderPlace = (order: StoredOrder): LatLong | undefined => {
  if (!hasHappened(order, 'rider_picked_up') || !isLive(order)) return undefined;
  const door = pointOf(order.customer_address);
  if (hasHappened(order, 'rider_reached_to_location')) return door;
  return placeOnWay(wayBetween(pointOf(order.outlet?.outlet_address), door), order.ride ?? 0);
};
