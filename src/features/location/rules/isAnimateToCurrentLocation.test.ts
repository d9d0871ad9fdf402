import type { SavedAddress } from '@/constants/records/address';
import { isAnimateToCurrentLocation, type LocationParams } from './isAnimateToCurrentLocation';

const animateToCurrentLocation = true;
const editAddressData = { customer_address_id: 1 } as SavedAddress;

it.each<[boolean, LocationParams, boolean | undefined, number]>([
  [true, { viewType: 'deliveryAddressView', animateToCurrentLocation }, undefined, 3],
  [false, { viewType: 'deliveryAddressView' }, true, 1],
  [true, { viewType: 'addAddressView', animateToCurrentLocation }, false, 3],
  [false, { viewType: 'addAddressView', animateToCurrentLocation, editAddressData }, true, 3],
  [false, { viewType: 'addAddressView', animateToCurrentLocation }, undefined, 3],
  [true, { viewType: 'addAddressView' }, undefined, 1],
  [false, { viewType: 'editAddressView', animateToCurrentLocation, editAddressData }, true, 1],
  [false, { viewType: 'confirmLocation', animateToCurrentLocation }, true, 1],
  [false, {}, undefined, 0],
])(
  'the map follows the phone: %s (params %j, permission %s, %i outlets)',
  (expected, params, hasLocationPermission, outletCount) => {
    expect(isAnimateToCurrentLocation(params, { hasLocationPermission, outletCount })).toBe(expected);
  },
);
