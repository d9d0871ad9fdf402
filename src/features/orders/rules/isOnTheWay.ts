import type { LatLong } from '@/constants/records/address';

const metresPerDegree = 111_320;
/** Narrower than a street: a rider who has turned off is drawn on the new way. */
const tolerance = 5;

/** Whether a place lies on the straight line between two others. Over the length of a town the earth is flat. */
export const isOnTheWay = (place: LatLong, from: LatLong, to: LatLong) => {
  const width = Math.cos((to.latitude * Math.PI) / 180);
  const metresTo = (point: LatLong) => ({
    x: (point.longitude - from.longitude) * width * metresPerDegree,
    y: (point.latitude - from.latitude) * metresPerDegree,
  });
  const [end, here] = [metresTo(to), metresTo(place)];
  const length = Math.hypot(end.x, end.y);
  if (length === 0) return false;
  const along = (here.x * end.x + here.y * end.y) / length;
  const aside = Math.abs(here.x * end.y - here.y * end.x) / length;
  return aside < tolerance && along > 0 && along < length + tolerance;
};
