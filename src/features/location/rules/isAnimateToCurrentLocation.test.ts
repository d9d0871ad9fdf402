import type { SavedAddress } from '@/constants/records/address';
import { isAnimateToCurrentLocation, type LocationParams } from './isAnimateToCurrentLocation';

const animateToCurrentLocation = true;
const editAddressData = { customer_address_id: 1 } as SavedAddress;

it.each<['follows' | 'does not follow', LocationParams, boolean | undefined, number]>([
  ['follows', { viewType: 'deliveryAddressView', animateToCurrentLocation }, undefined, 3],
  ['does not follow', { viewType: 'deliveryAddressView' }, true, 1],
  ['follows', { viewType: 'addAddressView', animateToCurrentLocation }, false, 3],
  ['does not follow', { viewType: 'addAddressView', animateToCurrentLocation, editAddressData }, true, 3],
  ['does not follow', { viewType: 'addAddressView', animateToCurrentLocation }, undefined, 3],
  ['follows', { viewType: 'addAddressView' }, undefined, 1],
  ['does not follow', { viewType: 'editAddressView', animateToCurrentLocation, editAddressData }, true, 1],
  ['does not follow', { viewType: 'confirmLocation', animateToCurrentLocation }, true, 1],
  ['does not follow', {}, undefined, 0],
])(
  'the map %s the phone with the params %j, the permission %s and %i outlets',
  (outcome, params, hasLocationPermission, outletCount) => {
    expect(isAnimateToCurrentLocation(params, { hasLocationPermission, outletCount })).toBe(outcome === 'follows');
  },
);
