import { isNotNil } from 'es-toolkit/predicate/isNotNil';
import type { OrderRecord } from '@/constants/records/order';

/** The server sends the settings and the rider's location next to the order, not inside it. */
export interface OrderReply extends Pick<OrderRecord, 'outlet_settings' | 'restaurant_settings'> {
  order: OrderRecord;
  /** Empty if the rider's location is unknown. */
  location?: Partial<NonNullable<OrderRecord['rider_location']>> | null;
}

export const orderFromReply = ({ order, outlet_settings, restaurant_settings, location }: OrderReply): OrderRecord => {
  const { latitude, longitude } = location ?? {};
  const rider_location = isNotNil(latitude) && isNotNil(longitude) ? { latitude, longitude } : null;
  return { ...order, rider_location, outlet_settings, restaurant_settings };
};
