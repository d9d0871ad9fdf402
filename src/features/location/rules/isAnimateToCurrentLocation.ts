import type { RouteParams } from '@/shell/routes';

export type LocationParams = NonNullable<RouteParams['location-screen']>;

interface Guest {
  /** `undefined` until the permission has been checked. */
  hasLocationPermission?: boolean;
  outletCount: number;
}

/** Returns true if the map should open at the phone's position and follow it until the guest moves the map. */
export const isAnimateToCurrentLocation = (
  { viewType, animateToCurrentLocation = false, editAddressData }: LocationParams,
  { hasLocationPermission, outletCount }: Guest,
) => {
  if (viewType === 'deliveryAddressView') return animateToCurrentLocation;
  if (viewType !== 'addAddressView') return false;
  // With several outlets, guests are asked for the permission when they choose an outlet, not here.
  if (hasLocationPermission === undefined) return outletCount <= 1;
  return animateToCurrentLocation && !editAddressData;
};
