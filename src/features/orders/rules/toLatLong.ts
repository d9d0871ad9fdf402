import type { LatLong } from '@/constants/records/address';

/** Returns `undefined` unless both coordinates are valid, so that maps never get an incomplete position. */
export const toLatLong = (
  place: { latitude?: unknown; longitude?: unknown } | null | undefined,
): LatLong | undefined => {
  const latitude = Number.parseFloat(String(place?.latitude));
  const longitude = Number.parseFloat(String(place?.longitude));
  return Number.isFinite(latitude) && Number.isFinite(longitude) ? { latitude, longitude } : undefined;
};
