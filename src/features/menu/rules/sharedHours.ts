import type { OrderingModeData } from '@/constants/records/menu';
import type { OutletTimeSlot, ServiceTiming, TimingAvailability } from '@/constants/records/outlet';
import { formatTimingAvailability } from '@/features/outlets/rules/formatTimingAvailability';
import { servingTime } from '@/features/outlets/rules/timeSlots';

type Hours = Pick<OrderingModeData, 'timeslots' | 'next_available_time' | 'time_slot_setting'>;

const textOfSlots = (slots: OutletTimeSlot[] | null | undefined) => {
  let text = '';
  for (const { day_of_week, start_time, end_time } of slots ?? []) text += `${day_of_week}${start_time}${end_time} `;
  return text;
};

/** Identifies hours by their content, because the server sends the same hours in new records each time. */
export const hoursKeyOf = ({ timeslots, next_opening_time, time_slot_setting }: ServiceTiming) =>
  `${next_opening_time} ${time_slot_setting} ${textOfSlots(timeslots)}`;

const availabilityAt = ({ timeslots, next_available_time, time_slot_setting }: Hours, now: Date) =>
  formatTimingAvailability(
    { timeslots, nextOpeningTime: next_available_time, timeSlotSettings: time_slot_setting },
    now,
  );

/** `current_availability` contains the current time, so only compare whether it is set. */
const isSameResult = (one: TimingAvailability, other: TimingAvailability) =>
  Boolean(one.current_availability) === Boolean(other.current_availability) &&
  one.next_available_time === other.next_available_time &&
  one.next_available_time_slot_today_time === other.next_available_time_slot_today_time &&
  one.next_available_time_slot_tomorrow_time === other.next_available_time_slot_tomorrow_time &&
  one.next_available_day_time_slot_time === other.next_available_day_time_slot_time;

/**
 * Works out when dishes are served. Dishes with equal hours share one result, because a menu has thousands of dishes,
 * but few different hours.
 */
export const shareHours = (mode: ServiceTiming, now: Date) => {
  // Shortly before the mode opens, guests can already order for the time when it opens.
  const servedAt = servingTime(mode, now);
  const results = new Map<string, { hours: Hours; result: TimingAvailability }>();
  // Most dishes have the hours of the ordering mode, so only convert those to text once.
  const modeSlotsText = textOfSlots(mode.timeslots);
  const slotsKeyOf = (slots: Hours['timeslots']) => (slots === mode.timeslots ? modeSlotsText : textOfSlots(slots));

  return {
    availabilityOf(hours: Hours): TimingAvailability {
      // If the server sends the next opening, the time slots are ignored.
      const key = hours.next_available_time || `${hours.time_slot_setting} ${slotsKeyOf(hours.timeslots)}`;
      const known = results.get(key);
      if (known) return known.result;
      const result = availabilityAt(hours, servedAt);
      results.set(key, { hours, result });
      return result;
    },

    /** True if all results are still the same at the later time. */
    isSameAt(later: Date) {
      const servedThen = servingTime(mode, later);
      return [...results.values()].every(({ hours, result }) =>
        isSameResult(availabilityAt(hours, servedThen), result),
      );
    },
  };
};
