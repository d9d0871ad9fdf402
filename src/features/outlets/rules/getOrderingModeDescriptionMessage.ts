import { DELIVERY_MODE, DINE_IN_MODE, PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderingModeKey, OrderingModeTabs } from '@/constants/records/outlet';
import type { Label } from '@/shell/label';
import { checkIsOrderingModeOff } from './checkIsOff';
import type { Moment } from './openings';

const ALL_OFF: { [orderingMode: string]: string } = {
  [DELIVERY_MODE]: 'delivery_not_available_desc',
  [PICK_UP_MODE]: 'pickup_not_available_desc',
  [DINE_IN_MODE]: 'dinein_not_available_desc',
};

/**
 * For guests whose ordering mode is off. Suggests a mode that takes orders now. If there is none, says that the
 * selected mode isn't available. Never suggests a static tab, because it only takes bill payments.
 */
export const getOrderingModeDescriptionMessage = (
  {
    selecteddeliveryConfig,
    activeOrderingModes,
    label,
  }: { selecteddeliveryConfig: OrderingModeKey; activeOrderingModes: OrderingModeTabs; label: Label },
  now?: Moment,
) => {
  const canOrder = (key: OrderingModeKey) => {
    const mode = activeOrderingModes[key];
    return !mode?.isStatic && !checkIsOrderingModeOff({ orderingModeData: mode }, now);
  };
  const text = (key: string) => label(key, key);
  if (canOrder(DELIVERY_MODE)) return text('try_order_from_delivery');
  if (canOrder(PICK_UP_MODE)) return text('try_order_from_pickup');
  if (canOrder(DINE_IN_MODE)) return text('try_order_from_dineIn');
  return text(ALL_OFF[selecteddeliveryConfig] ?? 'selected_ordering_mode_not_available');
};
