import type { MenuItemView } from '@/constants/records/menuViews';
import type { TimingAvailability } from '@/constants/records/outlet';

const slots = [
  'next_available_time_slot_today',
  'next_available_time_slot_tomorrow',
  'next_available_day_time_slot',
] as const;

interface Params {
  outletTimingAvailability: TimingAvailability;
  foodItem: Pick<MenuItemView, (typeof slots)[number] | `${(typeof slots)[number]}_time`>;
  isOutletOff: boolean;
}

/** True if the outlet is closed, and the dish won't be available yet when it opens. */
export const checkIsItemIsNotAvailableWhenOutletIsOn = ({
  outletTimingAvailability: outlet,
  foodItem,
  isOutletOff,
}: Params) => {
  const isOutletEarlier = (slot: (typeof slots)[number]) =>
    Boolean(outlet[slot]) &&
    (!foodItem[slot] || new Date(outlet[`${slot}_time`] ?? '') < new Date(foodItem[`${slot}_time`] ?? ''));
  return (isOutletOff && slots.some(isOutletEarlier)) || undefined;
};
