import type { OutletBanner } from '@/constants/records/offer';
import type { OrderingModeTab } from '@/constants/records/outlet';

/** The banners of an ordering mode by their place on the home screen, each list in the server's order. */
export const bannersOf = (outletBanners: OutletBanner[], mode: OrderingModeTab | undefined) => {
  const modeId = mode?.orderingModeId;
  const banners = outletBanners.filter(({ ordering_modes }) =>
    ordering_modes?.some(({ restaurant_ordering_mode_id: id }) => modeId != null && String(id) === String(modeId)),
  );
  return {
    primaryBanners: banners.filter((banner) => !banner.is_secondary && !banner.is_tertiary && !banner.is_immersive),
    secondaryBanners: banners.filter((banner) => banner.is_secondary),
    ternaryBanners: banners.filter((banner) => banner.is_tertiary),
    immersiveBanners: banners.filter((banner) => banner.is_immersive),
  };
};
