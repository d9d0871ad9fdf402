import { openingHoursText } from './openingHoursText';

const label = (key: string, fallback = '') => (key === 'to' ? 'to' : fallback);

it.each([
  ['hours past midnight as one slot', ['00:00-02:00', '18:00-23:59'], '06:00 PM to 02:00 AM'],
  ['a whole day as "Open 24 hours"', ['00:00-23:59'], 'Open 24 hours'],
  [
    'an evening that ends at midnight as a separate slot',
    ['11:00-15:00', '18:00-23:59'],
    '11:00 AM to 03:00 PM,06:00 PM to 11:59 PM',
  ],
  ['noon as PM and midnight as AM', ['12:00-00:00'], '12:00 PM to 12:00 AM'],
])('the opening hours text shows %s', (_, slots, expected) => {
  const hours = slots.map((slot) => {
    const [start, end] = slot.split('-');
    return { start_time: `${start}:00`, end_time: `${end}:00` };
  });
  expect(openingHoursText(hours, label)).toBe(expected);
});
