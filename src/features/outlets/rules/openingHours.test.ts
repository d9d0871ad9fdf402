import { checkIsOrderingModeOff, checkIsOutletOff } from './checkIsOff';
import { type Hours, on, outletWith, timing } from './hours.fixture';
import { checkIsInBetween, getMinutesUntilClosing, getTodaysExpandedSlots } from './timeSlots';

const MINUTES = Array.from({ length: 24 * 60 }, (_, minute) =>
  [Math.floor(minute / 60), minute % 60].map((part) => String(part).padStart(2, '0')).join(':'),
);

/** Calls `isOn` for every minute of a day and returns when it was true, for example "10:45-15:00". */
const hoursOn = (weekday: number, isOn: (now: Date) => boolean) => {
  const answers = MINUTES.map((minute) => isOn(on(weekday, minute)));
  const starts = MINUTES.filter((_, index) => answers[index] && !answers[index - 1]);
  const ends = MINUTES.filter((_, index) => answers[index] && !answers[index + 1]);
  return starts.map((start, index) => `${start}-${ends[index]}`).join(' ');
};

const [TUESDAY, THURSDAY, FRIDAY, SATURDAY, SUNDAY] = [2, 4, 5, 6, 7];
const ALWAYS = '00:00-23:59';
const WEEKEND_NIGHTS = { [FRIDAY]: '18:00-02:00', [SATURDAY]: '18:00-02:00' };
const LUNCH = '11:00-15:00';
const SUNDAY_ALL_DAY = { 1: LUNCH, 2: LUNCH, 3: LUNCH, 4: LUNCH, 5: LUNCH, 6: LUNCH, 7: ALWAYS };

test.each<[hours: Hours, weekday: number, open: string]>([
  [LUNCH, TUESDAY, '10:45-15:00'],
  ['11:00-15:00 18:00-01:00', TUESDAY, '00:00-01:00 10:45-15:00 17:45-23:59'],
  ['11:00-01:00', TUESDAY, '00:00-01:00 10:45-23:59'],
  ['12:00-00:00', TUESDAY, '00:00-00:00 11:45-23:59'],
  ['12:30-12:50', TUESDAY, '12:15-12:50'],
  ['11:00-23:59', TUESDAY, '10:45-23:59'],
  ['11:00-15:00 15:15-22:00', TUESDAY, '10:45-22:00'],
  ['11:00-15:00 15:40-22:00', TUESDAY, '10:45-15:00 15:25-22:00'],
  [ALWAYS, TUESDAY, ALWAYS],
  [SUNDAY_ALL_DAY, SUNDAY, ALWAYS],
  [SUNDAY_ALL_DAY, TUESDAY, '10:45-15:00'],
  [SUNDAY_ALL_DAY, SATURDAY, '10:45-15:00 23:45-23:59'],
  [WEEKEND_NIGHTS, THURSDAY, ''],
  [WEEKEND_NIGHTS, FRIDAY, '17:45-23:59'],
  [WEEKEND_NIGHTS, SATURDAY, '00:00-02:00 17:45-23:59'],
  [WEEKEND_NIGHTS, SUNDAY, '00:00-02:00'],
  ['11:00-?', TUESDAY, ''],
  ['', TUESDAY, ''],
])('with the opening hours %j, the ordering hours on weekday %i are %j', (hours, weekday, open) => {
  const outlet = outletWith(timing(hours));
  const mode = { ...timing(hours), isEnabled: true, isAvailable: true };
  expect(hoursOn(weekday, (now) => !checkIsOutletOff({ outlet }, now))).toBe(open);
  expect(hoursOn(weekday, (now) => !checkIsOrderingModeOff({ orderingModeData: mode }, now))).toBe(open);
});

test('without a `time_slot_setting`, a time slot only applies on its own weekday', () => {
  const outlet = outletWith({ ...timing({ [FRIDAY]: LUNCH }), time_slot_setting: undefined });
  expect([FRIDAY, SATURDAY].map((day) => checkIsOutletOff({ outlet }, on(day, '12:00')))).toEqual([false, true]);
});

test('an outlet or ordering mode that is switched off stays off during its opening hours', () => {
  const noon = on(TUESDAY, '12:00');
  const outlets = [null, outletWith({ settings: { is_open: false } }), outletWith({ settings: null })];
  for (const outlet of outlets) {
    expect(checkIsOutletOff({ outlet: outlet && { ...outlet, ...timing(ALWAYS) } }, noon)).toBe(true);
  }
  const isModeOff = (fields: object) => checkIsOrderingModeOff({ orderingModeData: fields }, noon);
  expect(isModeOff({ ...timing(ALWAYS), isEnabled: true, isAvailable: false })).toBe(true);
  expect(isModeOff({ ...timing(ALWAYS), isEnabled: 0, isAvailable: 1 })).toBe(true);
  expect(isModeOff({})).toBe(true);
  expect(isModeOff({ isStatic: true, timeslots: [] })).toBe(false);
});

test.each([
  ['18:00:00', '02:00:00', 'includes', '01:30:00'],
  ['18:00:00', '02:00:00', 'excludes', '12:30:00'],
  ['11:00:00', '15:00:00', 'includes', '15:00:00.000'],
  ['11:00:00', '15:00:00', 'excludes', '15:00:00.001'],
  ['11:00:00', '23:59:00', 'includes', '23:59:59'],
])('the time from %s to %s %s %s', (start, end, outcome, time) => {
  expect(checkIsInBetween({ start, end, currentTime: on(TUESDAY, time) })).toBe(outcome === 'includes');
});

test('a time slot before a short break is extended to the end of the next slot', () => {
  const expanded = (hours: string) => {
    const { timeslots, time_slot_setting } = timing(hours);
    const slots = { outletTimingSlots: timeslots, timeSlotsSettings: time_slot_setting };
    return getTodaysExpandedSlots(slots, on(TUESDAY, '12:00')).map(({ end_time }) => end_time);
  };
  expect(expanded('15:10-22:00 11:00-15:00')).toEqual(['22:00:00', '22:00:00']);
  expect(expanded('15:00-22:00 11:00-15:00')).toEqual(['15:00:00', '22:00:00']);
});

test.each<[hours: Hours, time: string, minutes: number]>([
  [LUNCH, '14:50', 10],
  [LUNCH, '14:30:30', 29.5],
  [LUNCH, '14:59:30', 0],
  [LUNCH, '16:00', 0],
  ['11:00-15:00 15:00-22:00', '14:50', 430],
  ['11:00-15:00 15:10-22:00', '14:50', 430],
  ['18:00-00:00', '23:50', 10],
  ['18:00-02:00', '01:50', 10],
  ['00:00-02:00 18:00-23:59', '23:50', 130],
  [{ [TUESDAY - 1]: '18:00-02:00' }, '01:50', 10],
])('with the opening hours %j, at %s there are %d minutes left until closing', (hours, time, minutes) => {
  const { timeslots, time_slot_setting } = timing(hours);
  const slots = { timeSlots: timeslots, timeSlotsSettings: time_slot_setting };
  expect(getMinutesUntilClosing(slots, on(TUESDAY, time))).toBe(minutes);
});
