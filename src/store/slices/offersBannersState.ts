import type { OutletBanner } from '@/constants/records/offer';
import type { RootState } from '../state';
import { reducerOf } from './reducerOf';

interface BannerLists {
  secondaryBanners?: OutletBanner[];
  ternaryBanners?: OutletBanner[];
  immersiveBanners?: OutletBanner[];
  /** All banners of the outlet, for when the ordering mode changes. */
  outletBanners?: OutletBanner[];
}

/** The home screen's banners for the selected ordering mode, grouped by position. A missing list counts as empty. */
export interface OffersBannersState extends BannerLists {
  isLoadingBannerList: boolean;
  /** The primary banners. */
  bannerList?: OutletBanner[];
}

export interface OffersBannersPayloads {
  FETCH_BANNER_LIST_START: boolean;
  FETCH_BANNER_LIST_COMPLETE: BannerLists & { primaryBanners?: OutletBanner[] };
}

export const initialState: OffersBannersState = {
  isLoadingBannerList: false,
  bannerList: [],
  secondaryBanners: [],
  ternaryBanners: [],
  immersiveBanners: [],
  outletBanners: [],
};

export const offersBannersState = reducerOf<OffersBannersState, OffersBannersPayloads>(initialState, {
  FETCH_BANNER_LIST_START: (_, isLoadingBannerList) => ({ isLoadingBannerList }),
  FETCH_BANNER_LIST_COMPLETE: (_, banners) => ({
    bannerList: banners.primaryBanners,
    secondaryBanners: banners.secondaryBanners,
    ternaryBanners: banners.ternaryBanners,
    immersiveBanners: banners.immersiveBanners,
    outletBanners: banners.outletBanners,
    isLoadingBannerList: false,
  }),
});

/** The banner that sets the colour at the top of the home screen. */
export const selectImmersiveBanner = (state: RootState) => state.offersBannersState.immersiveBanners?.[0];
export const selectIsLoadingBannerList = (state: RootState) => state.offersBannersState.isLoadingBannerList;
