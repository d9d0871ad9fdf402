import dayjs from 'dayjs';
import type { ServiceTiming } from '@/constants/records/outlet';
import { getTimingAvailability, isCurrentlyAvailable } from './formatTimingAvailability';
import { on, timing } from './hours.fixture';

/** Each string that the guest sees, with the date and time that it stands for. */
const answers = (service: ServiceTiming, now: Date) => {
  const found = getTimingAvailability(service, now);
  const line = (text?: string | null, time?: string | null) =>
    text ? `${text} = ${dayjs(time).format('DD/MM HH:mm')}` : undefined;
  return {
    now: line(found.current_availability, found.current_availability_time),
    today: line(found.next_available_time_slot_today, found.next_available_time_slot_today_time),
    tomorrow: line(found.next_available_time_slot_tomorrow, found.next_available_time_slot_tomorrow_time),
    later: line(found.next_available_day_time_slot, found.next_available_day_time_slot_time),
  };
};

const next = (next_opening_time: string) => ({ ...timing('11:00-15:00'), next_opening_time });
const SPLIT = timing('18:05-01:00 11:00-15:00');
const [MONDAY, TUESDAY, FRIDAY, SATURDAY, SUNDAY] = [1, 2, 5, 6, 7];

test.each<[string, Partial<ReturnType<typeof answers>>, ServiceTiming, Date]>([
  [
    'while open',
    { now: '12:00 PM = 14/05 12:00', tomorrow: '11:00 AM = 15/05 11:00', later: '11:00 AM, 16/05/2024 = 16/05 11:00' },
    SPLIT,
    on(TUESDAY, '12:00'),
  ],
  [
    'while open after midnight',
    { now: '12:30 AM = 14/05 00:30', tomorrow: '11:00 AM = 15/05 11:00', later: '11:00 AM, 16/05/2024 = 16/05 11:00' },
    SPLIT,
    on(TUESDAY, '00:30'),
  ],
  [
    'between two slots',
    {
      today: '06:05 PM = 14/05 18:05',
      tomorrow: '11:00 AM = 15/05 11:00',
      later: '11:00 AM, 16/05/2024 = 16/05 11:00',
    },
    SPLIT,
    on(TUESDAY, '16:00'),
  ],
  [
    'on a Sunday if the next opening is on Monday',
    { tomorrow: '09:00 AM = 20/05 09:00' },
    timing({ [MONDAY]: '09:00-10:00' }),
    on(SUNDAY, '12:00'),
  ],
  [
    'if two openings follow later in the week',
    { later: '08:00 AM, 17/05/2024 = 17/05 08:00' },
    timing({ [FRIDAY]: '08:00-10:00', [SATURDAY]: '07:00-10:00' }),
    on(TUESDAY, '12:00'),
  ],
  [
    'if the next opening is in a week',
    { later: '08:00 AM, 21/05/2024 = 21/05 08:00' },
    timing({ [TUESDAY]: '08:00-10:00' }),
    on(TUESDAY, '12:00'),
  ],
  ['without time slots', {}, timing(''), on(TUESDAY, '12:00')],
  [
    'if the next opening from the server has passed',
    { now: '12:00 PM = 14/05 12:00' },
    next('2024-05-14 11:59:00'),
    on(TUESDAY, '12:00'),
  ],
  [
    'if the next opening from the server is today',
    { today: '06:00 PM = 14/05 18:00' },
    next('2024-05-14 18:00:00'),
    on(TUESDAY, '12:00'),
  ],
  [
    'if the next opening from the server is tomorrow, in another month',
    { tomorrow: '10:00 AM = 01/06 10:00' },
    next('2024-06-01 10:00:00'),
    new Date('2024-05-31T12:00'),
  ],
  [
    'if the next opening from the server is in two days',
    { later: '12:00 AM, 16/05/2024 = 16/05 00:00' },
    next('2024-05-16 00:00:00'),
    on(TUESDAY, '12:00'),
  ],
  ['if the next opening from the server is invalid', {}, next('soon'), on(TUESDAY, '12:00')],
])('%s, the opening times are %j', (_, expected, service, now) => {
  expect(answers(service, now)).toEqual(expected);
});

test("the server's next opening time is used until it has passed", () => {
  const given = (now: Date) => getTimingAvailability(next('2024-05-14 18:00:00'), now).next_available_time;
  expect([given(on(TUESDAY, '17:59')), given(on(TUESDAY, '18:00'))]).toEqual(['2024-05-14 18:00:00', null]);
});

test('an item is available during its time slots and after the next opening time from the server', () => {
  const { timeslots, time_slot_setting } = timing('11:00-15:00');
  const item = { timeslots, timeSlotSettings: time_slot_setting, nextOpeningTime: '2024-05-14 18:00:00' };
  const isAvailable = (time: string) => isCurrentlyAvailable(item, on(TUESDAY, time));
  expect(['12:00', '16:00', '18:30'].map(isAvailable)).toEqual(['12:00 PM', null, '06:30 PM']);
});
