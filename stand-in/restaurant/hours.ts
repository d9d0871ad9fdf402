import type { OutletTimeSlot, ServiceTiming } from '../../src/constants/records/outlet.ts';

/** For example "11:00-15:30". */
type Hours = `${number}:${number}-${number}:${number}`;

const slot = (hours: Hours, day: number): OutletTimeSlot => {
  const [start, end] = hours.split('-');
  return { day_of_week: day, start_time: `${start}:00`, end_time: `${end}:00` };
};

export const daily = (...hours: Hours[]): ServiceTiming => ({
  timeslots: hours.map((each) => slot(each, 1)),
  time_slot_setting: 'same_time_slot_for_all_days',
});

export const allDay = daily('00:00-23:59');

/** Takes a list of opening hours for each day, from Monday to Sunday. */
export const weekly = (...days: Hours[][]): ServiceTiming => ({
  timeslots: days.flatMap((hours, index) => hours.map((each) => slot(each, index + 1))),
  time_slot_setting: 'different_time_slots_for_different_days',
});
