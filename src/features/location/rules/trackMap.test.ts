import { trackMap } from './trackMap';

const home = { latitude: 23.0371, longitude: 72.5599 };
const work = { latitude: 23.0242, longitude: 72.5671 };
const door = { latitude: 23.0372, longitude: 72.5599 };
const rounded = { latitude: 23.03710001, longitude: 72.55989999 };

type Tracker = ReturnType<typeof trackMap>;
const send = (point: typeof home) => (map: Tracker) => map.send(point);
const hold = (map: Tracker) => map.hold();
const rest = (point: typeof home) => (map: Tracker) => (map.rest(point) ? [point] : []);

it.each([
  ['opening the map', [rest(home)], []],
  ['a place the map only rounds', [rest(rounded)], []],
  ['the app moving the map, with a late word of where it stood', [send(work), rest(home), rest(work), rest(work)], []],
  ['the guest pulling it', [hold, rest(work)], [work]],
  ['the guest zooming, which pulls nothing', [rest(home), rest(door)], [door]],
  ['the guest stopping the app half-way', [send(work), hold, rest(door)], [door]],
  ['the guest pulling it back after the app has moved it', [send(work), rest(work), hold, rest(home)], [home]],
])('takes for the guest`s choice, after %s, only what they chose', (_, steps, chosen) => {
  const map = trackMap(home);
  expect(steps.flatMap((step) => step(map) ?? [])).toEqual(chosen);
});

it('moves to a point from elsewhere, but not out of the guest`s hand', () => {
  const map = trackMap(home);
  expect([map.isElsewhere(rounded), map.isElsewhere(work)]).toEqual([false, true]);
  map.hold();
  expect(map.isElsewhere(work)).toBe(false);
  map.letGo();
  expect(map.isElsewhere(work)).toBe(true);
});
