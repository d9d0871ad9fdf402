import type { LatLong } from '@/constants/records/address';

const metresPerDegree = 111_320;
/** In metres. Narrower than a street, so that we notice when a rider turns off. */
const tolerance = 5;

/** Treats the Earth as flat, which is accurate enough within a town. */
export const isOnLineBetween = (place: LatLong, from: LatLong, to: LatLong) => {
  // Degrees of longitude get shorter towards the poles.
  const longitudeScale = Math.cos((to.latitude * Math.PI) / 180);
  const metresTo = (point: LatLong) => ({
    x: (point.longitude - from.longitude) * longitudeScale * metresPerDegree,
    y: (point.latitude - from.latitude) * metresPerDegree,
  });
  const [end, here] = [metresTo(to), metresTo(place)];
  const length = Math.hypot(end.x, end.y);
  if (length === 0) return false;
  const along = (here.x * end.x + here.y * end.y) / length;
  const aside = Math.abs(here.x * end.y - here.y * end.x) / length;
  return aside < tolerance && along > 0 && along < length + tolerance;
};
