import { callWorld, changeWorld } from './world.js';

const clock = (minutesFromNow) => new Date(Date.now() + minutesFromNow * 60_000).toTimeString().slice(0, 5) + ':00';

const hours = (start_time, end_time) => ({
  timeslots: [{ day_of_week: 1, start_time, end_time }],
  time_slot_setting: 'same_time_slot_for_all_days',
});

/** Each choice has a label and a function that returns the outlet's new opening hours. */
const choices = {
  usual: ['Regular hours', ({ timeslots, time_slot_setting }) => ({ timeslots, time_slot_setting })],
  open: ['Open all day', () => hours('00:00:00', '23:59:00')],
  closing: ['Closes in 10 min', () => hours(clock(-120), clock(10))],
  later: ['Opens in 2 hours', () => hours(clock(120), clock(240))],
  off: ['Switched off', () => ({})],
};

export const showOutlets = async (list) => {
  const [{ outlets }, usual] = await Promise.all([callWorld('/state'), callWorld('/state', undefined, 'usual')]);
  for (const outlet of Object.values(outlets)) {
    const line = document.createElement('label');
    line.className = 'line';
    const select = document.createElement('select');
    for (const [value, [text]] of Object.entries(choices)) select.add(new Option(text, value));
    if (!outlet.settings.is_open) select.value = 'off';
    select.onchange = () => {
      const [, change] = choices[select.value];
      const record = { ...change(usual.outlets[outlet.outlet_id]), settings: { is_open: select.value !== 'off' } };
      return changeWorld({ outlets: { [outlet.outlet_id]: record } });
    };
    line.append(outlet.name, select);
    list.append(line);
  }
};
