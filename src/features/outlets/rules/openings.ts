import type { Dayjs } from 'dayjs';
import type { OutletTimeSlot } from '@/constants/records/outlet';

export type Moment = Date | Dayjs;

export const MINUTE = 60_000;
export const DAY = 24 * 60 * MINUTE;

/** A moment as the phone's clock shows it. */
export interface Clock {
  date: Date;
  /** 1 Monday to 7 Sunday. */
  weekday: number;
  /** Milliseconds since midnight. */
  time: number;
}

export const readClock = (moment: Moment): Clock => {
  const date = new Date(moment.valueOf());
  const seconds = (date.getHours() * 60 + date.getMinutes()) * 60 + date.getSeconds();
  return { date, weekday: date.getDay() || 7, time: seconds * 1000 + date.getMilliseconds() };
};

/** Counted on the clock's face, so that a day on which the clock is changed keeps its opening hours. */
export const dateAt = ({ date }: Clock, time: number) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate(), 0, 0, 0, time);

const TIME = /^(\d\d):(\d\d):(\d\d)/;

/**
 * "HH:mm:ss" as milliseconds since midnight. The last minute of a day stands for the day's end. Anything else is not
 * a number, which lies neither before nor after any time.
 */
export const readTime = (text: string) => {
  const [, hours, minutes, seconds] = TIME.exec(text) ?? [];
  const time = ((Number(hours) * 60 + Number(minutes)) * 60 + Number(seconds)) * 1000;
  return time >= DAY - MINUTE && time < DAY ? DAY - 1 : time;
};

/**
 * A slot on one line of time, in milliseconds from today's midnight: below 0 is yesterday, from 24 hours on tomorrow.
 * So the hours after midnight belong to the day on which the slot began.
 */
export interface Opening {
  start: number;
  end: number;
  slot: OutletTimeSlot;
}

export const isOpenAt = ({ start, end }: Opening, time: number) => start <= time && time <= end;

/** Each slot as an opening of today, the earliest first. Slots without a readable time are never open. */
const readSlots = (slots: OutletTimeSlot[]): Opening[] =>
  slots
    .map((slot) => {
      const start = readTime(slot.start_time);
      const end = readTime(slot.end_time);
      return { start, end: end < start ? end + DAY : end, slot };
    })
    .filter(({ start, end }) => !Number.isNaN(start + end))
    .sort((one, other) => one.start - other.start);

/** The lists of a menu and its outlet never change, and each is asked about for every dish on every drawing. */
const knownLists = new WeakMap<OutletTimeSlot[], Opening[]>();

const readOnce = (slots: OutletTimeSlot[]) => {
  const known = knownLists.get(slots);
  if (known) return known;
  const openings = readSlots(slots);
  knownLists.set(slots, openings);
  return openings;
};

interface WeeklySlots {
  slots: OutletTimeSlot[] | null | undefined;
  /** Whether every slot counts on every day, whatever its weekday. */
  isEveryDay: boolean;
}

/** The openings that begin on the day so many days from today, the earliest first. */
export const openingsOn = ({ slots, isEveryDay }: WeeklySlots, today: Clock, daysAhead: number): Opening[] => {
  const weekday = ((today.weekday + daysAhead + 6) % 7) + 1;
  const midnight = daysAhead * DAY;
  return readOnce(slots ?? [])
    .filter(({ slot }) => isEveryDay || slot.day_of_week === weekday)
    .map(({ start, end, slot }) => ({ start: midnight + start, end: midnight + end, slot }));
};
