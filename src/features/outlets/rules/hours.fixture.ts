import type { Outlet, ServiceTiming } from '@/constants/records/outlet';

const slotsOf = (hours: string, day_of_week: number) =>
  hours
    .split(' ')
    .filter(Boolean)
    .map((slot) => {
      const [start, end] = slot.split('-');
      return { day_of_week, start_time: `${start}:00`, end_time: `${end}:00` };
    });

/** For example "11:00-15:00 18:00-01:00" for every day, or one such string per weekday (1 is Monday, 7 is Sunday). */
export type Hours = string | { [weekday: number]: string };

export const timing = (hours: Hours): ServiceTiming =>
  typeof hours === 'string'
    ? { timeslots: slotsOf(hours, 1), time_slot_setting: 'same_time_slot_for_all_days' }
    : {
        timeslots: Object.entries(hours).flatMap(([weekday, slots]) => slotsOf(slots, Number(weekday))),
        time_slot_setting: 'different_time_slots_for_different_days',
      };

export const outletWith = (fields: Partial<Outlet>): Outlet => ({
  outlet_id: 1,
  name: 'Harbour Kitchen',
  settings: { is_open: true },
  ...fields,
});

/** A time in the week from Monday, 13 May 2024. Weekday 1 is Monday. */
export const on = (weekday: number, time: string) => new Date(`2024-05-${12 + weekday}T${time}`);

export const label = (key: string, fallback?: string) => fallback ?? key;
