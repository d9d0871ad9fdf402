import type { LatLong } from '../../src/constants/records/address.ts';
import { streetsBetween } from '../../src/platform/mapTown.web.ts';
import { kilometresBetween } from './places.ts';

/** A place on the flat map of the world, from 0 to 1 each way. */
interface Spot {
  x: number;
  y: number;
}
type Axis = keyof Spot;

const axes: Axis[] = ['x', 'y'];
const other = { x: 'y', y: 'x' } as const;

const spotOf = ({ latitude, longitude }: LatLong): Spot => ({
  x: (longitude + 180) / 360,
  y: 0.5 - Math.asinh(Math.tan((latitude * Math.PI) / 180)) / (2 * Math.PI),
});
const pointOf = ({ x, y }: Spot): LatLong => ({
  latitude: (Math.atan(Math.sinh((0.5 - y) * 2 * Math.PI)) * 180) / Math.PI,
  longitude: x * 360 - 180,
});

/** Lanes narrower than this are for walking. */
const narrowest = 17;
/** Some twenty metres: who is as near to a street as that stands on it. */
const width = 5e-7;
/** How far a way may lead beyond its two ends. */
const detour = 1 / 2 ** 14;

const isSame = (one: number, two: number) => Math.abs(one - two) < width;

const byFirst = (...steps: number[]) => steps.find((step) => Math.abs(step) >= width) ?? steps.at(-1) ?? 0;

/**
 * The way along the streets that the browser's map draws. Each turn depends on place and goal alone: who asks again on
 * the way gets the rest of the same way.
 */
export const wayBetween = (from: LatLong, to: LatLong): LatLong[] => {
  const start = spotOf(from);
  const door = spotOf(to);
  const crossing = (axis: Axis) =>
    streetsBetween(Math.min(start[axis], door[axis]) - detour, Math.max(start[axis], door[axis]) + detour, narrowest);
  const streets = { x: crossing('x'), y: crossing('y') };

  const nearestStreet = (spot: Spot): Spot => {
    const [nearest] = axes
      .flatMap((axis) => streets[axis].map(({ at }) => ({ axis, at, distance: Math.abs(at - spot[axis]) })))
      .toSorted((one, two) => one.distance - two.distance);
    return nearest ? { ...spot, [nearest.axis]: nearest.at } : spot;
  };
  const goal = nearestStreet(door);

  /** Where the rider can go from here along an axis, if a street leads that way: up to the next crossing. */
  const nextCrossings = (here: Spot) =>
    axes.flatMap((axis) => {
      const street = streets[other[axis]].find(({ at }) => isSame(at, here[other[axis]]));
      if (!street) return [];
      return streets[axis]
        .filter(({ at }) => !isSame(at, here[axis]))
        .map(({ at }) => ({
          spot: { ...here, [axis]: at },
          rank: street.rank,
          distance: Math.abs(at - here[axis]),
          further: Math.abs(at - here[axis]) + Math.abs(at - goal[axis]) - Math.abs(here[axis] - goal[axis]),
        }));
    });

  const way = [start, nearestStreet(start)];
  const isGoalInSight = (here: Spot) =>
    axes.some((axis) => isSame(here[axis], goal[axis]) && streets[axis].some(({ at }) => isSame(at, here[axis])));
  for (let here = way[1]; here && !isGoalInSight(here) && way.length < 200; here = way.at(-1)) {
    // No detours; then the wider street.
    const [next] = nextCrossings(here).toSorted((one, two) =>
      byFirst(one.further - two.further, one.rank - two.rank, one.distance - two.distance),
    );
    if (!next) break;
    way.push(next.spot);
  }
  return [...way, goal, door].map(pointOf);
};

/** Where somebody is who has a part of the way behind them, from 0 to 1. */
export const placeOnWay = (way: LatLong[], part: number): LatLong | undefined => {
  const lengths = way.slice(1).map((point, index) => kilometresBetween(way[index] ?? point, point));
  let left = part * lengths.reduce((sum, length) => sum + length, 0);
  const leg = lengths.findIndex((length) => {
    if (left <= length) return true;
    left -= length;
    return false;
  });
  const [start, end] = [way[leg], way[leg + 1]];
  if (!start || !end) return way.at(-1);
  const share = left / (lengths[leg] || 1);
  return {
    latitude: start.latitude + (end.latitude - start.latitude) * share,
    longitude: start.longitude + (end.longitude - start.longitude) * share,
  };
};
