import type { LatLong } from '@/constants/records/address';

/** The place of an address or a rider. One without a readable place has none: maps of phones crash on half a place. */
export const pointOf = (place: { latitude?: unknown; longitude?: unknown } | null | undefined): LatLong | undefined => {
  const latitude = Number.parseFloat(String(place?.latitude));
  const longitude = Number.parseFloat(String(place?.longitude));
  return Number.isFinite(latitude) && Number.isFinite(longitude) ? { latitude, longitude } : undefined;
};
