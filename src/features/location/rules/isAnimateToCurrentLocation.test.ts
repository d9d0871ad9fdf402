import type { SavedAddress } from '@/constants/records/address';
import { isAnimateToCurrentLocation, type LocationParams } from './isAnimateToCurrentLocation';

const animateToCurrentLocation = true;
const editAddressData = { customer_address_id: 1 } as SavedAddress;

it.each<['follows' | 'does not follow', string, LocationParams, boolean | undefined, number]>([
  [
    'follows',
    'when the guest chooses where to deliver, if the params ask for it',
    { viewType: 'deliveryAddressView', animateToCurrentLocation },
    undefined,
    3,
  ],
  [
    'does not follow',
    'when the guest chooses where to deliver, unless the params ask for it',
    { viewType: 'deliveryAddressView' },
    true,
    1,
  ],
  [
    'follows',
    'when the guest adds an address, if the params ask for it',
    { viewType: 'addAddressView', animateToCurrentLocation },
    false,
    3,
  ],
  [
    'does not follow',
    'when the guest adds an address, if the params contain an existing one',
    { viewType: 'addAddressView', animateToCurrentLocation, editAddressData },
    true,
    3,
  ],
  [
    'does not follow',
    'when the guest adds an address, if the permission is unknown and there are several outlets',
    { viewType: 'addAddressView', animateToCurrentLocation },
    undefined,
    3,
  ],
  [
    'follows',
    'when the guest adds an address, if the permission is unknown and there is only one outlet',
    { viewType: 'addAddressView' },
    undefined,
    1,
  ],
  [
    'does not follow',
    'when the guest edits an address',
    { viewType: 'editAddressView', animateToCurrentLocation, editAddressData },
    true,
    1,
  ],
  [
    'does not follow',
    'when the guest confirms the location',
    { viewType: 'confirmLocation', animateToCurrentLocation },
    true,
    1,
  ],
  ['does not follow', 'without params', {}, undefined, 0],
])('the map %s the phone %s', (outcome, _, params, hasLocationPermission, outletCount) => {
  expect(isAnimateToCurrentLocation(params, { hasLocationPermission, outletCount })).toBe(outcome === 'follows');
});
