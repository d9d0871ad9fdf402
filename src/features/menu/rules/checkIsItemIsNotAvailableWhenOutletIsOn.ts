import type { MenuItemView } from '@/constants/records/menuViews';
import type { TimingAvailability } from '@/constants/records/outlet';

/**
 * The fields that say when an outlet opens next or when a dish is served next. Each has a `…_time` field that contains
 * the same moment as a date.
 */
const slots = [
  'next_available_time_slot_today',
  'next_available_time_slot_tomorrow',
  'next_available_day_time_slot',
] as const;
type Slot = (typeof slots)[number];

interface Params {
  outletTimingAvailability: TimingAvailability;
  foodItem: Pick<MenuItemView, Slot | `${Slot}_time`>;
  isOutletOff: boolean;
}

/** True if the outlet is closed, and the dish won't be available yet when the outlet opens. */
export const checkIsItemIsNotAvailableWhenOutletIsOn = ({
  outletTimingAvailability: outlet,
  foodItem,
  isOutletOff,
}: Params) => {
  const isOutletEarlier = (slot: Slot) => {
    if (!outlet[slot]) return false;
    return !foodItem[slot] || new Date(outlet[`${slot}_time`] ?? '') < new Date(foodItem[`${slot}_time`] ?? '');
  };
  return (isOutletOff && slots.some(isOutletEarlier)) || undefined;
};
