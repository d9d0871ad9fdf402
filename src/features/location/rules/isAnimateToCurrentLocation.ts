import type { RouteParams } from '@/shell/routes';

export type LocationParams = NonNullable<RouteParams['location-screen']>;

interface Guest {
  /** Missing until the guest was asked once. */
  hasLocationPermission?: boolean;
  outletCount: number;
}

/** Whether the map opens where the phone is and stays with it, until the guest moves the map. */
export const isAnimateToCurrentLocation = (
  { viewType, animateToCurrentLocation = false, editAddressData }: LocationParams,
  { hasLocationPermission, outletCount }: Guest,
) => {
  // With several outlets the question for the permission belongs to the choice of the outlet.
  if (viewType === 'addAddressView' && hasLocationPermission === undefined) return outletCount <= 1;
  if (viewType === 'addAddressView' && editAddressData) return false;
  return (viewType === 'addAddressView' || viewType === 'deliveryAddressView') && animateToCurrentLocation;
};
