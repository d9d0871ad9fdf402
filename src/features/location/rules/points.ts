import type { LatLong } from '@/constants/records/address';

const metresPerDegree = 111_000;

export const isSamePoint = (one: LatLong | null, other: LatLong | null) =>
  one?.latitude === other?.latitude && one?.longitude === other?.longitude;

/** A rough check, because it treats degrees of longitude as if they were equally long everywhere. */
export const isNear = (one: LatLong, other: LatLong | undefined, metres: number) =>
  other !== undefined &&
  Math.abs(one.latitude - other.latitude) * metresPerDegree < metres &&
  Math.abs(one.longitude - other.longitude) * metresPerDegree < metres;
