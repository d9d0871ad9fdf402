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
  ['today', { ...today, ...tomorrow }, { time: '06:00 PM', day: 'today' }],
  ['tomorrow', tomorrow, { time: '11:00 AM', day: 'tomorrow' }],
  ['on a day', { next_available_day_time_slot: '11:00 AM, 08/03/2027' }, { time: '11:00 AM, 08/03/2027' }],
  ['sold out, though it has hours', { in_stock: false, ...tomorrow }, undefined],
  [
    'sold out until the time that the server names',
    { ...returning('2027-03-05T18:00:00'), ...today },
    { time: '06:00 PM', day: 'today' },
  ],
  ['sold out with a time that has passed', { ...returning('2027-03-05T12:00:00'), ...tomorrow }, undefined],
])('%s', (_, dish, expected) => {
  const foodItem = { in_stock: true, orderingModeData: { restaurant_ordering_mode_id: '1' }, ...dish };
  expect(nextAvailability(foodItem as unknown as MenuItemView, now)).toEqual(expected);
});
