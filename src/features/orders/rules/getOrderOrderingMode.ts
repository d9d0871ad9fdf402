import type { OrderRecord } from '@/constants/records/order';

/** The outlet's own entry for the ordering mode of an order. */
export const getOrderOrderingMode = ({ orderDetail }: { orderDetail: OrderRecord | null | undefined }) => {
  const id = orderDetail?.ordering_mode?.id;
  if (id === undefined) return null;
  return orderDetail?.outlet?.ordering_modes?.find(
    ({ restaurant_ordering_mode_id }) => String(restaurant_ordering_mode_id) === String(id),
  );
};
