import type { OrderRecord } from '@/constants/records/order';
import { isSameId } from '@/constants/serverValues';

/** Returns the outlet's settings for the order's mode. */
export const getOrderOrderingMode = ({ orderDetail }: { orderDetail: OrderRecord | null | undefined }) => {
  const id = orderDetail?.ordering_mode?.id;
  if (id === undefined) return null;
  return orderDetail?.outlet?.ordering_modes?.find(({ restaurant_ordering_mode_id }) =>
    isSameId(restaurant_ordering_mode_id, id),
  );
};
