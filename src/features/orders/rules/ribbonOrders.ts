import { DELIVERY_MODE, DINE_IN_MODE, FINE_DINE, PICK_UP_MODE, QSR } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import type { OrderingModeTab } from '@/constants/records/outlet';

interface Place {
  mode: Pick<OrderingModeTab, 'key' | 'restaurantOrderingMode'> | undefined;
  isAtTable: boolean;
}

/**
 * The live orders to show at home. What is brought or fetched shows in any ordering mode: it may have been paid for right
 * before the guest sat down. An order at a table belongs to the mode in which guests order there.
 */
export const ribbonOrders = (orders: OrderRecord[], { mode, isAtTable }: Place) =>
  orders.filter(({ ordering_mode }) => {
    const type = ordering_mode?.type;
    if (type === DELIVERY_MODE || type === PICK_UP_MODE) return true;
    if (isAtTable && mode?.restaurantOrderingMode === FINE_DINE) return false;
    return mode?.key === DINE_IN_MODE || type !== QSR;
  });
