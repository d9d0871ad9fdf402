import type { OrderRecord, OrderStatusTimestamps } from '@/constants/records/order';
import type { OrderingModeKey, RestaurantOrderingMode } from '@/constants/records/outlet';

const tabs: Record<RestaurantOrderingMode, OrderingModeKey> = {
  delivery: 'delivery',
  takeaway: 'takeaway',
  fine_dine: 'dine_in',
  qsr: 'dine_in',
  self_serve: 'dine_in',
};

const time = '2027-03-05T07:30:00.000Z';

/** Creates an order that has gone through the given steps, for example "placed restaurant_accepted". */
export const orderAt = (steps: string, type: RestaurantOrderingMode = 'delivery', more: Partial<OrderRecord> = {}) => {
  const status: OrderStatusTimestamps = Object.fromEntries(steps.split(' ').map((step) => [`${step}_at`, time]));
  return { order_id: 1, status, ordering_mode: { id: 1, tab: tabs[type], type }, ...more } satisfies OrderRecord;
};

export const accepted = 'placed restaurant_accepted';
export const ready = `${accepted} restaurant_ready`;
export const atRestaurant = 'rider_accept rider_reached_restaurant';
export const pickedUp = `${ready} ${atRestaurant} rider_picked_up`;
export const atDoor = `${pickedUp} rider_reached_to_location`;
export const handedOver = `${atDoor} rider_delivered`;
