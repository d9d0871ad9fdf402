import type { MenuItemView } from '@/constants/records/menuViews';
import type { TimingAvailability } from '@/constants/records/outlet';

const slots = [
  'next_available_time_slot_today',
  'next_available_time_slot_tomorrow',
  'next_available_day_time_slot',
] as const;

interface Question {
  outletTimingAvailability: TimingAvailability;
  foodItem: Pick<MenuItemView, (typeof slots)[number] | `${(typeof slots)[number]}_time`>;
  isOutletOff: boolean;
}

/** Whether a closed outlet opens without this dish. */
export const checkIsItemIsNotAvailableWhenOutletIsOn = ({
  outletTimingAvailability: outlet,
  foodItem,
  isOutletOff,
}: Question) => {
  const isOutletEarlier = (slot: (typeof slots)[number]) =>
    Boolean(outlet[slot]) &&
    (!foodItem[slot] || new Date(outlet[`${slot}_time`] ?? '') < new Date(foodItem[`${slot}_time`] ?? ''));
  return (isOutletOff && slots.some(isOutletEarlier)) || undefined;
};
