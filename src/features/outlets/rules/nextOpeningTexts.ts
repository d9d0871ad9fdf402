import type { OrderingModeTab, ServiceTiming } from '@/constants/records/outlet';
import type { Label } from '@/shell/label';
import { getTimingAvailability } from './formatTimingAvailability';
import type { Moment } from './openings';

/** Says when an ordering mode opens next. Returns `undefined` if it was open when its tab was built. */
export const getDeliveryConfigAvailabilityMessage = ({
  label,
  tabItem,
}: {
  label: Label;
  tabItem: OrderingModeTab;
}) => {
  const { todaysNextAvailability, tomorrowsNextAvailability, nextDayWhenAvailable } = tabItem;
  if (tabItem.isCurrentlyAvailable && tabItem.isEnabled && tabItem.isAvailable) return undefined;
  if (todaysNextAvailability) return `${label('opens_next')} ${todaysNextAvailability} ${label('today')}`;
  if (tomorrowsNextAvailability) return `${label('opens_next')} ${tomorrowsNextAvailability} ${label('tomorrow')}`;
  return nextDayWhenAvailable ? `${label('opens_next')} ${nextDayWhenAvailable}` : label('temporary_off');
};

/** Says when an outlet, or anything else with opening hours, opens next. */
export const getOutletAvailabilityMessage = (
  { label, selectedOutLet }: { label: Label; selectedOutLet: ServiceTiming },
  now?: Moment,
) => {
  const {
    next_available_time_slot_today: today,
    next_available_time_slot_tomorrow: tomorrow,
    next_available_day_time_slot: later,
  } = getTimingAvailability(selectedOutLet, now);
  if (today) return `${label('opens_next')} ${today}, ${label('today')}`;
  if (tomorrow) return `${label('opens_next')} ${tomorrow}, ${label('tomorrow')}`;
  return later ? `${label('opens_next')} ${later}` : label('we_are_not_accepting_order', 'we are not accepting order');
};
