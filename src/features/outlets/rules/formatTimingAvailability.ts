import { HAS_DIFFER_TIME_FOR_DIFFER_DAYS } from '@/constants/appConstants';
import type { ServiceTiming, TimingAvailability } from '@/constants/records/outlet';
import { readDate } from '@/constants/serverValues';
import { type Clock, dateAt, DAY, isOpenAt, type Moment, openingsOn, readClock } from './openings';

interface Timing {
  timeslots?: ServiceTiming['timeslots'];
  /** If set, the time slots are ignored. */
  nextOpeningTime?: ServiceTiming['next_opening_time'];
  timeSlotSettings?: ServiceTiming['time_slot_setting'];
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/**
 * For example "06:05 PM", in every language. Avoids date libraries, because the menu needs thousands of these strings.
 */
const timeText = (date: Date) => {
  const hours = date.getHours();
  return `${twoDigits(hours % 12 || 12)}:${twoDigits(date.getMinutes())} ${hours < 12 ? 'AM' : 'PM'}`;
};

const dayText = (date: Date) =>
  `${timeText(date)}, ${twoDigits(date.getDate())}/${twoDigits(date.getMonth() + 1)}/${date.getFullYear()}`;

/** When something opens next. `current` is the time now, if it is open. `given` is the next opening from the server. */
interface OpeningTimes {
  given?: string;
  current?: Date;
  today?: Date;
  tomorrow?: Date;
  later?: Date;
}

const toAvailability = ({ given, current, today, tomorrow, later }: OpeningTimes): TimingAvailability => ({
  next_available_time: given ?? null,
  next_available_time_time: given ?? null,
  current_availability: current ? timeText(current) : null,
  current_availability_time: current ? current.toISOString() : null,
  next_available_time_slot_today: today ? timeText(today) : null,
  next_available_time_slot_today_time: today ? today.toISOString() : null,
  next_available_time_slot_tomorrow: tomorrow ? timeText(tomorrow) : null,
  next_available_time_slot_tomorrow_time: tomorrow ? tomorrow.toISOString() : null,
  next_available_day_time_slot: later ? dayText(later) : null,
  next_available_day_time_slot_time: later ? later.toISOString() : null,
});

const fromNextOpening = (given: string, clock: Clock) => {
  const opening = readDate(given).toDate();
  if (opening <= clock.date) return toAvailability({ current: clock.date });
  if (opening < dateAt(clock, DAY)) return toAvailability({ given, today: opening });
  if (opening < dateAt(clock, 2 * DAY)) return toAvailability({ given, tomorrow: opening });
  return toAvailability(Number.isNaN(opening.getTime()) ? { given } : { given, later: opening });
};

const fromSlots = ({ timeslots, timeSlotSettings }: Timing, clock: Clock) => {
  // Unlike in `timeSlots.ts`, slots without a setting apply to every day.
  const weekly = { slots: timeslots, isEveryDay: timeSlotSettings !== HAS_DIFFER_TIME_FOR_DIFFER_DAYS };
  const firstOn = (day: number) => {
    const [first] = openingsOn(weekly, clock, day);
    return first && dateAt(clock, first.start);
  };
  const todays = openingsOn(weekly, clock, 0);
  const isOpen = [...todays, ...openingsOn(weekly, clock, -1)].some((opening) => isOpenAt(opening, clock.time));
  const next = isOpen ? undefined : todays.find(({ start }) => start > clock.time);
  let later: Date | undefined;
  for (let day = 2; day <= 7 && !later; day++) later = firstOn(day);
  return toAvailability({
    current: isOpen ? clock.date : undefined,
    today: next && dateAt(clock, next.start),
    tomorrow: firstOn(1),
    later,
  });
};

const calculate = (timing: Timing, clock: Clock) => {
  if (timing.nextOpeningTime) return fromNextOpening(timing.nextOpeningTime, clock);
  return timing.timeslots?.length ? fromSlots(timing, clock) : toAvailability({});
};

/**
 * Caches the latest result. While the outlet is off, each dish on the screen asks for the outlet's hours after every
 * change in the store. They all pass the start of the minute as `now`.
 */
let latest: { inputs: unknown[]; result: TimingAvailability } = { inputs: [], result: toAvailability({}) };

/** Returns whether something is open now, and when it next opens today, tomorrow and on a later day. */
export const formatTimingAvailability = (timing: Timing, now: Moment = new Date()): TimingAvailability => {
  const inputs = [timing.timeslots, timing.nextOpeningTime, timing.timeSlotSettings, now.valueOf()];
  if (inputs.some((input, index) => input !== latest.inputs[index])) {
    latest = { inputs, result: calculate(timing, readClock(now)) };
  }
  return latest.result;
};

/** Like `formatTimingAvailability`, but takes an outlet, an ordering mode or a tab. */
export const getTimingAvailability = (
  { timeslots, next_opening_time, time_slot_setting }: ServiceTiming,
  now?: Moment,
) =>
  formatTimingAvailability({ timeslots, nextOpeningTime: next_opening_time, timeSlotSettings: time_slot_setting }, now);

/** Returns the current time, such as "06:05 PM", if open now. Otherwise returns `null`. */
export const isItemAvailableCurrently = (timing: Timing, now?: Moment) =>
  formatTimingAvailability(timing, now).current_availability;

/**
 * Like `isItemAvailableCurrently`, but also uses the time slots if the server has sent the next opening. Returns `null`
 * if there are no time slots.
 */
export const isCurrentlyAvailable = (timing: Timing, now?: Moment) => {
  if (!timing.timeslots?.length) return null;
  const slotsOnly = { ...timing, nextOpeningTime: null };
  return isItemAvailableCurrently(timing, now) ?? isItemAvailableCurrently(slotsOnly, now);
};
