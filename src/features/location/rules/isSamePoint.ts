import type { LatLong } from '@/constants/records/address';

export const isSamePoint = (one: LatLong | null, other: LatLong | null) =>
  one?.latitude === other?.latitude && one?.longitude === other?.longitude;
