import type { MenuItemView } from '@/constants/records/menuViews';
import { nextAvailability } from './nextAvailability';

const now = new Date('2027-03-05T13:00:00');
const today = { next_available_time_slot_today: '06:00 PM' };
const tomorrow = { next_available_time_slot_tomorrow: '11:00 AM' };
const returning = (next_available_time: string) => ({
  in_stock: false,
  ordering_modes: [{ restaurant_ordering_mode_id: 2 }, { restaurant_ordering_mode_id: 1, next_available_time }],
});

it.each([
  ['served today', { time: '06:00 PM', day: 'today' }, { ...today, ...tomorrow }],
  ['served tomorrow', { time: '11:00 AM', day: 'tomorrow' }, tomorrow],
  ['served on a later day', { time: '11:00 AM, 08/03/2027' }, { next_available_day_time_slot: '11:00 AM, 08/03/2027' }],
  ['sold out without a return time', undefined, { in_stock: false, ...tomorrow }],
  [
    'sold out until a known time',
    { time: '06:00 PM', day: 'today' },
    { ...returning('2027-03-05T18:00:00'), ...today },
  ],
  ['sold out with a return time that has passed', undefined, { ...returning('2027-03-05T12:00:00'), ...tomorrow }],
])('the next availability of a dish that is %s is %j', (_, expected, dish) => {
  const foodItem = { in_stock: true, orderingModeData: { restaurant_ordering_mode_id: '1' }, ...dish };
  expect(nextAvailability(foodItem as unknown as MenuItemView, now)).toEqual(expected);
});
