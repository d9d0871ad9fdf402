import type { LatLong } from '../../src/constants/records/address.ts';
import { type Street, streetsBetween } from '../../src/platform/mapTown.web.ts';
import { kilometresBetween } from './places.ts';

/** A point on the flat world map. Both coordinates go from 0 to 1. */
interface Spot {
  x: number;
  y: number;
}
const spotOf = ({ latitude, longitude }: LatLong): Spot => ({
  x: (longitude + 180) / 360,
  y: 0.5 - Math.asinh(Math.tan((latitude * Math.PI) / 180)) / (2 * Math.PI),
});
const pointOf = ({ x, y }: Spot): LatLong => ({
  latitude: (Math.atan(Math.sinh((0.5 - y) * 2 * Math.PI)) * 180) / Math.PI,
  longitude: x * 360 - 180,
});

/** The map uses the same value at zoom level 15. A larger one would add lanes that are too narrow for riders. */
const largestSize = 17;
/** About 20 metres. Points that are closer to a street than this are on it. */
const tolerance = 5e-7;
/** About two kilometres. The route may lead this far beyond its two ends. */
const margin = 1 / 2 ** 14;

/** All points of a street have the same `axis` coordinate, `at`. With the axis "x", it runs from north to south. */
interface TownStreet extends Street {
  axis: keyof Spot;
}

const isOn = ({ axis, at }: TownStreet, spot: Spot) => Math.abs(spot[axis] - at) < tolerance;

/** The nearest point on the street. */
const onto = ({ axis, at }: TownStreet, spot: Spot): Spot => ({ ...spot, [axis]: at });

/** The distance along the streets, which never run diagonally. */
const wayBetween = (one: Spot, other: Spot) => Math.abs(one.x - other.x) + Math.abs(one.y - other.y);

const streetsAround = (start: Spot, door: Spot): TownStreet[] =>
  (['x', 'y'] as const).flatMap((axis) => {
    const from = Math.min(start[axis], door[axis]) - margin;
    const to = Math.max(start[axis], door[axis]) + margin;
    return streetsBetween(from, to, largestSize).map((street) => ({ ...street, axis }));
  });

const nearestOnStreet = (streets: TownStreet[], spot: Spot): Spot => {
  const [nearest = spot] = streets
    .map((street) => onto(street, spot))
    .toSorted((one, other) => wayBetween(spot, one) - wayBetween(spot, other));
  return nearest;
};

/** Avoids detours. If several crossings are equally good, takes the widest street, then the nearest crossing. */
const nextCrossing = (streets: TownStreet[], here: Spot, goal: Spot): Spot | undefined => {
  const crossings = streets
    .filter((street) => isOn(street, here))
    .flatMap(({ axis, size }) =>
      streets
        .filter((crossed) => crossed.axis !== axis && !isOn(crossed, here))
        .map((crossed) => {
          const spot = onto(crossed, here);
          const way = wayBetween(here, spot);
          return { spot, size, way, wayToGoal: way + wayBetween(spot, goal) };
        }),
    );
  const [next] = crossings.toSorted((one, other) => {
    const detour = one.wayToGoal - other.wayToGoal;
    return Math.abs(detour) >= tolerance ? detour : other.size - one.size || one.way - other.way;
  });
  return next?.spot;
};

/** Ends a search that goes in circles. */
const maxPoints = 200;

/**
 * Finds a route along the streets that the browser's map draws. Each turn only depends on the current point and the
 * goal, so a request from a point on the route returns the rest of the same route.
 */
export const routeBetween = (from: LatLong, to: LatLong): LatLong[] => {
  const [start, door] = [spotOf(from), spotOf(to)];
  const streets = streetsAround(start, door);
  const goal = nearestOnStreet(streets, door);
  const isGoalInSight = (here: Spot) => streets.some((street) => isOn(street, here) && isOn(street, goal));

  let here = nearestOnStreet(streets, start);
  const route = [start, here];
  while (!isGoalInSight(here) && route.length < maxPoints) {
    const next = nextCrossing(streets, here, goal);
    if (!next) break;
    route.push(next);
    here = next;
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
