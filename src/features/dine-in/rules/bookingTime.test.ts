import { readTime, set24HoursTime } from './bookingTime';

test.each([
  ['00:00', 12, 0, 'am'],
  ['07:05', 7, 5, 'am'],
  ['12:00', 12, 0, 'pm'],
  ['19:00', 7, 0, 'pm'],
  ['23:59', 11, 59, 'pm'],
] as const)('%s reads %i:%i %s, and back', (time, hour, minute, period) => {
  expect(readTime(time)).toEqual({ hour, minute, period });
  expect(set24HoursTime({ hour, minute, period })).toBe(time);
});
