import { trackMapMoves } from './trackMapMoves';

const home = { latitude: 23.0371, longitude: 72.5599 };
const work = { latitude: 23.0242, longitude: 72.5671 };
const door = { latitude: 23.0372, longitude: 72.5599 };
const rounded = { latitude: 23.03710001, longitude: 72.55989999 };

type Tracker = ReturnType<typeof trackMapMoves>;
const moveByApp = (point: typeof home) => (map: Tracker) => map.startAppMove(point);
const drag = (map: Tracker) => map.startGuestMove();
const stopAt = (point: typeof home) => (map: Tracker) => (map.onStop(point) ? [point] : []);

it.each([
  ['opening the map chooses no location', [stopAt(home)], []],
  ['a difference caused by rounding chooses no location', [stopAt(rounded)], []],
  [
    'a move by the app chooses no location, even if the map reports its old position late',
    [moveByApp(work), stopAt(home), stopAt(work), stopAt(work)],
    [],
  ],
  ['dragging the map chooses the location where it stops', [drag, stopAt(work)], [work]],
  ['a zoom that shifts the map chooses the new centre', [stopAt(home), stopAt(door)], [door]],
  [
    'interrupting a move by the app chooses the location where the map stops',
    [moveByApp(work), drag, stopAt(door)],
    [door],
  ],
  [
    'dragging the map back after a move by the app chooses the old location',
    [moveByApp(work), stopAt(work), drag, stopAt(home)],
    [home],
  ],
])('%s', (_, steps, chosen) => {
  const map = trackMapMoves(home);
  expect(steps.flatMap((step) => step(map) ?? [])).toEqual(chosen);
});

it('the app does not move the map while the guest is dragging it', () => {
  const map = trackMapMoves(home);
  expect([map.mustMoveTo(rounded), map.mustMoveTo(work)]).toEqual([false, true]);
  map.startGuestMove();
  expect(map.mustMoveTo(work)).toBe(false);
  map.allowAppMoves();
  expect(map.mustMoveTo(work)).toBe(true);
});
