import type { LatLong } from '@/constants/records/address';

const metresPerDegree = 111_000;

export const isSamePoint = (a: LatLong | null, b: LatLong | null) =>
  a?.latitude === b?.latitude && a?.longitude === b?.longitude;

/** A rough check, because it treats degrees of longitude as if they were equally long everywhere. */
export const isNear = (a: LatLong, b: LatLong | undefined, metres: number) =>
  b !== undefined &&
  Math.abs(a.latitude - b.latitude) * metresPerDegree < metres &&
  Math.abs(a.longitude - b.longitude) * metresPerDegree < metres;
