import type { OrderingModeTab, Outlet } from '@/constants/records/outlet';
import type { DeliveryAddress } from '@/store/slices/locationState';
import { addressLine } from './addressLine';
import {
  canCheckOut,
  checkoutObstacle,
  type CheckoutSituation,
  isPaidOnline,
  minimumOrderNotice,
  missingChoice,
} from './checkout';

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

test.each<['works' | 'is grey', string, CheckoutSituation, missing?: string, obstacle?: string, notice?: string]>([
  ['works', 'the amount is above the minimum', situation(150), undefined, undefined, 'hide'],
  ['works', 'the amount is exactly the minimum', situation(149), undefined, undefined, 'keep'],
  ['is grey', 'the amount is below the minimum', situation(148), undefined, 'below minimum', 'show'],
  ['is grey', 'the outlet is closed', situation(150, { service: 'outlet off' }), undefined, 'outlet off', 'keep'],
  ['is grey', 'no delivery address is selected', situation(150, delivery), 'address', undefined, 'hide'],
  [
    'works',
    'a delivery address is selected',
    situation(150, { ...delivery, deliveryAddress: address }),
    undefined,
    undefined,
    'hide',
  ],
  ['is grey', 'the address is too far away', undeliverable(150), undefined, 'undeliverable', 'hide'],
  [
    'is grey',
    'the address is too far away and the amount is below the minimum',
    undeliverable(100),
    undefined,
    'below minimum',
    'hide',
  ],
  ['is grey', 'no table is selected', situation(150, dineIn('fine_dine')), 'table', undefined, 'hide'],
  [
    'works',
    'a table is selected',
    situation(150, { ...dineIn('qsr'), table: { id: 3, code: 'T3' } }),
    undefined,
    undefined,
    'hide',
  ],
  [
    'is grey',
    'the table only has a code',
    situation(150, { ...dineIn('qsr'), table: { code: 'T3' } }),
    'table',
    undefined,
    'hide',
  ],
  ['works', 'the ordering mode is self-service', situation(150, dineIn('self_serve')), undefined, undefined, 'hide'],
])('the checkout button %s if %s', (button, _, one, missing, obstacle, notice) => {
  expect(missingChoice(one)).toBe(missing);
  expect(checkoutObstacle(one)).toBe(obstacle);
  expect(canCheckOut(one)).toBe(button === 'works');
  expect(minimumOrderNotice(one)).toBe(notice);
});

test.each<['online' | 'offline', netTotal?: number, minimum?: number]>([
  ['online', undefined, undefined],
  ['online', 100, 100],
  ['offline', 99.99, 100],
])('the guest pays %s with a total of %p and an online minimum of %p', (way, netTotal, MinimumAmountToPayOnline) => {
  expect(isPaidOnline({ netTotal, MinimumAmountToPayOnline })).toBe(way === 'online');
});

test.each([
  ['B-402', 'Kite shop', 'Ahmedabad', 'B-402, Kite shop, Ahmedabad.'],
  ['NA', 'Kite shop', 'NA', ', Kite shop.'],
  ['NA', '', null, '.'],
])(
  'flat "%s", landmark "%s" and place "%s" make the address line "%s"',
  (block_number, land_mark, location_name, line) => {
    expect(addressLine({ block_number, land_mark, location_name })).toBe(line);
  },
);
