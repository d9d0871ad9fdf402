import type { OutletBanner } from '@/constants/records/offer';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { isForMode } from '@/features/offers/rules/offersInMode';

/** Returns all of the outlet's banners, and those for an ordering mode, grouped by their section on home. */
export const bannersOf = (outletBanners: OutletBanner[], mode: OrderingModeTab | undefined) => {
  const banners = outletBanners.filter(isForMode(mode?.orderingModeId));
  return {
    outletBanners,
    primaryBanners: banners.filter((banner) => !banner.is_secondary && !banner.is_tertiary && !banner.is_immersive),
    secondaryBanners: banners.filter((banner) => banner.is_secondary),
    ternaryBanners: banners.filter((banner) => banner.is_tertiary),
    immersiveBanners: banners.filter((banner) => banner.is_immersive),
  };
};
