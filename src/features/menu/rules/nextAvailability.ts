import { isSameId, readDate } from '@/constants/serverValues';
import type { MenuItemView } from '@/constants/records/menuViews';

/** The server may say when a dish that is sold out comes back. Its opening hours say nothing about that. */
const returnsAt = ({ ordering_modes, orderingModeData }: MenuItemView) =>
  ordering_modes?.findLast(({ restaurant_ordering_mode_id: id }) =>
    isSameId(id, orderingModeData.restaurant_ordering_mode_id),
  )?.next_available_time;

/** When a dish can be had next, with the label of the day where it needs one; nothing when that isn't known. */
export const nextAvailability = (foodItem: MenuItemView, now: Date): { time: string; day?: string } | undefined => {
  const {
    next_available_time_slot_today: today,
    next_available_time_slot_tomorrow: tomorrow,
    next_available_day_time_slot: later,
  } = foodItem;
  if (!foodItem.in_stock) {
    const returning = returnsAt(foodItem);
    if (!returning || !readDate(returning).isAfter(now)) return undefined;
  }
  if (today) return { time: today, day: 'today' };
  if (tomorrow) return { time: tomorrow, day: 'tomorrow' };
  return later ? { time: later } : undefined;
};
