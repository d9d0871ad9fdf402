import type { OutletTimeSlot, ServiceTiming, TimeSlotSetting } from '@/constants/records/outlet';
import {
  type Clock,
  DAY,
  dateAt,
  isOpenAt,
  MINUTE,
  type Moment,
  type Opening,
  openingsOn,
  readClock,
  readTime,
} from './openings';

/** Guests may order this long before a slot begins, and shorter breaks between two slots don't count as closed. */
const LEAD = 15 * MINUTE;

interface TimeSlots {
  timeSlots: OutletTimeSlot[] | null | undefined;
  timeSlotsSettings: TimeSlotSetting | null | undefined;
}

/** Without a setting each slot counts on its own weekday only. */
const weeklySlots = ({ timeSlots, timeSlotsSettings }: TimeSlots) => ({
  slots: timeSlots,
  isEveryDay: timeSlotsSettings === 'same_time_slot_for_all_days',
});

/** Whether a time of day lies between two others ("HH:mm:ss", both included), of which the second may be tomorrow. */
export const checkIsInBetween = ({ start, end, currentTime }: { start: string; end: string; currentTime: Moment }) => {
  const [from, until, { time }] = [readTime(start), readTime(end), readClock(currentTime)];
  return until < from ? time >= from || time <= until : time >= from && time <= until;
};

/** The opening for which guests can order now. */
const findOpening = (timeSlots: TimeSlots, clock: Clock) => {
  const weekly = weeklySlots(timeSlots);
  for (const day of [0, -1, 1]) {
    const opening = openingsOn(weekly, clock, day).find(
      (one) => isOpenAt(one, clock.time) || Math.abs(one.start - clock.time) <= LEAD,
    );
    if (opening) return opening;
  }
  return undefined;
};

/** The slot in which guests can order now. */
export const checkIsAvailableForCurrentTime = (timeSlots: TimeSlots, now: Moment = new Date()) =>
  findOpening(timeSlots, readClock(now))?.slot;

/** What is ordered shortly before an opening is served from then on: the moment at which its dishes have to be there. */
export const servingTime = ({ timeslots, time_slot_setting }: ServiceTiming, now: Date) => {
  const clock = readClock(now);
  const opening = findOpening({ timeSlots: timeslots, timeSlotsSettings: time_slot_setting }, clock);
  return !opening || isOpenAt(opening, clock.time) ? now : dateAt(clock, opening.start);
};

/** Ordered by their end. One that is followed by another after a short break lasts until the end of that one. */
const bridgeBreaks = (openings: Opening[]) =>
  openings
    .sort((one, other) => one.end - other.end || one.start - other.start)
    .map((opening, index, ordered) => {
      const next = ordered[index + 1];
      const gap = next ? Math.abs(next.start - opening.end) : 0;
      return next && gap > 0 && gap <= LEAD
        ? { ...opening, end: next.end, slot: { ...opening.slot, end_time: next.slot.end_time } }
        : opening;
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

/** The slot that runs round the clock. Give it one day's slots only: the other days may have other hours. */
export const isHas24HoursTiming = ({ timeslots }: { timeslots: OutletTimeSlot[] }) =>
  timeslots.find(({ start_time, end_time }) => readTime(start_time) < MINUTE && readTime(end_time) === DAY - 1);

/** 0 when closed, and in the last minute. */
export const getMinutesUntilClosing = (timeSlots: TimeSlots, now: Moment = new Date()) => {
  const clock = readClock(now);
  const weekly = weeklySlots(timeSlots);
  const openings = bridgeBreaks([-1, 0, 1].flatMap((day) => openingsOn(weekly, clock, day)));
  const current = openings.findLast((opening) => isOpenAt(opening, clock.time));
  if (!current) return 0;
  const { end } = openings.find(({ start }) => start === current.end) ?? current;
  const minutes = (end - clock.time) / MINUTE;
  return minutes < 1 ? 0 : minutes;
};
