import { bookingForm } from './bookingForm';
import { clockText, set24HoursTime, toClockTime } from './bookingTime';

test.each([
  ['00:00', 12, 0, 'am'],
  ['07:05', 7, 5, 'am'],
  ['12:00', 12, 0, 'pm'],
  ['19:00', 7, 0, 'pm'],
  ['23:59', 11, 59, 'pm'],
] as const)('%s converts to hour %i, minute %i and "%s", and back', (time, hour, minute, period) => {
  expect(toClockTime(time)).toEqual({ hour, minute, period });
  expect(set24HoursTime({ hour, minute, period })).toBe(time);
});

test('missing or invalid fields of a booking get default values', () => {
  jest.useFakeTimers({ now: new Date(2027, 2, 5, 13, 7) });
  const booking = {
    status: 'pending',
    outlet_id: 2,
    number_of_persons: 4,
    date: '2027-03-06',
    time: '20:00:00',
  } as const;
  expect(bookingForm(booking)).toEqual({ number_of_persons: 4, date: '2027-03-06', time: '20:00', comment: '' });
  expect(bookingForm(JSON.parse('{"time":"soon","date":"06.03.","comment":"Window"}'))).toEqual({
    number_of_persons: 1,
    date: '2027-03-05',
    time: '13:07',
    comment: 'Window',
  });
  expect([clockText('20:00:00'), clockText('00:05'), clockText('soon'), clockText(null)]).toEqual([
    '08:00 PM',
    '12:05 AM',
    '',
    '',
  ]);
});
