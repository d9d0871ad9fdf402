import type { LatLong } from '../../src/constants/records/address.ts';
import { streetsBetween } from '../../src/platform/mapTown.web.ts';
import { kilometresBetween } from './places.ts';

/** A point on the flat world map. Both coordinates go from 0 to 1. */
interface Spot {
  x: number;
  y: number;
}
type Axis = keyof Spot;

const axes: Axis[] = ['x', 'y'];
const otherAxis = { x: 'y', y: 'x' } as const;

const spotOf = ({ latitude, longitude }: LatLong): Spot => ({
  x: (longitude + 180) / 360,
  y: 0.5 - Math.asinh(Math.tan((latitude * Math.PI) / 180)) / (2 * Math.PI),
});
const pointOf = ({ x, y }: Spot): LatLong => ({
  latitude: (Math.atan(Math.sinh((0.5 - y) * 2 * Math.PI)) * 180) / Math.PI,
  longitude: x * 360 - 180,
});

/** Streets with a higher rank are too narrow for riders. */
const highestRank = 17;
/** About 20 metres. Points that are closer to a street than this are on it. */
const tolerance = 5e-7;
/** About two kilometres. The route may lead this far beyond its two ends. */
const margin = 1 / 2 ** 14;

const isSame = (one: number, two: number) => Math.abs(one - two) < tolerance;

const firstDifference = (...steps: number[]) => steps.find((step) => Math.abs(step) >= tolerance) ?? steps.at(-1) ?? 0;

/**
 * Finds a route along the streets that the browser's map draws. Each turn only depends on the current point and the
 * goal, so a request from a point on the route returns the rest of the same route.
 */
export const routeBetween = (from: LatLong, to: LatLong): LatLong[] => {
  const start = spotOf(from);
  const door = spotOf(to);
  const streetsNear = (axis: Axis) =>
    streetsBetween(Math.min(start[axis], door[axis]) - margin, Math.max(start[axis], door[axis]) + margin, highestRank);
  // The streets in `x` run from north to south, each at its own x. Those in `y` run from west to east.
  const streets = { x: streetsNear('x'), y: streetsNear('y') };

  const nearestStreet = (spot: Spot): Spot => {
    const [nearest] = axes
      .flatMap((axis) => streets[axis].map(({ at }) => ({ axis, at, distance: Math.abs(at - spot[axis]) })))
      .toSorted((one, two) => one.distance - two.distance);
    return nearest ? { ...spot, [nearest.axis]: nearest.at } : spot;
  };
  const goal = nearestStreet(door);

  /** The crossings that the rider can reach without a turn. */
  const crossingsFrom = (here: Spot) =>
    axes.flatMap((axis) => {
      const street = streets[otherAxis[axis]].find(({ at }) => isSame(at, here[otherAxis[axis]]));
      if (!street) return [];
      return streets[axis]
        .filter(({ at }) => !isSame(at, here[axis]))
        .map(({ at }) => ({
          spot: { ...here, [axis]: at },
          rank: street.rank,
          distance: Math.abs(at - here[axis]),
          extraDistance: Math.abs(at - here[axis]) + Math.abs(at - goal[axis]) - Math.abs(here[axis] - goal[axis]),
        }));
    });

  /** True if one of the streets at this crossing leads to the goal. */
  const isGoalInSight = (here: Spot) =>
    axes.some((axis) => isSame(here[axis], goal[axis]) && streets[axis].some(({ at }) => isSame(at, here[axis])));

  const route = [start, nearestStreet(start)];
  for (let here = route[1]; here && !isGoalInSight(here) && route.length < 200; here = route.at(-1)) {
    // Avoid detours. If several crossings are equally good, take the widest street, then the nearest crossing.
    const [next] = crossingsFrom(here).toSorted((one, two) =>
      firstDifference(one.extraDistance - two.extraDistance, one.rank - two.rank, one.distance - two.distance),
    );
    if (!next) break;
    route.push(next.spot);
  }
  return [...route, goal, door].map(pointOf);
};

/** The position of a rider who has covered `part` of the route, from 0 to 1. */
export const pointOnRoute = (route: LatLong[], part: number): LatLong | undefined => {
  const legs = route.slice(1).map((end, index) => {
    const start = route[index] ?? end;
    return { start, end, length: kilometresBetween(start, end) };
  });
  let distanceLeft = part * legs.reduce((sum, { length }) => sum + length, 0);
  for (const { start, end, length } of legs) {
    if (distanceLeft <= length) {
      const share = distanceLeft / (length || 1);
      return {
        latitude: start.latitude + (end.latitude - start.latitude) * share,
        longitude: start.longitude + (end.longitude - start.longitude) * share,
      };
    }
    distanceLeft -= length;
  }
  return route.at(-1);
};
