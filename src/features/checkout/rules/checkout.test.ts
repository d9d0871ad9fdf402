import type { OrderingModeTab, Outlet } from '@/constants/records/outlet';
import type { DeliveryAddress } from '@/store/slices/locationState';
import { addressLine } from './addressLine';
import { checkoutObstacle, checkoutReadiness, type CheckoutSituation, isPaidOnline, missingChoice } from './checkout';

const outlet = {
  outlet_id: 1,
  minimum_ordering_value: [
    { outlet_id: 2, restaurant_ordering_mode_id: 4, minimum_ordering_value: 500 },
    { outlet_id: '1', restaurant_ordering_mode_id: '4', minimum_ordering_value: '149.00' },
  ],
} as unknown as Outlet;
const mode = (restaurantOrderingMode: string) =>
  ({ orderingModeId: 4, restaurantOrderingMode }) as unknown as OrderingModeTab;

const situation = (netTotal: number | undefined, more: Partial<CheckoutSituation> = {}): CheckoutSituation => ({
  cart: { chargesAndAmount: { netTotal }, isRiderUnavailable: false, isInvalidDeliveryAddress: false },
  service: 'open',
  outlet,
  modeKey: 'takeaway',
  mode: mode('takeaway'),
  table: null,
  deliveryAddress: null,
  ...more,
});
const address = { latitude: 1, longitude: 1 } satisfies DeliveryAddress;
const delivery = { modeKey: 'delivery', mode: mode('delivery') } as const;
const dineIn = (kind: string) => ({ modeKey: 'dine_in', mode: mode(kind) }) as const;
const undeliverable = (netTotal: number) => ({
  ...situation(netTotal, { ...delivery, deliveryAddress: address }),
  cart: { chargesAndAmount: { netTotal }, isRiderUnavailable: false, isInvalidDeliveryAddress: true },
});

test.each([
  ['an amount above the minimum', situation(150), undefined, undefined, true, false],
  ['exactly the minimum', situation(149), undefined, undefined, true, undefined],
  ['an amount below the minimum', situation(148), undefined, 'below minimum', false, true],
  ['a closed outlet', situation(150, { service: 'outlet off' }), undefined, 'outlet off', false, undefined],
  ['no delivery address', situation(150, delivery), 'address', undefined, false, false],
  ['a delivery address', situation(150, { ...delivery, deliveryAddress: address }), undefined, undefined, true, false],
  ['an address too far away', undeliverable(150), undefined, 'undeliverable', false, false],
  [
    'an address too far away and an amount below the minimum',
    undeliverable(100),
    undefined,
    'below minimum',
    false,
    false,
  ],
  ['no table', situation(150, dineIn('fine_dine')), 'table', undefined, false, false],
  ['a table', situation(150, { ...dineIn('qsr'), table: { id: 3, code: 'T3' } }), undefined, undefined, true, false],
  [
    'a table that only has a code',
    situation(150, { ...dineIn('qsr'), table: { code: 'T3' } }),
    'table',
    undefined,
    false,
    false,
  ],
  ['self-service', situation(150, dineIn('self_serve')), undefined, undefined, true, false],
])('the checkout button with %s', (_, one, missing, obstacle, isReady, isMinimumShown) => {
  expect(missingChoice(one)).toBe(missing);
  expect(checkoutObstacle(one)).toBe(obstacle);
  expect(checkoutReadiness(one)).toEqual({ isReady, isMinimumShown });
});

test.each([
  [undefined, undefined, true],
  [100, 100, true],
  [99.99, 100, false],
])('a total of %p with a minimum of %p is paid online: %s', (netTotal, MinimumAmountToPayOnline, expected) => {
  expect(isPaidOnline({ netTotal, MinimumAmountToPayOnline })).toBe(expected);
});

test.each([
  ['B-402', 'Kite shop', 'Ahmedabad', 'B-402, Kite shop, Ahmedabad.'],
  ['NA', 'Kite shop', 'NA', ', Kite shop.'],
  ['NA', '', null, '.'],
])('address line for flat "%s", landmark "%s" and place "%s"', (block_number, land_mark, location_name, line) => {
  expect(addressLine({ block_number, land_mark, location_name })).toBe(line);
});
