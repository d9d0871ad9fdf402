import { PRIMARY_BANNERS_SECTION, SECONDARY_BANNERS_SECTION, TARTARY_BANNERS_SECTION } from '@/constants/appConstants';
import { useAppSelector } from '@/store/hooks';
import { dimensions } from '@/ui/tokens/dimensions';
import { BannerCarousel } from './BannerCarousel';

const width = dimensions.fullWidth - 32;
/** Rows below each other move at their own pace. */
const looks = {
  [PRIMARY_BANNERS_SECTION]: { list: 'bannerList', height: width * 0.5, scrollAnimationDuration: 200 },
  [SECONDARY_BANNERS_SECTION]: { list: 'secondaryBanners', height: width * 0.248, scrollAnimationDuration: 300 },
  [TARTARY_BANNERS_SECTION]: { list: 'ternaryBanners', height: width * 0.248, scrollAnimationDuration: 400 },
} as const;

export const HomeScreenBanner = ({ bannerType }: { bannerType: keyof typeof looks }) => {
  const { list, ...look } = looks[bannerType];
  const banners = useAppSelector((state) => state.offersBannersState[list]);
  return <BannerCarousel bannerData={banners ?? []} {...look} />;
};
