import type { Dayjs } from 'dayjs';
import type { OutletTimeSlot } from '@/constants/records/outlet';

export type Moment = Date | Dayjs;

export const MINUTE = 60_000;
export const DAY = 24 * 60 * MINUTE;

/** A moment in the phone's time zone. */
export interface Clock {
  date: Date;
  /** 1 is Monday, 7 is Sunday. */
  weekday: number;
  /** Milliseconds since midnight. */
  time: number;
}

export const readClock = (moment: Moment): Clock => {
  const date = new Date(moment.valueOf());
  const seconds = (date.getHours() * 60 + date.getMinutes()) * 60 + date.getSeconds();
  return { date, weekday: date.getDay() || 7, time: seconds * 1000 + date.getMilliseconds() };
};

/** Counts in local time, so that opening hours are right even on days when the clocks change. */
export const dateAt = ({ date }: Clock, time: number) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate(), 0, 0, 0, time);

const TIME = /^(\d\d):(\d\d):(\d\d)/;

/**
 * Returns "HH:mm:ss" as milliseconds since midnight. The last minute of the day counts as the end of the day. Returns
 * `NaN` for any other string.
 */
export const readTime = (text: string) => {
  const [, hours, minutes, seconds] = TIME.exec(text) ?? [];
  const time = ((Number(hours) * 60 + Number(minutes)) * 60 + Number(seconds)) * 1000;
  return time >= DAY - MINUTE && time < DAY ? DAY - 1 : time;
};

/**
 * A slot whose start and end are in milliseconds since today's midnight. Yesterday's times are negative, and tomorrow's
 * start at 24 hours, so a slot can run past midnight.
 */
export interface Opening {
  start: number;
  end: number;
  slot: OutletTimeSlot;
}

export const isOpenAt = ({ start, end }: Opening, time: number) => start <= time && time <= end;

/** Returns each slot as an opening of today, the earliest first. Leaves out slots whose times are invalid. */
const readSlots = (slots: OutletTimeSlot[]): Opening[] =>
  slots
    .map((slot) => {
      const start = readTime(slot.start_time);
      const end = readTime(slot.end_time);
      return { start, end: end < start ? end + DAY : end, slot };
    })
    .filter(({ start, end }) => !Number.isNaN(start + end))
    .sort((one, other) => one.start - other.start);

/** Caches the openings of each list, because they are needed for every dish on every render. */
const openingsCache = new WeakMap<OutletTimeSlot[], Opening[]>();

const readCached = (slots: OutletTimeSlot[]) => {
  const known = openingsCache.get(slots);
  if (known) return known;
  const openings = readSlots(slots);
  openingsCache.set(slots, openings);
  return openings;
};

interface WeeklySlots {
  slots: OutletTimeSlot[] | null | undefined;
  /** If true, every slot applies to every day, whatever its weekday. */
  isEveryDay: boolean;
}

/** Returns the openings that begin `daysAhead` days from today, the earliest first. */
export const openingsOn = ({ slots, isEveryDay }: WeeklySlots, today: Clock, daysAhead: number): Opening[] => {
  // Add a week, so that the remainder is also positive for yesterday.
  const daysSinceMonday = (today.weekday - 1 + daysAhead + 7) % 7;
  const weekday = daysSinceMonday + 1;
  const midnight = daysAhead * DAY;
  return readCached(slots ?? [])
    .filter(({ slot }) => isEveryDay || slot.day_of_week === weekday)
    .map(({ start, end, slot }) => ({ start: midnight + start, end: midnight + end, slot }));
};
