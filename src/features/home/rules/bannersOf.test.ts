import type { OutletBanner } from '@/constants/records/offer';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { bannersOf } from './bannersOf';

const delivery = { orderingModeId: 3 } as OrderingModeTab;
const banner = (image: string, flags: Partial<OutletBanner> = {}): OutletBanner => ({
  image,
  ordering_modes: [{ restaurant_ordering_mode_id: '3' }],
  ...flags,
});

const imagesOf = (banners: OutletBanner[], mode: OrderingModeTab | undefined = delivery) => {
  const { outletBanners: _, ...places } = bannersOf(banners, mode);
  return Object.values(places).map((list) => list.map(({ image }) => image).join());
};

test.each([
  ['without a flag it is a primary one', [banner('a'), banner('b', { is_secondary: 0 })], ['a,b', '', '', '']],
  [
    'each flag names a place',
    [banner('a', { is_tertiary: 1 }), banner('b', { is_immersive: 'yes' })],
    ['', '', 'a', 'b'],
  ],
  ['two flags: two places', [banner('a', { is_secondary: true, is_immersive: 1 })], ['', 'a', '', 'a']],
  ['of another mode', [banner('a', { ordering_modes: [{ restaurant_ordering_mode_id: 4 }] })], ['', '', '', '']],
  ['of no mode', [banner('a', { ordering_modes: undefined })], ['', '', '', '']],
])('a banner %s', (_, banners, images) => {
  expect(imagesOf(banners)).toEqual(images);
});

test('a mode without an id has no banners', () => {
  expect(imagesOf([banner('a')], { orderingModeId: null } as unknown as OrderingModeTab)).toEqual(['', '', '', '']);
});
