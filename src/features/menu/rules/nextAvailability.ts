import { isSameId, readDate } from '@/constants/serverValues';
import type { MenuItemView } from '@/constants/records/menuViews';

/** When a sold-out dish will be back in stock, if the server knows. The dish's hours don't say that. */
const returnsAt = ({ ordering_modes, orderingModeData }: MenuItemView) =>
  ordering_modes?.findLast(({ restaurant_ordering_mode_id: id }) =>
    isSameId(id, orderingModeData.restaurant_ordering_mode_id),
  )?.next_available_time;

/** Returns when a dish is available next, or `undefined` if unknown. `day` is the label key for today or tomorrow. */
export const nextAvailability = (foodItem: MenuItemView, now: Date): { time: string; day?: string } | undefined => {
  const {
    next_available_time_slot_today: today,
    next_available_time_slot_tomorrow: tomorrow,
    next_available_day_time_slot: later,
  } = foodItem;
  // The restocking time only decides whether a sold-out dish shows a time at all. The time shown comes from the dish's
  // hours.
  if (!foodItem.in_stock) {
    const returning = returnsAt(foodItem);
    if (!returning || !readDate(returning).isAfter(now)) return undefined;
  }
  if (today) return { time: today, day: 'today' };
  if (tomorrow) return { time: tomorrow, day: 'tomorrow' };
  return later ? { time: later } : undefined;
};
