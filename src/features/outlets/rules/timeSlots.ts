import type { OutletTimeSlot, ServiceTiming, TimeSlotSetting } from '@/constants/records/outlet';
import {
  type Clock,
  dateAt,
  DAY,
  isOpenAt,
  MINUTE,
  type Moment,
  type Opening,
  openingsOn,
  readClock,
  readTime,
} from './openings';

/** Guests can order this long before a slot begins, so the outlet doesn't close for breaks up to this length. */
const LEAD = 15 * MINUTE;

interface TimeSlots {
  timeSlots: OutletTimeSlot[] | null | undefined;
  timeSlotsSettings: TimeSlotSetting | null | undefined;
}

/** Without a setting, each slot only applies on its own weekday. */
const weeklySlots = ({ timeSlots, timeSlotsSettings }: TimeSlots) => ({
  slots: timeSlots,
  isEveryDay: timeSlotsSettings === 'same_time_slot_for_all_days',
});

/** Both times are "HH:mm:ss" and are part of the range. If `end` is earlier than `start`, it is on the next day. */
export const checkIsInBetween = ({ start, end, currentTime }: { start: string; end: string; currentTime: Moment }) => {
  const from = readTime(start);
  const until = readTime(end);
  const { time } = readClock(currentTime);
  const isOvernight = until < from;
  return isOvernight ? time >= from || time <= until : time >= from && time <= until;
};

const canOrderFor = (opening: Opening, time: number) =>
  isOpenAt(opening, time) || Math.abs(opening.start - time) <= LEAD;

/**
 * Returns the opening for which guests can order now, even if it only begins in a few minutes. Yesterday's may run past
 * midnight, and tomorrow's may begin right after it.
 */
const findOpening = (timeSlots: TimeSlots, clock: Clock) => {
  const weekly = weeklySlots(timeSlots);
  for (const day of [0, -1, 1]) {
    const opening = openingsOn(weekly, clock, day).find((candidate) => canOrderFor(candidate, clock.time));
    if (opening) return opening;
  }
  return undefined;
};

/** Returns the slot for which guests can order now, or `undefined` if they can't. */
export const checkIsAvailableForCurrentTime = (timeSlots: TimeSlots, now: Moment = new Date()) =>
  findOpening(timeSlots, readClock(now))?.slot;

/** Returns when an order placed now is served. Shortly before an opening, that is the time of the opening. */
export const servingTime = ({ timeslots, time_slot_setting }: ServiceTiming, now: Date) => {
  const clock = readClock(now);
  const opening = findOpening({ timeSlots: timeslots, timeSlotsSettings: time_slot_setting }, clock);
  return !opening || isOpenAt(opening, clock.time) ? now : dateAt(clock, opening.start);
};

/** Sorts the openings by their end. If only a short break follows, extends the opening to the end of the next one. */
const bridgeBreaks = (openings: Opening[]) =>
  openings
    .sort((one, other) => one.end - other.end || one.start - other.start)
    .map((opening, index, ordered) => {
      const next = ordered[index + 1];
      if (!next) return opening;
      const gap = Math.abs(next.start - opening.end);
      const isShortBreak = gap > 0 && gap <= LEAD;
      if (!isShortBreak) return opening;
      return { ...opening, end: next.end, slot: { ...opening.slot, end_time: next.slot.end_time } };
    });

export const getTodaysExpandedSlots = (
  {
    outletTimingSlots,
    timeSlotsSettings,
  }: { outletTimingSlots: TimeSlots['timeSlots']; timeSlotsSettings: TimeSlots['timeSlotsSettings'] },
  now: Moment = new Date(),
) =>
  bridgeBreaks(openingsOn(weeklySlots({ timeSlots: outletTimingSlots, timeSlotsSettings }), readClock(now), 0)).map(
    ({ slot }) => slot,
  );

/** Returns the slot that covers the whole day. Pass only one day's slots, because other days may have other hours. */
export const isHas24HoursTiming = ({ timeslots }: { timeslots: OutletTimeSlot[] }) =>
  timeslots.find(({ start_time, end_time }) => readTime(start_time) < MINUTE && readTime(end_time) === DAY - 1);

/** Returns 0 if closed, and during the last minute. */
export const getMinutesUntilClosing = (timeSlots: TimeSlots, now: Moment = new Date()) => {
  const clock = readClock(now);
  const weekly = weeklySlots(timeSlots);
  const openings = bridgeBreaks([-1, 0, 1].flatMap((day) => openingsOn(weekly, clock, day)));
  const current = openings.findLast((opening) => isOpenAt(opening, clock.time));
  if (!current) return 0;
  // If the next opening follows without a break, the outlet stays open until that one ends.
  const { end } = openings.find(({ start }) => start === current.end) ?? current;
  const minutes = (end - clock.time) / MINUTE;
  return minutes < 1 ? 0 : minutes;
};
