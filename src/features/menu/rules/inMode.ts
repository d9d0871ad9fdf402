import type { ModeDetail, OrderingModeData } from '@/constants/records/menu';
import type { OrderingModeTab } from '@/constants/records/outlet';
import type { ServerId } from '@/constants/records/values';
import { idKey } from './menuIndex';

/** What the menu needs to know about an ordering mode. */
export type ModeTab = Pick<OrderingModeTab, 'orderingModeId' | 'timeslots' | 'next_opening_time' | 'time_slot_setting'>;

interface Params {
  currentOrderingModeId: ServerId | null | undefined;
  orderingModesOfItem: ModeDetail[] | null | undefined;
}

/** Returns a menu entry's price, stock and hours in an ordering mode, or `null` if the mode doesn't have the entry. */
export const checkIsItemAvailableInCurrentOrderingMode = ({ currentOrderingModeId, orderingModesOfItem }: Params) => {
  const mode = idKey(currentOrderingModeId) ?? null;
  // This runs for every dish, variant and add-on, and a loop takes a third of the time of a search with a callback.
  for (let index = (orderingModesOfItem?.length ?? 0) - 1; index >= 0; index--) {
    const detail = orderingModesOfItem?.[index];
    if (detail && (idKey(detail.restaurant_ordering_mode_id) ?? null) === mode) return detail;
  }
  return null;
};

/** A menu entry's details in an ordering mode. Entries without hours of their own get those of the mode. */
export const modeDataOf = (details: ModeDetail[] | null | undefined, tab: ModeTab): OrderingModeData | undefined => {
  const detail = checkIsItemAvailableInCurrentOrderingMode({
    currentOrderingModeId: tab.orderingModeId,
    orderingModesOfItem: details,
  });
  if (!detail) return undefined;
  const hasOwnHours = Boolean(detail.time_slots?.length);
  return {
    ...detail,
    timeslots: hasOwnHours ? detail.time_slots : tab.timeslots,
    next_opening_time: hasOwnHours ? detail.next_available_time : tab.next_opening_time,
    time_slot_setting: hasOwnHours ? detail.time_slot_setting : tab.time_slot_setting,
  };
};
