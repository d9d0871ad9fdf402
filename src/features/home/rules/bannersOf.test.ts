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
  const { outletBanners: _, ...sections } = bannersOf(banners, mode);
  return Object.values(sections).map((list) => list.map(({ image }) => image).join());
};

test.each([
  ['without a flag is primary', [banner('a'), banner('b', { is_secondary: 0 })], ['a,b', '', '', '']],
  [
    'with a flag is in the section that the flag names',
    [banner('a', { is_tertiary: 1 }), banner('b', { is_immersive: 'yes' })],
    ['', '', 'a', 'b'],
  ],
  ['with two flags is in both sections', [banner('a', { is_secondary: true, is_immersive: 1 })], ['', 'a', '', 'a']],
  [
    'for another ordering mode is hidden',
    [banner('a', { ordering_modes: [{ restaurant_ordering_mode_id: 4 }] })],
    ['', '', '', ''],
  ],
  ['without ordering modes is hidden', [banner('a', { ordering_modes: undefined })], ['', '', '', '']],
])('a banner %s', (_, banners, images) => {
  expect(imagesOf(banners)).toEqual(images);
});

test('an ordering mode without an id has no banners', () => {
  expect(imagesOf([banner('a')], { orderingModeId: null } as unknown as OrderingModeTab)).toEqual(['', '', '', '']);
});
