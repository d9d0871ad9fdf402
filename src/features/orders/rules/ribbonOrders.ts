import { DELIVERY_MODE, DINE_IN_MODE, FINE_DINE, PICK_UP_MODE, QSR } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import type { OrderingModeTab } from '@/constants/records/outlet';

interface Place {
  mode: Pick<OrderingModeTab, 'key' | 'restaurantOrderingMode'> | undefined;
  isAtTable: boolean;
}

/** The live orders that belong to the mode on show. */
export const ribbonOrders = (orders: OrderRecord[], { mode, isAtTable }: Place) => {
  if (isAtTable && mode?.restaurantOrderingMode === FINE_DINE) return [];
  const isDineIn = mode?.key === DINE_IN_MODE;
  return orders.filter(({ ordering_mode }) => {
    const type = ordering_mode?.type;
    return isDineIn ? !isAtTable || (type !== DELIVERY_MODE && type !== PICK_UP_MODE) : type !== QSR;
  });
};
